using brav.setting;
using brav.vrk.account;
using brav.vrk.battle.logic.net.command;
using game.ui.uidata.activity;

namespace game.ui.uidata.battle;

/// <summary>The screens that open by themselves on arrival: a dialogue, the gift offer, the daily sign-in and rewards.</summary>
internal sealed class CampPrompts
{
    public bool isDialoguing;

    /// <summary>Set when the sign-in records have arrived. Another window may cover the battle screen then, so the sign-in waits.</summary>
    public bool isSignInLoaded;

    private bool m_isFirstSignShow;

    /// <summary>Resumes the dialogue that the hero is in.</summary>
    public static void updateDialogue(BattleUnit hero)
    {
        if (hero.dialogueControl.getCurrentDialogueParam() is { } dialogue && dialogue.isValid())
            UIModule.getInstance().openOverlay(UIPaths.DIALOGUE, dialogue);
    }

    public static bool hasRewardsToShow() =>
        LocalPlayer.hero is { } hero && hero.shouldSaveDB()
        && (hero.getBattle().floor.isLobby() || hero.getBattle().floor.isTeamRoom())
        && LocalPlayer.character?.item.uiRewardDataList.Count > 0;

    /// <summary>Whether the window that asked for some rewards was closed before they arrived, so that nothing has shown them.</summary>
    public static bool hasStrayRewards() =>
        hasRewardsToShow() && UIModule.getInstance().getTop() is BattleUIdata && !AssetsCommandModule.getInstance().hasCommand();

    /// <summary>Loads the sign-in records in the next update.</summary>
    public void expectSignIn() => m_isFirstSignShow = true;

    public void update(Battle battle)
    {
        var (hasJustArrived, isSignInDue) = (m_isFirstSignShow, isSignInLoaded);
        m_isFirstSignShow = isSignInLoaded = false;
        if (LocalPlayer.account is not { } account || !battle.floor.isLobby())
            return;
        if (!isDialoguing && isGiftOfferDue(account.directGiftControl))
            UIModule.getInstance().open(UIPaths.DIRECT_GIFT);
        if (hasJustArrived)
            loadSignIn(account.activityControl);
        if (isSignInDue && account.activityControl.checkAllSign() && SignUIData.hasDueSign())
            UIModule.getInstance().openOverlay(UIPaths.SIGN);
    }

    /// <summary>A new gift is offered at once, the others once a day.</summary>
    private static bool isGiftOfferDue(DirectGiftControl gifts)
    {
        if (!gifts.checkAllItme())
            return false;
        if (gifts.newGift != 0)
            return gifts.checkTimeOut(gifts.newGift);
        return !time.isToday(GameSetting.DirectGiftTimetamp);
    }

    private static void loadSignIn(ActivityControl activities)
    {
        if (activities.getSignActivityData() is not { Count: > 0 } signs || activities.checkSignActivityTimeOut())
            return;
        if (LocalPlayer.character?.getCharDetailData()?.level > GlobalConfigReader.getInstance().sign_level_condition)
            Requests.send(new GetSignDataCommand([.. signs.Select(sign => (uint)sign.getActivityID())]));
    }
}
