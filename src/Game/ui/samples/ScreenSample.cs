using brav.vrk.rank;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.samples;

/// <summary>
/// A screen in a state that is worth a look. Pictures are taken of all samples, and tests check them in every language.
/// </summary>
public abstract class ScreenSample
{
    public static IEnumerable<string> names => Registrations.screenSamples.Select(sample => sample.marker.Name);

    /// <summary>Returns false if there is no sample of that name.</summary>
    public static bool open(string name)
    {
        foreach (var (marker, create) in Registrations.screenSamples)
        {
            if (marker.Name != name)
                continue;
            create().open();
            return true;
        }
        return false;
    }

    /// <summary>Closes everything and resets all modules, as a restart of the program would.</summary>
    public static void beginAnew()
    {
        World.Reset();
        ModuleInstances.forgetAll();
        CommitTip.clear();
        LevelRankBank.clear();
        Touches.Reset();
    }

    protected abstract void open();

    /// <summary>Does what a click on the node would, even if something covers it.</summary>
    protected static void tap(Node node)
    {
        var clicked = Listener.Of(node).Clicked;
        if (node.Get<Toggle>() is { } toggle)
            toggle.Value = true;
        else if (clicked == null)
            throw new InvalidOperationException($"{node} has no click handler.");
        clicked?.Invoke(node);
    }

    /// <summary>Runs frames, for models to load and animations to end.</summary>
    protected static void runFrames(int count, float secondsEach)
    {
        for (var frame = 0; frame < count; frame++)
            World.Step(secondsEach);
    }

    /// <summary>Replaces the plain backdrop with a scene. Call it before opening the screen.</summary>
    protected static void showScene(string path)
    {
        // The scene changes at the end of a frame, and takes the nodes of the old one with it.
        Scenes.Load(path);
        World.Step(0);
    }
}

/// <summary>Names a sample: the screen's path, optionally followed by a space and the name of its state.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
[RegistrationMarker("screenSamples", typeof(ScreenSample), Ordered = false)]
public sealed class SampleOf(string name) : Attribute
{
    public string Name { get; } = name;
}
