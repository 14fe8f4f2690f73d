using Engine;
using Engine.Widgets;
using game.ui.uidata.taoismCompass;

namespace game.ui.uidata.bag;

/// <summary>The hero's gem compass, and the list of its patterns.</summary>
public sealed class TabTaoism : UITabBase
{
    private readonly TaoismCompass m_taoismCompass;
    private readonly TaoismCompassHandbook m_taoismHandbook;

    public TabTaoism(Node go) : base(go)
    {
        m_taoismCompass = go.Need<TaoismCompass>("TaoismCompass").init();
        m_taoismHandbook = new TaoismCompassHandbook(go.Need("HandbookTaoism"));
        go.OnClick("GuideButton", m_taoismHandbook.toggle);
        go.OnClick("HandbookTaoism/Close", m_taoismHandbook.hide);
    }

    public void startTurn()
    {
        if (isActive())
            m_taoismCompass.startTurn();
    }

    public void finishTurn()
    {
        if (isActive())
            m_taoismCompass.turn();
    }

    protected override void openImp()
    {
        m_taoismCompass.open(m_unit!);
        m_taoismHandbook.hide();
    }
}
