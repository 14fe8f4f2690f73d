using brav.core;

namespace LocalServer.Game;

/// <summary>A player's place in a battle.</summary>
public sealed class Seat(Player player)
{
    [Pending]
    public void Act(ActionType type, Packable body) => player.Game.Log($"{type} was dropped: {body.GetType().Name} has no battle.");
}
