/*
 * Lets the player choose a season level to buy up to, and shows what it costs. The buttons change
 * the wanted level, which recalculates the sums of price and experience. Paying asks for
 * confirmation, checks the balance and sends the experience under a lock; the finish event
 * releases the lock and closes the window on success. Call show before anything else, since the
 * sums depend on the levels it stores.
 */
using brav.audio;
using brav.vrk.account.season.etc;
using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.battle;

namespace game.ui.uidata.achievement;

/// <summary>Sells season levels for diamonds.</summary>
public sealed class BuyExpComponent
{
    private readonly Node m_gameObject;
    private readonly Action<bool> m_onClose;
    private readonly Label m_labelCurrLv;
    private readonly Label m_labelWantedLv;
    private readonly Label m_labelDesciption;
    private readonly Label m_timeLabel;
    private readonly Label m_priceLabel;
    private readonly Button m_buttonAdd;
    private readonly Button m_buttonSub;
    private readonly Button m_buttonPay;
    private readonly RequestLock m_payLock;

    private int m_startLevel;
    private int m_wantedLevel;
    private int m_maxLevel;
    /// <summary>
    /// Both sums belong to the current wanted level and are written only by updatePrice; pay uses
    /// them as they stand.
    /// </summary>
    private ulong m_sumPrice;
    private ulong m_sumExp;

    /// <param name="onClose">Called with true if levels were bought.</param>
    public BuyExpComponent(Node node, Action<bool> onClose)
    {
        m_gameObject = node;
        m_onClose = onClose;
        m_labelCurrLv = node.Need<Label>("Window/now/Level");
        m_labelWantedLv = node.Need<Label>("Window/added/Level");
        m_labelDesciption = node.Need<Label>("Window/Buynumbg/Label");
        m_timeLabel = node.Need<Label>("Window/Buynumbg/Deadline");
        m_priceLabel = node.Need<Label>("Window/Buyshenfen/Label");
        m_buttonAdd = node.OnClick("Window/Buynumbg/Add", () => setWantedLevel(m_wantedLevel + 1)).Need<Button>();
        m_buttonSub = node.OnClick("Window/Buynumbg/Reduce", () => setWantedLevel(m_wantedLevel - 1)).Need<Button>();
        m_buttonPay = node.OnClick("Window/Buyshenfen", onClickButtonPay).Need<Button>();
        // While a request is under way the pay button is disabled, so the same purchase cannot be
        // sent twice from it.
        m_payLock = new(isHeld => m_buttonPay.IsEnabled = !isHeld);
        node.OnClick("Close", () => close(changed: false));
    }

    /// <param name="purchaseDeadline">Levels can be bought until the end of the day that contains it.</param>
    public void show(int purchaseDeadline, int level, int maxLevel)
    {
        m_startLevel = level;
        m_maxLevel = maxLevel;
        m_labelCurrLv.Text = $"{level}";
        var lastDay = time.toString(purchaseDeadline, "yyyy.MM.dd");
        m_timeLabel.Text = AchievementUIStringTable.SeasonIdentityBuyDeadlineInfoFormat.format(lastDay);
        // The deadline is compared with the start of today: one at 15:00 still allows a purchase
        // at 20:00, but not the next morning. At the highest level there is nothing left to buy.
        m_buttonPay.Node.Active = level < maxLevel && purchaseDeadline >= time.beginOfDay(time.now());
        m_gameObject.Active = true;
        // At the highest level this is cut back to that level, which gives a difference and a
        // price of 0.
        setWantedLevel(level + 1);
    }

    public void onBuySeasonExpFinish(BuySeasonExpReqCommand.FinishEvent e)
    {
        // Released on failure too. The window then stays open, and the player can try again.
        m_payLock.release();
        Toast.middle(e.result ? AchievementUIStringTable.BuyExpSuccess : AchievementUIStringTable.BuyExpFailed);
        if (e.result)
            close(changed: true);
    }

    /// <summary>
    /// Does not call the close callback, so the screen can use it while it is being hidden itself.
    /// </summary>
    public void hide() => m_gameObject.Active = false;

    private void setWantedLevel(int level)
    {
        // Only the upper end is cut off here. The lower end is kept by the reduce button, which is
        // disabled at one level above the start: from level 7 with a maximum of 10, the choice
        // runs from 8 to 10.
        m_wantedLevel = Math.Min(level, m_maxLevel);
        m_labelWantedLv.Text = $"{m_wantedLevel}";
        m_labelDesciption.Text = AchievementUIStringTable.SeasonBuyLevelDesc.format(m_wantedLevel - m_startLevel);
        m_buttonAdd.IsEnabled = m_wantedLevel < m_maxLevel;
        m_buttonSub.IsEnabled = m_wantedLevel > m_startLevel + 1;
        updatePrice();
    }

    private void updatePrice()
    {
        var levels = SeasonLevelInfoReader.getInstance();
        m_sumPrice = m_sumExp = 0;
        // The price of a row applies per point of experience on the way to the next level. With
        // thresholds 100, 250 and 450 and prices 2 and 3, two levels cost 150 * 2 + 200 * 3 = 900
        // for 350 points. The last row read is the wanted level, which is at most the maximum.
        for (var level = (uint)m_startLevel; level < m_wantedLevel; level++)
        {
            SeasonLevelInfo row = levels.getItem(level)!;
            ulong step = levels.getItem(level + 1)!.exp - row.exp;
            m_sumExp += step;
            m_sumPrice += step * row.price;
        }
        m_priceLabel.Text = $"{m_sumPrice}";
    }

    private void onClickButtonPay() =>
        CommitTip.confirmPrice(CommitUIData.CommitType.MCASH, int.CreateSaturating(m_sumPrice), pay);

    private void pay()
    {
        if (LocalPlayer.account is not { } account)
            return;
        // The comparison uses the full sum, not the one cut to int for the dialog. A negative
        // balance counts as 0.
        if (ulong.CreateSaturating(account.userData.mcash) < m_sumPrice)
        {
            UISfxModule.getInstance().playByName("denyEquip");
            Toast.middle(CommonStringTable.NotEnoughMcash);
            return;
        }
        UISfxModule.getInstance().playByName("addPoint");
        // Sends points and not a level. They are counted between thresholds, so progress within
        // the current level is not deducted.
        m_payLock.send(new BuySeasonExpReqCommand((uint)m_sumExp));
    }

    private void close(bool changed)
    {
        hide();
        m_onClose(changed);
    }
}
