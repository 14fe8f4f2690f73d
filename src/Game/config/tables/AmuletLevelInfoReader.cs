namespace brav.vrk.common.etc;

public sealed class AmuletLevelInfoReader : LevelReader<AmuletLevelInfoReader, AmuletLevelInfo>
{
    /// <summary>Returns the experience needed to go from a level to the next.</summary>
    public int getAmuletUpUseExp(byte level) => getItem(level + 1u)!.exp - getItem(level)!.exp;

    /// <summary>Returns the fragments needed to go from a level to the next.</summary>
    public int getAmuletUpUseFragment(byte level) => getItem(level + 1u)!.fragment - getItem(level)!.fragment;
}
