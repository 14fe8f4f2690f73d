using System.Numerics;
using Engine;
using Engine.Widgets;

namespace Client;

/// <summary>Finds the nodes that a script names.</summary>
internal static class ScriptNodes
{
    /// <summary>
    /// Returns the first active node whose path ends with the given one, in which * stands for any number of nodes.
    /// A text in double quotes names a label, and one in angle brackets a sprite; of several, one that can be touched is preferred.
    /// </summary>
    public static Node? Find(string path)
    {
        if (path is ['"', .. var text, '"'])
            return Active().Where(node => node.Get<Label>() is { FinalAlpha: > 0 } label && label.Text == text).MaxBy(IsReachable);
        if (path is ['<', .. var name, '>'])
            return Active().Where(node => node.Get<Sprite>() is { Enabled: true } sprite && sprite.SpriteName == name).MaxBy(IsReachable);
        var pieces = path.Split("/*/");
        return Active().FirstOrDefault(node => path.EndsWith(node.Name.Split('/')[^1], StringComparison.Ordinal) && Matches($"/{node}", pieces));
    }

    /// <summary>The texts of all labels on a node and below it.</summary>
    public static string TextOf(string path) =>
        Find(path) is { } node ? string.Join('\n', ActiveBelow(node).Select(part => part.Get<Label>()?.Text)) : "";

    public static Vector2 PlaceOf(Node node) => Screen.FromWorld(
        node.Get<TouchArea>() is { } touch ? node.ToWorld(new Vector3(touch.Area.Center, 0)) : node.Get<Widget>()?.WorldCenter ?? node.WorldPosition);

    public static bool CanTouch(string path) => Find(path) is { } node && IsReachable(node);

    private static bool IsReachable(Node node) =>
        Touches.NodeAt(PlaceOf(node)) is { } hit && (hit == node || hit.IsBelow(node) || (node.Get<TouchArea>() == null && node.IsBelow(hit)));

    /// <summary>Everything that can be touched or read right now, a line each.</summary>
    public static string Describe() => string.Join('\n', Active().Select(Describe).OfType<string>());

    private static string? Describe(Node node)
    {
        if (node.Get<TouchArea>() != null && IsReachable(node))
            return $"touch {node}";
        return node.Get<Label>() is { Enabled: true, Text.Length: > 0, FinalAlpha: > 0 } label ? $"text  {node} | {label.Text}" : null;
    }

    private static bool Matches(string fullPath, string[] pieces) =>
        fullPath.EndsWith($"/{pieces[^1]}", StringComparison.Ordinal) && pieces[..^1].All(piece => fullPath.Contains($"/{piece}/"));

    private static IEnumerable<Node> Active() => World.TopNodes.SelectMany(ActiveBelow);

    private static IEnumerable<Node> ActiveBelow(Node node) => node.ActiveInTree ? node.Children.SelectMany(ActiveBelow).Prepend(node) : [];
}
