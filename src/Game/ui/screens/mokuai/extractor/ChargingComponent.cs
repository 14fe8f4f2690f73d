/*
 * Shows the bottle's gas and the charges left today, and sends a charge once the player has
 * confirmed it. The extractor tab calls refresh at each update, which compares a ChargeState
 * snapshot with the last one shown and stops if they are equal. A tap takes a fresh snapshot of
 * its own, looks for a reason to refuse and otherwise opens the prompt.
 */
using brav.vrk.account.season.etc;
using brav.vrk.mokuai;
using brav.vrk.mokuai.etc;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;
using static game.ui.uidata.mokuai.MokuaiUIUtils;

namespace game.ui.uidata.mokuai;

/// <summary>Charges the extractor with the magic bottle's gas, a few times a day. Paying diamonds doubles the amount.</summary>
internal sealed class ChargingComponent
{
    private readonly Sprite m_mopingIcon;
    private readonly Label m_charging_times;
    private readonly Label m_chongneng_num;
    /// <summary>
    /// Fetched once, so the price on the button and the one that findRefusal checks agree.
    /// </summary>
    private readonly CostDetail m_injectCostDetail = diamonds(GlobalConfigReader.getInstance().inject_cost);
    private readonly RequestLock m_isSending = new();

    /// <summary>What the labels show, so that they are formatted only when it changes.</summary>
    private ChargeState? m_shown;

    public ChargingComponent(Node go)
    {
        m_mopingIcon = go.Need<Sprite>("Info");
        m_charging_times = go.Need<Label>("Info/Num");
        m_chongneng_num = go.Need<Label>("Label");
        go.Need<Label>("Double/Icon/Num").Text = $"{m_injectCostDetail.costItemCount}";
        go.OnClick("Free", () => showChargeCommit(isDouble: false));
        go.OnClick("Double", () => showChargeCommit(isDouble: true));
    }

    /// <summary>Makes the next refresh redraw everything.</summary>
    public void invalidate() => m_shown = null;

    public void refresh(BattleUnit hero, ExtractorControl extractor)
    {
        var state = ChargeState.of(hero, extractor);
        // Without a bottle the level 1 record supplies the icon. m_shown is set only after the
        // record is found, so a failed lookup is tried again at the next refresh.
        if (m_shown == state || MagicBottleReader.getInstance().getItem(state.bottleLevel ?? 1) is not { } info)
            return;
        m_shown = state;
        ItemUIUtils.setIcon(m_mopingIcon, info.icon, UIATLAS_TYPE.UIAT_ITEM);
        m_charging_times.Text = MokuaiStringTable.ChongNengTime.format(state.timesLeft, state.dailyLimit);
        m_chongneng_num.Text = state.bottleLevel == null
            ? MokuaiStringTable.NoMagicBottle!
            : MokuaiStringTable.ChongNengNum.format(state.moqi, info.maxCapacity);
    }

    private static string? buildCommitStr(bool isDouble, uint moqi, ExtractorControl extractor)
    {
        string? question = isDouble ? MokuaiStringTable.InjectDoubleCommit : MokuaiStringTable.InjectCommit;
        // Counts in long, so doubling a large uint can't wrap. With 900 in the extractor, 100 in
        // the bottle and a maximum of 1000, a single charge just fits, while a double one makes
        // 1100 and is asked through InjectOverMax.
        long total = extractor.getCurrentCapacity() + (moqi * (isDouble ? 2L : 1L));
        return total > extractor.getMaxCapacity() ? MokuaiStringTable.InjectOverMax.format(question) : question;
    }

    /// <summary>Returns why the charge isn't possible, or null if it is.</summary>
    private string? findRefusal(ChargeState state, bool isDouble, BattleUnit hero) => state switch
    {
        { bottleLevel: null } => MokuaiStringTable.NoMagicBottle,
        { timesLeft: 0 } => MokuaiStringTable.NoInjectTimes,
        { moqi: 0 } => MokuaiStringTable.MagicBottleEmpty,
        _ when isDouble && !BagUIUtils.checkCost(m_injectCostDetail, hero, showToast: false) =>
            MokuaiStringTable.StatusPoor.format(BagUIUtils.getCostName(m_injectCostDetail)),
        _ => (string?)null,
    };

    /// <summary>
    /// The price check in findRefusal is told to show no toast, so the reason appears once, from
    /// here.
    /// </summary>
    private void showChargeCommit(bool isDouble)
    {
        if (m_isSending.isHeld || LocalPlayer.hero is not { } hero
            || LocalPlayer.character?.extractorControl is not { } extractor)
            return;
        var state = ChargeState.of(hero, extractor);
        // The first matching case decides. Without a bottle moqi is 0 as well, so the bottle has
        // to be tested before the gas.
        if (findRefusal(state, isDouble, hero) is { } refusal)
            Toast.middle(refusal);
        else
            CommitTip.confirm(buildCommitStr(isDouble, state.moqi, extractor), () => sendInjectExtractor(isDouble));
    }

    private void sendInjectExtractor(bool isDouble)
    {
        m_isSending.send(new InjectExtractorCommand(isDouble ? (byte)1 : (byte)0));
    }

    /// <param name="bottleLevel">Null without a bottle.</param>
    /// <param name="moqi">The gas in the bottle.</param>
    private readonly record struct ChargeState(byte? bottleLevel, uint moqi, uint usedToday, uint dailyLimit)
    {
        // The limit can fall below the count when a season card lapses during the day.
        public uint timesLeft => usedToday < dailyLimit ? dailyLimit - usedToday : 0;

        public static ChargeState of(BattleUnit hero, ExtractorControl extractor)
        {
            var bottle = hero.asHero().bag.getMagicBottle()?.body.magicBottle;
            var state = new ChargeState(bottle?.level, bottle?.magicCount ?? 0, usedToday: 0, dailyLimit: 0);
            // Without an account, or for a hero that isn't saved, both counts stay 0. timesLeft is
            // then 0 too, so no charge gets past findRefusal.
            if (!hero.shouldSaveDB() || LocalPlayer.account is not { } account)
                return state;
            // A card without a record adds nothing. With a limit of 3, a bonus of 2 and 4 used,
            // one charge is left; without the bonus, 4 used against 3 gives 0, where a plain uint
            // subtraction would wrap.
            uint cardBonus = SeasonCardInfoReader.getInstance().getItem(account.seasonControl.getActiveCard())?.injectCount ?? 0;
            return state with
            {
                usedToday = account.dailyRecordControl.getInjectExtractorCount(),
                dailyLimit = extractor.getMaxInjectTimes() + cardBonus,
            };
        }
    }
}
