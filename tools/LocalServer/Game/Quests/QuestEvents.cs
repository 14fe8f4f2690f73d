namespace LocalServer.Game;

/// <summary>The last objective of a quest has been reached. Its reward hasn't been taken yet.</summary>
public sealed record QuestFinished(Player Player, QuestInfo Info) : ServerEvent;

/// <summary>The last objective of an achievement has been reached. Its reward hasn't been taken yet.</summary>
public sealed record AchievementFinished(Player Player, AchievementInfo Info) : ServerEvent;
