/*
 * Advances quest objectives about teams, other players, friends, signing in and guild donations.
 * The handlers built on CountingHandler count events, some after a check of parameters or an error
 * code. The other two read the game's state instead: onComeAcrossEvent inspects the players of the
 * battle, and onFriendCountChangeEvent takes the length of the friend list.
 */
using brav.vrk.account.e;
using brav.vrk.battle.logic.team.e;
using brav.vrk.guild.e;
using static ProtoC.QuestObjectType;
using static ProtoC.QuestParamType;

namespace brav.vrk.quest;

[RegisterQuestEvent(QOT_JOIN_TEAM, typeof(JointeamEvent))]
public sealed class onJoinTeamEvent : CountingHandler<JointeamEvent>
{
    // Quests that name mode and difficulty 0 count any team from a room.
    protected override bool matches(JointeamEvent e, QuestObject objective) =>
        objective.param.allowsMode(e.battleFieldType, e.difficulty) || (e.isFromRoom && objective.param.allowsMode(0, 0));
}

/// <summary>Counts meeting a player who is not in the hero's team.</summary>
[RegisterQuestEvent(QOT_COME_ACROSS, typeof(ComeAcrossEvent))]
public sealed class onComeAcrossEvent : QuestEventHandler<ComeAcrossEvent>
{
    protected override bool handle(ComeAcrossEvent e, QuestObject objective)
    {
        if (LocalPlayer.hero is not { } hero || !isStrangerPresent(hero))
            return false;
        objective.add(1);
        // Caps the stored count after the addition: with a goal of 3, a progress of 4 is stored as
        // 3.
        objective.data.count = Math.Min(objective.getProgress(), objective.getGoal());
        return true;
    }

    /// <summary>
    /// Walks the players in list order and gives up at the first one without an active unit. A
    /// stranger listed before that player is found, one listed after isn't.
    /// </summary>
    private static bool isStrangerPresent(BattleUnit hero)
    {
        Battle battle = hero.getBattle();
        foreach (BattlePlayer player in battle.playerControl.playerList)
        {
            if (battle.unitPool.findActiveUnit(player.handle) is not { } unit)
                return false;
            if (unit != hero && !hero.asHero().team.isTeamMate(unit))
                return true;
        }
        return false;
    }
}

[RegisterQuestEvent(QOT_HAVE_FRIENDS, typeof(FriendCountChangeEvent), listenRefresh: true)]
public sealed class onFriendCountChangeEvent : QuestEventHandler
{
    /// <summary>
    /// Sets the progress instead of adding to it, so a repeated event for the same list isn't
    /// counted twice.
    /// </summary>
    public override bool onEvent(EventBase? e, QuestObject objective) =>
        LocalPlayer.account is { } account && objective.setTo(account.friendControl.friendList.Count);
}

[RegisterQuestEvent(QOT_SUMMON_FRIEND, typeof(TeleportFriendEvent))]
public sealed class onTeleportFriendEvent : CountingHandler<TeleportFriendEvent>;

[RegisterQuestEvent(QOT_SIGN, typeof(SignEvent))]
public sealed class onSignEvent : CountingHandler<SignEvent>
{
    protected override bool matches(SignEvent e, QuestObject objective) => objective.param.allows(QPT_GUILD_SIGN, e.isGuild);
}

[RegisterQuestEvent(QOT_GUILD_DONATE, typeof(FinishGuildDonateEvent))]
public sealed class onFinishGuildDonateEvent : CountingHandler<FinishGuildDonateEvent>
{
    /// <summary>
    /// Donations that end with an error code aren't counted.
    /// </summary>
    protected override bool matches(FinishGuildDonateEvent e, QuestObject objective) => e.errCode == 0;
}
