namespace LocalServer.Game;

/// <summary>Says in a few words for the player what a damaged database has lost. The launcher translates each kind.</summary>
public static class Losses
{
    private const string Other = "其他";

    private static readonly Dictionary<string, string> s_kinds = new()
    {
        [typeof(StoredItems).FullName!] = "物品",
        [typeof(CharacterDetailData).FullName!] = "等级",
        [typeof(QuestBook.QuestLog).FullName!] = "任务",
        [typeof(UserRecord).FullName!] = "钻石",
        [typeof(GuildRecord).FullName!] = "公会",
    };

    public static string[] Describe(Damage damage) =>
        [.. damage.Lost.Select(key => s_kinds.GetValueOrDefault(key.Name, Other)).Distinct().OrderBy(kind => kind == Other)];
}
