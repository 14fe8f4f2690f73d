namespace Engine.Widgets;

/// <summary>Marks a node that is pressed in place of a <see cref="KeyTouch"/> which it covers, such as the hole in a tutorial's overlay.</summary>
public sealed partial class KeyRelay : Component;
