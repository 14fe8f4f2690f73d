/*
 * Drives the score bars of the result screen. SummationPanel.reset clears them, and its reveal
 * then steps through countUp, which fills one bar after another and writes the running score. When
 * a bar that carries a reward is full, reveal shows that reward and the count pauses; at the end
 * showEvaluation picks the closing remark. The thresholds come from the run, the gold and diamond
 * amounts from the global config.
 */
using Assets.Scripts.game.ui.uidata.battle;
using brav.audio;
using Engine;
using Engine.Widgets;
using static ProtoC.BattleDataControl;

namespace game.ui.uidata.battle;

/// <summary>Counts the final score up across four bars, and reveals gold, the soul bind and diamonds between them.</summary>
internal sealed class ScoreTrack(Node root)
{
    private const int BAR_CNT = 4;
    /// <summary>
    /// The last bar carries no reward, since it ends at the maximum score and not at a reward's
    /// threshold.
    /// </summary>
    private const int REWARD_CNT = BAR_CNT - 1;
    private const double MILESTONE_PAUSE = 0.5;

    private readonly Slider[] m_scoreBars = root.Need("ProgressBar").numbered("Bar", BAR_CNT, static bar => bar.Need<Slider>());
    private readonly Node[] m_rewards = root.Need("ProgressBar").numbered("Bar", REWARD_CNT, static bar => bar.Need("Reward"));
    private readonly Label m_finalScore = root.Need<Label>("ProgressBar/Current/score");
    private readonly Label m_evaluation = root.Need<Label>("evaluation");

    public Node node { get; } = root;

    /// <summary>The reward that leads to the soul bind.</summary>
    public Node soulBindEntrance => m_rewards[(int)RewardRequirementType.SoulBind];

    public void reset()
    {
        var config = GlobalConfigReader.getInstance();
        m_rewards[(int)RewardRequirementType.Gold].Need<Label>("label").Text = config.clear_reward_coins.ToString();
        m_rewards[(int)RewardRequirementType.Diamond].Need<Label>("label").Text = config.clear_reward_diamonds.ToString();
        foreach (var reward in m_rewards)
            reward.Active = false;
        foreach (var bar in m_scoreBars)
            bar.Value = 0;
        m_finalScore.Text = "0";
        m_evaluation.Node.Active = false;
    }

    /// <summary>Counts faster by one point each frame, and starts slowly again after each reward.</summary>
    public IEnumerator<Wait> countUp(BattleDataControl run, int total)
    {
        int[] milestones =
        [
            0,
            .. Enumerable.Range(0, REWARD_CNT).Select(i => run.getRewardRequirement((RewardRequirementType)i)),
            run.getMaxScore(),
        ];
        // The step grows by one a frame, so the score runs 0, 1, 3, 6, 10. The loop ends only when
        // score reaches total, so total must not exceed the maximum score; the caller caps it.
        for (int score = 0, bar = 0, step = 1; score < total; step++)
        {
            var (from, to) = (milestones[bar], milestones[bar + 1]);
            score = Math.Min(score + step, Math.Min(total, to));
            m_finalScore.Text = score.ToString();
            // In a bar from 100 to 300, a score of 150 fills a quarter; the cast keeps this from
            // being an integer division.
            m_scoreBars[bar].Value = (score - from) / (float)(to - from);
            if (score == to)
            {
                if (bar < REWARD_CNT)
                    reveal(m_rewards[bar++], to);
                // The loop's step++ turns this into 1 before the next points are added.
                step = 0;
                yield return Wait.Seconds(MILESTONE_PAUSE);
            }
            else
            {
                UISfxModule.getInstance().playByName("totalScore");
            }
            yield return Wait.NextFrame;
        }

        // Thresholds of 100, 200 and 300 with a total of 250 give 2, which selects
        // PerfectPerformance.
        showEvaluation(milestonesPassed: milestones[1..BAR_CNT].Count(threshold => total > threshold));
    }

    private void showEvaluation(int milestonesPassed)
    {
        LangText[] evaluations =
        [
            BattleEndStringTable.Good,
            BattleEndStringTable.Excellence,
            BattleEndStringTable.PerfectPerformance,
            BattleEndStringTable.PerfectRecord,
        ];
        m_evaluation.Text = evaluations[milestonesPassed];
        m_evaluation.Node.Active = true;
        m_evaluation.Node.ReplayTweens();
    }

    private static void reveal(Node reward, int score)
    {
        reward.Need<Label>("score").Text = score.ToString();
        reward.Active = true;
        reward.ReplayTweens();
        UISfxModule.getInstance().playByName("battleEndReward");
    }
}
