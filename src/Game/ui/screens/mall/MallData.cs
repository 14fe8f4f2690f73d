using brav.vrk.account;
using brav.vrk.battle.logic.activity;

namespace game.ui.uidata.mall;

/// <summary>One shop of the mall: an activity of the shop kind.</summary>
public sealed class MallData(ActivityData data)
{
    private ActivityInfo activity => data.m_data;

    /// <summary>Moves on when the activity's next run starts.</summary>
    public int endTime => data.getEndTime();

    public uint shopID => activity.body.shop.shopID;
    public int tabIndex => activity.body.shop.shopTab;
    public LangText name => activity.showName;
    public UI_SHOPPINGMALL_TYPE shoppingMallUIType => (UI_SHOPPINGMALL_TYPE)activity.shoppingMallUIType;
    public bool hasFreeCommodity => LocalPlayer.account?.shopControl.hasFreeCommodity(shopID) == true;

    public bool isOpenTo(Account account) =>
        account.activityControl.checkActivityValid(activity.id, false)
        && ShopReader.getInstance().getItem(shopID) is { } shop
        && account.accountConditionCheckControl.checkCondition(shop.conditions);

    /// <summary>Returns false if the activity has ended, and then makes the mall rebuild its tabs.</summary>
    public bool verifyRunning() => LocalPlayer.account?.activityControl.checkActivityValid(activity.id, true) == true;
}
