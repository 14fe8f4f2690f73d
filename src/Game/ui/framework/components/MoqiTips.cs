using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>How much magic gas the hero has, and what it gives.</summary>
public sealed class MoqiTips(Node go) : BaseTips<int>(go)
{
    /// <summary>The amount that unlocks the gas's first bonus, which a guide explains until the player has read it.</summary>
    private const int GUIDE_GAS = 100;

    private readonly Label m_name = go.Need<Label>("Anchor/Info/name");
    private readonly Label m_explain = go.Need<Label>("Anchor/Info/explain");
    private readonly Label m_guide = go.Need<Label>("Anchor/Info/guide");

    protected override void setData(int gas)
    {
        m_builder.addLine(TipsStringTable.MoqiTips_CurrentMoqi, gas);
        buildText(m_name);

        foreach (var gasType in m_unit?.body.hero?.magicGas.gasTypeList ?? [])
        {
            var buff = BuffReader.getInstance().getItem((uint)MagicGasControl.getMagicGasBuff(gasType));
            m_builder.addLine(TipsStringTable.MoqiTips_ObtainAbility, buff?.desc.getText());
        }
        m_builder.addLine($"\n{TipsStringTable.MoqiTips_MoqiMaxText}");
        buildText(m_explain);
        m_guide.Node.Active = gas >= GUIDE_GAS && m_unit?.body.hero?.tutorialControl.hasFlag(TUTORIAL_FLAG.TF_MOQI) == false;
    }
}
