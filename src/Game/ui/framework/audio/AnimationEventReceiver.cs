using Engine;
using Engine.Stage;

namespace brav.audio;

/// <summary>Forwards the events of the animator on the same node.</summary>
public sealed class AnimationEventReceiver : Component, IMotionListener
{
    public Action<string>? AnimationEventString;

    public void onAnimationEvent(string name) => AnimationEventString?.Invoke(name);

    void IMotionListener.OnMotionEvent(string name) => onAnimationEvent(name);
}
