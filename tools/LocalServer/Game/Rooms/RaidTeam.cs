using brav.vrk.account;

namespace LocalServer.Game;

/// <summary>The players of a raid, either in the room where they gather or on the raid's floor.</summary>
public sealed class RaidTeam(BattleHost host)
{
    /// <summary>Nobody is there or on the way, apart from players without a connection.</summary>
    public bool IsDeserted => !host.Visitors.Any(IsHereOrComing);

    /// <summary>A player who has lost the connection keeps the place, because the hero is still there.</summary>
    public bool IsFull =>
        host.Visitors.Count(visitor => visitor.Journey.battleID == host.ID || IsHereOrComing(visitor)) >= AccountTeamRoomControl.PLAYER_COUNT;

    /// <summary>Whether another player can join.</summary>
    public bool HasPlace => !IsDeserted && !IsFull;

    public bool IsHereOrComing(Player visitor) =>
        visitor.Connection is { IsOpen: true } && visitor.Journey.IsInOrHeadingFor(host);
}
