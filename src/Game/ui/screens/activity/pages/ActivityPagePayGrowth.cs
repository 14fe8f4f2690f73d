using brav.vrk.growth;
using brav.vrk.growth.command;
using brav.vrk.item;
using Engine;
using Engine.Widgets;
using game.ui.uidata.achievement;

namespace game.ui.uidata.activity;

/// <summary>A growth fund: its objectives, whose rewards can be claimed once it has been bought.</summary>
public sealed class ActivityPagePayGrowth(Node go, ActivityUIData host) : ActivityListPage(go, host)
{
    private const uint FIRST_NEW_PLAYER_FUND = 13;
    private const uint LAST_NEW_PLAYER_FUND = 19;

    private readonly UnlockButton m_buy = new(go.Need("Buy"));
    private readonly Label m_totalMCash_lbl = go.Need<Label>("Total/Value/Num");
    private readonly Node m_detail_go = go.Need("Total");

    protected override string title => $"{StringTable.getText(growthInfo.name)}";

    private static GrowthControl? growth => LocalPlayer.account?.growth;

    private uint fundID => body.growthFund.growthFundID;

    private GrowthFundInfo growthInfo => GrowthFundInfoReader.getInstance().getItem(fundID)!;

    public override void onRewardTaken(ServerRewardData rewards)
    {
        base.onRewardTaken(rewards);
        Requests.send(new LoadGrowthCommand());
    }

    public void updateFinishBuyGrowth()
    {
        var isBought = growth?.checkFinishBuyGrowth(fundID) == true;
        m_achShowList.setGetButtonState(isBought, ActivityStringTable.YouNotBuyFundCanNotGet.getOriginalText()!);
        if (isBought)
            m_buy.close(ActivityStringTable.BOUGHT);
        else
            m_buy.offer(LocalPlayer.account?.shopControl.findCommodityInfo(body.growthFund.shopID, body.growthFund.goodsID));
    }

    protected override void showImp()
    {
        refreshCommidity(body.growthFund.shopID);
        base.showImp();
        updateFinishBuyGrowth();
        m_detail_go.Active = growthInfo.mCash != 0;
        m_totalMCash_lbl.setNumber(growthInfo.mCash);
    }

    protected override List<AchievementUIItemData> listEntries()
    {
        List<AchievementUIItemData> entries = [];
        foreach (var (index, detail) in growthInfo.details.Index())
        {
            if (growth?.findQuestObject(fundID, index) is not { } objective)
                continue;
            var isTaken = growth.checkGrowthObjectTaked(fundID, index);
            entries.Add(new AchievementUIItemData().init(fundID, (byte)index, objective.isFinish(), isTaken, detail, objective));
        }
        entries.Sort(AchievementDataSorter.Sort);
        return entries;
    }

    protected override void claim(uint entryID)
    {
        if (fundID is >= FIRST_NEW_PLAYER_FUND and <= LAST_NEW_PLAYER_FUND)
            AchievementCommand.onTakeNewPlayerDailyReward(fundID, GrowthControl.getIndex(entryID));
        else
            AchievementCommand.onTakeGrowthReward(entryID);
    }

    /// <summary>Lists the shop's goods without asking the server, which only the purchase does.</summary>
    private static void refreshCommidity(uint shopID)
    {
        LocalPlayer.account?.shopControl.resetShopDetail(shopID);
        LocalPlayer.account?.shopControl.findRegularShop(shopID)?.refreshAllCommodity();
    }
}
