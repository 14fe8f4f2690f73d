using System.Numerics;

namespace game.ui.uidata.wujin;

/// <summary>A checkpoint and its place on the chart.</summary>
/// <param name="relateData">The checkpoint that this one lies diagonally off; null for the first.</param>
public sealed class LevelUIData(EndlessInfo info, LevelUIData? relateData)
{
    public const int MAX_SUB_LEVELS = 3;

    private static readonly Vector3 Offset = new(550, 300, 0);
    private static readonly Vector3[] DirArray = [new(1, 1, 0), new(1, -1, 0), new(-1, -1, 0), new(-1, 1, 0)];

    public EndlessInfo info { get; } = info;

    public uint id => info.id;

    public bool isOpen => info.floor >= 0;

    public Vector3 position => (relateData?.position ?? Vector3.Zero) + step;

    /// <summary>Halfway back to the related checkpoint, relative to the marker.</summary>
    public Vector3 arrowPosition => step * -0.5f;

    private Vector3 step => relateData == null ? Vector3.Zero : DirArray.ElementAtOrDefault(info.posInfo.posCode) * Offset;

    /// <summary>Returns the weekly rewards of a sub-level, counted from 0.</summary>
    public List<int> getSubReward(int index)
    {
        debuger.assert(index < MAX_SUB_LEVELS, "finding a subreward with a index succeed reward's length");
        return info.subItems.ElementAtOrDefault(index)?.weekRewards ?? [];
    }

    public int getSubRewardCount() => info.subItems.Take(MAX_SUB_LEVELS).Count(static subItem => subItem.weekRewards.Count > 0);
}
