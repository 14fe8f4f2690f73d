/*
 * Shows the season level, the experience gained within it and the badge of the season card. A call
 * to init displays a total at once, while updatePoint splits a new total into a displayed and a
 * pending part. The routine, which the owner has to run, then moves one pending point per frame to
 * the displayed part. Each of them redraws through fillUI, which derives level, bar and level-up
 * sound from the displayed experience alone.
 */
using Assets.Scripts.game.ui.uidata.achievement;
using brav.audio;
using brav.vrk.account.season;
using brav.vrk.account.season.etc;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.achievement;

/// <summary>The season level with its experience bar, which counts gains up, and the badge of the season card.</summary>
public sealed class TitleComponent
{
    public Action? handleClickButtonBuyLevel;

    private readonly Label m_titleLabel;
    private readonly Label m_expLabel;
    private readonly Slider m_expSlider;
    private readonly Tween m_tweener;
    private readonly Sprite m_badgeSprte;
    private readonly Label m_badgeName;
    private readonly Label m_badgeTime;

    /// <summary>
    /// The level drawn last. It is 0 until the first fillUI, which keeps the level-up sound from
    /// playing on that first draw.
    /// </summary>
    private uint m_currLevel;

    /// <summary>The experience on display.</summary>
    private uint m_currScore;

    /// <summary>The experience still to be counted up.</summary>
    private uint m_additionScore;

    public TitleComponent(Node node)
    {
        m_titleLabel = node.Need<Label>("Name");
        m_expLabel = node.Need<Label>("Achi_exp_bar/Exp");
        m_expSlider = node.Need<Slider>("Achi_exp_bar/Bar/Fill");
        m_tweener = node.Need<TweenAlpha>("Achi_exp_bar/Sprite");
        m_badgeSprte = node.Need<Sprite>("Shenfen");
        m_badgeName = node.Need<Label>("Shenfen/Label");
        m_badgeTime = node.Need<Label>("Shenfen/Time");
        node.OnClick("Buyexp", () => handleClickButtonBuyLevel?.Invoke());
    }

    public void init(uint exp, byte card)
    {
        m_currScore = exp;
        m_additionScore = 0;
        updateTitleBadgeInfo(card);
        fillUI();
    }

    /// <summary>Counts pending experience up by one point per frame. Runs until it is stopped.</summary>
    public IEnumerator<Wait> routine()
    {
        while (true)
        {
            yield return Wait.NextFrame;
            if (m_additionScore == 0)
                continue;
            m_currScore++;
            m_additionScore--;
            fillUI();
        }
    }

    /// <summary>
    /// Takes the new total, not the gain. With 120 on display, a total of 150 leaves 30 points to
    /// count over 30 frames.
    /// </summary>
    public void updatePoint(uint exp)
    {
        m_tweener.replay();

        // Less experience, as in a new season, can't be counted up to and is shown at once.
        m_currScore = Math.Min(m_currScore, exp);
        // The line above keeps m_currScore at or below exp, so this unsigned subtraction cannot
        // wrap. A call during a count starts from what is displayed, so no point counts twice.
        m_additionScore = exp - m_currScore;
        fillUI();
    }

    public void updateTitleBadgeInfo(byte card)
    {
        m_badgeSprte.SpriteName = ShenfenBadgeIcon.getBadgeSpriteName(card);
        m_badgeName.Text = AchievementUIStringTable.BadgeFormat.format(AchievementUIStringTable.getBadgeName(card));
        setShowTime(AchievementUIData.season);
    }

    private void setShowTime(AccountSeasonControl season)
    {
        // Only the apprentice card shows a time.
        m_badgeTime.Node.Active = season.getActiveCard() == SeasonCardUtils.APPRENTICE;
        m_badgeTime.Text = time.now() < season.deadline
            ? AchievementUIStringTable.ShenfenLimitTime.format(time.toString(season.deadline, "yyyy-MM-dd  HH:mm"))
            : AchievementUIStringTable.ShenfenExpires;
    }

    private void fillUI()
    {
        var levels = SeasonLevelInfoReader.getInstance();
        SeasonLevelInfo current = levels.getItem(levels.getLevel(m_currScore))!;
        // Plays for a step of exactly one level, which counting up produces; larger jumps and
        // drops stay silent.
        if (m_currLevel != 0 && current.level == m_currLevel + 1)
            UISfxModule.getInstance().playByName("achievementLevelUp");
        m_currLevel = current.level;
        m_titleLabel.Text = AchievementUIStringTable.LevelTitleFormat.format(current.title.getText(), m_currLevel);

        m_expLabel.Alpha = m_currLevel < levels.maxSeasonLevel ? 1 : 0;
        // At the top level the bar is full, and the return skips the lookup of the next level
        // below.
        if (m_currLevel == levels.maxSeasonLevel)
        {
            m_expSlider.Value = 1;
            return;
        }
        // Level entries hold the total at which they begin: if this level begins at 100 and the
        // next at 250, a score of 130 shows 30/150 and fills 0.2 of the bar.
        uint gained = m_currScore - current.exp;
        uint needed = levels.getItem(m_currLevel + 1)!.exp - current.exp;
        m_expLabel.Text = $"{gained}/{needed}";
        m_expSlider.Value = (float)gained / needed;
    }
}
