/*
 * Queues the due sign-ins on opening and passes them one by one to a single SignInComponent.
 * Closing its panel calls handleShowNextSign, which shows the next one or closes the screen. A
 * claim doesn't move the queue on: the same sign-in is shown again with its new state, under the
 * reward popup.
 */
using brav.vrk.account.e;
using Engine;
using game.ui.uidata.activity.e;
using game.ui.uidata.raid;

namespace game.ui.uidata.activity;

/// <summary>Shows the free sign-ins that are due today, one after the other, and closes after the last.</summary>
public sealed class SignUIData : UIBaseData
{
    private SignInComponent m_signInComponent;
    private Queue<SignDays> m_dueSigns = [];

    public static bool hasDueSign() => findDueSigns().Any();

    protected override void Initialize()
    {
        m_signInComponent = new SignInComponent(Node.Need("SignIn"), handleShowNextSign);
        takeEvent<FinishTakeSignRewardEvent>(onFinishTakeSignReward);
        registerEvent<CheckDailyRecordEvent>(_ => m_signInComponent.refresh()); // comes at midnight, when the next day is due
    }

    protected override void ShowImp()
    {
        m_dueSigns = new Queue<SignDays>(findDueSigns());
        if (!ShowSign())
            Run(closeNextFrame());
    }

    /// <summary>Closes without a sound.</summary>
    protected override void HideImp() { }

    /// <summary>
    /// The pattern asks for an unsigned last day, so finished sign-ins drop out, and so do those
    /// with an empty list. OfType removes the nulls that find returns for activities that aren't
    /// listed.
    /// </summary>
    private static IEnumerable<SignDays> findDueSigns() => (LocalPlayer.account?.activityControl.getSignData() ?? [])
        .Where(static progress => !progress.checkTodayIsSign() && progress.detial is [.., { isSigned: false }])
        .Select(static progress => SignDays.find(progress.activityID))
        .OfType<SignDays>()
        .Where(static sign => sign.purchase == null);

    /// <returns>False if none is left.</returns>
    private bool ShowSign()
    {
        // On an empty queue next is null, which hides the panel.
        m_dueSigns.TryDequeue(out var next);
        m_signInComponent.show(next);
        return next != null;
    }

    private void handleShowNextSign()
    {
        if (!ShowSign())
            closeSelf();
    }

    private void onFinishTakeSignReward(FinishTakeSignRewardEvent e)
    {
        // Looked up again to show the progress after the claim.
        if (SignDays.find(e.activityID) is { } sign)
            m_signInComponent.show(sign);
        RaidRewardUIData.open(SignDays.REWARDS_PER_PAGE, isOverlay: false);
    }
}
