using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.bag;

/// <summary>Announces a success, and hides when its background has faded.</summary>
public sealed class CongratulationTips : BaseTips<string>
{
    private readonly Label m_content;
    private readonly UITweenGroup[] m_tweens;

    public CongratulationTips(Node go) : base(go)
    {
        m_content = go.Need<Label>("Anchor/Info/Label");
        m_tweens = [new(m_bg.Node), new(m_content.Node)];
        m_bg.Node.Need<TweenAlpha>().Finished += _ => hide();
    }

    protected override void resetActive()
    {
        base.resetActive();
        foreach (var tweens in m_tweens)
            tweens.resetUITweeners();
    }

    protected override void setData(string text)
    {
        if (text.Length == 0)
            return;
        setLine(m_content, text);
        foreach (var tweens in m_tweens)
            tweens.playUITweeners();
        UIParticle.playParticle(m_go, UIParticle.Type.IDLE);
    }
}
