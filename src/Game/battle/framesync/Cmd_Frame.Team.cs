using System.Globalization;
using brav.vrk.battle.logic.team;
using brav.vrk.battle.logic.team.e;
using static ProtoC.BattleTeamControl;

namespace brav.vrk.battle.logic.framesynchr.command;

// Invitations, teams and the raid's owner. A player only ever acts for its own hero, whatever handles it names.
public static partial class Cmd_Frame
{
    public static void onTeamInviteAck(Battle battle, uint frame, ProtoC.Action action)
    {
        var answer = action.body.teamInviteAck;
        if (findHero(battle, action.PlayerID) is not { } invitee || invitee.handle != answer.targetHandle
            || invitee.asHero().team.findInvitation(answer.unitHandle) < 0)
            return;

        var inviter = battle.unitPool.findActiveObject(answer.unitHandle);
        var canAnswer = inviter != null && !invitee.isDead();
        if (canAnswer && answer.code == (int)ErrorCode.ACCEPT && !inviter!.isDead())
            formTeam(inviter, invitee);
        else if (canAnswer && answer.code == (int)ErrorCode.DENY && inviter!.shouldSaveDB())
            showToast("邀请被拒绝", LONG_TOAST);
        invitee.asHero().team.removeInvitation(answer.unitHandle);
    }

    public static void onLeaveTeam(Battle battle, uint frame, ProtoC.Action action)
    {
        var leave = action.body.leaveTeam;
        if (findHero(battle, action.PlayerID) is { } hero && hero.handle == leave.unitHandle && hero.asHero().team.id == leave.teamID)
            battle.team.findTeam(leave.teamID)?.leaveTeam(hero);
    }

    public static void onNextFloorInvite(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero)
            return;

        var invite = action.body.nextFloorInvite;
        if (ushort.TryParse(invite.port, NumberStyles.None, CultureInfo.InvariantCulture, out _))
        {
            hero.asHero().team.receiveGoNextBattleInvite(
                invite.nickname, invite.characterID, invite.battleID, invite.ip, invite.port, frame, INVITATION_DURATION);
        }
        else if (battle.frame.isValidateMode())
        {
            warnValidator("invalidate ip port param");
        }
    }

    /// <summary>A player answers an invitation into another battle. The floor counts as soon as the hero leaves it.</summary>
    public static void onGoTargetBattle(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero || hero.isDead())
            return;

        // A battle that is only being caught up with must not send the player away again.
        if (hero != battle.playerControl.getLocalPlayerBattleUnit() || !battle.frame.isLive())
            return;
        var answer = action.body.goTargetBattle;
        BattleModule.getInstance().g_nextFriendID = answer.agree ? answer.friendCharID : 0;
        if (answer.agree)
            unitLeaveBattle.inviteBattle(leaveTeam: false, (uint)answer.friendCharID, $"{answer.ip}:{answer.port}", answer.battleID);
    }

    public static void onMPRaidKickUser(Battle battle, uint frame, ProtoC.Action action)
    {
        var targetID = action.body.mpraidKickPlayer.targetPlayerID;
        if (findHero(battle, targetID) is not { } target)
            return;
        if (target.shouldSaveDB())
        {
            showToast("你被房主移出了房间", SHORT_TOAST);
            unitLeaveBattle.goHome(leaveTeam: true);
            return;
        }

        var leave = unitLeaveBattle.getAction();
        leave.PlayerID = targetID;
        leave.body.unitLeaveBattle.leaveTeam = true;
        leave.body.unitLeaveBattle.reason = "KickUser";
        onUnitLeaveBattle(battle, frame, leave);
        ClassObjectPool<ProtoC.Action>.getInstance().release(leave);
    }

    public static void onMPRaidSelectLevel(Battle battle, uint frame, ProtoC.Action action) =>
        battle.mplayerRaidControl.selectLevel(action.body.mpraidSelectLevel.level);

    private static void formTeam(BattleUnit inviter, BattleUnit invitee)
    {
        var battle = inviter.getBattle();
        if (battle.team.createTeam(inviter, invitee) != ErrorCode.ACCEPT)
            return;
        inviter.asHero().team.clearInvitations(InviteType.Team);
        invitee.asHero().team.clearInvitations(InviteType.Team);

        if (!inviter.isSelf() && !invitee.isSelf())
            return;
        showToast("组队成功", LONG_TOAST);
        EventModule.raise<JointeamEvent>(e =>
            (e.difficulty, e.battleFieldType) = (battle.floor.difficulty, (byte)battle.floor.getBattleFieldType()));
    }
}
