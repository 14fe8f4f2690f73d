/*
 * Fills a tip with an attribute's name and explanation. setData gets the name from BagUIUtils by
 * the type's byte value, and the explanation from a text that the global config names for that
 * type.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>Explains an attribute's effects.</summary>
public sealed class AttributeTips(Node go) : BaseTips<BATTLE_ATTRIBUTE_TYPE>(go)
{
    private readonly Label m_name = go.Need<Label>("Anchor/Info/name");
    private readonly Label m_explain = go.Need<Label>("Anchor/Info/explain");

    protected override void setData(BATTLE_ATTRIBUTE_TYPE type)
    {
        setLine(m_name, BagUIUtils.getAttributeName((byte)type));
        setLine(m_explain, getExplanation(type));
    }

    private static string? getExplanation(BATTLE_ATTRIBUTE_TYPE type)
    {
        var config = GlobalConfigReader.getInstance();
        // Only these four have an explanation. Another type gets an empty line instead of an
        // error, so a new attribute needs its own case here.
        return type switch
        {
            BATTLE_ATTRIBUTE_TYPE.STRENGTH => StringTable.getText(config.strength_desc),
            BATTLE_ATTRIBUTE_TYPE.LEGERITY => StringTable.getText(config.legerity_desc),
            BATTLE_ATTRIBUTE_TYPE.INTELLECT => StringTable.getText(config.intellect_desc),
            BATTLE_ATTRIBUTE_TYPE.PHYSIQUE => StringTable.getText(config.physique_desc),
            _ => "",
        };
    }
}
