/*
 * Belongs to one character, and reports a count of zero for every item id.
 */
using brav.vrk.account;

namespace brav.vrk.talent;

/// <summary>Prayer counts and talent points.</summary>
[Pending]
public sealed class PrayControl(Character owner)
{
    public Character owner { get; } = owner;

    public const int MAX_PRAY_CNT = 5;

    public int getCountByID(uint itemID) => 0;
}
