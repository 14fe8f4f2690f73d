using Engine;
using Engine.Graphics;

/// <summary>Colours that a template gives the code of its screen.</summary>
public sealed partial class ColorsComponent : Component
{
    /// <summary>What each one is for, for whoever edits the template.</summary>
    [Stored] public string[] colorName = [];
    [Stored] public Color[] colors = [];

    public Color getColor(int index) => colors[index];
}
