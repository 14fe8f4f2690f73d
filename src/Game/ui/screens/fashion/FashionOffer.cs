using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;
using game.ui.uidata.battle;

namespace game.ui.uidata.fashion;

/// <summary>Shows the selected fashion's attribute bonus, and its price in each currency or how to obtain it.</summary>
internal sealed class FashionOffer
{
    private readonly Label m_addbuff;
    private readonly Grid m_buy;
    private readonly Label m_itemReward;
    private readonly BuyButton m_mCash;
    private readonly BuyButton m_fCash;
    private readonly RequestLock m_purchase;
    private UIFashionData? m_selectedData;

    public FashionOffer(Node go)
    {
        m_addbuff = go.Need<Label>("Addbuff");
        m_buy = go.Need<Grid>("Buy");
        m_itemReward = go.Need<Label>("ItemReward/Label");
        m_mCash = new BuyButton(m_buy.Node.OnClick("Cost", () => buy(CostType.mCash)));
        m_fCash = new BuyButton(m_buy.Node.OnClick("Cost_F", () => buy(CostType.fCash)));
        m_purchase = new RequestLock(_ => setupBuyButton());
    }

    public void show(UIFashionData? entry, BattleUnit hero)
    {
        m_selectedData = entry;
        m_addbuff.Text = entry == null ? "" : describeBonus(entry, hero);
        setupItemRewardButton();
        setupBuyButton();
    }

    /// <summary>A weapon look gives half its bonus unless the main weapon is two-handed.</summary>
    private static string describeBonus(UIFashionData entry, BattleUnit hero)
    {
        var isHalved = entry.weaponInfo != null
            && !ItemReader.getInstance().isTwoHandWeapon(hero.equip.getEquip(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON));
        return string.Join(", ", entry.attributes.Select(bonus =>
            BagUIUtils.getAttrDesc(bonus.attributeType, isHalved ? bonus.attributeValue / 2 : bonus.attributeValue)));
    }

    private void setupItemRewardButton() => m_itemReward.Text = m_selectedData is { isForSale: false, fashionWays: [var way, ..] }
        ? FashionGetWaysReader.getInstance().getItem(way)?.desc.getText()
        : "";

    private void setupBuyButton()
    {
        m_buy.Node.Active = m_selectedData is { owned: false, isForSale: true };
        m_mCash.show(m_selectedData?.mCosts.FirstOrDefault(), m_purchase.isHeld);
        m_fCash.show(m_selectedData?.fCosts.FirstOrDefault(), m_purchase.isHeld);
        m_buy.Reposition();
    }

    private void buy(CostType type)
    {
        if (m_purchase.isHeld || m_selectedData is not { } entry)
            return;
        var (price, kind) = type == CostType.mCash
            ? (entry.mCosts[0], CommitUIData.CommitType.MCASH)
            : (entry.fCosts[0], CommitUIData.CommitType.FCASH);
        if (!BagUIUtils.checkCost(price, LocalPlayer.hero, showToast: true))
            return;
        CommitTip.confirmPrice(kind, price.costItemCount, () =>
        {
            FashionCommand.sendBuyFashion(entry.id, type);
            m_purchase.hold();
        });
    }

    private sealed class BuyButton(Node go)
    {
        private readonly Button m_button = go.Need<Button>();
        private readonly Label m_value = go.Need<Label>("Value");

        /// <param name="price">Null hides the button.</param>
        public void show(CostDetail? price, bool isWaiting)
        {
            go.Active = price != null;
            if (price == null)
                return;
            m_value.setNumber(price.costItemCount);
            m_button.SetLook(!isWaiting && BagUIUtils.checkCost(price, LocalPlayer.hero, showToast: false)
                ? ButtonLook.Normal
                : ButtonLook.Disabled);
        }
    }
}
