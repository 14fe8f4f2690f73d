using Engine;
using Engine.Widgets;

namespace game.ui.uidata.mokuai;

/// <summary>The block experience, what decomposing would add to it, and the buttons for that.</summary>
internal sealed class MokuaiFenjieComponent(Node go, Action onStart, Action onOK, Action onCancel)
{
    private readonly Node m_fenjie_button = go.OnClick("Fenjie", onStart);
    private readonly Node m_fenjie_ok = go.OnClick("OK", onOK);
    private readonly Node m_fenjie_cancel = go.OnClick("Cancel", onCancel);
    private readonly Label m_exp = go.Need<Label>("Exp");
    private readonly Label m_exp_addition = go.Need<Label>("Exp_Add");

    public void setExp(uint exp) => m_exp.Text = $"{exp}";

    public void setExpAdd(uint amount)
    {
        m_exp_addition.Enabled = amount != 0;
        m_exp_addition.Text = $"+{amount}";
    }

    public void setFenjieButton(bool active) => m_fenjie_button.Active = active;

    public void setFenjieComfirm(bool active) => m_fenjie_ok.Active = m_fenjie_cancel.Active = active;
}

/// <summary>Two check boxes that tick all blue or all gold blocks.</summary>
internal sealed class FenjiePinzhiComponent
{
    private readonly Node m_go;
    private readonly Node m_blueMark;
    private readonly Node m_goldMark;
    private readonly Action<ITEM_QUALITY_TYPE, bool> m_onSelect;

    public FenjiePinzhiComponent(Node go, Action<ITEM_QUALITY_TYPE, bool> onSelect)
    {
        m_go = go;
        m_onSelect = onSelect;
        m_blueMark = go.OnClick("Panel/FastSelectBg/quality_0", onClickBlue).Need("Sprite");
        m_goldMark = go.OnClick("Panel/FastSelectBg/quality_1", onClickGold).Need("Sprite");
    }

    /// <summary>Unticks both boxes without reporting it.</summary>
    public void reset(bool isShown)
    {
        m_go.Active = isShown;
        m_blueMark.Active = false;
        m_goldMark.Active = false;
    }

    private void onClickBlue() => checkState(ITEM_QUALITY_TYPE.ELITE, !m_blueMark.Active);

    /// <summary>Ticking gold ticks blue too; unticking it leaves blue alone.</summary>
    private void onClickGold()
    {
        if (!m_goldMark.Active)
            checkState(ITEM_QUALITY_TYPE.ELITE, true);
        checkState(ITEM_QUALITY_TYPE.RARE, !m_goldMark.Active);
    }

    private void checkState(ITEM_QUALITY_TYPE quality, bool active)
    {
        (quality == ITEM_QUALITY_TYPE.ELITE ? m_blueMark : m_goldMark).Active = active;
        m_onSelect(quality, active);
    }
}
