using brav.vrk.mpraid.etc;
using static game.ui.uidata.mpraid.fubenend.PJ_DIMESION;

namespace game.ui.uidata.mpraid.fubenend;

/// <summary>What heroes are compared by. The numbers are the keys of <see cref="MPRaidRankInfo"/>.</summary>
public enum PJ_DIMESION : byte
{
    NONE,
    DAMAGE,
    HURT,
    DEADCOUNT,
    DISTANCE,
    HEAL,
    REVIVE,
    KILLCOUNT,

    /// <summary>Also the key of the title for a hero without a medal.</summary>
    COUNT,
}

/// <summary>Ranks the heroes of a raid in seven dimensions, and gives each the medal of its best place.</summary>
/// <param name="heroes">In the order of the unit pool, which decides ties in the same way on every client.</param>
public sealed class TeamPingJiaCalc(List<BattleUnit> heroes)
{
    private const int MAX_RANKED_DEATHS = 2;

    /// <summary>Returns <see cref="MetalInfo.INVALID"/> for a hero who has no place in any dimension.</summary>
    public MetalInfo getMetalInfo(Handle hero) => Enum.GetValues<PJ_DIMESION>()
        .Where(static dimension => dimension is not (NONE or COUNT))
        .Select(dimension => findMetalInfo(hero, dimension))
        .MinBy(static medal => (medal.level, medal.priority));

    public MetalInfo findMetalInfo(Handle hero, PJ_DIMESION dimension)
    {
        var info = MPRaidRankInfoReader.getInstance().getItem((byte)dimension)!;
        var index = rank(dimension).Select(static unit => unit.handle).ToList().IndexOf(hero);
        return index >= 0 && index <= info.levelCount
            ? new MetalInfo(dimension, (byte)(index + 1), info.priority)
            : MetalInfo.INVALID;
    }

    private IEnumerable<BattleUnit> rank(PJ_DIMESION dimension) => dimension switch
    {
        DAMAGE => heroes.OrderByDescending(static hero => hero.statistics.damage),
        HURT => heroes.OrderByDescending(static hero => hero.statistics.hurt),
        DEADCOUNT => heroes.Where(static hero => hero.statistics.deadCount <= MAX_RANKED_DEATHS)
            .Reverse().OrderBy(static hero => hero.statistics.deadCount),
        DISTANCE => heroes.OrderByDescending(static hero => hero.statistics.distance),
        HEAL => heroes.OrderByDescending(static hero => hero.statistics.heal),
        REVIVE => heroes
            .Where(static hero => hero.statistics.reviveCount > 0)
            .OrderByDescending(static hero => hero.statistics.reviveCount),
        KILLCOUNT => heroes.OrderByDescending(static hero => hero.statistics.killCount),
        _ => [],
    };

    /// <param name="level">The place, from 1.</param>
    /// <param name="priority">Of two medals for the same place, the one with the lower number counts.</param>
    public readonly record struct MetalInfo(PJ_DIMESION dimension, byte level, byte priority)
    {
        public static readonly MetalInfo INVALID = new(COUNT, byte.MaxValue, (byte)COUNT);
    }
}
