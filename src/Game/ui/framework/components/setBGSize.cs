using System.Numerics;
using Engine;
using Engine.Widgets;

/// <summary>Lets a background cover a canvas that is wider than usual, and keeps its shape.</summary>
public sealed partial class setBGSize : Component, IFirstFrame
{
    [Stored] public float defWidth = 1920;
    [Stored] public float defHeight = 1080;
    [Stored("canvas")] public Widget canvas_go = null!;

    void IFirstFrame.OnFirstFrame()
    {
        var width = canvas_go.Width;
        if (width > defWidth)
            Node.Need<Widget>().Size = new Vector2(width, width * defHeight / defWidth);
    }
}
