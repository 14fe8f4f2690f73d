namespace game.ui.uidata.guild;

public static class GuildStringTable
{
    public static readonly LangText SelfHaveGuild = StringTable.getText("你已有公会");
    public static readonly LangText JoinGuildSuccess = StringTable.getText("已加入{0}公会");
}
