namespace game.ui.common;

/// <summary>A question at the bottom of the screen. Each kind knows how it is shown and what its answers send.</summary>
public abstract class TipData
{
    /// <summary>It has been answered, has timed out or was withdrawn.</summary>
    public bool startPending;

    /// <summary>It stays on the screen although it is pending, to show a result.</summary>
    protected bool m_lingers;

    public bool isPendingKill => startPending && !m_lingers;

    /// <summary>Removes the tip in the next frame.</summary>
    public void markPending()
    {
        startPending = true;
        m_lingers = false;
    }

    /// <summary>Fills a panel; runs in every frame.</summary>
    public abstract void setInfo(Battle battle, TipInfoUI panel);

    public abstract void onChoose(BattleUnit hero, bool isYes);
}
