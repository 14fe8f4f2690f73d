using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Graphics;
using Engine.Widgets;

namespace Engine.Stage;

/// <summary>Something that cameras show as long as it is enabled on an active node.</summary>
public abstract partial class Renderer : Component
{
    private static readonly List<Renderer> Shown = [];

    private int _place = -1;
    private bool _ownsMaterial;
    private Material? _material;

    /// <summary>All that is enabled just now, in no order.</summary>
    internal static ReadOnlySpan<Renderer> All => CollectionsMarshal.AsSpan(Shown);

    [Stored] public bool CastsShadow { get; set; } = true;

    /// <summary>The material that others may use too. Putting another one in its place leaves the old one as it is.</summary>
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

    /// <summary>A material of its own, copied when it is first asked for: changing it changes nothing else.</summary>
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

    /// <summary>The mesh that tells how much room it takes; null for a unit cube.</summary>
    protected virtual Mesh? BoundingMesh => null;

    protected virtual Material DefaultMaterial => Materials.Lit;

    protected Material CurrentMaterial => _material ?? DefaultMaterial;

    /// <summary>Whether nearer parts cover those behind them, as bodies do and light doesn't.</summary>
    internal virtual bool IsBody => false;

    /// <summary>Adds what it looks like to a picture.</summary>
    public abstract void Draw(DrawList picture);

    /// <summary>The panel that shows it between its widgets; cameras leave it out.</summary>
    internal Panel? Panel { get; set; }

    protected override void OnEnabled()
    {
        _place = Shown.Count;
        Shown.Add(this);
        FindPanel();
    }

    protected override void OnCopied(Component source)
    {
        // What the original changes in its own material is no business of the copy.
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

/// <summary>What renderers use that name no material.</summary>
public static class Materials
{
    public static Material Lit { get; } = new(Shader.Lit) { Name = "Lit" };
    public static Material Transparent { get; } = new(Shader.UnlitTransparent) { Name = "Transparent" };
    public static Material Glow { get; } = new(Shader.Glow) { Name = "Glow" };
}
