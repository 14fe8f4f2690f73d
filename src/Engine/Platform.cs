using Engine.Audio;
using Engine.Graphics;
using Engine.Input;

namespace Engine;

/// <summary>
/// The devices of the machine that the program runs on. Without a window they exist too, but show and play nothing.
/// </summary>
public static class Platform
{
    public static IGraphicsDevice Graphics { get; set; } = new HeadlessGraphics();
    public static IInputDevice Input { get; set; } = new SyntheticInput();
    public static Mixer Sound { get; } = new();

    /// <summary>Set it to end the program after the current frame.</summary>
    public static bool IsQuitting { get; set; }

    /// <summary>
    /// What the current frame will render: empty when the frame begins, filled during <see cref="FrameStage.Draw"/>,
    /// rendered at its end.
    /// </summary>
    public static Frame Frame { get; } = new();

    /// <summary>Runs and renders one frame.</summary>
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
