/*
 * Takes the screen through one draw, from the wait for the server's answer to a panel with the
 * result. showWaiting has to come first, because it stores the draw type by which updateRewards
 * later picks the panel. showRewards ends the wait and, on success, stores the result and has
 * updateRewards fill that panel from the player's block store. As long as the result is stored,
 * updateRewards can run again and fill the panel anew; hide clears it, which ends the round.
 */
using brav.audio;
using brav.vrk.mokuai;
using Engine;
using Engine.Widgets;
using static game.ui.uidata.mokuai.MokuaiUIUtils;

namespace game.ui.uidata.mokuai;

/// <summary>Covers the screen while a draw is under way, then shows its result.</summary>
internal sealed class ExtractorRewardTipsComponent
{
    private readonly Node m_go;
    private readonly RequestLock m_waiting;
    private readonly SingleRewardsComponent m_normalRewardsComponent;
    private readonly SingleRewardsComponent m_tenRewardsComponent;
    private readonly ContinousRewardsComponent m_continousRewardsComponent;
    /// <summary>
    /// Set by showWaiting and left alone by hide, since showRewards calls hide before updateRewards
    /// reads this.
    /// </summary>
    private ExchangeButtonType m_selectedExchangeType;

    /// <summary>The number of draws and their price, while their result is shown.</summary>
    private (uint times, uint cost)? m_result;

    /// <param name="onClaim">Runs when the player closes a result.</param>
    public ExtractorRewardTipsComponent(Node go, Action onClaim)
    {
        m_go = go;
        m_waiting = new RequestLock(go.Need("Waiting"));
        m_normalRewardsComponent = new(go.Need("NormalRewards"), claim);
        m_tenRewardsComponent = new(go.Need("TenRewards"), claim);
        m_continousRewardsComponent = new(go.Need("ContinousRewards"), claim);

        void claim()
        {
            // Hiding comes first and clears m_result, so an updateRewards call made from onClaim
            // or after it can't open the panel again.
            hide();
            onClaim();
        }
    }

    public bool isWaiting => m_waiting.isHeld;

    public void showWaiting(ExchangeButtonType type)
    {
        m_selectedExchangeType = type;
        m_go.Active = true;
        m_waiting.hold();
    }

    public void showRewards(int code, uint times, uint cost)
    {
        // Ends the wait whatever the code is, and also takes away a panel left from an earlier
        // draw. It has to run before m_result is set, because hide clears that field.
        hide();
        if (code != 0)
        {
            Toast.low(MokuaiStringTable.MokuaiExchangeFail);
            return;
        }

        m_go.Active = true;
        // Must be stored before updateRewards, which returns at once without it.
        m_result = (times, cost);
        updateRewards();
        UISfxModule.getInstance().playByName("takeAchievementReward");
        UIParticle.playParticle(m_go, UIParticle.Type.ACTIVE);
    }

    /// <summary>Call it for each new block, which can arrive later than the answer.</summary>
    public void updateRewards()
    {
        // With no result on show, a new block changes nothing here, so callers needn't check
        // whether a draw has just been made.
        if (m_result is not { } result || LocalPlayer.character?.mokuaiControl is not { } store)
            return;
        if (m_selectedExchangeType == ExchangeButtonType.more)
            m_continousRewardsComponent.show(result.times, result.cost, store);
        else if (m_selectedExchangeType == ExchangeButtonType.ten)
            m_tenRewardsComponent.show(store);
        else
            m_normalRewardsComponent.show(store);
    }

    public void hide()
    {
        m_result = null;
        m_waiting.release();
        m_normalRewardsComponent.hide();
        m_tenRewardsComponent.hide();
        m_continousRewardsComponent.hide();
        UIParticle.playParticle(m_go, UIParticle.Type.IDLE);
        m_go.Active = false;
    }

    private abstract class BaseRewardsComponent
    {
        private readonly Node m_go;
        private readonly Grid m_grid_context;

        protected BaseRewardsComponent(Node go, Action onClaim)
        {
            m_go = go;
            m_grid_context = go.Need<Grid>("Context");
            go.OnClick("Buttons/Claim", onClaim);
        }

        public void hide() => m_go.Active = false;

        /// <summary>
        /// The content has to be filled in before this call, which lays out the outer grid and only
        /// then turns the panel on.
        /// </summary>
        protected void arrangeAndShow()
        {
            m_grid_context.Reposition();
            m_go.Active = true;
        }
    }

    /// <summary>Shows each drawn block as a card, for as many as the template has cards.</summary>
    private sealed class SingleRewardsComponent(Node go, Action onClaim) : BaseRewardsComponent(go, onClaim)
    {
        private readonly Grid[] m_grid_lines = [.. go.Need("Context").Children.Select(static line => line.Need<Grid>())];

        /// <summary>
        /// Flattens the lines into one array, line by line, so that a card's index is the position
        /// of its block in the draw. With two lines of five cards, index 5 is the first card of the
        /// second line.
        /// </summary>
        private readonly RewardMokuaiItem[] m_rewardMokuaiItems =
        [
            .. go.Need("Context").Children
                .SelectMany(static line => line.Children)
                .Select(card => new RewardMokuaiItem(card, go.Need("Tips"))),
        ];

        public void show(MokuaiControl store)
        {
            // OfType drops the uuids for which no block is found yet, so the cards fill up without
            // gaps. If 7 of 10 are found, cards 0 to 6 show them and the others get null; a later
            // updateRewards fills in the rest.
            List<Mokuai> drawn = [.. store.getRewardUuidList().Select(store.findMokuai).OfType<Mokuai>()];
            foreach (var (i, card) in m_rewardMokuaiItems.Index())
                card.setData(drawn.ElementAtOrDefault(i));
            foreach (Grid line in m_grid_lines)
            {
                // A line without a visible card is turned off. The cards must have been set by
                // now, and the lines must be done before arrangeAndShow lays out the grid around
                // them.
                line.Node.Active = line.Node.Children.Any(static card => card.Active);
                line.Reposition();
            }

            arrangeAndShow();
        }
    }

    private sealed class RewardMokuaiItem(Node go, Node tipAnchor)
    {
        private readonly Sprite m_sprite_icon = go.Need<Sprite>("Icon");
        private readonly Label m_label_name = go.Need<Label>("Label/Name");
        private readonly Label m_label_level = go.Need<Label>("Label/Level");

        /// <summary>Null hides the card.</summary>
        public void setData(Mokuai? block)
        {
            go.Active = block != null;
            if (block == null)
                return;
            m_sprite_icon.showIcon(block);
            m_label_name.showName(block);
            m_label_level.showLevel(block);
            go.OnClick("Icon", () => showTip(block, tipAnchor));
        }
    }

    /// <summary>Only counts the drawn blocks by quality.</summary>
    private sealed class ContinousRewardsComponent(Node go, Action onClaim) : BaseRewardsComponent(go, onClaim)
    {
        private readonly Label m_times = go.Need<Label>("Context/Label1");
        private readonly Label m_cost = go.Need<Label>("Context/Label2");

        /// <summary>
        /// Ties each quality to its text and label, so that show can treat them alike; another
        /// quality needs only another entry.
        /// </summary>
        private readonly (ITEM_QUALITY_TYPE quality, LangText text, Label label)[] m_counts =
        [
            (ITEM_QUALITY_TYPE.ELITE, MokuaiStringTable.RewardEliteCnt, go.Need<Label>("Context/Label4")),
            (ITEM_QUALITY_TYPE.RARE, MokuaiStringTable.RewardRareCnt, go.Need<Label>("Context/Label5")),
            (ITEM_QUALITY_TYPE.LGD, MokuaiStringTable.RewardLgdCnt, go.Need<Label>("Context/Label6")),
        ];

        public void show(uint times, uint cost, MokuaiControl store)
        {
            m_times.Text = MokuaiStringTable.RewardTimes.format(times);
            m_cost.Text = MokuaiStringTable.RewardCost.format(cost);
            foreach (var (quality, text, label) in m_counts)
            {
                uint count = store.getRewardCnt(quality);
                // A quality that wasn't drawn has no line: with counts of 3, 1 and 0 the last
                // label is hidden.
                label.Node.Active = count > 0;
                label.Text = text.format(count);
            }

            arrangeAndShow();
        }
    }
}
