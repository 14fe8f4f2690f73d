namespace Engine.Widgets;

/// <summary>Alpha is inherited: a node shows the product of all widgets and panels from it to the top.</summary>
internal static class Fading
{
    /// <summary>Returns the alpha that a node inherits from its ancestors and from a panel on itself.</summary>
    public static float Above(Node node)
    {
        var alpha = node.Get<Panel>()?.Alpha ?? 1;
        for (var above = node.Parent; above != null && alpha > 0; above = above.Parent)
            alpha *= Of(above);
        return alpha;
    }

    public static float Of(Node node)
    {
        var alpha = 1f;
        Widget? widget = null;
        foreach (var component in node.Components)
        {
            if (component is Panel panel)
                alpha *= panel.Alpha;
            else if (widget == null && component is Widget first)
                alpha *= (widget = first).Alpha;
        }
        return alpha;
    }
}
