/*
 * Shows a compass ability with its gems, its description and whether the order of the gems
 * matters. CompassAbility supplies the texts, with values for the local hero, and GemRow draws the
 * gems from the digits of the id. An unknown id hides the tip.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>An ability of the gem compass, by its id.</summary>
public sealed class AbilityTips(Node go) : BaseTips<int>(go)
{
    private readonly Label m_name = go.Need<Label>("Anchor/Info/name");
    private readonly Node m_baseInfo = go.Need("Anchor/Info/baseInfo");
    private readonly GemRow m_gems = new(go.Need("Anchor/Info/baseInfo/details/requirement"));
    private readonly Label m_explain = go.Need<Label>("Anchor/Info/explain");
    private readonly Label m_abilityType = go.Need<Label>("Anchor/AbilityType");

    protected override void setData(int id)
    {
        if (CompassAbility.find((uint)id, LocalPlayer.hero) is not { } ability)
        {
            hide();
            return;
        }
        // Comes before the name colour, which depends on the number of gems found.
        var gemCount = m_gems.setGems((uint)id);
        reveal(m_baseInfo);
        setLine(m_name, ability.name);
        m_name.Color = ItemUIUtils.getTaoismAbilityColor(gemCount);
        setLine(m_explain, ability.desc);
        setLine(m_abilityType, ability.isOrdered ? TipsStringTable.AbilityTips_Orderly : TipsStringTable.AbilityTips_UnOrderly);
    }
}
