using System.Numerics;

namespace Engine.Widgets;

/// <summary>
/// Makes a node touchable: it takes all touches in its rectangle, whether anything is drawn there or not. Without a
/// size of its own it is as large as the widget on the node, or as what a panel there shows.
/// </summary>
public partial class TouchArea : PanelMember
{
    [Stored] public Vector2 Center { get; set; }

    /// <summary>Zero to follow the widget or panel.</summary>
    [Stored] public Vector2 Size { get; set; }

    /// <summary>A widget beside the node that is pressed with it, such as the text below an icon. It counts only while it is shown.</summary>
    [Stored] public Widget? Caption { get; set; }

    /// <summary>The rectangle in the space of the node.</summary>
    public Area Area => Caption is { IsActiveAndEnabled: true } && Matrix4x4.Invert(Node.WorldMatrix, out var toNode)
        ? OwnArea.With(Caption.Area.Through(Caption.Node.WorldMatrix * toNode))
        : OwnArea;

    private Area OwnArea => Size != Vector2.Zero
        ? Area.Centred(Center, Size)
        : Node.Get<Widget>()?.Area ?? Node.Get<Panel>()?.Region ?? Area.Empty;

    public bool Contains(Vector3 worldPoint) => Area.Contains(Flat.ToLocal(Node, worldPoint));
}
