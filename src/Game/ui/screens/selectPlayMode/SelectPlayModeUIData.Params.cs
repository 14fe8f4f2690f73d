namespace game.ui.uidata.selectPlayMode;

public sealed partial class SelectPlayModeUIData
{
    /// <summary>How the hero leaves the camp.</summary>
    public enum EnterHoleMode
    {
        EnterHole,
        Transport,
    }

    /// <summary>The argument that the screen is opened with.</summary>
    /// <param name="exitHandle">The exit, or the NPC that transports the hero.</param>
    public readonly record struct Params(Handle exitHandle, EnterHoleMode enterHoleMode);
}
