using System.Numerics;
using Engine;
using Engine.Stage;

namespace brav.vrk.battle.perform.camera;

/// <summary>Turns a model while the player drags across its collider.</summary>
public sealed partial class DragRoleRotate : Component, IColliderDragHandler
{
    private const float AXIS_PER_SCREEN_UNIT = 0.1f;

    /// <summary>Degrees for ten units of dragging.</summary>
    [Stored] public float speed = 6;

    public void OnColliderDrag(Vector2 delta) =>
        Node.LocalRotation *= Angles.ToRotation(new Vector3(0, -delta.X * AXIS_PER_SCREEN_UNIT * speed, 0));
}
