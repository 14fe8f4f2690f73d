/*
 * Fills the tip of a curse bottle from two sources: the item row gives name, cooldown and
 * description, and the item's body gives the skill and the uses. The explanation is collected in
 * m_builder and written to its label by buildText.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A curse bottle with its skill and the uses that are left.</summary>
public sealed class CurseBottleTips(Node go) : NamedItemTips<Item>(go)
{
    // The item's own description covers these two.
    private const int CONFIGURED_SKILL = -1;
    private const int PLAIN_SKILL = 2933;

    private readonly Label m_cooldown = go.Need<Label>("Anchor/Info/cooldown");
    private readonly Label m_count = go.Need<Label>("Anchor/Info/count");

    protected override void setData(Item item)
    {
        var (info, bottle) = (item.getInfo(), item.body.curseBottle);
        setName(info.name);
        setLineUnlessEmpty(m_cooldown, getCoolDownString(info));
        m_builder.addLine(info.desc);
        // The two constants are ruled out before the cast, since -1 as a uint would be looked up
        // as 4294967295. A skill that is not found adds no line.
        if (bottle.skillID is not (CONFIGURED_SKILL or PLAIN_SKILL) && BagUIUtils.findSkill((uint)bottle.skillID) is { } skill)
            m_builder.addLine(skill.desc);
        buildText(m_explain);
        setLine(m_count, TipsStringTable.CurseBottleCount.format(bottle.count, bottle.maxCount));
    }
}
