namespace brav.vrk.achievement.etc;

public sealed class AchievementReader : DataReader<AchievementReader, AchievementInfo>;
