using Engine;
using Engine.Widgets;

/// <summary>A button that belongs to the finger that pressed it: no other one can press or release it meanwhile.</summary>
public sealed partial class UIButtonCommit : Button
{
    private int mTouchID;
    private bool mPressed;

    public override void OnHover(bool isOver) { }

    public override void OnPress(bool isDown)
    {
        if (Touches.Current is not { } touch)
            return;
        if (isDown)
            press(touch);
        else if (mPressed && touch.Id == mTouchID)
            release();
    }

    private void press(Touch touch)
    {
        if (mPressed || !Target.IsAlive() || Look != ButtonLook.Normal)
            return;
        mTouchID = touch.Id;
        mPressed = true;
        SetLook(ButtonLook.Pressed);
    }

    /// <summary>A look that was set during the press stays.</summary>
    private void release()
    {
        mPressed = false;
        if (Look == ButtonLook.Pressed)
            SetLook(ButtonLook.Normal);
    }
}
