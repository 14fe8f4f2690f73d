/*
 * Supplies the lookups for the corner columns, by id and by buff, while the base class decides
 * which table applies. A guild battle row is converted by doCreate on its first lookup, and later
 * lookups by either key return that same object.
 */
namespace brav.vrk.common.etc;

/// <summary>The patterns of the corner columns.</summary>
public sealed class TaoismCompassOuterReader : TaoismCompassReader<TaoismCompassOuterReader, TaoismCompassOuterInfo>
{
    public override TaoismCompassOuterInfo? getGuildBattleItem(uint id) =>
        toInfo(GuildBattleTaoismCompassOuterReader.getInstance().getItem(id));

    public override TaoismCompassOuterInfo? getGuildBattleValueByBuffID(uint buffID) =>
        toInfo(GuildBattleTaoismCompassOuterReader.getInstance().getValueByBuffID(buffID));

    protected override TaoismCompassOuterInfo? findByBuffID(uint buffID) =>
        findFirst(buffID, static (row, buffID) => row.buffID == buffID);

    private TaoismCompassOuterInfo? toInfo(GuildBattleTaoismCompassOuterInfo? row) =>
        row == null ? null : getOrCreate(row.id, row, doCreate);

    /// <summary>
    /// Runs once for each id, so a field left out here would keep its default in guild battles.
    /// </summary>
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
