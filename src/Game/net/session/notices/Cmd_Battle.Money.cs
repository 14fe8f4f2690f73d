/*
 * Takes over balances, cards and gift data that the server reports, and tells the rest of the
 * client about payments. Balances go through setBalance, which compares old and new and raises
 * events by the sign of the difference. The recharge notices carry no data that is used here: they
 * raise PaySuccessEvent and queue commands that load the records again. Card notices do carry the
 * new card, which is stored straight away.
 */
using brav.vrk.account.e;
using brav.vrk.pay;
using brav.vrk.pay.e;

namespace brav.vrk.battle.logic;

// Balances, purchases and gifts.
public static partial class Cmd_Battle
{
    /// <summary>
    /// The value is the whole new balance, not an amount to add, so receiving it twice does no harm
    /// to the total.
    /// </summary>
    public static void onMoneyChange(P_SC_MoneyChange_Ntf notice) => setBalance((CHARACTER_CASH_TYPE)notice.type, notice.value);

    /// <summary>Takes over a balance, and tells the quests and screens how it has changed.</summary>
    public static void setBalance(CHARACTER_CASH_TYPE type, int value)
    {
        if (account == null)
            return;

        // The sign of the difference decides who is told. From 100 to 130 it is 30, which is
        // raised as money gained; from 130 to 100 it is -30, raised as 30 spent, because the
        // event's count is positive.
        var change = account.updateMoney(type, value);
        if (change > 0)
        {
            // Only gains are added to the reward data, and only with a character; the event below
            // is raised without one too.
            character?.item.serverRewardData.add(type, change);
            EventModule.raise<GetMoneyEvent>(e => (e.count, e.type) = (change, (byte)type));
        }
        else if (change < 0)
        {
            EventModule.raise<SpendMoneyEvent>(e => (e.count, e.type) = (-change, (byte)type));
        }
        // Raised even if the balance is unchanged, and after the other events.
        EventModule.raise<ChangeMoneyEvent>();
    }

    public static void onLoadDirectPayDataNtf(P_SC_DirectPayData_Ntf notice) => account?.directGiftControl.initData(notice.datas);

    public static void onDirectPayFinishNtf(P_SC_DirectPayFinish_Ntf notice) => account?.directGiftControl.payFinish(notice.id);

    public static void onDirectPayAvailableNtf(P_SC_DirectPayAvailable_Ntf notice) =>
        account?.directGiftControl.addGiftCommodity(notice.data);

    public static void onLoadHistoyPayNtf(P_SC_LoadRechargeHistoryData_Ntf notice) => account?.paycontrol.loadFatherValue(notice.datas);

    public static void onRechargeResultNtf(P_SC_RechargeSuccess_Ntf _)
    {
        if (character == null)
            return;
        EventModule.raise<PaySuccessEvent>();
        CommandModule.getInstance().insertCommand(new LoadPayRecordCommand());
        CommandModule.getInstance().insertCommand(new LoadTotoalAmountCommand());
    }

    public static void onActivityRechargeResultNtf(P_SC_ActivityRechargeDataChange_Ntf _)
    {
        if (character == null)
            return;
        EventModule.raise<PaySuccessEvent>();
        CommandModule.getInstance().insertCommand(new LoadActivityPayRecordCommand());
    }

    public static void onRealMonthCardRechargedNtf(P_SC_RealMonehCardRecharged_Ntf notice)
    {
        if (account == null)
            return;
        // The card is stored before the event, so that listeners to the payment already find it;
        // the load afterwards only runs with a character.
        account.realMonthCardControl.loadRealMonthCard(notice.card);
        EventModule.raise<PaySuccessEvent>();
        reload(new LoadRealMonthCardCommand(openUI: false));
    }

    public static void onSeasonCardChangeNtf(P_SC_SeasonCardChange_Ntf notice)
    {
        // The season control and the character's detail data both hold the card and its deadline.
        // Requiring both up front keeps one from being updated without the other.
        if (account == null || character?.getCharDetailData() is not { } detail)
            return;
        account.seasonControl.updateCard(notice.card, notice.deadline);
        detail.card = notice.card;
        detail.cardDeadline = notice.deadline;
        toast(StringTable.getText("获得新的赛季身份"), ToastLocation.High);
    }

    public static void onSeasonExpChangeNtf(P_SC_SeasonExpChange_Ntf notice) =>
        account?.seasonControl.updateExp(notice.level, notice.exp);

    /// <summary>Answers a gift code that was sent without a command, as the debug console does.</summary>
    public static void onUseGiftCodeAck(P_SC_UseGiftCode_Ack ack)
    {
        if (ack.code == 0)
            toast(StringTable.getText("兑换成功，奖励将被发送到邮箱"), ToastLocation.Mid, ToastLength.Long);
        else
            toast(StringTable.getText("兑换失败:"), ToastLocation.Mid);
    }

    public static void onDebugAddRCashAck(P_BC_DebugAddRCash_Ack ack) =>
        toast(xstring.get().format(StringTable.getText("添加复活币 {0}")!, ack.code), ToastLocation.Low);
}
