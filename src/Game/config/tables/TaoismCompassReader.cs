using brav.vrk.battle.logic.floor;

namespace brav.vrk.common.etc;

/// <summary>
/// What the patterns of the gem compass give. A guild battle has patterns of its own; they are answered as rows of this
/// table, so that nobody needs to tell them apart. Outside a battle there are none.
/// </summary>
public abstract class TaoismCompassReader<R, T> : DataReader<R, T>
    where R : IModule, new()
    where T : class, Packable
{
    private readonly Dictionary<uint, T> m_guildBattleInfoList = [];

    public T? getInfo(uint id) => isGuildBattle() switch
    {
        null => null,
        true => getGuildBattleItem(id),
        false => getItem(id),
    };

    public T? getValueByBuffID(uint buffID) => isGuildBattle() switch
    {
        null => null,
        true => getGuildBattleValueByBuffID(buffID),
        false => findByBuffID(buffID),
    };

    public abstract T? getGuildBattleItem(uint id);

    public abstract T? getGuildBattleValueByBuffID(uint buffID);

    protected abstract T? findByBuffID(uint buffID);

    /// <summary>The same answer for a row of the guild battle's table every time.</summary>
    protected T getOrCreate<G>(uint id, G row, Func<G, T> create)
    {
        if (!m_guildBattleInfoList.TryGetValue(id, out var info))
            m_guildBattleInfoList[id] = info = create(row);
        return info;
    }

    private static bool? isGuildBattle() => BattleModule.getInstance().getBattle() is { } battle
        ? FloorInfoReader.getInstance().isGuildBattle(battle.floor.difficulty)
        : null;
}
