/*
 * Exchanges gas for blocks in single draws, ten at once or a chosen number, and shows gas, level
 * and prices. update redraws the labels when gas, level or exchange id has changed, and leaves
 * charging to its own component. The draw buttons and the counter panel all lead to
 * sendExchangeExtractor, which sends the requests and sets the reward panel waiting; showRewards
 * and updateRewards then pass that panel the outcome. Prices and limits are read afresh at each
 * call, from the current character and exchange record.
 */
using brav.vrk.mokuai;
using brav.vrk.mokuai.etc;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.mokuai;

/// <summary>
/// Tells the reward panel which button started a draw. The first two go with a fixed count, the
/// last with the number chosen in the counter panel.
/// </summary>
internal enum ExchangeButtonType
{
    one,
    ten,
    more,
}

/// <summary>The extractor tab, where magic gas buys new blocks.</summary>
internal sealed class ExtractorComponent : MokuaiPanel
{
    private const int TEN = 10;
    /// <summary>
    /// Used in place of the division by price when draws are free, as that would divide by zero.
    /// getMaxCnt can still lower it.
    /// </summary>
    private const int MAX_FREE_DRAWS = 99;

    private static readonly Color enableColor = ItemUIUtils.hexToColor("FF76E5FF");

    private readonly Label m_title;
    private readonly Slider m_slider;
    private readonly Label m_extractor_one;
    private readonly Label m_extractor_ten;
    private readonly Label m_extractor_explain;
    private readonly MoreTimeComponent m_moreTimeComponet;
    private readonly ChargingComponent m_chargingComponent;
    private readonly ExtractorRewardTipsComponent m_extractorRewardTipsComponent;

    /// <summary>What the labels show, so that they are formatted only when it changes.</summary>
    private (int gas, uint level, uint exchangeID)? m_shown;

    /// <param name="onFinishExchange">Runs when the player closes the result of a draw.</param>
    public ExtractorComponent(Node go, Action onFinishExchange) : base(go, GuideFlag.EXTRACTOR_GUIDE_EXCHANGE)
    {
        m_title = go.Need<Label>("Titles/Default");
        m_slider = go.Need<Slider>("Info/Mobarbg/Bar");
        m_extractor_explain = go.Need<Label>("Info/Mobarbg/Num");
        m_extractor_one = go.OnClick("Info/OnceButton", () => tryDraw(ExchangeButtonType.one, 1)).Need<Label>("MoCashValue");
        m_extractor_ten = go.OnClick("Info/TenthButton", () => tryDraw(ExchangeButtonType.ten, TEN)).Need<Label>("MoCashValue");
        go.OnClick("Info/MoreButton", onClickMore);
        m_moreTimeComponet = new(go.Need("MoreTimebg"), times => sendExchangeExtractor(ExchangeButtonType.more, times));
        m_chargingComponent = new(go.Need("ChongNeng"));
        m_extractorRewardTipsComponent = new(go.Need("MoreRewards"), onFinishExchange);
    }

    private static ExchangeMokuaiInfo? exchange => ExchangeMokuaiInfoReader.getInstance().getItem(MokuaiUIData.getExtractorID());

    private static int price => exchange?.cost ?? 0;

    /// <summary>Runs every frame while the tab is open.</summary>
    public void update(BattleUnit hero, ExtractorControl extractor)
    {
        // Runs before the early return, as the bottle or the daily count can change while gas and
        // level stay the same.
        m_chargingComponent.refresh(hero, extractor);
        var gas = extractor.getCurrentCapacity();
        var level = extractor.getCurrentLevel();
        var exchangeID = MokuaiUIData.getExtractorID();
        if (m_shown == (gas, level, exchangeID) || extractor.getInfo() is not { } info)
            return;
        m_shown = (gas, level, exchangeID);
        m_title.Text = MokuaiStringTable.ExtractorComponentTitle.format(info.id);
        m_extractor_explain.Text = MokuaiStringTable.ExtractorComponentBar.format(gas, info.maxCapacity, info.extractorCount);
        // The cast keeps the fraction: 250 of 1000 gives 0.25, where whole numbers would give 0.
        m_slider.Value = (float)gas / info.maxCapacity;
        showPrice(m_extractor_one, 1);
        showPrice(m_extractor_ten, TEN);
    }

    public void showRewards(int code, uint times, uint cost) => m_extractorRewardTipsComponent.showRewards(code, times, cost);

    public void updateRewards() => m_extractorRewardTipsComponent.updateRewards();

    protected override void showImp()
    {
        // The next update then redraws even if the values are the same.
        m_shown = null;
        m_chargingComponent.invalidate();
        m_moreTimeComponet.hide();
        m_extractorRewardTipsComponent.hide();
    }

    /// <summary>Returns how many more blocks the store has room for.</summary>
    private static int getFreeCnt() =>
        (int)Math.Max((long)MokuaiControl.getMaxCount() - (LocalPlayer.character?.mokuaiControl.getCount() ?? 0), 0);

    /// <summary>Returns how many draws the gas pays for.</summary>
    private static int getMaxExchangeCnt() =>
        price == 0 ? MAX_FREE_DRAWS : Math.Max(LocalPlayer.character?.extractorControl.getCurrentCapacity() ?? 0, 0) / price;

    /// <summary>Returns the most draws that gas, room and the limit of one request allow.</summary>
    private static int getMaxCnt()
    {
        // A limitCount of 0, or no record, means no limit. With gas for 12 draws, room for 30 and
        // a limit of 10, the result is 10.
        int limit = exchange is { limitCount: > 0 } limited ? limited.limitCount : int.MaxValue;
        return Math.Min(Math.Min(getMaxExchangeCnt(), getFreeCnt()), limit);
    }

    private static void showPrice(Label label, int times)
    {
        label.Text = $"{price * times}";
        // The colour reflects gas alone; a full store is reported by checkDraws at the tap.
        label.Color = getMaxExchangeCnt() >= times ? enableColor : BagUIUtils.LACKCOLOR;
    }

    /// <summary>Whether there is room and gas for so many draws. Shows a toast if not.</summary>
    private static bool checkDraws(int times)
    {
        if (getFreeCnt() >= times && getMaxExchangeCnt() >= times)
            return true;
        // If both are lacking, room is the one named.
        LangText lacking = getFreeCnt() < times ? MokuaiStringTable.ExtractorBagFull : MokuaiStringTable.ExtractorName;
        Toast.middle(MokuaiStringTable.StatusPoor.format(lacking.getText()));
        return false;
    }

    private void tryDraw(ExchangeButtonType type, int times)
    {
        if (checkDraws(times))
            sendExchangeExtractor(type, times);
    }

    private void onClickMore()
    {
        // Room and gas for one draw are certain here, and a limit that applies is above 0, so
        // getMaxCnt gives at least 1.
        if (checkDraws(1))
            m_moreTimeComponet.show(getMaxCnt(), price);
    }

    private void sendExchangeExtractor(ExchangeButtonType type, int times)
    {
        uint exchangeID = MokuaiUIData.getExtractorID();
        // One draw at a time: a further tap is dropped while the reward panel waits for a result.
        if (m_extractorRewardTipsComponent.isWaiting)
            return;
        if (!ExchangeMokuaiInfoReader.getInstance().checkExchangeLimitTimes(exchangeID, (uint)times))
            return;
        // The draw goes first, as the two requests after it ask for the extractor data and the
        // blocks that it changes.
        Requests.send(new ExchangeMokuaiCommand(exchangeID, (ushort)times));
        Requests.send(new GetExtractorDataCommand());
        Requests.send(new UpdateMokuaiCommand());
        m_extractorRewardTipsComponent.showWaiting(type);
    }
}
