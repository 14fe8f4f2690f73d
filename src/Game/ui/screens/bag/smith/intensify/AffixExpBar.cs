using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The experience of an affix within its level. Gains are animated over several frames and may cross levels.</summary>
internal sealed class AffixExpBar(Node go, Component taskOwner)
{
    private readonly Slider m_bar = go.Need<Slider>("Bar");
    private readonly Label m_bar_Label = go.Need<Label>("Label");
    private TaskRun? m_barCo;
    private uint m_currentLevel;
    private uint m_curExp;
    private bool m_isMax;

    /// <summary>What the bar shows. Gains are added to this, because the piece's update can arrive before the answer.</summary>
    private float m_shownExp;
    private uint m_shownLevel;

    /// <summary>The experience that the bar has yet to show.</summary>
    private float m_decExp;

    public bool isMoving => m_barCo is { IsDone: false };

    /// <summary>Stores the affix's level and experience. Redraws the bar only at the level cap.</summary>
    public void setAffix(EquipAffix affix, bool isMax)
    {
        m_currentLevel = affix.level;
        m_curExp = affix.exp;
        m_isMax = isMax;
        m_bar.Node.Active = !isMax;
        if (isMax)
            setBarInfo();
    }

    /// <summary>Ends the animation and shows the affix's experience at once.</summary>
    public void setBarInfo()
    {
        m_barCo?.Stop();
        (m_decExp, m_shownExp, m_shownLevel) = (0, m_curExp, m_currentLevel);
        redraw();
    }

    public void resetBarInfo()
    {
        m_currentLevel = 0;
        m_curExp = 0;
        m_isMax = false;
        setBarInfo();
    }

    public bool completesLevel(uint gain) => m_isMax ? gain > 0 : m_shownExp + m_decExp + gain >= endOf(m_shownLevel);

    public void updateBarProgress(uint gain)
    {
        m_decExp += gain;
        if (!isMoving)
            m_barCo = taskOwner.Run(updateBarInfo());
    }

    /// <summary>Returns the total experience that completes a level; the cap is never completed.</summary>
    private static uint endOf(uint level) => AffixLevelUpReader.getInstance().getItem(level)?.exp ?? uint.MaxValue;

    private IEnumerator<Wait> updateBarInfo()
    {
        while (m_decExp > 0)
        {
            var step = Math.Min(m_decExp, Math.Max(m_decExp / 2, 1));
            m_decExp -= step;
            m_shownExp += step;
            if (m_shownExp >= endOf(m_shownLevel))
                m_shownLevel++;
            redraw();
            yield return Wait.NextFrame;
        }
    }

    private void redraw()
    {
        var start = m_shownLevel == 0 ? 0 : endOf(m_shownLevel - 1);
        m_bar.Value = m_isMax ? 1 : (m_shownExp - start) / (endOf(m_shownLevel) - start);
        m_bar_Label.setFormat(m_isMax ? "max" : "{0}%", (int)(m_bar.Value * 100));
    }
}
