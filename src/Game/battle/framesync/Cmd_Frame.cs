namespace brav.vrk.battle.logic.framesynchr.command;

/// <summary>
/// Carries out the actions of a frame, and sends those of the local player. Every client, replay and validation runs the
/// same executors: they read the battle, the action and the tables, and nothing else.
/// </summary>
public static partial class Cmd_Frame
{
    private const int SHORT_TOAST = 1000;
    private const int LONG_TOAST = 2000;

    /// <summary>Returns the hero of a player, or null if it isn't in the battle.</summary>
    private static BattleUnit? findHero(Battle battle, long playerID) =>
        battle.playerControl.getPlayerDataByPlayerId(playerID) is { } player
            ? battle.unitPool.findActiveObject(player.handle)
            : null;

    private static void showToast(string text, int milliseconds) =>
        ToastModule.getInstance().show(StringTable.getText(text), ToastLocation.Mid, milliseconds);
}
