using Engine;

namespace game.ui.samples;

/// <summary>Goes on from another sample of the same screen. Requests that the taps queue are dropped.</summary>
/// <param name="start">The other sample's name.</param>
/// <param name="taps">The paths of the nodes to tap.</param>
public abstract class FollowUpSample(string start, params string[] taps) : ScreenSample
{
    protected sealed override void open()
    {
        open(start);
        var screen = UIModule.getInstance().getUIDataByName(start.Split(' ')[0])!.Node;
        foreach (var path in taps)
            tap(screen.Need(path));
        finish(screen);
        CommandModule.getInstance().reset();
    }

    /// <summary>Runs after the taps.</summary>
    protected virtual void finish(Node screen) { }
}
