/*
 * Keeps a character's magic blocks by uuid.
 */
using brav.vrk.account;

namespace brav.vrk.mokuai;

/// <summary>The magic blocks and their board.</summary>
[Pending]
public sealed class MokuaiControl(Character owner)
{
    public Character owner { get; } = owner;

    public readonly Dictionary<string, Mokuai> m_mokuais = [];

    /// <summary>
    /// An unknown uuid gives null, but a null uuid throws, as the dictionary accepts no null key.
    /// </summary>
    public Mokuai? findMokuai(string uuid) => m_mokuais.GetValueOrDefault(uuid);

    [Pending]
    public void show() { }
}
