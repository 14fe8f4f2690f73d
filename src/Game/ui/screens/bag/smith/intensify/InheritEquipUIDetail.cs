/*
 * Lets the player choose a material piece and a target piece, previews the affix level the target
 * would get, and sends the request. Pieces come in by quick fill, by a drop or by a swap of the
 * two slots, and InheritEquip.setup checks and draws them. The slots' uuids are the record of the
 * choice: material, target and condition are worked out from them at every read. After a change to
 * a slot, calAndUpdateResult must run to bring preview, button and attention text into line. A
 * commit passes through onCommitClick, a confirmation and send, and its answer arrives in
 * showResult.
 */
using Engine;
using Engine.Widgets;
using game.ui.common;
using static game.ui.uidata.bag.BagStringTable;
using static game.ui.uidata.bag.Condition_TYPE;

namespace game.ui.uidata.bag;

/// <summary>Passes the affix level of a material piece on to a target piece.</summary>
public sealed class InheritEquipUIDetail : SmithDetail, IEquipOperationDetail
{
    private readonly InheritEquip m_materialEquip;
    private readonly InheritEquip m_targetEquip;
    private readonly Node m_arrow;
    private readonly Sprite m_next;
    private readonly Node m_commitButton;
    private readonly Label m_attention;
    private readonly UIStepGuide m_stepGuide;

    public InheritEquipUIDetail(BagUIData uiData) : base(uiData, "InheritEquip")
    {
        m_materialEquip = createSide("MaterialEquip", InheritType.MATERIAL);
        m_targetEquip = createSide("TargetEquip", InheritType.TARGET);
        m_arrow = m_go.Need("TargetEquip/Enhance/Arrow");
        m_next = m_go.Need<Sprite>("TargetEquip/Enhance/Next");
        m_commitButton = m_go.OnClick("CommitButton", onCommitClick);
        m_attention = m_go.Need<Label>("Attention");
        m_stepGuide = createGuide(GuideFlag.BAG_GUIDE_INHERIT);
    }

    /// <summary>
    /// The number is handed to InheritEquipSlot, MATERIAL as 0 and TARGET as 1, so reordering the
    /// values renumbers the slots.
    /// </summary>
    private enum InheritType
    {
        MATERIAL,
        TARGET,
    }

    private Item? material => findItem(m_materialEquip.slot.uuid);
    private Item? target => findItem(m_targetEquip.slot.uuid);
    private InheritConditionData condition => InheritConditionData.checkValid(material?.getAffix(), target?.getAffix());

    public override void showImp(byte type)
    {
        base.showImp(type);
        setupBoth(newTarget: null, newMaterial: null);
        m_stepGuide.tryFirstGuide();
    }

    public override void updateUI()
    {
        base.updateUI();
        setupBoth(target, material);
    }

    /// <summary>
    /// The first piece becomes the target, and later ones go to the material side. The current
    /// target is ignored, so it can't become its own material.
    /// </summary>
    public void quickFillSlot(Item equipment)
    {
        if (m_targetEquip.slot.isEmpty)
            put(m_targetEquip, equipment);
        else if (!m_targetEquip.slot.holds(equipment))
            put(m_materialEquip, equipment);
    }

    public void showResult(int code)
    {
        Toast.middle(code == 0 ? InheritEquipUIDetail_Success : InheritEquipUIDetail_Failure);
        // Emptied whatever the code is, and before updateUI, which looks up both pieces by their
        // slots and sets them up again.
        m_materialEquip.setData(null);
        updateUI();
    }

    /// <summary>
    /// Null means that the state has no text here: the attention line stays blank, and
    /// onCommitClick picks a toast from the state instead.
    /// </summary>
    private static string? explain(InheritConditionData condition) => condition.state switch
    {
        CT_LIMIT => InheritEquipUIDetail_AttentionLimit.format(condition.limitLevel),
        CT_LIMIT_EXP => InheritEquipUIDetail_AttentionTargetEquipLimitExp.format(getExpLimitName()),
        CT_MATERIAL_LOW => InheritEquipUIDetail_AttentionMaterialLow.getText(),
        _ => null,
    };

    /// <summary>
    /// The limit is configured as experience, so it is turned into a level first and then into that
    /// level's quality name.
    /// </summary>
    private static string getExpLimitName() => AffixLevelQualityReader.getInstance().getQualityNameByLevel(
        AffixLevelUpReader.getInstance().getLevelByExp(GlobalConfigReader.getInstance().inheritEquip_limit_Exp));

    private InheritEquip createSide(string path, InheritType type)
    {
        var side = new InheritEquip(m_go.Need(path), type);
        bindSlot(side.slot, source => onDragDropSlot(side, source), () => put(side, null));
        return side;
    }

    private void onDragDropSlot(InheritEquip side, DragDropItemData source)
    {
        if (source.type == DragDropItemDataType.InheritEquipSlot)
        {
            // There are two slots, so a source other than this one is the opposite side and the
            // drop is a swap.
            if (source.slot != side.slot)
                exchangeInheritEquipSlot();
            return;
        }
        var item = draggedItem(source);
        if (!BagUIUtils.checkItemAbandon(item, ItemAbandonType.Inherit))
            return;
        if (side.slot.holds(item))
            Toast.middle(InheritEquipUIDetail_PutOtherEquip);
        else
            put(side, item);
    }

    private void exchangeInheritEquipSlot()
    {
        // Both pieces are read before setupBoth alters a slot, and each must pass the checks of
        // its new side. With a material at level 3 and a target at level 0, the first becomes the
        // target, but the material side ends up empty because level 0 has nothing to give.
        if (material != null && target != null)
            setupBoth(newTarget: material, newMaterial: target);
    }

    /// <summary>Fills one side, taking the piece off the other side if it was there.</summary>
    private void put(InheritEquip side, Item? item)
    {
        var other = side == m_targetEquip ? m_materialEquip : m_targetEquip;
        side.setup(item);
        // Tested after setup, which may refuse the piece. A level 0 target dragged onto the
        // material side is refused there and so stays the target.
        if (side.slot.holds(item) && other.slot.holds(item))
            other.setData(null);
        calAndUpdateResult();
    }

    private void setupBoth(Item? newTarget, Item? newMaterial)
    {
        m_targetEquip.setup(newTarget);
        m_materialEquip.setup(newMaterial);
        calAndUpdateResult();
    }

    private void calAndUpdateResult()
    {
        var result = condition;
        BagUIUtils.setAffixLevelSprite(m_next, result.limitLevel);
        m_arrow.Active = result.limitLevel > 0;
        m_commitButton.Active = result.canCommit;
        m_attention.Text = explain(result) is { } reason ? InheritEquipUIDetail_AttentionHead.getText() + reason : "";
    }

    private void onCommitClick()
    {
        // Refusals run from specific to general: a reason from explain, then the request for a
        // material, then the request for a target for every other state.
        var result = condition;
        if (result.canCommit)
            CommitTip.confirm($"{InheritEquipUIDetail_Confirm}\n[F48585FF]{InheritEquipUIDetail_ConfirmAttention}", send);
        else if (explain(result) is { } reason)
            Toast.low(reason);
        else if (result.state == CT_MATERIAL_EQUIP)
            Toast.low(InheritEquipUIDetail_PutMaterialEquip);
        else
            Toast.low(InheritEquipUIDetail_PutTargetEquip);
    }

    /// <summary>
    /// Called back from the confirmation, so both pieces are looked up again. If either is missing
    /// by then, nothing is sent.
    /// </summary>
    private void send()
    {
        if (material is { } source && target is { } receiver)
            BagCommand.sendInheritEquipCommand(choose(source), choose(receiver));
    }

    /// <summary>The material side or the target side.</summary>
    private sealed class InheritEquip(Node go, InheritType type)
    {
        private readonly Label m_name = go.Need<Label>("Name");
        private readonly Node m_enhance = go.Need("Enhance");
        private readonly Sprite m_current = go.Need<Sprite>("Enhance/Current");

        public InheritEquipSlot slot { get; } = new((int)type, go.Need("Slot"));

        /// <summary>Shows the piece if it qualifies. A locked, unbound or cursed piece leaves the side unchanged.</summary>
        public void setup(Item? item)
        {
            BagUIUtils.hideTip();
            // Catches a null item, which clears the side silently, and a piece without an affix,
            // which also gets a toast.
            if (item?.getAffix() is not { } affix)
            {
                if (item != null)
                    Toast.low(BagUIData_NoAffix);
                setData(null);
                return;
            }
            if (!BagUIUtils.checkItemAbandon(item, ItemAbandonType.Inherit))
                return;
            var hasNothingToGive = type == InheritType.MATERIAL && affix.level == 0;
            if (hasNothingToGive)
                Toast.low(InheritEquipUIDetail_NoIntensify);
            setData(hasNothingToGive ? null : item);
        }

        public void setData(Item? item)
        {
            slot.setData(item);
            m_name.Text = ItemUIUtils.getItemName(item, showAffix: true);
            m_name.Color = ItemUIUtils.getItemNameColor(item);
            m_enhance.Active = item != null;
            BagUIUtils.setAffixLevelSprite(m_current, item);
        }
    }
}
