namespace brav.vrk.achievement.etc;

public sealed class AchievementLevelReader : DataReader<AchievementLevelReader, AchievementLevel>
{
    public uint getAchievementLevelByPoint(uint point)
    {
        var count = (uint)getAllItem().Count;
        for (var level = 1u; level <= count; level++)
            if (point < getItem(level)!.pointCondition)
                return level - 1;
        return count;
    }
}
