using Engine;

namespace game;

/// <summary>Drives the whole client once the launcher has finished.</summary>
[Pending]
public sealed class GameCore : Component
{
    public static void restartApplication() => Platform.IsQuitting = true;

    /// <summary>Leaves the battle and the account, and goes back to the sign-in.</summary>
    public static void returnToLauncher() { }
}
