namespace Engine.Desktop;

/// <summary>The machine can't show the game; the message tells the player why in one line.</summary>
public sealed class DesktopException(string message) : Exception(message);
