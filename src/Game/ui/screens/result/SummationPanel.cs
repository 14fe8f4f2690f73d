/*
 * Shows the result of a run and reveals it step by step. show switches between the normal and the
 * guild layout and starts the matching coroutine, which fills the labels, waits for the opening
 * tweens and then enables the buttons. In the normal layout the coroutine also runs the count of
 * ScoreTrack. reset must come before show, because it hides the buttons that the coroutines turn
 * on later.
 */
using System.Globalization;
using brav.audio;
using Engine;
using Engine.Widgets;
using static game.ui.uidata.battle.BattleEndUIData;

namespace game.ui.uidata.battle;

/// <summary>What the hero achieved: six rows and the score track, or in a guild battle its points.</summary>
internal sealed class SummationPanel
{
    private const int ROW_COUNT = 6;
    [RowOf<GuildBattleInfo>] private const uint GUILD_BATTLE_ROW = 1;

    private readonly UIBaseData m_screen;
    private readonly Node m_node;
    private readonly Node m_details;
    private readonly Node m_guildDetails;
    private readonly Node m_continue;
    private readonly Label[] m_values;
    private readonly Label[] m_scores;
    private TaskRun? m_reveal;

    public SummationPanel(UIBaseData screen, Node node, Action onClickHome, Action onClickContinue)
    {
        m_screen = screen;
        m_node = node;
        m_details = node.Need("Details");
        m_guildDetails = node.Need("guildBattleDetails");
        m_values = labelsOf(m_details.Need("Info/Values"));
        m_scores = labelsOf(m_details.Need("Info/Scores"));
        m_continue = node.OnClick("continueButton", onClickContinue);
        homeButton = node.OnClick("HomeButton", onClickHome);
        track = new ScoreTrack(node.Need("FinalScore"));
        foreach (var score in m_scores)
            score.Node.Need<TweenRotation>().Finished += static _ => UISfxModule.getInstance().playByName("singleScore");

        // The first six children are taken in order, so the rows must stand in the order of
        // SUMMATION_DETAIL_TYPE, by which revealDetails fills them.
        static Label[] labelsOf(Node column) => [.. column.Children.Take(ROW_COUNT).Select(row => row.Need<Label>("label"))];
    }

    public Node homeButton { get; }

    public ScoreTrack track { get; }

    public void reset()
    {
        m_node.Active = homeButton.Active = m_continue.Active = false;
        track.reset();
    }

    public void show(EndType type, BattleUnit hero)
    {
        var isGuildBattle = type is EndType.GuildBattleContinue or EndType.GuildBattleEnd;
        m_node.Active = true;
        m_details.Active = track.node.Active = !isGuildBattle;
        m_guildDetails.Active = isGuildBattle;
        // An earlier reveal has to stop first, or two coroutines would write the same labels and
        // m_reveal would no longer reach the older one.
        stopCountUp();
        m_reveal = m_screen.Run(isGuildBattle ? revealGuildDetails(type, hero) : revealDetails(hero.asHero().battleDataControl));
        UISfxModule.getInstance().playByName("enterSummation");
    }

    public void stopCountUp() => m_reveal?.Stop();

    private IEnumerator<Wait> revealDetails(BattleDataControl run)
    {
        var total = 0;
        for (var row = 0; row < ROW_COUNT; row++)
        {
            var score = run.getScore((SUMMATION_DETAIL_TYPE)row);
            m_values[row].Text = run.getSummationDetail((SUMMATION_DETAIL_TYPE)row);
            m_scores[row].Text = score.ToString();
            total += score;
        }
        yield return Wait.Seconds(m_node.ReplayTweens());
        // countUp is stepped by hand and its waits are passed on, so stopping m_reveal stops the
        // count too. The cap at the maximum score is what lets countUp end.
        for (var count = track.countUp(run, Math.Min(total, run.getMaxScore())); count.MoveNext();)
            yield return count.Current;
        homeButton.Active = true;
    }

    private IEnumerator<Wait> revealGuildDetails(EndType type, BattleUnit hero)
    {
        var isSummaryFloor = hero.getBattle().floor.currentFloor == GlobalConfigReader.getInstance().guild_battle_summary_floor;
        updateGuildDetails(hero, isSummaryFloor);
        m_guildDetails.Need("Info").Active = isSummaryFloor;
        // On other floors a notice replaces the figures and the home button is there at once; on
        // the summary floor it waits for the tweens.
        m_guildDetails.Need("passNotice").Active = homeButton.Active = !isSummaryFloor;
        yield return Wait.Seconds(m_node.ReplayTweens());
        homeButton.Active = true;
        m_continue.Active = type == EndType.GuildBattleContinue;
    }

    private void updateGuildDetails(BattleUnit hero, bool isSummaryFloor)
    {
        var rules = GuildBattleInfoReader.getInstance();
        var info = rules.getItem(GUILD_BATTLE_ROW)!;
        var body = hero.asHero();
        // Adds the frames stored on the hero to those of the current battle, so the time factor
        // covers both. The cast makes the sum a long.
        var seconds = hero.getBattle().frame.toSeconds(body.guildBattleFrame + (long)body.battleDataControl.lastPlayedFrame);
        var contracts = body.bag.getItemSum((uint)info.itemID);
        // The cast to long comes before the product, so that a large count doesn't overflow an
        // int.
        var score = contracts * (long)info.perItemPoint;
        var factor = rules.getPowByTime(seconds);

        show("Values/getContract", contracts.ToString());
        show("Scores/getContract", score.ToString());
        show("Values/passTime", time.getTimeStr(seconds));
        show("Values/timeRate", factor.ToString(CultureInfo.InvariantCulture));
        // The cast drops the fraction: 7 points at a factor of 1.5 give 10.5, shown as 10. Off the
        // summary floor the value is 0.
        show("Values/finalPoint", (isSummaryFloor ? (long)(score * factor) : 0).ToString());

        void show(string cell, string text) => m_guildDetails.Need<Label>($"Info/{cell}/label").Text = text;
    }
}
