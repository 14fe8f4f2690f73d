using brav.vrk.account;
using brav.vrk.guild;

namespace game.ui.uidata.friend;

/// <summary>The players who can be invited into a room or a battle: those who are in the camp.</summary>
public static class InviteCandidates
{
    public static IEnumerable<FriendDesc> friendsOf(Account account) => account.friendControl.friendList
        .Where(static friend => (FRIEND_STATE)friend.state == FRIEND_STATE.FS_IDLE)
        .Where(static friend => friend.currentIndex != FriendDesc.NO_CHARACTER);

    public static IEnumerable<GuildControl.MemberDesc> guildMatesOf(Account account) => account.guildControl.memberInfoList
        .Where(member => member.isInCamp && member.data.userID != account.userID)
        .Select(member => describe(member, account.guildControl.selfInfo.mainInfo));

    private static GuildControl.MemberDesc describe(MemberData member, GuildDetailData guild) => new()
    {
        guildName = guild.getGuildRealName(),
        guildLevel = guild.getGuildLevel(),
        name = member.shownName,
        level = member.data.level,
        userID = member.data.userID,
        state = member.getState(),
    };
}
