namespace game.ui.uidata.achievement;

/// <summary>Achievements, quests and the season pass.</summary>
[Pending]
public sealed class AchievementUIData : UIBaseData;
