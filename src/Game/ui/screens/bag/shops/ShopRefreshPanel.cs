using brav.conf;
using Engine;
using Engine.Widgets;
using game.ui.common;
using static ProtoC.SHOP_REFRESH_PERIOD;

namespace game.ui.uidata.bag;

/// <summary>A shop's button for a paid refresh, and the label with the time of the next automatic one.</summary>
public sealed class ShopRefreshPanel(Component screen, Node button, Label refreshTime)
{
    /// <summary>The server's clock may be behind by as many seconds.</summary>
    private const float SERVER_LAG = 2;

    private readonly Button m_refreshButton = button.Need<Button>();
    private readonly Label m_refreshDesc = button.Need<Label>("Label");
    private readonly CountdownLabel m_refreshTime = new(screen, refreshTime);

    /// <summary>Shows the button if the shop can be refreshed at all, and disables it once no refresh is left.</summary>
    public void setupRefreshButton(uint shopID, string? caption)
    {
        var total = ShopReader.getInstance().getTotalRefreshTimes(shopID);
        var hasRefreshLeft = LocalPlayer.account?.shopControl.getRefreshedTimes(shopID) <= total;
        button.Active = total > 0;
        m_refreshButton.IsEnabled = hasRefreshLeft;
        m_refreshDesc.Text = hasRefreshLeft ? caption : ShopStringTable.NOREFRESH;
    }

    public void hideRefreshButton() => button.Active = false;

    /// <summary>Says when the stock is renewed, and loads it again at that time.</summary>
    public void setRefreshTime(uint shopID)
    {
        var period = (SHOP_REFRESH_PERIOD?)ShopReader.getInstance().getItem(shopID)?.refreshPeriod;
        var rule = describe(period)?.getText() ?? "";
        if (period is not (SRP_DAY or SRP_WEEK or SRP_MONTH))
        {
            m_refreshTime.show(rule);
            return;
        }
        var countsDown = GMConfig.showShopRefreshLeftTime();
        m_refreshTime.start(
            ShopReader.getInstance().getNextRefreshTime(shopID),
            countsDown ? describeTimeLeft : _ => rule,
            countsDown ? "refreshed" : rule,
            () => screen.Run(reload(shopID)));
    }

    public void hide()
    {
        hideRefreshButton();
        m_refreshTime.show("");
    }

    private static IEnumerator<Wait> reload(uint shopID)
    {
        yield return Wait.Seconds(SERVER_LAG);
        BagCommand.sendGetShopBuyDataCommand(shopID);
    }

    private static string describeTimeLeft(int seconds) =>
        ShopStringTable.REFRESH_LEFT_TIME.format(time.toLeftTime(seconds));

    private static LangText? describe(SHOP_REFRESH_PERIOD? period) => period switch
    {
        SRP_NONE => ShopStringTable.NO_REFRESH_TIME,
        SRP_DAY => ShopStringTable.DAILY_REFRESH_TIME,
        SRP_WEEK => ShopStringTable.WEEKLY_REFRESH_TIME,
        SRP_MONTH => ShopStringTable.MONTHLY_REFRESH_TIME,
        _ => null,
    };
}
