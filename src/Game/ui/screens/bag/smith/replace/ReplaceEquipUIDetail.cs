/*
 * Runs the replace panel from choosing an entry to accepting or declining the roll. ReplaceMode
 * decides whether attributes or skills are read, priced and sent. onCommitClick checks the choice
 * and roll sends it; the first showConfirmResult stores the rolled entry in m_offer and opens the
 * confirmation panel. confirm then sends the player's decision, and the second showConfirmResult
 * draws the accepted entry. Pieces are looked up by their slots' uuids at each use, so updateUI
 * has to clear a side whose piece is gone.
 */
using brav.audio;
using Engine;
using Engine.Widgets;
using static game.ui.uidata.bag.BagStringTable;

namespace game.ui.uidata.bag;

/// <summary>
/// Replaces one attribute or skill of a piece with a random one from a second piece. The second piece is consumed, and
/// the player may decline the result.
/// </summary>
public sealed partial class ReplaceEquipUIDetail : SmithDetail
{
    /// <summary>
    /// Shared by two results: no row is chosen, from Array.IndexOf in TargetEquip, and no price
    /// exists, from getPrice.
    /// </summary>
    private const int NONE = -1;

    private readonly Node[] m_titles;
    private readonly TargetEquip m_targetEquip;
    private readonly CostEquip m_costEquip;
    private readonly CommitButton m_commitButton;
    private readonly Label m_coin;
    private readonly DoubleCheckPanel m_confirmTip;
    private readonly UIStepGuide m_stepGuide;
    private ReplaceMode m_currType;

    /// <summary>The rolled entry and its row. Cleared when the player declines it or the server answers the player's choice.</summary>
    private (int index, ReplaceEntry entry)? m_offer;

    public ReplaceEquipUIDetail(BagUIData uiData) : base(uiData, "ReplaceEquip")
    {
        m_titles = [.. m_go.Need("Titles").Children];
        m_targetEquip = new TargetEquip(m_go.Need("Target"), onSelectionChanged);
        m_costEquip = new CostEquip(m_go.Need("Cost"));
        m_commitButton = new CommitButton(m_go.OnClick("CommitButton", onCommitClick));
        m_coin = m_go.Need<Label>("CommitButton/Money");
        m_confirmTip = new DoubleCheckPanel(m_go.Need("DoubleCheckPanel"), confirm);
        m_stepGuide = createGuide(GuideFlag.BAG_GUIDE_REPLACE_EQUIP);
        bindSlot(m_targetEquip.slot, source => onDragDropSlot(m_targetEquip, source), onResetTargetEquip);
        bindSlot(m_costEquip.slot, source => onDragDropSlot(m_costEquip, source), onResetCostEquip);
    }

    private Item? target => findItem(m_targetEquip.slot.uuid);
    private Item? cost => findItem(m_costEquip.slot.uuid);
    private bool isSkillMode => m_currType == ReplaceMode.Skill;

    /// <param name="type">A <see cref="ReplaceMode"/>.</param>
    public override void showImp(byte type)
    {
        base.showImp(type);
        m_currType = (ReplaceMode)type;
        // The mode doubles as the index of its title: 0 for attributes, 1 for skills.
        for (var i = 0; i < m_titles.Length; i++)
            m_titles[i].Active = i == type;
        closeOffer();
        onResetTargetEquip();
        m_stepGuide.tryFirstGuide();
    }

    public override void updateUI()
    {
        base.updateUI();
        if (target == null)
            onResetTargetEquip();
        else if (cost == null)
            onResetCostEquip();
        // The target comes first because the cost is checked against it. Drawing the target again
        // also drops the chosen entry, so the player has to select one anew after an update.
        setupTargetEquip(target);
        setupCostEquip(cost);
    }

    /// <summary>Shows the answer to a roll.</summary>
    public void showConfirmResult(bool isSuccess, int infoIndex, object? oldInfo, object? newInfo)
    {
        onResetCostEquip();
        UISfxModule.getInstance().playByName(isSuccess ? "replaceSuccess" : "replaceFailed");
        Toast.low(isSuccess ? ReplaceEquipUIDetail_ReplaceSuccess : ReplaceEquipUIDetail_ReplaceFailure);
        // Only a success converts the two infos, since toEntry can't take null.
        if (isSuccess)
        {
            var rolled = toEntry(newInfo);
            m_offer = (infoIndex, rolled);
            m_confirmTip.show(toEntry(oldInfo).text, rolled.text);
        }
        updateUI();
    }

    /// <summary>Shows the answer to the player's choice.</summary>
    public void showConfirmResult(int code)
    {
        // The offer is null once the player has declined, so the answer to a decline ends here.
        if (m_offer is not var (index, entry))
            return;
        closeOffer();
        if (code != 0)
            Toast.low(AmuletStringTable.ReplaceFailed);
        else if (target is { } item)
        {
            // The entry comes from the offer, not from the item, which may not have been updated
            // yet.
            UISfxModule.getInstance().playByName("replaceConfirm");
            m_targetEquip.replaceSuccess(item, index, entry, m_currType);
        }
    }

    private static ReplaceEntry toEntry(object? info) =>
        info is SkillDetail skill ? ReplaceEntry.of(skill) : ReplaceEntry.of((ItemAttr)info!);

    private void onSelectionChanged()
    {
        // Also recalculates hasChance, which onCommitClick relies on, so this must follow every
        // change of piece or chosen entry.
        m_costEquip.updateInfoList(m_targetEquip.ownedIDs, m_targetEquip.selectedID);
        updateCostCoin();
    }

    private void updateCostCoin()
    {
        var item = target;
        var price = item == null ? 0 : getPrice(item);
        m_coin.Text = $"{price}";
        // NONE needs its own test because any amount of gold is at least -1. Without a hero the
        // comparison with null is false, so the button counts as unaffordable.
        m_commitButton.setAffordable(item != null && price != NONE && m_uiData.m_hero?.asHero().charDetailData.gcash >= price);
    }

    /// <summary>Returns the gold that a roll costs, or -1 for a level or quality that can't be changed.</summary>
    private int getPrice(Item item)
    {
        var level = (uint)item.body.equip.level;
        var index = item.getGenerateInfo().quality - 1;
        var prices = isSkillMode
            ? ReplaceSkillCostInfoReader.getInstance().getItem(level)?.skillCostList
            : ReplaceAttrCostInfoReader.getInstance().getItem(level)?.attrCostList;
        // Qualities count from 1 and the list from 0: quality 3 reads prices[2], and quality 0
        // gives index -1 and so NONE. A level without a price list also ends in NONE, as a
        // comparison with a null count is false.
        return index >= 0 && index < prices?.Count ? prices[index] : NONE;
    }

    private void onCommitClick()
    {
        // The order of the checks matters for the message: with no entry chosen hasChance is false
        // as well, so the missing choice has to be reported first.
        var index = m_targetEquip.getSelectInfoIndex();
        if (target is not { } item)
            Toast.middle(ReplaceEquipUIDetail_PutMainEquip);
        else if (cost is not { } material)
            Toast.middle(ReplaceEquipUIDetail_PutMaterialEquip);
        else if (index == NONE)
            Toast.middle(ReplaceEquipUIDetail_SelectReplaceOption);
        else if (!m_costEquip.hasChance)
            Toast.middle(isSkillMode ? ReplaceEquipUIDetail_NoReplaceNewSkill : ReplaceEquipUIDetail_NoReplaceNewAttr);
        else if (!m_commitButton.isAffordable)
            Toast.middle(ReplaceEquipUIDetail_GoldShort);
        else
            roll(item, index, material);
    }

    private void roll(Item item, int index, Item material)
    {
        BagUIUtils.hideTip();
        // The row index also serves as the list index, because TargetEquip fills row i from entry
        // i.
        if (isSkillMode)
            BagCommand.sendReplaceEquipSkillCommand(choose(item), index, choose(material), item.body.equip.skillList[index]);
        else
            BagCommand.sendReplaceEquipAttrCommand(choose(item), index, choose(material), item.body.equip.randomAttrList[index]);
    }

    private void confirm(bool isReplace)
    {
        if (isSkillMode)
            BagCommand.sendReplaceEquipSkillConfirmCommand(isReplace);
        else
            BagCommand.sendReplaceEquipAttrConfirmCommand(isReplace);
        // A decline closes the offer at once. After an acceptance it stays, because the answer
        // needs its row and entry.
        if (!isReplace)
            closeOffer();
    }

    private void closeOffer()
    {
        m_offer = null;
        m_confirmTip.setActive(false);
    }
}
