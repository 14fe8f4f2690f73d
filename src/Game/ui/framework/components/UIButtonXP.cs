using Engine;
using Engine.Widgets;

/// <summary>A button that restores its previous look on release, even if that isn't the normal one.</summary>
public sealed partial class UIButtonXP : Button
{
    private ButtonLook m_lastState;

    public override void OnHover(bool isOver) { }

    public override void OnPress(bool isDown)
    {
        if (Touches.Current == null || !Target.IsAlive())
            return;
        if (isDown)
            m_lastState = Look;
        SetLook(isDown ? ButtonLook.Pressed : m_lastState);
    }
}
