/*
 * Displays the proceeds of the current sell list: four currency amounts and a grid of reward
 * items. Everything is read from the RecoveryShopControl at the moment of show, so the owner has
 * to call it again after each change to the list. The slots are created once from the children of
 * the grid, and each one's index there is the position it asks its reward for.
 */
using brav.vrk.battle.logic.shop;
using brav.vrk.shop;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The money and items that a sale will bring.</summary>
internal sealed class RecoveryRewardPanel(Node go, Action<ItemInfo> onClickReward)
{
    private readonly Label m_gold = go.Need<Label>("Money/Gold/Value");
    private readonly Label m_token = go.Need<Label>("Money/Token/Value");
    private readonly Label m_diamond = go.Need<Label>("Money/Diamond/Value");
    private readonly Label m_fCash = go.Need<Label>("Money/FCash/Value");

    private readonly RecoveryRewardSlot[] m_rewardSlots =
        [.. go.Need("Item_Grid").Children.Select((slot, pos) => new RecoveryRewardSlot(pos, slot, onClickReward))];

    public void show(RecoveryShopControl sale)
    {
        m_gold.setNumber(sale.getGCash());
        m_token.setNumber(sale.getTCash());
        m_diamond.setNumber(sale.getMCash());
        m_fCash.setNumber(sale.getFCash());
        foreach (var slot in m_rewardSlots)
            slot.setData(sale.getRewardSlot(slot.getPos()));
    }

    private sealed class RecoveryRewardSlot : UISlot<RecoveryRewardItem>
    {
        private readonly SlotMarks m_marks;

        public RecoveryRewardSlot(int pos, Node go, Action<ItemInfo> onClickReward) : base(pos, go, UISlotType.ItemSlot)
        {
            m_marks = new SlotMarks(go);
            // Reads m_data at the time of the click, so the handler follows later setData calls
            // and ignores an empty slot.
            onClick = _ =>
            {
                if (m_data?.itemInfo is { } info)
                    onClickReward(info);
            };
        }

        protected override void setAppearance(RecoveryRewardItem? reward)
        {
            base.setAppearance(reward);
            // A count of 1 or an empty slot passes null instead of a number; a reward of 3 passes
            // 3.
            m_marks.showPlain(ItemUIUtils.getQuality(reward?.itemInfo), reward?.count > 1 ? reward.count : null);
        }

        protected override string? getIconName() => m_data?.itemInfo?.icon;

        protected override void setIconImp() => setIconAtlas(m_data?.itemInfo?.atlasType);
    }
}
