namespace brav.vrk.battle.logic.framesynchr.command;

public static partial class Cmd_Frame
{
    /// <summary>Answers an invitation to a team. Sends nothing when the hero no longer holds that invitation.</summary>
    public static void sendInviteCommand(Handle answering, Handle inviter, BattleTeamControl.ErrorCode code)
    {
        if (BattleModule.getInstance().getBattle()?.unitPool.findActiveObject(answering)?.body.hero.team.findInvitation(inviter) < 0)
            return;

        var action = ProtoC.Action.take(ActionType.AT_TEAM_INVITE_ACK);
        action.body.teamInviteAck = new() { unitHandle = inviter, targetHandle = answering, code = (int)code };
        FrameCommandUtils.sendAction(action);
    }

    /// <summary>Answers an invitation into another battle; a refusal needs no invite.</summary>
    public static void sendGoTargetBattle(bool agree, GoNextBattleInvite? invite)
    {
        debuger.assert(!agree || invite != null);
        var action = ProtoC.Action.take(ActionType.AT_GO_TARGET_BATTLE);
        action.body.goTargetBattle = agree
            ? new() { agree = true, friendCharID = invite!.charaterID, battleID = invite.battleID, ip = invite.server, port = invite.port }
            : new();
        FrameCommandUtils.sendAction(action);
    }

    /// <summary>Announces that the local hero wants to leave the floor.</summary>
    public static void sendUnitPrepareExit()
    {
        var action = ProtoC.Action.take(ActionType.AT_PREPARE_EXIT);
        action.body.unitPrepareExit ??= new();
        FrameCommandUtils.sendAction(action);
    }
}
