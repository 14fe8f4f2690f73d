using Engine;

namespace game.ui.uidata.bag;

/// <summary>The effect that an altar or a furnace plays while it works on a piece of equipment.</summary>
internal static class AltarEffect
{
    /// <summary>Returns a task that runs an action once the effect, which starts now, has ended in battle time.</summary>
    public static IEnumerator<Wait> runAfter(BattleUnit? altar, FrameSynchr frames, Action action)
    {
        var duration = (uint)(altar?.getInfo()?.particleInfo?.deadVFXDuration ?? 0);
        var endFrame = frames.currentFrame + (frames.m_frameDelta == 0 ? 0 : duration / frames.m_frameDelta);
        do
            yield return Wait.NextFrame;
        while (frames.currentFrame <= endFrame);
        action();
    }
}
