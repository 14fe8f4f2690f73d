using brav.vrk.battle.logic.reward.etc;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.raid;

namespace game.ui.uidata.bag;

/// <summary>Buying treasure draws and having maps appraised. Each operation buys the only goods of a shop.</summary>
public sealed class TreasureMapUIDetail : IGoodsDetail
{
    [RowOf<TreasureMapExchangeInfo>] private const uint EXCHANGE_ROW = 1;
    private const int MANY_DRAWS = 10;
    private const int REWARDS_PER_PAGE = 10;

    private readonly BagUIData m_uiData;
    private readonly Node m_go;
    private readonly Grid m_slotGrid;
    private readonly GrowingRows<TreasureMapPreSlot> m_treasureSlots;
    private readonly Button m_btn_buyOne;
    private readonly Button m_btn_buyTen;
    private readonly AppraisalPanel m_appraisal;
    private readonly UITweenGroup[] m_tweenGroups;
    private readonly RequestLock m_request;
    private TreasureMapDrawData m_oneDrawData;
    private TreasureMapDrawData m_tenDrawData;
    private TreasureMapDrawData m_exchangeData;
    private Status m_status;
    private bool m_isBought;

    public TreasureMapUIDetail(BagUIData uiData)
    {
        m_uiData = uiData;
        m_go = uiData.Node.Need("TreasureMap");
        m_slotGrid = m_go.Need<Grid>("Buy/Treasures/Grid");
        m_treasureSlots = new GrowingRows<TreasureMapPreSlot>(
            m_slotGrid.Node, (slot, _) => new TreasureMapPreSlot(slot, info => uiData.showTip(Tip.Reward, info, "")));
        m_btn_buyOne = m_go.OnClick("Buy/BuyOne", () => sendCommand(m_oneDrawData!, playTween: false, 1)).Need<Button>();
        m_btn_buyTen = m_go.OnClick("Buy/BuyTen", () => sendCommand(m_tenDrawData!, playTween: false, MANY_DRAWS)).Need<Button>();
        m_appraisal = new AppraisalPanel(m_go, count => sendCommand(m_exchangeData!, playTween: true, count));
        var animation = m_go.Need("Appraisal/AppraisalBg/Animation/Sprite");
        m_tweenGroups = [new(animation), new(animation.Need("Sprite"))];
        m_request = new RequestLock(onRequestPending);
    }

    private enum Status
    {
        Idle,
        Appraising,
        Answered,
        Buying,
    }

    public void showImp(byte type)
    {
        m_uiData.openTabs(BagUIData.Tab.Attribute);
        m_go.Active = true;
        becomeIdle();

        var shops = TreasureMapExchangeReader.getInstance().getItem(EXCHANGE_ROW)!;
        m_oneDrawData = new(shops.oneDrawShopID);
        m_tenDrawData = new(shops.tenDrawShopID);
        m_exchangeData = new(shops.exchangeShopID);
        Array.ForEach([m_oneDrawData, m_tenDrawData, m_exchangeData], static draw => BagCommand.loadShop(draw.shopID));
        m_appraisal.reset(m_exchangeData);
        showPreviews(shops.displayRewardID);
        updateUI();
    }

    public void hideImp() => m_go.Active = false;

    public void updateUI()
    {
        if (m_uiData.m_hero is not { } hero)
            return;
        m_uiData.setupGrids();
        showPrice(m_btn_buyOne, m_oneDrawData, hero);
        showPrice(m_btn_buyTen, m_tenDrawData, hero);
        m_appraisal.show(hero);
    }

    public void update()
    {
        if (m_status is Status.Idle or Status.Buying)
            return;
        if (!Array.TrueForAll(m_tweenGroups, static group => group.checkStateAllFinished()))
            return;
        if (m_status == Status.Appraising)
            playUITween();
        else
            finishOperation();
    }

    public void showResult(int code)
    {
        m_status = Status.Answered;
        m_isBought = code == 0;
    }

    private static void showPrice(Button button, TreasureMapDrawData draw, BattleUnit hero)
    {
        var price = button.Node.Need<Label>("Money");
        button.IsEnabled = draw.checkCost(hero);
        price.Color = button.IsEnabled ? Color.White : BagUIUtils.LACKCOLOR;
        price.setNumber(draw.costDetails is [var cost, ..] ? cost.costItemCount : 0);
    }

    private void showPreviews(uint rewardID)
    {
        var floor = m_uiData.m_battle!.floor;
        var group = RewardGroupReader.getInstance().getRewardGroupLevelItem(rewardID, floor.difficulty, floor.currentFloor + 1);
        m_treasureSlots.show(group.rewards, static (slot, reward) => slot.show(reward));
        m_slotGrid.Reposition();
        m_go.Need<ScrollView>("Buy/Treasures").ResetPosition();
    }

    private void sendCommand(TreasureMapDrawData draw, bool playTween, int buyCount)
    {
        if (m_status != Status.Idle)
            return;
        m_status = playTween ? Status.Appraising : Status.Buying;
        m_isBought = false;
        BagCommand.sendBuyTreasureMapCommand(draw.shopID, draw.goodsID, (byte)buyCount);
        m_request.hold();
        if (playTween)
            playUITween();
        else
            Array.ForEach(m_tweenGroups, static group => group.allFinished());
    }

    /// <summary>Ends an operation whose request was dropped without an answer.</summary>
    private void onRequestPending(bool isPending)
    {
        if (!isPending && m_status is (Status.Appraising or Status.Buying))
            m_status = Status.Answered;
    }

    private void playUITween()
    {
        foreach (var group in m_tweenGroups)
            group.restart();
    }

    private void becomeIdle()
    {
        m_status = Status.Idle;
        Array.ForEach(m_tweenGroups, static group => group.resetUITweeners());
    }

    private void finishOperation()
    {
        becomeIdle();
        m_uiData.setupGrids();
        if (LocalPlayer.character?.item.uiRewardDataList.Count > 0)
            RaidRewardUIData.open(REWARDS_PER_PAGE, isOverlay: false);
        else if (m_isBought)
            Toast.middle(CommonStringTable.RewardIsInMail);
    }

    /// <summary>One kind of treasure with its chance.</summary>
    private sealed class TreasureMapPreSlot(Node go, Action<RewardNameInfo> onClick)
    {
        private const int RATE_PER_PERCENT = 100;

        private readonly Sprite m_icon = go.Need<Sprite>("Icon");
        private readonly Label m_name = go.Need<Label>("Name");
        private readonly Label m_rate = go.Need<Label>("Rate");

        public void show(RewardBagRateItem reward)
        {
            var info = RewardBagReader.getInstance().getItem(reward.items[0])!.nameInfo;
            m_icon.showIcon(info);
            m_name.Text = info.name;
            m_name.Color = ItemUIUtils.getItemNameColor(info.quality);
            m_rate.setFormat(StringTable.getText("概率：{0}%"), reward.rate / RATE_PER_PERCENT);
            go.OnClick("Icon", () => onClick(info));
        }
    }
}
