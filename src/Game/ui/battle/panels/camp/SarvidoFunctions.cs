using brav.conf;
using Engine;
using Engine.Widgets;
using sdk;

namespace game.ui.uidata.battle;

/// <summary>Three buttons that open the publisher's web pages.</summary>
public sealed class SarvidoFunctions
{
    private readonly Node m_gameObject;

    public SarvidoFunctions(Node go)
    {
        m_gameObject = go;
        go.OnClick("NewGuide_bg", () => Browser.Open(ServiceSettings.get("forum.guideAddress")));
        go.OnClick("Gonglve_bg", () => Browser.Open(ServiceSettings.get("forum.strategyAddress")));
        go.OnClick("Shequ_bg", SDKInterface.SarvidoWeCommunity);
    }

    public void setActive(bool active) => m_gameObject.Active = active;
}
