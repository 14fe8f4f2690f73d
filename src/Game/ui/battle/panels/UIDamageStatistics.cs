using brav.vrk.battle.logic.net;
using brav.vrk.battle.perform.e;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.battle;

/// <summary>The damage meter of one unit: total, time, damage per second and a line for each type of damage.</summary>
public sealed class UIDamageStatistics(Node go)
{
    private const int SECONDS_BEFORE_REPORT = 5;

    private static readonly LangText s_total = StringTable.getText("总伤害：");
    private static readonly LangText s_time = StringTable.getText("时间：");
    private static readonly LangText s_seconds = StringTable.getText("秒");
    private static readonly LangText s_perSecond = StringTable.getText("秒伤：");

    /// <summary>Indexed by damage type.</summary>
    private static readonly LangText[] s_captions =
    [
        StringTable.getText("物理："), StringTable.getText("魔法："), StringTable.getText("火焰："), StringTable.getText("冰霜："),
        StringTable.getText("闪电："), StringTable.getText("光明："), StringTable.getText("暗影："), StringTable.getText("真实："),
    ];

    private readonly Label m_lblDamage = go.Need<Label>("Damage");
    private readonly Label m_lblTime = go.Need<Label>("Time");
    private readonly Label m_lblDPS = go.Need<Label>("DPS");
    private readonly Label[] m_items = go.numbered("Grid/Line", s_captions.Length, line => line.Need<Label>());

    private Perform_StatDamageControl? m_focusUnitStatControl;

    public bool isActive() => go.Active;

    public void reset() => go.Active = false;

    public void handleDamageStatisticsEvent(DamageStatisticsEvent e)
    {
        go.Active = e.type != DamageStatisticsEvent.TYPE.CLOSE;
        if (e.type == DamageStatisticsEvent.TYPE.OPEN)
            m_focusUnitStatControl = e.unit?.getControl<Perform_StatDamageControl>();
        else if (e.type == DamageStatisticsEvent.TYPE.ROUTINE)
            update();
    }

    public void update()
    {
        if (m_focusUnitStatControl is not { } statistics)
            return;

        var seconds = (int)statistics.getTime();
        if (seconds >= SECONDS_BEFORE_REPORT)
            trySendTotalDamage(statistics.getDPS(), seconds);
        m_lblDamage.setFormat("{0}{1}", s_total.getText(), statistics.getTotalDamage());
        m_lblTime.setFormat("{0}{1}{2}", s_time.getText(), seconds, s_seconds.getText());
        m_lblDPS.setFormat("{0}{1}", s_perSecond.getText(), statistics.getDPS());
        for (var type = 0; type < m_items.Length; type++)
            m_items[type].setFormat("{0}{1}", s_captions[type].getText(), statistics.getDamage(type));
    }

    /// <summary>Reports damage above the server's threshold, together with the worn equipment.</summary>
    private static void trySendTotalDamage(long dps, int seconds)
    {
        if (dps >= BattleModule.getInstance().getReportDamageMinValue() && LocalPlayer.hero is { } hero)
            BattleSessionModule.getInstance().getSession()?.sendDamageCommand(dps, hero.equip.equips, seconds);
    }
}
