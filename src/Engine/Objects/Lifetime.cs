using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>References outlive what they point to: these tell whether it still exists.</summary>
public static class Lifetime
{
    public static bool IsAlive([NotNullWhen(true)] this Node? node) => node is { Alive: true };
    public static bool IsAlive([NotNullWhen(true)] this Component? component) => component is { Alive: true };
}
