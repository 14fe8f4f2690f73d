namespace brav.vrk.guild.command;

[Pending]
public sealed class GuildInvitationCommand(int userID) : Command
{
    public int userID { get; } = userID;
}

[Pending]
public sealed class HandleGuildInvitationCommand(string guildName) : Command
{
    public string guildName { get; } = guildName;
}
