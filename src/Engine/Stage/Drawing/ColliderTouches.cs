using System.Numerics;
using Engine.Input;
using Engine.Widgets;

namespace Engine.Stage;

/// <summary>Receives the drags that begin on the <see cref="Collider"/> of its node.</summary>
public interface IColliderDragHandler
{
    /// <param name="delta">The movement in units of the screen.</param>
    void OnColliderDrag(Vector2 delta);
}

/// <summary>Tracks the first pressed pointer and notifies the collider under it, as seen by the main camera.</summary>
internal static class ColliderTouches
{
    private static Pointer? s_last;
    private static Collider? s_pressed;

    public static void Read()
    {
        var pointer = FindPressed();
        if (pointer is not { } now)
            s_pressed = null;
        else if (s_last is not { } last || last.Id != now.Id)
            s_pressed = Camera.Main is { } camera ? Collider.Pick(camera, now.Position / Screen.Size + new Vector2(0.5f)) : null;
        else if (s_pressed.IsAlive() && now.Position != last.Position)
            s_pressed.Node.Get<IColliderDragHandler>()?.OnColliderDrag(now.Position - last.Position);
        s_last = pointer;
    }

    private static Pointer? FindPressed()
    {
        foreach (var pointer in Platform.Input.Pointers)
        {
            if (pointer.IsDown)
                return pointer;
        }
        return null;
    }
}
