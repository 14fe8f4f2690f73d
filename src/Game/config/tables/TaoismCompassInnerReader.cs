using brav.vrk.battle.logic.floor;

namespace brav.vrk.common.etc;

/// <summary>What the patterns of the gem compass' inner rings give. A guild battle has patterns of its own.</summary>
public sealed class TaoismCompassInnerReader : DataReader<TaoismCompassInnerReader, TaoismCompassInnerInfo>
{
    private readonly List<TaoismCompassInnerInfo> m_guildBattleInfoList = [];

    public TaoismCompassInnerInfo? getInfo(uint id) => BattleModule.getInstance().getBattle() switch
    {
        null => null,
        var battle when FloorInfoReader.getInstance().isGuildBattle(battle.floor.difficulty) => getGuildBattleItem(id),
        _ => getItem(id),
    };

    public TaoismCompassInnerInfo? getValueByBuffID(uint buffID) => BattleModule.getInstance().getBattle() switch
    {
        null => null,
        var battle when FloorInfoReader.getInstance().isGuildBattle(battle.floor.difficulty) =>
            getGuildBattleValueByBuffID(buffID),
        _ => findFirst(buffID, static (row, buffID) => row.buffID == buffID),
    };

    public TaoismCompassInnerInfo? getGuildBattleItem(uint id) =>
        getOrCreate(GuildBattleTaoismCompassInnerReader.getInstance().getItem(id));

    public TaoismCompassInnerInfo? getGuildBattleValueByBuffID(uint buffID) =>
        getOrCreate(GuildBattleTaoismCompassInnerReader.getInstance().getValueByBuffID(buffID));

    private TaoismCompassInnerInfo? getOrCreate(GuildBattleTaoismCompassInnerInfo? row)
    {
        if (row == null)
            return null;
        var info = m_guildBattleInfoList.findFirst(row.id, static (info, id) => info.id == id);
        if (info == null)
            m_guildBattleInfoList.Add(info = doCreate(row));
        return info;
    }

    private static TaoismCompassInnerInfo doCreate(GuildBattleTaoismCompassInnerInfo row) => new()
    {
        id = row.id,
        buffID = row.buffID,
        name = row.name,
        icon = row.icon,
        desc = row.desc,
        subBuffID = row.subBuffID,
    };
}
