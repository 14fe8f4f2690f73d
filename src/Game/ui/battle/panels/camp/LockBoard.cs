using Engine;

namespace game.ui.uidata.battle;

/// <summary>Covers the camp until the server has unlocked the player.</summary>
public sealed class LockBoard(Node go)
{
    public static bool shouldCheck(Battle? battle) =>
        UIModule.getInstance().debugMode != BaseUIModule.DEBUG_MODE.REPLAY && battle?.floor.isLobby() != false;

    /// <summary>Returns whether the player may act.</summary>
    public static bool passCheck(Battle? battle) =>
        !shouldCheck(battle)
        || (LocalPlayer.account?.userData is { } user && battle?.validate?.isLocked((uint)user.userID) == false);

    public void startLock() => go.Active = true;

    public void releaseLock() => go.Active = false;
}
