using Engine;
using Engine.Widgets;

namespace game.ui.uidata.tutorial;

/// <summary>
/// The overlay that points at what the player has to touch next and lets only that touch through, unless that has led
/// nowhere several times. It stays open for the whole run; screens reach it through <see cref="common.UITutorial"/>.
/// </summary>
public sealed partial class TutorialUIData : UIBaseData
{
    public enum TutorialMode
    {
        Click,
        Drag,
        StickDrag,
        Count,
    }

    private Node m_bg;

    /// <summary>Takes every touch that the guide doesn't ask for.</summary>
    private TouchArea m_cover;

    /// <summary>Indexed by <see cref="TutorialMode"/>.</summary>
    private BaseGuide[] m_tutorialGuide;

    private TaskRun? m_updateCo;
    private TutorialUIDataParams? m_params;

    /// <summary>Shows a step from the next frame on, whenever its condition holds.</summary>
    public void showTutorial(TutorialUIDataParams param)
    {
        m_params = param;
        hideTutorial();
        m_updateCo = Run(follow(param));
    }

    public void hideTutorial()
    {
        hideAll();
        m_updateCo?.Stop();
        m_updateCo = null;
    }

    /// <summary>Whether a guide is shown that keeps the player from everything else.</summary>
    public bool hasTutorial() => Node.Active && m_bg.Active && m_cover.Enabled && checkActive();

    public bool checkActive() => m_params?.checkActive() ?? false;

    public void setBgActive(bool active) => m_bg.Active = active;

    protected override void Initialize()
    {
        m_bg = Node.Need("Bg");
        m_cover = m_bg.Need<TouchArea>();
        m_tutorialGuide =
        [
            new ClickGuide(this, Node.Need("ClickGuide")),
            new DragGuide(this, Node.Need("DragGuide")),
            new StickDragGuide(this, Node.Need("StickDragGuide")),
        ];
        hideAll();
    }

    protected override void HideImp() => hideAll();

    /// <summary>Acts only when the condition changes, so a guide that the player has followed stays hidden.</summary>
    private IEnumerator<Wait> follow(TutorialUIDataParams step)
    {
        for (var wasActive = false; ;)
        {
            yield return Wait.NextFrame;
            if (step.isBelowQuestion() || step.isTargetMissing())
            {
                // Shown again afterwards, unless the player has followed it.
                wasActive &= !m_bg.Active;
                hideAll();
                continue;
            }
            var isActive = step.checkActive();
            if (isActive == wasActive)
                continue;
            wasActive = isActive;
            if (isActive)
                showGuide(step);
            else
                hideAll();
        }
    }

    private void showGuide(TutorialUIDataParams step)
    {
        m_cover.Enabled = step.isBlocking;
        m_tutorialGuide[(int)step.mode].show(step);
    }

    private void hideAll()
    {
        foreach (var guide in m_tutorialGuide)
            guide.hide();
    }
}
