using Engine;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>Plays all tweens on one node together, and tracks which have finished.</summary>
public sealed class UITweenGroup
{
    private readonly List<Tween> m_tweeners = [];
    private readonly bool[] m_state;

    public UITweenGroup(Node node)
    {
        node.GetAll(m_tweeners);
        m_state = new bool[m_tweeners.Count];
        foreach (var tween in m_tweeners)
            tween.Finished += finish;
    }

    /// <summary>Those that are running already continue.</summary>
    public void playUITweeners()
    {
        foreach (var tween in m_tweeners)
            tween.PlayForward();
    }

    public void resetUITweeners()
    {
        foreach (var tween in m_tweeners)
        {
            tween.Enabled = false;
            tween.Reset();
        }
        Array.Clear(m_state);
    }

    /// <summary>Plays all tweens from their start.</summary>
    public void restart()
    {
        resetUITweeners();
        playUITweeners();
    }

    /// <summary>Also true when there are no tweens.</summary>
    public bool checkStateAllFinished() => !m_state.AsSpan().Contains(false);

    /// <summary>For a screen that skips the animation.</summary>
    public void allFinished() => Array.Fill(m_state, true);

    private void finish(Tween tween) => m_state[m_tweeners.IndexOf(tween)] = true;
}
