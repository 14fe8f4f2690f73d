namespace LocalServer.Game;

/// <summary>
/// The user's character under the number that it has in guild battles. The client switches to that number at the same moments, without
/// a request. Everything but the <see cref="Journey"/> is the character's own, so what it uses, finds and binds there counts as elsewhere.
/// </summary>
public static class GuildChampion
{
    private const int Index = brav.vrk.account.Account.GUILD_CHARACTER_INDEX;

    public static bool IsChampion(this Player player) => player.Index == Index;

    /// <summary>Returns null if the user has never entered a guild battle.</summary>
    public static Player? FindChampion(this User user) => user.Section<GuildBattleEntry>().round != 0 ? new Player(user, Index) : null;

    /// <summary>Sends the champion to a guild battle instead of the player's character.</summary>
    public static void StandIn(Player player, BattleHost host)
    {
        var entry = player.User.Section<GuildBattleEntry>();
        (entry.round, entry.isDue, entry.isLate) = (GuildBattleRound.Current(player.Game).StartedAt, true, false);
        HandOver(host, player, new Player(player.User, Index));
        player.Journey.MoveTo("");
    }

    /// <summary>Returns the character that enters a battle. Outside guild battles, the user's own character replaces the champion.</summary>
    public static Player ChooseFor(BattleHost host, Player player)
    {
        if (!player.IsChampion() || host.Type == BATTLEFIELD_TYPE.BFT_GUILDBATTLE)
            return player;
        var own = player.User.LastPlayer!;
        player.User.RetireChampion();
        HandOver(host, player, own);
        return own;
    }

    /// <summary>Ends or abandons the guild battle.</summary>
    public static void RetireChampion(this User user) => user.FindChampion()?.Journey.MoveTo("");

    private static void HandOver(BattleHost host, Player from, Player to)
    {
        to.Journey.MoveTo(host.ID);
        host.Visitors.Remove(from);
        host.Visitors.Add(to);
        from.Connection!.Select(to);
    }
}

/// <summary>A user's last entry into the guild battle.</summary>
[Record]
public sealed partial class GuildBattleEntry
{
    public int round; // when its round started
    public bool isDue; // until the champion has arrived, it neither counts nor costs anything
    public bool isLate; // the champion left after the round was settled
}
