namespace game.ui.uidata.guild;

public static class GuildStringTable
{
    public static readonly LangText JoinGuildSuccess = StringTable.getText("已加入{0}公会");
}
