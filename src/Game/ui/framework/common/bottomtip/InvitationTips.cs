using brav.vrk.battle.logic.framesynchr.command;
using game.ui.uidata.battle;

namespace game.ui.common;

/// <summary>An invitation from another hero in the battle.</summary>
public abstract class InvitationTip(FriendInvitation invitation, LangText text) : TipData
{
    private string m_inviterName = "";

    protected Handle inviter => invitation.inviter;

    public bool isAbout(FriendInvitation other) => other.startFrame == invitation.startFrame && other.inviter == inviter;

    public override void setInfo(Battle battle, TipInfoUI panel)
    {
        // The name stays when the inviter leaves.
        if (battle.unitPool.findActiveObject(inviter) is { } unit)
            m_inviterName = unit.nickname();
        panel.setQuestion(m_inviterName, text);
        panel.setCountdown(battle, invitation.startFrame, invitation.duration);
    }
}

/// <summary>An invitation to join a team. Accepting it declines all others.</summary>
public sealed class TeamInvitationTip(FriendInvitation invitation, IEnumerable<TipData> allTips)
    : InvitationTip(invitation, BottomTipStringTable.InviteYouJoinTeam)
{
    public override void onChoose(BattleUnit hero, bool isYes)
    {
        answer(hero, isYes ? BattleTeamControl.ErrorCode.ACCEPT : BattleTeamControl.ErrorCode.DENY);
        if (!isYes)
            return;
        foreach (var other in allTips.OfType<TeamInvitationTip>().Where(tip => !tip.startPending))
            other.answer(hero, BattleTeamControl.ErrorCode.DENY);
    }

    /// <summary>The hero's list of invitations is battle state: the answer's action removes the entry, on every machine.</summary>
    private void answer(BattleUnit hero, BattleTeamControl.ErrorCode code)
    {
        Cmd_Frame.sendInviteCommand(hero.handle, inviter, code);
        startPending = true;
    }
}

/// <summary>An invitation to go down to the next floor together.</summary>
public sealed class NextFloorTip(FriendInvitation invitation, IEnumerable<TipData> allTips)
    : InvitationTip(invitation, BottomTipStringTable.InviteYouNextLayer)
{
    public override void onChoose(BattleUnit hero, bool isYes)
    {
        if (isYes && !hero.isDead() && !EventHUDUtils.checkTeamCondition(hero))
            return;

        foreach (var tip in allTips.OfType<NextFloorTip>().Where(static tip => !tip.startPending))
        {
            tip.markPending();

            // An invitation without an answer would hide the inviter's next one. Going along answers them all.
            if (!isYes || hero.isDead())
                Cmd_Frame.sendInviteCommand(hero.handle, tip.inviter, BattleTeamControl.ErrorCode.DENY);
        }

        if (hero.isDead())
            stayBehind();
        else if (hero.getBattle().unitPool.findActiveObject(inviter) != null)
            follow(hero, isYes);
    }

    /// <summary>A dead hero can't go down, but must not keep the team waiting either.</summary>
    internal static void stayBehind()
    {
        Toast.low(BottomTipStringTable.DeathCanNotNextLayer);
        Cmd_Frame.sendUnitPrepareExit();
    }

    private static void follow(BattleUnit hero, bool isYes)
    {
        if (hero.asHero().team.getTeam() == null)
            Toast.low(BottomTipStringTable.TeamMatesHasLeaveBattle);
        else if (isYes)
            Cmd_Frame.sendUnitPrepareExit();
    }
}

/// <summary>An invitation to follow a teammate into another battle.</summary>
public sealed class GoBattleTip(GoNextBattleInvite invite, IEnumerable<TipData> allTips) : TipData
{
    public bool isAbout(GoNextBattleInvite other) => GoNextBattleInvite.compare(invite, other);

    public override void setInfo(Battle battle, TipInfoUI panel)
    {
        panel.setQuestion(invite.inviteName, BottomTipStringTable.InviteYouToNewBattle);
        panel.setCountdown(battle, invite.startFrame, invite.duration);
    }

    /// <summary>Only the tips are withdrawn. The hero's list of invitations is battle state, which one client must not change.</summary>
    public override void onChoose(BattleUnit hero, bool isYes)
    {
        if (hero.isDead())
            return;
        startPending = true;
        Cmd_Frame.sendGoTargetBattle(isYes, isYes ? invite : null);
        if (!isYes)
            return;
        foreach (var tip in allTips.OfType<GoBattleTip>())
            tip.markPending();
    }
}

/// <summary>Asks the hero who has picked an exit whether to take the team along.</summary>
public sealed class ExitTip(Handle exit, IEnumerable<TipData> allTips) : TipData
{
    public override void setInfo(Battle battle, TipInfoUI panel)
    {
        panel.setQuestion("", BottomTipStringTable.InviteTeamMatesAlong);
        panel.setCountDownActive(false);
    }

    public override void onChoose(BattleUnit hero, bool isYes)
    {
        if (hero.isDead())
            return;
        startPending = true;
        if (isYes && allTips.OfType<GoBattleTip>().FirstOrDefault(tip => !tip.startPending) is { } invitation)
            invitation.onChoose(hero, isYes: true);
        else
            Cmd_Frame.sendTriggerEvent(exit, isYes);
    }
}
