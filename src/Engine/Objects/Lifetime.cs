using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Tests whether a referenced node or component has been destroyed.</summary>
public static class Lifetime
{
    public static bool IsAlive([NotNullWhen(true)] this Node? node) => node is { Alive: true };
    public static bool IsAlive([NotNullWhen(true)] this Component? component) => component is { Alive: true };
}
