using brav.debug.profile;
using brav.vrk.battle.logic.net;
using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>Five small lights: link, sign-in, the server's lock on the player, and the frame streams over TCP and UDP.</summary>
internal sealed class TrafficLight(Node go)
{
    private static readonly Color darkGreen = new(0.1f, 1, 0.4f);
    private static readonly Color s_red = new(1, 0, 0);
    private static readonly Color s_yellow = new(1, 0.92f, 0.016f);

    private readonly Sprite m_linkLight = go.Need<Sprite>("link");
    private readonly Sprite m_loginLight = go.Need<Sprite>("login");
    private readonly Sprite m_playerLockLight = go.Need<Sprite>("playerLock");
    private readonly Sprite m_jitterLight = go.Need<Sprite>("jitter1");
    private readonly Sprite m_jitterUdpLight = go.Need<Sprite>("jitter2");

    public void reset() => m_linkLight.Color = m_loginLight.Color = m_jitterLight.Color = m_jitterUdpLight.Color = s_red;

    public void update()
    {
        if (BattleSessionModule.getInstance().getSession() is { } session)
            m_linkLight.Color = greenIf(session.getLinkState() == SessionC.LINK_STATE.LS_CONNECTED);
        var battle = LocalPlayer.battle;
        if (LocalPlayer.account is { } account)
        {
            m_loginLight.Color = greenIf(account.isLogin);
            if (battle != null)
                m_playerLockLight.Color = greenIf(!battle.validate.isLocked((uint)account.userID));
        }

        var mode = battle?.frame.getFrameMode();
        if (mode == FrameSynchr.FRAME_MODE.FM_SINGLE)
            m_jitterLight.Color = m_jitterUdpLight.Color = s_yellow;
        else if (mode == FrameSynchr.FRAME_MODE.FM_MULTIPLE)
            updateJitter(ProfileModule.getInstance().tcpJitter, ProfileModule.getInstance().udpJitter);
    }

    private static Color greenIf(bool isHealthy) => isHealthy ? darkGreen : s_red;

    private void updateJitter(JitterInfo tcp, JitterInfo udp)
    {
        m_jitterLight.Color = tcp.isDelay() ? Color.Clear : darkGreen;
        m_jitterUdpLight.Color = udp switch
        {
            { hasError: true } => s_red,
            _ when udp.isDelay() => Color.Clear,
            { hasWarning: true } => s_yellow,
            _ => darkGreen,
        };
    }
}
