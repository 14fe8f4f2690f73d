using System.Numerics;
using Engine;
using Engine.Stage;
using Engine.Widgets;

namespace game.ui.common.button;

/// <summary>
/// A round button of the battle screen, with an optional cooldown mask, energy ring and charge marks.
/// Subclasses handle its touches.
/// </summary>
public partial class BaseButton : Component, IFrameStep
{
    /// <summary>Tells the buttons of the screen apart.</summary>
    [Stored] public int buttonId;

    public Node? energyPoint;

    /// <summary>The parents of the effects for a final skill that is ready and for one that is cast.</summary>
    public Node? WaitUseFianlSkillTrans;
    public Node? baopo_uiTrans;
    [Stored] public ParticleSystem? baopo_Effect;

    protected Sprite? m_spirteCD;
    protected Sprite? m_bg;
    protected int m_totoalCoolDown;
    protected int m_minCoolDown; // what is left of it
    protected Sprite m_icon = null!;
    protected Widget m_tutorialDropWidget = null!;
    protected Sprite? LoadEnergyIcon;
    protected Node? tmpTrans;

    /// <summary>False while the button is grey. It still takes touches, so that a press can tell why.</summary>
    protected bool isEnabled { get; private set; } = true;

    public virtual void onPressFunc(Node go, bool isPressed) { }
    public virtual void onDragStartFunc(Node go) { }
    public virtual void onDragFunc(Node go, Vector2 delta) { }
    public virtual void onDragEndFunc(Node go) { }
    public virtual void onClickFunc(Node go) { }
    public virtual void clear() { }

    public void setSkillCD(int remaining, int total)
    {
        if (m_spirteCD != null && (remaining == 0 || m_spirteCD.Fill == 0))
            m_spirteCD.Fill = remaining == 0 ? 0 : 1;
        m_minCoolDown = remaining;
        m_totoalCoolDown = total;
    }

    public void setSkillIcon(string spriteName) => m_icon.SpriteName = spriteName;

    /// <summary>Fills the ring of energy, at whose end the point travels.</summary>
    public void updateRatio(float ratio)
    {
        if (LoadEnergyIcon == null)
            return;
        LoadEnergyIcon.Fill = ratio;
        energyPoint?.LocalAngles = new Vector3(0, 0, -360 * LoadEnergyIcon.Fill);
    }

    /// <summary>Lights this many charge marks.</summary>
    public void updateCountSlot(int count)
    {
        for (var i = 0; i < tmpTrans?.ChildCount; i++)
            if (tmpTrans.Children[i].GetChild(0) is { } mark)
                mark.Active = i < count;
    }

    public void setBgEnable(bool enabled) => m_bg?.Enabled = enabled;

    public void setButtonEnable(bool enabled)
    {
        isEnabled = enabled;
        setButtonGreyActive(!enabled);
    }

    public void setButtonGreyActive(bool isGrey) => UISpriteUtils.setGrey(m_icon, isGrey);

    public void setButton(bool isPressed)
    {
        if (isPressed)
            UIButtonUtils.ButtonDown(m_icon.Node, UIButtonUtils.NormalRatio);
        else
            UIButtonUtils.ButtonUp(m_icon.Node);
    }

    public void setTutorialActive(bool active) => m_tutorialDropWidget.Enabled = active;

    /// <summary>Puts the tutorial's mark beside the icon: 0 is above it, 90 to its right.</summary>
    public void changeTutorialAngle(int angle)
    {
        var direction = LocationControl.getDirFromAngle(angle).AsEngineVector3();
        m_tutorialDropWidget.Node.LocalPosition = new Vector3(direction.X, direction.Z, 0) * m_icon.Width;
    }

    void IFrameStep.OnFrame() => onFrame();

    protected virtual void onFrame()
    {
        if (m_spirteCD is { Fill: not 0 })
            m_spirteCD.Fill = (float)m_minCoolDown / m_totoalCoolDown;
    }

    protected override void OnCreated()
    {
        energyPoint = Node.Find("EnergyPoint");
        WaitUseFianlSkillTrans = Node.Find("WaitReleaseEffect");
        baopo_uiTrans = Node.Find("ReleaseEffect");
        m_spirteCD = Node.Find<Sprite>("CD");
        m_bg = Node.Find<Sprite>("Bg");
        tmpTrans = Node.Find("EnergyIcon");
        LoadEnergyIcon = tmpTrans?.Get<Sprite>();
        updateCountSlot(0);
        m_icon = Node.Need<Sprite>("Icon");
        m_tutorialDropWidget = Node.Need<Widget>("TutorialDrop");
        listen();
    }

    private void listen()
    {
        var listener = Listener.Of(Node);
        listener.Pressed = onPressFunc;
        listener.DragStarted = onDragStartFunc;
        listener.Dragged = onDragFunc;
        listener.DragEnded = onDragEndFunc;
        listener.Clicked = onClickFunc;
    }
}
