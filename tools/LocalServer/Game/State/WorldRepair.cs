using System.Globalization;
using System.Text.RegularExpressions;
using LocalServer.Game.Conversations;

namespace LocalServer.Game;

/// <summary>
/// Makes a world usable again that has lost sections with a damaged database. What the other sections tell is restored, the
/// rest begins anew.
/// </summary>
internal sealed partial class WorldRepair(GameServer game, Damage damage)
{
    private readonly List<string> _owners = [.. damage.Kept.Concat(damage.Lost).Select(key => key.Owner).Distinct().Where(owner => !DamagedNumber().IsMatch(owner))];

    private List<User> Users => NamesOf("user/").ConvertAll(id => new User(game, ToNumber(id)));

    public void Run()
    {
        LinkAccounts();
        RestoreCensus();
        foreach (var player in game.AllPlayers.ToList())
        {
            CharacterConversation.Complete(player);
            WarehouseConversation.GiveFirstBag(new CharacterCreated(player));
        }
        RestoreGuilds();
        DropBattles();
    }

    /// <summary>An account and its user name each other.</summary>
    private void LinkAccounts()
    {
        var accounts = NamesOf("account/").ConvertAll(name => new Account(game, name));
        foreach (var account in accounts.Where(account => account.Record.userID != 0))
            new User(game, account.Record.userID).Record.accountName = account.Name;
        foreach (var user in Users.Where(user => user.Record.accountName != ""))
            user.Account.Record.userID = user.ID;

        // If exactly one account and one user have lost their link, they belong together.
        if (accounts.FindAll(account => account.Record.userID == 0) is [var lone] && Users.FindAll(user => user.Record.accountName == "") is [var owner])
            (lone.Record.userID, owner.Record.accountName) = (owner.ID, lone.Name);
    }

    private void RestoreCensus()
    {
        var census = game.Section<Census>();
        var characters = NamesOf("character/").ConvertAll(key => Array.ConvertAll(key.Split('/'), ToNumber))
            .ConvertAll(key => new Player(new User(game, key[0]), key[1]));
        census.nextUserID = Users.Concat(characters.Select(player => player.User)).Select(user => user.ID + 1)
            .Append(census.nextUserID).Max();
        foreach (var player in characters.Where(player => !player.IsChampion()))
        {
            var entry = census.characters.Find(entry => (entry.userID, entry.index) == (player.ID, player.Index));
            if (entry != null)
                player.Detail.nickname = entry.nickname;
            else if (!CharacterConversation.IsValidNickname(player.Nickname) || !player.TrySetNickname(player.Nickname))
                player.TrySetNickname($"旅人{player.ID}-{player.Index}");
        }
    }

    /// <summary>A guild without its record is dissolved.</summary>
    private void RestoreGuilds()
    {
        var directory = game.Section<GuildDirectory>();
        var guilds = NamesOf("guild/").ConvertAll(name => new Guild(game, name))
            .FindAll(guild => game.Store.Get<GuildRecord>(guild.Key).members.Count > 0);
        directory.names = guilds.ConvertAll(guild => (UTF8String)guild.Name);
        directory.hasSamples |= guilds.Count > 0;
        foreach (var user in Users)
            user.Section<Membership>().guildName = guilds.Find(guild => guild.FindMember(user.ID) != null)?.Name ?? "";
    }

    /// <summary>A battle can't be rebuilt from a part of its record. Its heroes return to the camp.</summary>
    private void DropBattles()
    {
        foreach (var lost in damage.Lost.Where(key => key.Name == typeof(BattleHost.Piece).FullName))
            game.Store.Delete<BattleHost.Head>(lost.Owner[..(lost.Owner.LastIndexOf('/') + 1)]);
    }

    private List<string> NamesOf(string kind) =>
        _owners.FindAll(owner => owner.StartsWith(kind, StringComparison.Ordinal)).ConvertAll(owner => owner[kind.Length..]);

    [GeneratedRegex(@"^user/(?!\d+$)|^character/(?!\d+/\d+$)")]
    private static partial Regex DamagedNumber();

    private static int ToNumber(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
