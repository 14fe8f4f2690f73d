namespace Assets.Scripts.game.ui.uidata.dialogue;

public static class DialogueStringTable
{
    public static readonly LangText CurrentNoActivity = StringTable.getText("当前没有活动");
}
