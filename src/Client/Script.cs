using System.Diagnostics;
using Engine;
using Engine.Desktop;
using Engine.Input;
using Engine.Widgets;

namespace Client;

/// <summary>
/// Plays without a player, for checks. Each line of a script is "wait NODE", "tap NODE" or "picture FILE"; a node is named by its
/// path from the top and waited for until it shows.
/// </summary>
internal sealed class Script(DesktopWindow window, float delta)
{
    private const int FramesToSettle = 20;
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(60);

    private readonly SyntheticInput _finger = new();

    /// <exception cref="FormatException">A line makes no sense.</exception>
    /// <exception cref="TimeoutException">A node never showed.</exception>
    public void Run(string file)
    {
        Platform.Input = _finger;
        foreach (var line in File.ReadLines(file))
        {
            if (line.Length == 0)
                continue;
            var words = line.Split(' ', 2);
            switch (words)
            {
                case ["wait", var node]:
                    WaitFor(node);
                    break;
                case ["tap", var node]:
                    Tap(WaitFor(node));
                    break;
                case ["picture", var picture]:
                    Startup.SavePicture(window, FramesToSettle, picture);
                    break;
                default:
                    throw new FormatException($"'{line}' is no line of a script.");
            }
        }
    }

    private Node WaitFor(string path)
    {
        var watch = Stopwatch.StartNew();
        while (watch.Elapsed < s_patience && !Platform.IsQuitting)
        {
            if (World.Find(path) is { ActiveInTree: true } node)
                return node;
            window.Run(1, delta);
        }
        throw new TimeoutException($"'{path}' never showed.");
    }

    private void Tap(Node node)
    {
        var place = Screen.FromWorld(node.Need<Widget>().WorldCenter);
        _finger.Point(place, isDown: true);
        window.Run(1, delta);
        _finger.Point(place, isDown: false);
        window.Run(1, delta);
    }
}
