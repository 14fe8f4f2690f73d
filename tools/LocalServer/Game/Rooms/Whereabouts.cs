namespace LocalServer.Game;

public static class Whereabouts
{
    public static bool IsInCamp(this Player player) => player.Seat is { CanAct: true, Host.Type: BATTLEFIELD_TYPE.BFT_LOBBY };

    /// <summary>Returns the character that a user is playing, or null unless it stands in the camp.</summary>
    public static Player? FindInCamp(this GameServer game, long userID) =>
        game.FindUser(userID)?.Connection?.Player is { } player && player.IsInCamp() ? player : null;
}
