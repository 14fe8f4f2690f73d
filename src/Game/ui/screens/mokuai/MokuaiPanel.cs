using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.mokuai;

/// <summary>The left side of one tab, with its help button.</summary>
internal abstract class MokuaiPanel
{
    protected readonly UIStepGuide m_stepGuide;

    private readonly Node m_gameObject;

    protected MokuaiPanel(Node go, string guideKey)
    {
        m_gameObject = go;
        m_stepGuide = new UIStepGuide(go.Need("Guide"), guideKey);
        go.OnClick("Titles/Help", m_stepGuide.startGuide);
    }

    public void show()
    {
        m_gameObject.Active = true;
        showImp();
    }

    public void hide() => m_gameObject.Active = false;

    protected abstract void showImp();
}
