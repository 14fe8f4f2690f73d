using Engine;

namespace brav.vrk.rank.net;

/// <summary>Calls a screen back once the requests queued before it have succeeded.</summary>
public sealed class RankUpdateFinishCommand(Action<Node?> action) : Command
{
    public override void start()
    {
        finish(true);
        action(null);
    }
}
