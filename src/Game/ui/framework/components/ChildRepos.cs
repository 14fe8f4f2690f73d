using Engine;
using Engine.Widgets;

/// <summary>Distributes its children evenly over its widget's width, each centred in its part.</summary>
public sealed partial class ChildRepos : Component, IFirstFrame
{
    /// <summary>How many children to place; 0 for all.</summary>
    [Stored] public int childCount;

    /// <summary>How much of the width is used.</summary>
    [Stored] public float totalWidthRate = 1;

    void IFirstFrame.OnFirstFrame()
    {
        var count = childCount == 0 ? Node.ChildCount : childCount;
        var width = Node.Need<Widget>().Width;
        var share = width * totalWidthRate / count;
        for (var i = 0; i < count; i++)
        {
            var child = Node.Children[i];
            child.LocalPosition = child.LocalPosition with { X = share * (i + 0.5f) - width / 2 };
        }
    }
}
