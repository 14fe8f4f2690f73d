/*
 * Keeps the owning account; initLeTouData takes an activity id and changes nothing.
 */
using brav.vrk.account;

namespace brav.vrk.leTou;

/// <summary>The grid lottery.</summary>
[Pending]
public sealed class LeTouControl(Account owner)
{
    public Account owner { get; } = owner;

    [Pending]
    public void initLeTouData(ushort activityID) { }
}
