/*
 * Ties an extractor to its character and holds no other state.
 */
using brav.vrk.account;

namespace brav.vrk.mokuai;

/// <summary>The extractor.</summary>
[Pending]
public sealed class ExtractorControl(Character owner)
{
    public Character owner { get; } = owner;
}
