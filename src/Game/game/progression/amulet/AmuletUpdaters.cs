/*
 * Turns a hero's worn amulets and chips into battle attributes. Each control has a group updater
 * with one child per slot, and the chip group has one more child for the link ability. A child's
 * refresh resets its own data, reads the slot from the hero's control and adds what it finds, so
 * an empty slot contributes nothing. When the slots change, setAllDuty must be called on the group
 * to have the children recomputed.
 */
namespace brav.vrk.battle.logic.attribute;

/// <summary>A source whose fixed children are all recomputed together.</summary>
public abstract class SlotGroupUpdater(BattleUnit owner, BaseAttributeUpdater[] children) : BaseAttributeUpdater(owner)
{
    public override void open()
    {
        // Old children are dropped first, so that opening the group again does not attach the same
        // ones twice.
        clearChild();
        openChildren(children);
        base.open();
    }

    public void setAllDuty()
    {
        // Marks the group and each child, since the values are held by the children and a change
        // in one chip can also alter the link ability.
        setDuty();
        foreach (var child in children)
            child.setDuty();
    }
}

public sealed class AmuletControlUpdater(BattleUnit owner) :
    SlotGroupUpdater(owner, [.. Enumerable.Range(0, UnitAmuletControl.SLOT_COUNT).Select(index => new AmuletSlotAttrUpdater(owner, index))]);

public sealed class ChipControlUpdater(BattleUnit owner) : SlotGroupUpdater(owner,
[
    .. Enumerable.Range(0, UnitChipControl.SLOT_COUNT).Select(index => new ChipAttrUpdater(owner, index)),
    new ChipLinkUpdater(owner),
]);

/// <summary>An amulet's first two rolled attributes, and the fixed ones of its level.</summary>
public sealed class AmuletSlotAttrUpdater(BattleUnit owner, int index) : BaseAttributeUpdater(owner)
{
    private const int MAX_ROLLED = 2;

    public override void refresh()
    {
        resetData();
        if (m_owner.asHero().amulet.items[index] is not { body.amulet: { attrs.Count: > 0 } amulet } item)
            return;

        var rolled = ItemAttr.take(ITEM_ATTR_TYPE.IAT_ATTR);
        // Rolled attributes past the second are ignored: an amulet with 3 uses entries 0 and 1,
        // one with 1 uses entry 0.
        for (var i = 0; i < Math.Min(amulet.attrs.Count, MAX_ROLLED); i++)
            rolled.addPart(amulet.attrs[i].type, amulet.attrs[i].valueType, amulet.attrs[i].value);
        addAndRelease(rolled, "护符随机属性");

        if (AmuletLevelAttrInfoReader.getInstance().getAttrByItemID(item.id, amulet.level) is not 0 and var attrID)
            appendItemGenerateAttr(attrID, "护符固定属性");
    }
}

/// <summary>A chip's attributes. The second one gets the value of the first.</summary>
public sealed class ChipAttrUpdater(BattleUnit owner, int index) : BaseAttributeUpdater(owner)
{
    public override void refresh()
    {
        resetData();
        if (m_owner.asHero().chip.items[index]?.body.chip is not { attrTypes: [var first, ..] } chip)
            return;

        // Looked up by chip level and first type only. If that gives 40, a second type also gets
        // 40, whatever its own table entry says.
        var value = ChipAttrInfoReader.getInstance().getAttrValue(chip.level, first);
        var attr = ItemAttr.take(ITEM_ATTR_TYPE.IAT_ATTR);
        attr.addPart(first, (byte)VALUE_TYPE.VT_FIX, value);
        if (chip.attrTypes is [_, var second, ..])
            attr.addPart(second, (byte)VALUE_TYPE.VT_FIX, value);
        addAndRelease(attr, "晶片随机属性");
    }
}

/// <summary>The ability that six chips of matching colours give together, at their mean level.</summary>
public sealed class ChipLinkUpdater(BattleUnit owner) : BaseAttributeUpdater(owner)
{
    public override void refresh()
    {
        resetData();
        var chips = m_owner.asHero().chip.items;
        if (ChipComboInfoReader.getInstance().getInfoByChipItems(chips) is not { } combo)
            return;

        var levels = 0;
        // The loop reads each slot without a null check, so it relies on a combo being found only
        // when all the slots hold chips.
        for (var i = 0; i < UnitChipControl.SLOT_COUNT; i++)
            levels += chips[i]!.body.chip.level;
        var ability = ComboAbilityInfoReader.getInstance().getItem((uint)combo.relateLinkID);
        // Integer division rounds the mean down: levels 3, 3, 4, 4, 4 and 5 sum to 23 and give 3.
        // The ability's top level caps the result.
        if (ability?.getLinkLevelDetail(Math.Min(levels / UnitChipControl.SLOT_COUNT, ability.getMaxLevel())) is { } detail)
            appendItemGenerateAttr(detail.abilityID, "连携能力");
    }
}
