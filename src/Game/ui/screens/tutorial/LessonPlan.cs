using brav.vrk.battle.logic.player.e;
using Engine;
using game.ui.common;

namespace game.ui.uidata.tutorial;

/// <summary>
/// Runs a screen's lessons in order. First it grants the flags whose goals the player has reached already, one at a time;
/// then it guides through the rest, moving on whenever it is marked dirty.
/// </summary>
public sealed class LessonPlan(params (TutorialInfo info, Func<bool> isGoalReached)[] lessons)
{
    private const int STOPPED = -1;

    private int m_currIndex = STOPPED;
    private bool m_tutorialDirty;
    private bool m_hasShownGuide;
    private TaskRun? m_tutorial_co;

    /// <summary>Runs when the earned flags have arrived, and after each later step.</summary>
    public Action? onProgress { get; init; }

    /// <summary>For a screen with tabs: returns the lesson type of the open tab. Such a lesson skips its beginning click.</summary>
    public Func<byte>? getCurrentType { get; init; }

    /// <param name="screen">Owns the task.</param>
    public void start(Component screen)
    {
        m_tutorial_co?.Stop();
        m_tutorial_co = screen.Run(teach());
    }

    public void stop()
    {
        m_tutorial_co?.Stop();
        // The overlay would show the last step again whenever its widget comes back.
        if (m_hasShownGuide)
            UITutorial.hide();
        m_currIndex = STOPPED;
        m_hasShownGuide = false;
    }

    /// <summary>Has the guide look for its next step. A mark that is set before the guiding starts waits for it.</summary>
    public void setTutorialDirty() =>
        m_tutorialDirty |= LocalPlayer.hero != null && !LocalPlayer.isWatchingReplay && m_currIndex < lessons.Length;

    public bool onTutorialChangeEvent(TutorialChangeEvent e)
    {
        if (LocalPlayer.isHero(e.ownerHandle) && lessons.ElementAtOrDefault(m_currIndex).info?.getFlag() == e.flag)
            setTutorialDirty();
        return true;
    }

    private IEnumerator<Wait> teach()
    {
        do
            yield return Wait.NextFrame;
        while (!tryFinishEarnedFlags());

        begin(0);
        onProgress?.Invoke();
        while (true)
        {
            yield return Wait.NextFrame;
            if (m_tutorialDirty && LocalPlayer.hero is { } hero)
                tryShowTutorial(hero);
        }
    }

    /// <summary>Asks for the first flag that is earned but missing. Returns true once there is none.</summary>
    private bool tryFinishEarnedFlags()
    {
        if (LocalPlayer.character == null || LocalPlayer.hero is not { } hero)
            return false;
        foreach (var (info, isGoalReached) in lessons)
        {
            if (info.isFlagFinished(hero) || !isGoalReached())
                continue;
            TutorialControl.finishTutorialCommand((byte)info.getFlag());
            return false;
        }

        return true;
    }

    // Each lesson starts only when its turn comes, because the ones before it may change the tab.
    private void begin(int index)
    {
        m_currIndex = index;
        if (lessons.ElementAtOrDefault(index).info is { } lesson)
            lesson.startTutorial(skipBeginning: lesson.getType() == getCurrentType?.Invoke());
    }

    private void tryShowTutorial(BattleUnit hero)
    {
        m_tutorialDirty = false;
        for (; m_currIndex < lessons.Length; begin(m_currIndex + 1))
        {
            TutorialInfo lesson = lessons[m_currIndex].info;
            if (lesson.isFlagFinished(hero) || !lesson.doStep(hero))
                continue;
            m_hasShownGuide = true;
            break;
        }

        onProgress?.Invoke();
    }
}
