using game.ui.uidata.guild;

namespace game.ui.uidata.friend;

/// <summary>When a friend can be invited into the player's guild, and what the server's answers mean.</summary>
public static class GuildInviteRules
{
    private static string levelLimit =>
        FriendStringTable.LevelLimit.format(GlobalConfigReader.getInstance().guild_system_level_condition);

    /// <summary>Returns why the friend can't be invited, or null if the invitation can be sent.</summary>
    public static string? findObstacle(FriendDesc friend)
    {
        if (LocalPlayer.account?.guildControl is not { } guild || !guild.checkHaveMyGuild())
            return FriendStringTable.NoGuild;
        if (!guild.hasInviteAuthority())
            return FriendStringTable.NoAuthority;
        if (!guild.checkLevelCondition())
            return levelLimit;
        return friend.offline ? FriendStringTable.UserOffLine.getText() : null;
    }

    public static string? describeAnswer(int code) => code switch
    {
        0 => FriendStringTable.HasSendGuildInvite,
        4 => FriendStringTable.HasJoinGuild,
        7 => FriendStringTable.FullMember,
        8 => FriendStringTable.NoExistUser,
        9 => FriendStringTable.UserOffLine,
        11 => FriendStringTable.AlreadyGuild,
        12 => FriendStringTable.ExitedGuild.format(GuildTexts.rejoinHours),
        13 => levelLimit,
        _ => FriendStringTable.GuildInviteFailed.format(code),
    };
}
