using System.Numerics;
using brav.setting;
using Engine;
using Engine.Widgets;

namespace game.ui.common.joystick;

/// <summary>The movement stick and the skill buttons. It only holds touch state; the battle's input controls read it.</summary>
public sealed partial class JoyStickController : Component, IFrameStep
{
    private const int CENTER_BUTTON_INDEX_START = 6;

    // The range of the gap settings. The screen is always 1920 x 1080 units, so they need no scaling.
    private const float MIN_WIDTH = 1550;
    private const float MAX_WIDTH = 1800;
    private const float MIN_HEIGHT = 0;
    private const float MAX_HEIGHT = 196;

    [Stored] public Grid centerGrid;

    /// <summary>The button that stays where it is when the bonus slot appears.</summary>
    [Stored] public int finalSkillButtonIndex = 5;

    /// <summary>Indexed by skill slot.</summary>
    [Stored] public StickButton[] buttonGroup = [];
    [Stored] public Sprite energy_sp;

    /// <summary>The movement stick.</summary>
    [Stored] public Stick sticks;

    private Widget m_joystickGap;
    private int lastCenterActiveCount;

    private UITweenGroup[] m_UITween => field ??=
    [
        .. buttonGroup
            .Where((_, slot) => slot != 0 && slot != finalSkillButtonIndex)
            .Select(button => new UITweenGroup(button.Node)),
    ];

    public void setActive(bool active) => Node.Active = active;

    public void setEnergy(float energy, float maxEnergy, int count, int maxCount) =>
        energy_sp.Fill = maxEnergy > 0 ? energy / maxEnergy : 0;

    /// <summary>Moves the buttons apart to make room for the bonus slot, or back.</summary>
    public void setBonusSkillSlot(bool active)
    {
        foreach (var tweens in m_UITween)
        {
            if (active)
                tweens.playUITweeners();
            else
                tweens.resetUITweeners();
        }
    }

    /// <summary>Centres the movement stick until it is pressed again.</summary>
    public void stopMove()
    {
        sticks.forceStop = true;
        sticks.clearState();
    }

    public void release()
    {
        foreach (var button in buttonGroup)
            button.release();
    }

    public void clearButtonFunc()
    {
        foreach (var button in buttonGroup)
            button.clear();
    }

    void IFrameStep.OnFrame()
    {
        m_joystickGap.Size = new Vector2(
            MathF.Round(float.Lerp(MIN_WIDTH, MAX_WIDTH, GameSetting.JoystickGapConfigH)),
            MathF.Round(float.Lerp(MIN_HEIGHT, MAX_HEIGHT, GameSetting.JoystickGapConfigV)));
        arrangeCenterButtons();
    }

    protected override void OnCreated() => m_joystickGap = Node.Need<Widget>("JoystickGap");

    protected override void OnDisabled()
    {
        // A finger that stays down must not drag the hidden stick.
        stopMove();
        if (buttonGroup.Length > 0)
            buttonGroup[0].release();
    }

    protected override void OnDestroyed() => clearButtonFunc();

    private void arrangeCenterButtons()
    {
        var count = 0;
        for (var slot = CENTER_BUTTON_INDEX_START; slot < buttonGroup.Length; slot++)
            if (buttonGroup[slot].Node.Active)
                count++;
        if (count == lastCenterActiveCount)
            return;
        centerGrid.Reposition();
        lastCenterActiveCount = count;
    }
}
