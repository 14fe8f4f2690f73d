using static ProtoC.BattleTeamControl;

namespace brav.vrk.battle.logic.framesynchr.command;

// The local player's team actions.
public static partial class Cmd_Frame
{
    /// <summary>Answers a team invitation. Nothing is sent for one that has lapsed.</summary>
    public static void sendInviteCommand(Handle unit, Handle inviter, ErrorCode code)
    {
        if (BattleModule.getInstance().getBattle()?.unitPool.findActiveObject(unit)?.asHero().team.findInvitation(inviter) < 0)
            return;
        var action = ProtoC.Action.take(ActionType.AT_TEAM_INVITE_ACK);
        action.body.teamInviteAck = new() { unitHandle = inviter, targetHandle = unit, code = (int)code };
        FrameCommandUtils.sendAction(action);
    }

    public static void sendGoTargetBattle(bool agree, GoNextBattleInvite? invite)
    {
        debuger.assert(!agree || invite != null);
        var action = ProtoC.Action.take(ActionType.AT_GO_TARGET_BATTLE);
        action.body.goTargetBattle = agree
            ? new() { agree = true, friendCharID = invite!.charaterID, battleID = invite.battleID, ip = invite.server, port = invite.port }
            : new();
        FrameCommandUtils.sendAction(action);
    }

    public static void sendLeaveTeam(Handle unit, int teamID)
    {
        var action = ProtoC.Action.take(ActionType.AT_LEAVE_TEAM);
        action.body.leaveTeam = new() { unitHandle = unit, teamID = teamID };
        FrameCommandUtils.sendAction(action);
    }

    public static void sendNextFloorInvite(string nickname, ulong characterID, string battleID, string ip, string port)
    {
        var action = ProtoC.Action.take(ActionType.AT_NEXTFLOOR_INVITE);
        action.body.nextFloorInvite = new() { nickname = nickname, characterID = characterID, battleID = battleID, ip = ip, port = port };
        FrameCommandUtils.sendAction(action);
    }

    public static void sendFinishFriendTeleport(Handle gate)
    {
        var action = ProtoC.Action.take(ActionType.AT_TRIGGER_EVENT);
        action.body.triggerEvent = new() { eventUnitHandle = gate };
        FrameCommandUtils.sendAction(action);
    }

    public static void selectMPlayerRaidLevel(byte level)
    {
        var action = ProtoC.Action.take(ActionType.AT_MPR_SELECT_LEVEL);
        action.body.mpraidSelectLevel = new() { level = level };
        FrameCommandUtils.sendAction(action);
    }
}
