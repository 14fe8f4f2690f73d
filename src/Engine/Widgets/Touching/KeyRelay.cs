using Engine.Input;

namespace Engine.Widgets;

/// <summary>
/// Marks a node that is pressed in place of a <see cref="KeyTouch"/> which it covers, such as the hole in a tutorial's
/// overlay, or the shade that closes a dialog.
/// </summary>
public sealed partial class KeyRelay : Component
{
    /// <summary>The only key that is passed on; none for all.</summary>
    [Stored] public Key Key { get; set; }

    /// <summary>
    /// Whether the key presses and releases the covered node itself, for a cover that only takes drags. The node gets no
    /// click, because it is still covered.
    /// </summary>
    [Stored] public bool LetsThrough { get; set; }
}
