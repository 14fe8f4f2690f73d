using brav.vrk.battle.logic.framesynchr.command;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Creates the floor after <c>level</c>, and takes the team and the carried-over hit points along.</summary>
public class GoNextLevelCommand(int level, int optionIndex, BattleUnit hero, bool leaveTeam, string reason)
    : CreateBattleCommand(reason)
{
    private readonly List<int> m_teamInfo = getTeamInfo(hero, leaveTeam);
    private readonly List<UnitHpInfo> m_hpInfo = hero.getBattle().continueControl.nextHpList.ConvertAll(ProtoTypeClone);

    /// <summary>The option that the caller asked for. It isn't sent: the request chooses the floor's option by its conditions.</summary>
    public int optionIndex { get; } = optionIndex;

    protected override void setTarget()
    {
        center.currentFloorLevel = center.getNextLevel(level);
        battles.g_teamInfo.Clear();
        if (m_teamInfo.Count > 1)
            battles.g_teamInfo.AddRange(m_teamInfo);
        battles.g_hpInfo.Clear();
        battles.g_hpInfo.AddRange(m_hpInfo);
    }

    private static List<int> getTeamInfo(BattleUnit hero, bool leaveTeam)
    {
        var battle = hero.getBattle();
        if (battle.floor.isLobby() && center.g_roomChars.Count > 0)
            return [.. center.g_roomChars];
        if (leaveTeam || hero.getControl<UnitTeamControl>()?.getTeam() is not { } team)
            return [];
        return [.. team.members.Select(battle.unitPool.findActiveObject).OfType<BattleUnit>().Select(member => member.playerID)];
    }
}

/// <summary>Creates the next floor of a guild battle, or sends the player home if the event has closed.</summary>
public sealed class GoNextGuildBattleCommand(int level, int optionIndex, BattleUnit hero, bool leaveTeam, string reason)
    : GoNextLevelCommand(level, optionIndex, hero, leaveTeam, reason)
{
    protected override void onRefused(string code)
    {
        if (code != "ERROR_NOTACTIVITY")
        {
            base.onRefused(code);
            return;
        }

        toast(StringTable.getText("活动已关闭"));
        report(success: true);
        battles.setState(BattleModule.STATE.NONE);
        battles.getBattle()?.playerControl.getLocalPlayerBattleUnit()?.asHero().leaveReason = "";
        Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);
        finish(true);
    }
}

/// <summary>Takes the local player's hero on to the floor after <c>level</c>.</summary>
public sealed class GoNextFrameAction(int level) : Command
{
    public override void start()
    {
        Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: false, level, optionIndex: -1);
        finish(true);
    }
}
