/*
 * Finds rows of the inner and outer compass tables by buff id, which isn't the key that getItem
 * takes. Both lookups go through findFirst and return null without a match; the id is passed as an
 * argument so that the lambdas can be static and capture nothing.
 */
namespace brav.vrk.common.etc;

public sealed class GuildBattleTaoismCompassInnerReader :
    DataReader<GuildBattleTaoismCompassInnerReader, GuildBattleTaoismCompassInnerInfo>
{
    public GuildBattleTaoismCompassInnerInfo? getValueByBuffID(uint buffID) =>
        findFirst(buffID, static (row, buffID) => row.buffID == buffID);
}

public sealed class GuildBattleTaoismCompassOuterReader :
    DataReader<GuildBattleTaoismCompassOuterReader, GuildBattleTaoismCompassOuterInfo>
{
    public GuildBattleTaoismCompassOuterInfo? getValueByBuffID(uint buffID) =>
        findFirst(buffID, static (row, buffID) => row.buffID == buffID);
}
