namespace game.ui.uidata.handbook;

[Pending]
public sealed partial class HandBookUIData
{
    public enum ItemState
    {
        NEEDLOCK,
        UNLOCK,
        LOCK,
        LIMIT,
    }

    /// <summary>One entry of a tab.</summary>
    public sealed class ItemData
    {
        public HandBookInfo handbookInfo;
        public ItemState state;
        public HANDLEBOOK_TAB_TYPE type;
    }
}
