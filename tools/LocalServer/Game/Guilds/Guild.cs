using brav.vrk.guild;

namespace LocalServer.Game;

/// <summary>One guild. Its name never changes.</summary>
public sealed partial record Guild(GameServer Game, string Name)
{
    private const int MaxNews = 50;

    /// <summary>The stored state. The daily donation count is reset on the first access of a day.</summary>
    public GuildRecord Record
    {
        get
        {
            var record = Game.Store.Get<GuildRecord>(Key);
            if (record.countedDay == Game.Clock.StartOfDay)
                return record;
            (record.countedDay, record.detail.data.dayContribution) = (Game.Clock.StartOfDay, SampleGuilds.DailyDonations(record.members));
            record.detail.development.ForEach(EndMisdatedUpgrade);
            return record;
        }
    }

    public GuildDetailData Detail => Record.detail;

    public GuildData Data => Detail.data;

    public GuildInfo LevelInfo => GuildInfoReader.getInstance().getItem(Data.level)!;

    /// <summary>The key of the guild's state and of its chat history.</summary>
    public string Key => $"guild/{Name}";

    public static Guild Found(GameServer game, string name, string declaration, byte icon, int funds)
    {
        game.Section<GuildDirectory>().names.Add(name);
        var guild = new Guild(game, name);
        guild.Record.detail = new()
        {
            data = new() { name = name, realName = name, declaration = declaration, icon = icon, level = 1 },
            gcash = funds,
        };
        return guild;
    }

    public void Dissolve()
    {
        Game.Section<GuildDirectory>().names.RemoveAll(name => name == Name);
        Game.Store.Delete<GuildRecord>(Key);
        Game.Store.Delete<Conversations.ChatHistory>($"chat/{Key}");
    }

    /// <summary>Returns the guild's list entry, with its current president and member count.</summary>
    public GuildData Describe()
    {
        (Data.members, Data.ownerName) = ((uint)Members.Count, Refresh(President).data.nickname);
        return Data;
    }

    /// <summary>A building that was never upgraded is at level 1.</summary>
    public GuildDevelopmentData Development(DEVELOPMENT_TYPE type) =>
        Detail.development.Find(entry => entry.type == (byte)type) ?? new() { type = (byte)type, level = 1 };

    /// <summary>A building's level in effect: the old one while its upgrade runs.</summary>
    public int LevelOf(DEVELOPMENT_TYPE type) => Development(type).getLevelAt(Game.Clock.Now);

    /// <summary>Changes the funds and tells the members. Refuses the request if they would drop below 0.</summary>
    public void ChangeFunds(int amount)
    {
        Refusal.If(Detail.gcash + amount < 0);
        Detail.gcash += amount;
        Broadcast(new P_SC_GuildGcashChange_Ntf { count = amount });
    }

    public void AddNews(DYNAMIC_TYPE type, string name1, string? name2 = null, int number = GuildNewsParam.NO_NUMBER)
    {
        var news = new DynamicData { type = (byte)type, param = GuildNewsParam.format(name1, name2, number), time = Game.Clock.Now };
        Record.news.AddRecent(news, MaxNews);
    }

    public void Broadcast(Packable message)
    {
        foreach (var user in Users)
            user.Send(message);
    }

    /// <summary>Ends an upgrade that was begun while the machine's date was later than now.</summary>
    private void EndMisdatedUpgrade(GuildDevelopmentData building)
    {
        var duration = DevelopmentLevel.find((DEVELOPMENT_TYPE)building.type, building.level - 1)?.upgradeTime ?? 0;
        if (!Game.Clock.IsBefore(building.upgradeTime, duration))
            building.upgradeTime = Math.Min(building.upgradeTime, Game.Clock.Now);
    }
}
