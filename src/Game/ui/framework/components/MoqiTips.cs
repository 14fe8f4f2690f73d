using System.Text;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>How much magic gas the hero has, and what it gives.</summary>
public sealed class MoqiTips(Node go) : BaseTips<int>(go)
{
    /// <summary>With as much, the first gift of the gas is there, which the player is told about once.</summary>
    private const int GUIDE_GAS = 100;

    private readonly StringBuilder m_builder = new();
    private Label m_name = null!;
    private Label m_explain = null!;
    private Label m_guide = null!;

    protected override void getUIComponents(Node go)
    {
        base.getUIComponents(go);
        m_name = go.Need<Label>("Anchor/Info/name");
        m_explain = go.Need<Label>("Anchor/Info/explain");
        m_guide = go.Need<Label>("Anchor/Info/guide");
    }

    protected override void resetActive()
    {
        m_name.Node.Active = false;
        m_explain.Node.Active = false;
    }

    protected override void setData(int gas)
    {
        base.setData(gas);
        m_builder.ConcatFormat(TipsStringTable.MoqiTips_CurrentMoqi.getText()!, gas);
        m_builder.Append('\n');
        buildText(m_name, m_builder);

        foreach (var gasType in m_unit?.body.hero?.magicGas.gasTypeList ?? [])
        {
            var buff = BuffReader.getInstance().getItem((uint)MagicGasControl.getMagicGasBuff(gasType));
            m_builder.ConcatFormat(TipsStringTable.MoqiTips_ObtainAbility.getText()!, buff?.desc.getText());
            m_builder.Append('\n');
        }
        m_builder.Append('\n').Append(TipsStringTable.MoqiTips_MoqiMaxText).Append('\n');
        buildText(m_explain, m_builder);
        showGuide(gas);
    }

    private void showGuide(int gas)
    {
        var isNew = gas >= GUIDE_GAS && m_unit?.body.hero?.tutorialControl.hasFlag(TUTORIAL_FLAG.TF_MOQI) == false;
        m_guide.Node.Active = isNew;
        if (isNew)
            TutorialControl.finishTutorialCommand((byte)TUTORIAL_FLAG.TF_MOQI);
    }
}
