using static ProtoC.CHARACTER_CASH_TYPE;

namespace LocalServer.Game;

/// <summary>
/// The character that fights a user's guild battles. It is made for each entry as a copy of the own character's level and
/// worn equipment, and only its gold returns. The client switches characters at the same moments, without a request.
/// </summary>
public static class GuildChampion
{
    private const int Index = brav.vrk.account.Account.GUILD_CHARACTER_INDEX;

    public static bool IsChampion(this Player player) => player.Index == Index;

    /// <summary>Returns the character whose quests and achievements a player advances. A champion has none of its own.</summary>
    public static Player Original(this Player player) => player.IsChampion() ? player.User.LastPlayer! : player;

    /// <summary>Returns null if the user has never entered a guild battle.</summary>
    public static Player? FindChampion(this User user) => new Player(user, Index) is { Detail.level: > 0 } champion ? champion : null;

    /// <summary>Sends the champion to a guild battle instead of the player's character.</summary>
    public static void StandIn(Player player, BattleHost host)
    {
        var champion = new Player(player.User, Index);
        Copy(player, champion);
        var entry = champion.Section<GuildBattleEntry>();
        (entry.round, entry.isDue, entry.isLate) = (GuildBattleRound.Current(player.Game).StartedAt, true, false);
        HandOver(host, player, champion);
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

    /// <summary>
    /// Ends or abandons the guild battle. The gold from it goes to the character that it was fought for. That one is still
    /// <see cref="User.LastPlayer"/> until the user selects another.
    /// </summary>
    public static void RetireChampion(this User user)
    {
        if (user.FindChampion() is not { } champion)
            return;
        user.LastPlayer!.Wallet.Add(CCT_GCASH, champion.Detail.gcash);
        champion.Detail.gcash = 0; // without a notice, or the client would count the gold as spent
        champion.Journey.MoveTo("");
    }

    private static void HandOver(BattleHost host, Player from, Player to)
    {
        to.Journey.MoveTo(host.ID);
        host.Visitors.Remove(from);
        host.Visitors.Add(to);
        from.Connection!.Select(to);
    }

    private static void Copy(Player own, Player champion)
    {
        var detail = champion.Detail;
        ProtoTypeCopy(own.Detail, detail);
        (detail.characterID, detail.gcash, detail.rcash) = (Index, 0, 0);
        ProtoTypeCopy(own.Progress, champion.Progress);
        champion.Section<StoredItems>().entries =
            own.Section<StoredItems>().entries.FindAll(entry => entry.bagType != (byte)BAG_TYPE.BT_BAG).ConvertAll(ProtoTypeClone);
    }
}

/// <summary>A champion's last entry into the guild battle.</summary>
[Record]
public sealed partial class GuildBattleEntry
{
    public int round; // when its round started
    public bool isDue; // until the champion has arrived, it neither counts nor costs anything
    public bool isLate; // the champion left after the round was settled
}
