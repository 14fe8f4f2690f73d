using System.Numerics;
using Engine;

namespace brav.vrk.battle.perform.camera;

/// <summary>One queued move of the point that the main camera looks at.</summary>
/// <param name="cameraHandle">The handle that was active when the move was queued.</param>
/// <param name="moveDuration">Seconds of a timed move.</param>
/// <param name="speed">Units per second of a move that lasts one frame; null for a timed move.</param>
public readonly record struct CameraMoveParam(Handle cameraHandle, Vector3 startPos, Vector3 destPos, float moveDuration, float? speed = null)
{
    /// <summary>Returns the position at the given time since the start of the move.</summary>
    public Vector3 step(float seconds) => Vector3.Lerp(startPos, destPos, speed is { } perSecond ? progressBySpeed(perSecond) : progressByTime(seconds));

    public bool isFinished(float seconds) => seconds >= moveDuration;

    private float progressBySpeed(float perSecond)
    {
        float distance = Vector3.Distance(startPos, destPos);
        return perSecond == 0 || distance == 0 ? 1 : Math.Clamp(perSecond * World.Delta / distance, 0, 1);
    }

    private float progressByTime(float seconds) => isFinished(seconds) ? 1 : Curve.Ease.At(seconds / moveDuration);
}
