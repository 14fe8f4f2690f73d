using Engine.Audio;
using Engine.Graphics;
using Engine.Input;

namespace Engine;

/// <summary>
/// The machine that the program runs on. Without a window all of it is there too, but shows and plays nothing.
/// </summary>
public static class Platform
{
    public static IGraphicsDevice Graphics { get; set; } = new HeadlessGraphics();
    public static IInputDevice Input { get; set; } = new SyntheticInput();
    public static Mixer Sound { get; } = new();

    /// <summary>Set it to end the program after the running frame.</summary>
    public static bool IsQuitting { get; set; }

    /// <summary>
    /// What the running frame will show: empty when the frame begins, filled during <see cref="FrameStage.Draw"/>,
    /// shown when it is over.
    /// </summary>
    public static Frame Frame { get; } = new();

    /// <summary>Runs one frame of the world and shows it.</summary>
    public static void RunFrame(float delta)
    {
        Input.Poll();
        Frame.Begin(Graphics.Screen);
        Text.GlyphAtlas.Default.Trim();
        World.Step(delta);
        Sound.Advance(delta);
        Graphics.Draw(Frame);
        Tasks.StepShown();
    }
}
