using System.Text;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>What an attribute is good for.</summary>
public sealed class AttributeTips(Node go) : BaseTips<BATTLE_ATTRIBUTE_TYPE>(go)
{
    private readonly StringBuilder m_builder = new();
    private Label m_name = null!;
    private Label m_explain = null!;

    protected override void getUIComponents(Node go)
    {
        base.getUIComponents(go);
        m_name = go.Need<Label>("Anchor/Info/name");
        m_explain = go.Need<Label>("Anchor/Info/explain");
    }

    protected override void resetActive()
    {
        m_name.Node.Active = false;
        m_explain.Node.Active = false;
    }

    protected override void setData(BATTLE_ATTRIBUTE_TYPE type)
    {
        base.setData(type);
        m_builder.Append(getAttributeName((byte)type)).Append('\n');
        buildText(m_name, m_builder);
        m_builder.Append(getExplanation(type)).Append('\n');
        buildText(m_explain, m_builder);
    }

    private static string? getExplanation(BATTLE_ATTRIBUTE_TYPE type)
    {
        var config = GlobalConfigReader.getInstance();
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
