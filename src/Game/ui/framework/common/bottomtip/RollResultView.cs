/*
 * Plays the outcome of a roll in steps: the tweens of both sides, a pause, the effect on the
 * winner's side, and a short hold. showResult is called again in every frame, and the two nullable
 * frame numbers remember how far it has come, so that the effect is started once. Hiding the view
 * clears these numbers and resets the tweens, which has to happen between two rolls because the
 * panel is reused.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>The local hero's roll beside that of the first other roller.</summary>
public sealed class RollResultView(Node go)
{
    private const uint SUSPENSE_MILLISECONDS = 1000;
    private const uint RESULT_MILLISECONDS = 500;

    private readonly ResultDetail m_local = new(go.Need("local"));
    private readonly ResultDetail m_remote = new(go.Need("remote"));
    private uint? m_startShowResultFrame;
    private uint? m_endShowResultFrame;

    public void setActive(bool active)
    {
        // Only the change from shown to hidden resets, so the calls that keep a hidden view hidden
        // leave the tweens alone.
        if (!active && go.Active)
        {
            m_local.reset();
            m_remote.reset();
            m_startShowResultFrame = m_endShowResultFrame = null;
        }
        go.Active = active;
    }

    /// <summary>Whether both rolls have been shown to their end.</summary>
    public bool isReady() => m_local.checkAllFinished() && m_remote.checkAllFinished();

    /// <summary>
    /// A comparison with null is false, so this stays false until showResult has set the end frame.
    /// </summary>
    public bool isFinished(uint frame) => frame >= m_endShowResultFrame;

    public void showResult(Battle battle, PickItemInfo roll, Handle hero, bool hasEnded)
    {
        var local = roll.findRollResult(hero);
        var remote = findRemoteResult(roll, hero);
        m_local.setResultDetails(local);
        m_remote.setResultDetails(remote);
        if (!hasEnded || !isReady())
            return;

        var frame = battle.frame.getCurrentFrame();
        var frameLength = battle.frame.m_frameDelta;
        // At 50 ms a frame, a roll that is ready in frame 200 gets its effect in frame 200 + 1000
        // / 50 = 220 and ends in frame 220 + 500 / 50 = 230.
        m_startShowResultFrame ??= frame + SUSPENSE_MILLISECONDS / frameLength;
        if (frame < m_startShowResultFrame || m_endShowResultFrame != null)
            return;
        m_local.playResult(local?.unitHandle == roll.owner.unitHandle);
        m_remote.playResult(remote?.unitHandle == roll.owner.unitHandle);
        m_endShowResultFrame = frame + RESULT_MILLISECONDS / frameLength;
    }

    /// <summary>
    /// Takes the first entry in list order that isn't the hero's. Null, when there is no other, is
    /// shown as abandoned.
    /// </summary>
    private static RollResult? findRemoteResult(PickItemInfo roll, Handle hero)
    {
        foreach (var result in roll.rollResults)
            if (result.unitHandle != hero)
                return result;
        return null;
    }

    /// <summary>One roll: first the points appear, then the bonus, then their sum.</summary>
    private sealed class ResultDetail(Node go)
    {
        private readonly Label m_point = go.Need<Label>("rollPoint/point");
        private readonly Node m_bonusPointGo = go.Need("bonusPoint");
        private readonly Label m_bonusPoint = go.Need<Label>("bonusPoint/point");
        private readonly UITweenGroup m_rollGroup = new(go.Need("rollPoint"));
        private readonly UITweenGroup m_pointGroup = new(go.Need("rollPoint/point"));
        private readonly UITweenGroup m_bonusGroup = new(go.Need("bonusPoint"));

        public bool checkAllFinished() =>
            m_rollGroup.checkStateAllFinished() && m_pointGroup.checkStateAllFinished() && m_bonusGroup.checkStateAllFinished();

        public void reset()
        {
            m_rollGroup.resetUITweeners();
            m_pointGroup.resetUITweeners();
            m_bonusGroup.resetUITweeners();
            playResult(isOwner: false);
        }

        public void playResult(bool isOwner) =>
            UIParticle.setActive(go, isOwner);

        public void setResultDetails(RollResult? result)
        {
            m_bonusPointGo.Active = result is { point: > 0, bonusPoint: > 0 };
            // Still undecided: returning here keeps the groups from being forced to their end
            // below.
            if (result is { point: 0 })
            {
                m_point.SetText(BottomTipStringTable.Await.getText());
                return;
            }
            if (!m_bonusPointGo.Active)
            {
                // Without a bonus these two have nothing to show. Left unfinished, they would hold
                // up checkAllFinished and keep showPoints from reaching the final points.
                m_bonusGroup.allFinished();
                m_pointGroup.allFinished();
            }

            if (result is { point: > 0 })
            {
                showPoints(result);
                return;
            }
            m_rollGroup.allFinished();
            m_point.SetText(BottomTipStringTable.Abandon.getText());
        }

        private static void playOnce(UITweenGroup tweens)
        {
            // Runs in every frame, so a finished group must not be started again.
            if (!tweens.checkStateAllFinished())
                tweens.playUITweeners();
        }

        private void showPoints(RollResult result)
        {
            playOnce(m_rollGroup);
            playOnce(m_bonusGroup);
            m_bonusPoint.setFormat("+{0}", result.bonusPoint);
            // With 40 points and a bonus of 5, the label shows 40 beside "+5" until the bonus
            // tweens are done, and getFinalPoint() from then on.
            var isSummed = m_bonusGroup.checkStateAllFinished();
            if (isSummed)
                playOnce(m_pointGroup);
            m_point.setNumber(isSummed ? result.getFinalPoint() : result.point);
        }
    }
}
