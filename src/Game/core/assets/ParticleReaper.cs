using Engine;
using Engine.Stage;

namespace brav.resource;

/// <summary>Lets an effect die out before it is put away. Hiding the effect ends that without the callback.</summary>
public sealed class ParticleReaper : Component
{
    private readonly List<ParticleSystem> psList = [];
    private readonly List<Trail> trList = [];
    private float stopEmitDelay;
    private float invisibleDelay;
    private Action? finishCallback;

    /// <summary>Ends emission after the first delay and calls back after the second, both in seconds.</summary>
    public static void Attach(Node particleGo, float stopEmitDelay, float invisibleDelay, Action? finishCallback)
    {
        var reaper = particleGo.Add<ParticleReaper>();
        reaper.stopEmitDelay = stopEmitDelay;
        reaper.invisibleDelay = invisibleDelay;
        reaper.finishCallback = finishCallback;
        reaper.Run(reaper.reap());
    }

    protected override void OnCreated()
    {
        Node.GetAllBelow(psList, withInactive: false);
        Node.GetAllBelow(trList, withInactive: false);
    }

    protected override void OnDisabled() => Destroy();

    private IEnumerator<Wait> reap()
    {
        yield return Wait.Seconds(stopEmitDelay);
        foreach (var system in psList)
            system.Stop();
        foreach (var trail in trList)
            trail.Clear();
        yield return Wait.Seconds(invisibleDelay);
        finishCallback?.Invoke();
    }
}
