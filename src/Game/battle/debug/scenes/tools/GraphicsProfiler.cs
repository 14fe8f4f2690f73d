/*
 * Updates a frame rate as frames pass and shows it in a tool panel whose buttons switch lights,
 * details and models on or off. The first frame puts a scene node in the model list before it
 * opens the panel, since adding a model clones the last entry. Added clones join that list, so the
 * models button flips them too.
 */
using System.Numerics;
using Engine;
using Engine.Stage;
using Engine.Widgets;

namespace game.scenes;

/// <summary>Shows the frame rate, and switches parts of the scene off or adds models, to see what each costs.</summary>
public sealed partial class GraphicsProfiler : Component, IFirstFrame, IFrameStep
{
    private const float SMOOTHED_FRAMES = 60;

    /// <summary>
    /// Three units along the diagonal, about (2.12, 0, -2.12).
    /// </summary>
    private static readonly Vector3 s_modelStep = 3 * Vector3.Normalize(new Vector3(1, 0, -1));

    private readonly List<Node> m_models = [];
    private int fps;

    void IFirstFrame.OnFirstFrame()
    {
        m_models.Add(Node.Need("model01"));
        ToolPanel.Open(draw);
    }

    void IFrameStep.OnFrame()
    {
        // A zero delta, which would make 1 / World.Delta infinite, leaves the last value standing.
        if (World.Delta > 0)
            fps = (int)MathF.Round((fps * (SMOOTHED_FRAMES - 1) + 1 / World.Delta) / SMOOTHED_FRAMES);
    }

    private static void toggle(Node node) => node.Active = !node.Active;

    private void draw(ToolPanel tools)
    {
        var place = new ToolPlace(20, 20, 320, 120);
        tools.Label($"fps {fps}", place);
        if (tools.Button("Directional Light", place = place.Below()))
            toggleLight("Directional Light");
        if (tools.Button("Point Light", place = place.Below()))
            toggleLight("Point light (6)");
        if (tools.Button("Candles", place = place.Below()))
            toggle(Node.Need("Lobby/Root/Details"));
        if (tools.Button("Models", place = place.Below()))
            m_models.ForEach(toggle);
        if (tools.Button("Add model", place.Below()))
        {
            m_models.Add(m_models[^1].Clone(Node));
            m_models[^1].WorldPosition += s_modelStep;
        }
    }

    private void toggleLight(string name)
    {
        var light = Node.Need<Light>($"Lobby/Root/Ligntings/{name}");
        light.Enabled = !light.Enabled;
    }
}
