namespace game.ui.uidata.handbook;

public sealed partial class HandBookUIData
{
    public enum ItemState
    {
        NEEDLOCK, // owned, so it can be unlocked now
        UNLOCK,
        LOCK, // not owned
        LIMIT, // hidden by its conditions
    }

    /// <summary>One entry of a tab.</summary>
    public sealed class ItemData
    {
        public HandBookInfo handbookInfo;
        public ItemState state;
        public HANDLEBOOK_TAB_TYPE type;
    }
}
