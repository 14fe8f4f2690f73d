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
        m_decExp = 0;
        show(m_curExp, m_currentLevel);
    }

    public void resetBarInfo()
    {
        m_currentLevel = 0;
        m_curExp = 0;
        m_isMax = false;
        setBarInfo();
    }

    public bool completesLevel(uint gain) => m_curExp + gain >= endOf(m_currentLevel);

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
        var (exp, level) = ((float)m_curExp, m_currentLevel);
        while (m_decExp > 0)
        {
            var step = Math.Min(m_decExp, Math.Max(m_decExp / 2, 1));
            m_decExp -= step;
            exp += step;
            if (exp >= endOf(level))
                level++;
            show(exp, level);
            yield return Wait.NextFrame;
        }
    }

    private void show(float exp, uint level)
    {
        var start = level == 0 ? 0 : endOf(level - 1);
        m_bar.Value = m_isMax ? 1 : (exp - start) / (endOf(level) - start);
        m_bar_Label.setFormat(m_isMax ? "max" : "{0}%", (int)(m_bar.Value * 100));
    }
}
