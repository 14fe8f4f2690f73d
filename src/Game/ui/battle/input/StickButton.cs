using System.Numerics;
using brav.setting;
using Engine;
using Engine.Widgets;
using game.ui.common.button;

namespace game.ui.common.joystick;

/// <summary>A skill button that turns into a small aiming stick when it is dragged.</summary>
public sealed partial class StickButton : BaseButton
{
    private const float LONG_PRESS_SECONDS = 0.3f;

    [Stored] public Stick stick;

    /// <summary>The skill slot.</summary>
    public int index;

    private Action<Node, bool>? m_pressFuncs;
    private Action<Node>? m_dragStartFuncs;
    private Action<Node, Vector2>? m_dragFuncs;
    private Action<Node>? m_dragEndFuncs;
    private Action<Node>? m_clickFuncs;
    private Action<Node>? m_longPressFunc;
    private Action? m_refuseFunc;
    private bool m_isRefused; // until the finger is lifted
    private bool m_checkDragEnable; // only for the basic attack
    private float m_pressedDuration;

    /// <summary>False after <see cref="release"/>, even if the finger is still down.</summary>
    public bool isPressed { get; private set; }

    public void init(int slotIndex)
    {
        index = slotIndex;
        m_checkDragEnable = slotIndex == 0;
        clear();
        addPressFunc(onPressFunc2);
        addDragStartFunc(stick.stickDragStart);
        addDragFunc(onDragCheckSensitivity);
        addDragEndFunc(stick.stickDragEnd);
    }

    public void addPressFunc(Action<Node, bool> func) => m_pressFuncs += func;

    /// <summary>Adds a callback that runs before the others.</summary>
    public void insertPressFunc(Action<Node, bool> func) => m_pressFuncs = func + m_pressFuncs;

    public void addDragStartFunc(Action<Node> func) => m_dragStartFuncs += func;

    public void addDragFunc(Action<Node, Vector2> func) => m_dragFuncs += func;

    public void addDragEndFunc(Action<Node> func) => m_dragEndFuncs += func;

    public void addClickFunc(Action<Node> func) => m_clickFuncs += func;

    /// <summary>Sets the callback that runs in every frame while the button is held.</summary>
    public void setLongPressFunc(Action<Node>? func) => m_longPressFunc = func;

    /// <summary>Sets the callback for a press while the button is disabled. None of the others hears of that touch.</summary>
    public void setRefuseFunc(Action? func) => m_refuseFunc = func;

    public bool isLongPressed() => !m_checkDragEnable || m_pressedDuration > LONG_PRESS_SECONDS;

    public bool isCustomaimEnable() => !m_checkDragEnable || GameSetting.CustomaimEnable;

    public void release()
    {
        if (!isPressed)
            return;
        setButton(false);
        stick.Node.Active = false;
        stick.stickPress(Node, false);
        m_pressedDuration = 0;
        isPressed = false;
    }

    public override void onPressFunc(Node go, bool isDown)
    {
        var wasRefused = m_isRefused;
        m_isRefused = isDown && !isEnabled;
        if (m_isRefused)
            m_refuseFunc?.Invoke();
        else if (!wasRefused)
            m_pressFuncs?.Invoke(go, isDown);
    }

    public override void onDragStartFunc(Node go)
    {
        if (!m_isRefused)
            m_dragStartFuncs?.Invoke(go);
    }

    public override void onDragFunc(Node go, Vector2 delta)
    {
        if (!m_isRefused)
            m_dragFuncs?.Invoke(go, delta);
    }

    public override void onDragEndFunc(Node go)
    {
        if (!m_isRefused)
            m_dragEndFuncs?.Invoke(go);
    }

    public override void onClickFunc(Node go) => m_clickFuncs?.Invoke(go);

    public override void clear()
    {
        m_pressFuncs = null;
        m_refuseFunc = null;
        m_dragFuncs = null;
        m_dragStartFuncs = m_dragEndFuncs = m_clickFuncs = m_longPressFunc = null;
    }

    protected override void onFrame()
    {
        if (isPressed && m_longPressFunc != null)
        {
            m_pressedDuration += World.Delta;
            m_longPressFunc(Node);
        }

        // A finger has to press again, but a key that stays down casts as soon as the skill is ready.
        if (m_isRefused && isEnabled)
            Node.Get<KeyTouch>()?.Renew();
        base.onFrame();
    }

    private void onPressFunc2(Node go, bool isDown)
    {
        if (!isDown)
        {
            release();
            return;
        }
        setButton(true);
        isPressed = true;
    }

    private void onDragCheckSensitivity(Node go, Vector2 delta)
    {
        if (!stick.checkSensitivity() || !isPressed || !isCustomaimEnable())
            return;
        if (!stick.Node.Active)
        {
            stick.Node.Active = true;
            stick.stickDragStart(go);
        }
        stick.stickDrag(go, delta);
    }
}
