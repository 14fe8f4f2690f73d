using brav.debug.profile;
using brav.debug.profile.e;
using brav.vrk.battle.logic.collide;
using brav.vrk.battle.logic.map.pathfinder;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.perform.postprocess;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.battle;

namespace game.ui.common;

/// <summary>A developer's overlay with the frame rate, the ping and the battle's timings.</summary>
public sealed partial class Statistics : Component, IFrameStep
{
    private const int BAD_PING = 100;
    private const int SLOW_PING = 70;

    [Stored] private Label lblFps;
    [Stored] private Label lblPing;
    [Stored] private Label lblBattle;

    private int m_pingNow;
    private int m_pingAvg;

    /// <summary>Runs once a second.</summary>
    public void refresh()
    {
        if (LocalPlayer.battle is not { } battle)
            return;

        var profile = ProfileModule.getInstance();
        lblFps.setNumber(profile.fps);
        m_pingNow = Ping.current;
        m_pingAvg = Ping.average;
        if (battle.showStatistices && LocalPlayer.hero is { } hero)
            lblBattle.Text = describe(battle, hero, profile);
        profile.frameJitter.reset();
    }

    void IFrameStep.OnFrame()
    {
        if (LocalPlayer.battle is not { } battle)
            return;
        lblPing.Color = Ping.current switch
        {
            > BAD_PING => new Color(1, 0, 0),
            > SLOW_PING => new Color(1, 0.92f, 0.016f),
            _ => Color.White,
        };
        lblPing.setFormat("{0} - {1}  L{2}", m_pingNow, m_pingAvg, battle.frame.getCurrentFrame());
    }

    private static string describe(Battle battle, BattleUnit hero, ProfileModule profile) =>
        $"""

        {VignetteModifier.vignettedStatistic}
        {battle.secondPerform}
        {battle.secondLogic}
        {battle.log.secondInfo}
        {battle.skillPool.secondInfo}
         serial:{battle.unitPool.currentSerial}  {profile.frameJitter}
        {AStarFinderEx.secondInfo}
        {CollideVel.secondInfo_collide}
        {profile.tcpJitter} conv:{battle.udp.serverConv}
        {profile.udpJitter} conv:{battle.udp.getSessionConv()}  {profile.udpFrameCount}:{profile.tcpFrameCount}
        """
        + $" lost:{profile.udpLostCount} - {profile.udpLostMaxFrame}"
        + line("command:", CommandModule.getInstance().getDebugInfo())
        + $"\n\n{hero.action}" + line("", hero.buff.ToString()) + line("", hero.ability.ToString());

    private static string line(string caption, string text) => text.Length == 0 ? "" : $"\n{caption}{text}";

    [RegisterEvent(typeof(SecondPassedEvent))]
    public sealed class onSecondPassedEvent()
        : BattleUIdata.Handler<SecondPassedEvent>(static (screen, _) => screen.getStatistics().refresh());
}
