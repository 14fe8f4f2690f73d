using brav.vrk.battle.logic.team;

namespace brav.vrk.battle.logic.framesynchr.command;

public static partial class Cmd_Frame
{
    private const uint INVITATION_DURATION = 10_000; // milliseconds

    /// <summary>Invites a hero without a team into one, or a hero with a team to the next floor. Never invites twice.</summary>
    public static void onInvitePlayer(BattleUnit inviter, BattleUnit? target, InviteType type)
    {
        if (target?.body.hero is not { } hero || hero.exitControl.isPrepareExit() || hero.team.findInvitation(inviter.handle) >= 0)
            return;
        if (hero.team.canInvite() != (type == InviteType.Team))
            return;
        uint frame = inviter.getBattle().frame.currentFrame;
        var invitation = new FriendInvitation { inviter = inviter.handle, startFrame = frame, duration = INVITATION_DURATION };
        hero.team.addInvitation(invitation, type);
    }
}
