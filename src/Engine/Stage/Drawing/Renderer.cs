using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Graphics;
using Engine.Widgets;

namespace Engine.Stage;

/// <summary>Something that cameras render while it is enabled on an active node.</summary>
public abstract partial class Renderer : Component
{
    private static readonly List<Renderer> Shown = [];

    private int _place = -1;
    private bool _ownsMaterial;
    private Material? _material;

    /// <summary>All enabled renderers, in no order.</summary>
    internal static ReadOnlySpan<Renderer> All => CollectionsMarshal.AsSpan(Shown);

    [Stored] public bool CastsShadow { get; set; } = true;

    /// <summary>The material, which other renderers may share. Replacing it leaves the old one unchanged.</summary>
    [Stored("material")]
    public Material? SharedMaterial
    {
        get => _material;
        set
        {
            _material = value;
            _ownsMaterial = false;
        }
    }

    /// <summary>Its own copy of the material, made on first access.</summary>
    public Material Material
    {
        get
        {
            if (!_ownsMaterial)
                _material = (_material ?? DefaultMaterial).Copy();
            _ownsMaterial = true;
            return _material!;
        }
        set
        {
            _material = value;
            _ownsMaterial = true;
        }
    }

    /// <summary>Whether it is enabled and lies at least partly in the view of a camera.</summary>
    public bool IsVisible => IsOn && Camera.AnySees(
        Node.Layer,
        Node.ToWorld(BoundingMesh?.Center ?? Vector3.Zero),
        ((BoundingMesh?.Size ?? Vector3.One) * Node.WorldScale).Length() / 2);

    /// <summary>The mesh that gives its bounds; null for a unit cube.</summary>
    protected virtual Mesh? BoundingMesh => null;

    protected virtual Material DefaultMaterial => Materials.Lit;

    protected Material CurrentMaterial => _material ?? DefaultMaterial;

    /// <summary>Whether it writes depth, as solid objects do and glows don't.</summary>
    internal virtual bool IsBody => false;

    /// <summary>Adds itself to a draw list.</summary>
    public abstract void Draw(DrawList picture);

    /// <summary>The panel that draws it between its widgets; cameras then skip it.</summary>
    internal Panel? Panel { get; set; }

    protected override void OnEnabled()
    {
        _place = Shown.Count;
        Shown.Add(this);
        FindPanel();
    }

    protected override void OnCopied(Component source)
    {
        // Later changes to the original's own material must not affect the clone.
        if (((Renderer)source)._ownsMaterial)
            Material = _material!.Copy();
    }

    protected override void OnReparented()
    {
        if (!IsOn)
            return;
        Panel?.Contents.MarkStale();
        FindPanel();
    }

    protected override void OnDisabled()
    {
        Panel?.Contents.MarkStale();
        var last = Shown[^1];
        Shown[last._place = _place] = last;
        Shown.RemoveAt(Shown.Count - 1);
        _place = -1;
    }

    private void FindPanel()
    {
        Panel = Panel.Above(Node) is { InWorld: false } panel ? panel : null;
        Panel?.Contents.MarkStale();
    }
}

/// <summary>The default materials of renderers.</summary>
public static class Materials
{
    public static Material Lit { get; } = new(Shader.Lit) { Name = "Lit" };
    public static Material Transparent { get; } = new(Shader.UnlitTransparent) { Name = "Transparent" };
}
