using brav.vrk.battle.logic.team;
using brav.vrk.battle.logic.team.e;

namespace game.ui.common;

// The events of the team logic that add and withdraw tips.
public sealed partial class BottomTipInfoUIData
{
    private void add(BattleUnit hero, TipData tip) => addTipData(hero.getBattle(), tip);

    /// <summary>A hero without a team is invited into one, a hero with a team to the next floor.</summary>
    private void add(BattleUnit hero, FriendInvitation invitation) =>
        add(hero, hero.asHero().team.canInvite() ? new TeamInvitationTip(invitation, m_tipData) : new NextFloorTip(invitation, m_tipData));

    /// <summary>Ends the first tip that matches.</summary>
    private void expire<T>(Func<T, bool> matches) where T : TipData =>
        m_tipData.OfType<T>().FirstOrDefault(matches)?.startPending = true;

    /// <summary>Handles an event for the local hero, unless the battle is being rebuilt from its record.</summary>
    public abstract class Handler<E>(Action<BottomTipInfoUIData, BattleUnit, E> handle)
        : ScreenEventHandler<BottomTipInfoUIData, E>((tips, e) =>
    {
        if (LocalPlayer.hero is { } hero && hero.getBattle().frame.getFrameMode() != FrameSynchr.FRAME_MODE.FM_BUILD)
            handle(tips, hero, e);
    })
        where E : EventBase
    {
        protected override BaseUIModule manager => CommonUIModule.getInstance();
    }

    [RegisterEvent(typeof(NewInviteRequest))]
    public sealed class onNewInviteRequest() : Handler<NewInviteRequest>(static (tips, hero, e) =>
    {
        if (e.owner == hero.handle)
            tips.add(hero, e.invitation);
    });

    [RegisterEvent(typeof(InviteTimeout))]
    public sealed class onInviteTimeout() : Handler<InviteTimeout>(static (tips, hero, e) =>
    {
        if (e.owner == hero.handle)
            tips.expire<InvitationTip>(tip => tip.isAbout(e.invitation));
    });

    [RegisterEvent(typeof(RemoveAllInvitation))]
    public sealed class onRemoveAllInvitation() : Handler<RemoveAllInvitation>(static (tips, hero, e) =>
    {
        if (e.owner != hero.handle)
            return;
        if (e.type != InviteType.NextFloor)
        {
            tips.removeTipData<TeamInvitationTip>();
            return;
        }

        tips.removeTipData<NextFloorTip>();
        if (hero.isDead())
            NextFloorTip.stayBehind();
    });

    /// <summary>The battle has refused a yes to an invitation, so the question comes back.</summary>
    [RegisterEvent(typeof(NoticeExitFailedEvent))]
    public sealed class onNoticeExitFailed()
        : Handler<NoticeExitFailedEvent>(static (tips, hero, _) => tips.askWhatWaits(hero));

    [RegisterEvent(typeof(NewTeamExit))]
    public sealed class onNewTeamExit()
        : Handler<NewTeamExit>(static (tips, hero, _) =>
            tips.add(hero, new ExitTip(hero.asHero().team.pickedExitHandle, tips.m_tipData)));

    [RegisterEvent(typeof(NewGoBattleInvite))]
    public sealed class onNewGoBattleInvite()
        : Handler<NewGoBattleInvite>(static (tips, hero, e) =>
            tips.add(hero, new GoBattleTip(e.nextBattleInvite, tips.m_tipData)));

    [RegisterEvent(typeof(GoBattleInviteTimeOut))]
    public sealed class onGoBattleInviteTimeOut()
        : Handler<GoBattleInviteTimeOut>(static (tips, _, e) => tips.expire<GoBattleTip>(tip => tip.isAbout(e.nextBattleInvite)));

    [RegisterEvent(typeof(RemoveAllGoBattleInvite))]
    public sealed class onRemoveAllGoBattleInvite()
        : Handler<RemoveAllGoBattleInvite>(static (tips, _, _) => tips.removeTipData<GoBattleTip>());

    [RegisterEvent(typeof(NewTeamRollItem))]
    public sealed class onNewTeamRollItem()
        : Handler<NewTeamRollItem>(static (tips, hero, e) => tips.add(hero, new RollItemTip(e.pickItemInfo)));

    [RegisterEvent(typeof(FinishTeamRollItem))]
    public sealed class onFinishTeamRollItem()
        : Handler<FinishTeamRollItem>(static (tips, _, e) => tips.expire<RollItemTip>(tip => tip.isAbout(e.pickItemInfo)));
}
