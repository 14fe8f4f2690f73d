/*
 * Supplies the inner ring's lookups that the base class chooses between. Normal rows come from
 * this table; guild battle rows come from their own reader and pass through toInfo, which has the
 * base class convert and cache them by id.
 */
namespace brav.vrk.common.etc;

/// <summary>The patterns of the inner ring.</summary>
public sealed class TaoismCompassInnerReader : TaoismCompassReader<TaoismCompassInnerReader, TaoismCompassInnerInfo>
{
    public override TaoismCompassInnerInfo? getGuildBattleItem(uint id) =>
        toInfo(GuildBattleTaoismCompassInnerReader.getInstance().getItem(id));

    public override TaoismCompassInnerInfo? getGuildBattleValueByBuffID(uint buffID) =>
        toInfo(GuildBattleTaoismCompassInnerReader.getInstance().getValueByBuffID(buffID));

    protected override TaoismCompassInnerInfo? findByBuffID(uint buffID) =>
        findFirst(buffID, static (row, buffID) => row.buffID == buffID);

    /// <summary>
    /// A missing row returns null before the cache is touched, so only found rows are stored.
    /// </summary>
    private TaoismCompassInnerInfo? toInfo(GuildBattleTaoismCompassInnerInfo? row) =>
        row == null ? null : getOrCreate(row.id, row, doCreate);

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
