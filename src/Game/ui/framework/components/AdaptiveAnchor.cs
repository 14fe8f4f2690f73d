using System.Numerics;
using Engine;
using Engine.Widgets;

/// <summary>Pins its node to the left or right edge of the panel two levels above.</summary>
public sealed partial class AdaptiveAnchor : Component
{
    [Stored] public bool isLeft = true;

    protected override void OnEnabled()
    {
        Node.Need<Widget>().Width = 0;
        if (Node.Parent?.Parent?.Get<Panel>() is { } panel)
            Node.LocalPosition = new Vector3(panel.Width / 2 * (isLeft ? -1 : 1), 0, 0);
    }
}
