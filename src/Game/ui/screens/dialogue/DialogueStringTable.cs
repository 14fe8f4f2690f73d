namespace Assets.Scripts.game.ui.uidata.dialogue;

public static class DialogueStringTable
{
    public static readonly LangText CurrentNoActivity = StringTable.getText("当前没有活动");
    public static readonly LangText AlreadyOwned = StringTable.getText("已拥有");
    public static readonly LangText NoPointsSpent = StringTable.getText("还没有分配过属性点");
}
