using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.scenes;

/// <summary>Saves a picture of every equipment model in the scene, in a folder for each group.</summary>
public sealed partial class EquipIconTool : Component, IFirstFrame
{
    /// <summary>Its children are the groups, and theirs the models.</summary>
    [Stored] private Node m_equip;

    private bool m_isRunning;

    void IFirstFrame.OnFirstFrame() => ToolPanel.Open(tools =>
    {
        // The button would be in the pictures.
        if (!m_isRunning && tools.Button("点击生成", new ToolPlace(20, 20, 200, 200)))
            Run(captureAll());
    });

    private static void savePicture(Node model)
    {
        if (Platform.Graphics.Capture() is not { } picture)
            return;
        var folder = Directory.CreateDirectory(Path.Combine(Folders.Application, "..", "EquipIcon", model.Parent!.Name));
        using var file = File.Create(Path.Combine(folder.FullName, model.Name + ".png"));
        Png.Write(picture, file);
    }

    private IEnumerator<Wait> captureAll()
    {
        m_isRunning = true;
        yield return Wait.NextFrame;
        foreach (var (index, group) in m_equip.Children.Index())
        {
            group.SetLayerBelow(Layers.Actor);
            foreach (var model in group.Children)
            {
                model.Active = true;
                yield return Wait.Shown;
                savePicture(model);
                model.Active = false;
            }
            debuger.log("进度 {0}/{1}", m_equip.ChildCount - index, m_equip.ChildCount);
        }
        debuger.log("生成完毕");
        m_isRunning = false;
    }
}
