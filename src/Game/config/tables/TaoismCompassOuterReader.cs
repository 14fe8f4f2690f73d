using brav.vrk.battle.logic.floor;

namespace brav.vrk.common.etc;

/// <summary>What the patterns of the gem compass' columns give. A guild battle has patterns of its own.</summary>
public sealed class TaoismCompassOuterReader : DataReader<TaoismCompassOuterReader, TaoismCompassOuterInfo>
{
    private readonly List<TaoismCompassOuterInfo> m_guildBattleInfoList = [];

    public TaoismCompassOuterInfo? getInfo(uint id) => BattleModule.getInstance().getBattle() switch
    {
        null => null,
        var battle when FloorInfoReader.getInstance().isGuildBattle(battle.floor.difficulty) => getGuildBattleItem(id),
        _ => getItem(id),
    };

    public TaoismCompassOuterInfo? getValueByBuffID(uint buffID) => BattleModule.getInstance().getBattle() switch
    {
        null => null,
        var battle when FloorInfoReader.getInstance().isGuildBattle(battle.floor.difficulty) =>
            getGuildBattleValueByBuffID(buffID),
        _ => findFirst(buffID, static (row, buffID) => row.buffID == buffID),
    };

    public TaoismCompassOuterInfo? getGuildBattleItem(uint id) =>
        getOrCreate(GuildBattleTaoismCompassOuterReader.getInstance().getItem(id));

    public TaoismCompassOuterInfo? getGuildBattleValueByBuffID(uint buffID) =>
        getOrCreate(GuildBattleTaoismCompassOuterReader.getInstance().getValueByBuffID(buffID));

    private TaoismCompassOuterInfo? getOrCreate(GuildBattleTaoismCompassOuterInfo? row)
    {
        if (row == null)
            return null;
        var info = m_guildBattleInfoList.findFirst(row.id, static (info, id) => info.id == id);
        if (info == null)
            m_guildBattleInfoList.Add(info = doCreate(row));
        return info;
    }

    private static TaoismCompassOuterInfo doCreate(GuildBattleTaoismCompassOuterInfo row) => new()
    {
        id = row.id,
        buffID = row.buffID,
        name = row.name,
        icon = row.icon,
        desc = row.desc,
        baseValue = row.baseValue,
        levelIncrease = row.levelIncrease,
        addition = row.addition,
        isPercent = row.isPercent,
    };
}
