/*
 * Holds stored fields of many kinds for the template and clone tests, and notes in OnCreated what
 * was already set by then.
 */
using System.Numerics;

namespace Engine.Tests.Templates;

internal enum Shape { Square, Round }

/// <summary>A component with a field of every kind that templates can hold.</summary>
[Stored("gadget")]
internal partial class Gadget : Component
{
    [Stored(Main = true)] private string m_text = "";
    [Stored("width")] public int Wide { get; set; }
    [Stored] public Shape Shape;
    [Stored] public Vector3 Offset;
    [Stored] public float[] Numbers = [];
    [Stored] public List<string> Words = [];
    [Stored] public Node? Target;
    [Stored] public Gadget?[] Friends = [];
    /// <summary>
    /// Not marked Stored, so a clone does not get it.
    /// </summary>
    public Action? Clicked;

    public string Text => m_text;
    public string? TextWhenCreated { get; private set; }
    public Node? TargetWhenCreated { get; private set; }

    /// <summary>
    /// Kept apart from the live values, which may change after creation.
    /// </summary>
    protected override void OnCreated() => (TextWhenCreated, TargetWhenCreated) = (m_text, Target);
}

internal sealed partial class RoundGadget : Gadget
{
    [Stored] public bool Spins;
}
