using Engine;

namespace game.ui.common;

/// <summary>The bars of up to three bosses at the top of the screen; the nearest one has the large bar.</summary>
public sealed class BossInfo(Node go)
{
    private const int OTHERHPCNT = 2;

    private readonly BaseHpComponent[] m_bars =
    [
        new MainHpComponent(go.Need("MainHp")),
        .. go.numbered("OtherHpList/OtherHp", OTHERHPCNT, bar => new BaseHpComponent(bar)),
    ];

    private readonly List<BossData> m_data = new(1 + OTHERHPCNT);

    public void setActive(bool active) => go.Active = active;

    public void reset() => setActive(false);

    public void setData(List<BattleUnit> bossList, Cell? heroCell)
    {
        setActive(bossList.Count > 0);
        m_data.Clear();
        for (var i = 0; i < Math.Min(bossList.Count, m_bars.Length); i++)
            m_data.Add(new BossData(bossList[i], heroCell));
        m_data.Sort(BossData.compare);

        for (var i = 0; i < m_bars.Length; i++)
        {
            m_bars[i].setActive(i < m_data.Count);
            if (i < m_data.Count)
                m_bars[i].setData(m_data[i]);
        }
    }
}

/// <summary>A boss and its distance from the hero in cells, -1 when either is off the map.</summary>
internal readonly struct BossData(BattleUnit boss, Cell? heroCell)
{
    public readonly BattleUnit unit = boss;
    public readonly int distance = boss.location.getCell() is { } cell && heroCell != null
        ? Utils.getCellDistance(cell, heroCell)
        : -1;

    /// <summary>Nearest first; as an unsigned number the unknown distance comes last.</summary>
    public static int compare(BossData a, BossData b) => ((uint)a.distance).CompareTo((uint)b.distance);
}
