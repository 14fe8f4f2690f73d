using System.Numerics;
using brav.setting;
using Engine;
using Engine.Widgets;

namespace game.ui.common.joystick;

/// <summary>A knob that follows a finger within its background: the movement stick, or the aiming stick of a skill button.</summary>
public sealed partial class Stick : Component
{
    private const int MAX_SENSITIVITY = 100;

    /// <summary>The knob.</summary>
    [Stored] public Node stick;
    [Stored] public Sprite stick_Bg;

    /// <summary>Carries the knob and the background.</summary>
    [Stored] public Node stick_root;

    /// <summary>The size of the area in which the stick may be placed; zero for the whole touch area.</summary>
    [Stored] public Vector2 stickBound;

    /// <summary>Keeps the knob in the centre until the next press.</summary>
    public bool forceStop;

    private Vector2 m_dragStartPos;
    private bool isDragging;
    private bool needCheckSensitivity = true;

    private int m_joyStickBgHalfWidth => (int)stick_Bg.Width / 2;

    private Vector2 knob => stick.LocalPosition.AsVector2();

    /// <summary>Prefers the touch being handled, because with several fingers down another one may have moved last.</summary>
    private static Vector2 touchPosition => Touches.Current?.Position ?? Touches.LastPosition;

    public void setNeedCheckSensitivity(bool status) => needCheckSensitivity = status;

    /// <summary>Returns whether the touch has moved far enough to count as aiming. Once it has, that holds until the drag ends.</summary>
    public bool checkSensitivity()
    {
        if (needCheckSensitivity && !isDragging)
            isDragging = Touches.Current?.Travel.Length() >= MAX_SENSITIVITY - GameSetting.Sensitivity;
        return isDragging || !needCheckSensitivity;
    }

    /// <summary>Returns the heading in the world, in degrees: clockwise from up on the screen, plus the camera's yaw.</summary>
    public short getStickAngle()
    {
        var onScreen = (float)double.RadiansToDegrees(Math.Atan2(knob.X, knob.Y));
        return (short)(onScreen + GameDataCenter.getInstance().cameraDegree);
    }

    /// <summary>Returns the deflection in [0, 1].</summary>
    public float getStickDeltaPosPercent() => isDrag() ? Math.Min(knob.Length() / m_joyStickBgHalfWidth, 1) : 0;

    public bool isDrag() => knob != Vector2.Zero;

    public void clearState() => stick.LocalPosition = Vector3.Zero;

    public void stickPress(Node go, bool isPressed)
    {
        if (!isPressed)
        {
            stick_root.LocalPosition = Vector3.Zero;
            isDragging = false;
            clearState();
            return;
        }

        forceStop = false;
        var bound = stickBound == Vector2.Zero ? Node.Need<TouchArea>().Area : Area.Centred(Vector2.Zero, stickBound);
        var point = Node.ToLocal(Screen.ToWorld(touchPosition)).AsVector2();
        stick_root.LocalPosition = new Vector3(bound.Nearest(point) / 2, 0);
    }

    public void stickDragStart(Node go) => m_dragStartPos = Screen.FromWorld(stick_root.WorldPosition);

    public void stickDrag(Node go, Vector2 delta)
    {
        if (forceStop || !checkSensitivity())
            return;
        var offset = touchPosition - m_dragStartPos;
        if (offset.Length() > m_joyStickBgHalfWidth)
            offset = Vector2.Normalize(offset) * m_joyStickBgHalfWidth;
        stick.LocalPosition = new Vector3(offset, 0);
    }

    public void stickDragEnd(Node go) => isDragging = false;

    protected override void OnCreated()
    {
        var listener = Listener.Of(Node);
        listener.Pressed = stickPress;
        listener.DragStarted = stickDragStart;
        listener.Dragged = stickDrag;
        listener.DragEnded = stickDragEnd;
    }
}
