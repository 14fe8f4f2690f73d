using Engine;
using Engine.Stage;
using Engine.Widgets;

/// <summary>Shows a test character whose head and body a developer can swap with two buttons.</summary>
public sealed class AvatarPreviewer : Component, IFirstFrame
{
    private const string CHARACTER = "Test/Char/tz_juedoushi";
    private const string PARTS = "Test/Avatar/luosilike/";

    private Node? m_go;
    private ToolPanel? m_tools;

    public void OnFirstFrame()
    {
        m_go = ResourceBank.getInstance().tryLoad<Node>(CHARACTER, out _)?.Clone(Node);
        m_tools = ToolPanel.Open(showButtons);
    }

    /// <summary>Gives one of the character's renderers the mesh and material of another template.</summary>
    public void changePart(string partName, string path)
    {
        if (m_go?.Find<SkinnedRenderer>(partName) is not { } target)
            return;
        if (ResourceBank.getInstance().tryLoad<Node>(path, out _)?.GetBelow<SkinnedRenderer>() is not { } part)
            return;
        target.Mesh = part.Mesh;
        target.SharedMaterial = part.SharedMaterial;
        target.BindTo(m_go);
    }

    protected override void OnDestroyed() => m_tools?.Node.Destroy();

    private void showButtons(ToolPanel tools)
    {
        var place = new ToolPlace(40, 40, 200, 72);
        if (tools.Button("换头", place))
            changePart("head", PARTS + "head");
        if (tools.Button("换身", place.Below()))
            changePart("body", PARTS + "body");
    }
}
