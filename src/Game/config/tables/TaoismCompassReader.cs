namespace brav.vrk.common.etc;

/// <summary>
/// The patterns of the gem compass. A guild battle has its own table, whose rows are converted to this table's type.
/// Outside a battle every lookup returns null.
/// </summary>
public abstract class TaoismCompassReader<R, T> : DataReader<R, T>
    where R : IModule, new()
    where T : class, Packable
{
    private readonly Dictionary<uint, T> m_guildBattleInfoList = [];

    private static Battle? currentBattle => BattleModule.getInstance().getBattle();

    public T? getInfo(uint id) => currentBattle is { } battle ? getInfo(id, battle) : null;

    /// <summary>For battle logic, which also runs while its battle is being loaded and isn't the current one yet.</summary>
    public T? getInfo(uint id, Battle battle) => battle.floor.isGuildBattle() ? getGuildBattleItem(id) : getItem(id);

    public T? getValueByBuffID(uint buffID) => currentBattle?.floor.isGuildBattle() switch
    {
        null => null,
        true => getGuildBattleValueByBuffID(buffID),
        false => findByBuffID(buffID),
    };

    public abstract T? getGuildBattleItem(uint id);

    public abstract T? getGuildBattleValueByBuffID(uint buffID);

    protected abstract T? findByBuffID(uint buffID);

    /// <summary>Converts a row of the guild battle's table, and caches the result.</summary>
    protected T getOrCreate<G>(uint id, G row, Func<G, T> create)
    {
        if (!m_guildBattleInfoList.TryGetValue(id, out var info))
            m_guildBattleInfoList[id] = info = create(row);
        return info;
    }
}
