/*
 * Loads the season pass, buys season experience and requests a season card for debugging. Each
 * command writes what the server sends into the account's seasonControl, which the rest of the
 * client reads. The two buying commands note their success in a field and announce it from
 * onFinish through a shared FinishEvent, so listeners also hear of a command that ended without
 * success.
 */
using brav.vrk.item.command;

namespace brav.vrk.battle.logic.net.command;

public sealed class LoadSeasonInfoCommand : SingleAnswerCommand<P_SC_LoadSeasonInfo_Ack>
{
    protected override void send() => session.loadSeasonInfo();

    protected override void handle(P_SC_LoadSeasonInfo_Ack ack) => account?.seasonControl.setData(ack);
}

/// <summary>Buys season experience for diamonds. It has succeeded once the new experience is announced.</summary>
public sealed class BuySeasonExpReqCommand(uint exp) : SessionCommand
{
    /// <summary>
    /// Stays false unless the experience notice arrives, so a refusal is announced as a failure.
    /// </summary>
    private bool m_success;

    public override void start()
    {
        session.buySeasonExpReq(exp);
        onAnswer<P_SC_BuySeasonExp_Ack>(ack =>
        {
            // Only a refusal ends the command here. After code 0 it goes on waiting for the
            // notice, which carries the new level and experience.
            if (ack.code != 0)
                finish(true);
        });
        onAnswer<P_SC_SeasonExpChange_Ntf>(notice =>
        {
            account?.seasonControl.updateExp(notice.level, notice.exp);
            m_success = true;
            finish(true);
        });
    }

    public override void onFinish()
    {
        // The instance is shared by all purchases and has to be filled before it is dispatched. A
        // listener should read the result at once, as the next purchase overwrites it.
        FinishEvent.Instance.result = m_success;
        EventModule.getInstance().dispatchEvent(FinishEvent.Instance);
        base.onFinish();
    }

    public sealed class FinishEvent : EventBase
    {
        public static readonly FinishEvent Instance = new();

        public bool result;
    }
}

/// <summary>Asks the server to grant a season card for free. For debugging.</summary>
public sealed class DebugBuySeasonCardCommand(byte card) : ItemCommand
{
    private bool m_success;

    public override void onFinish()
    {
        // The base class finishes first here, so listeners run after its clean-up;
        // BuySeasonExpReqCommand does it the other way round.
        base.onFinish();
        (FinishEvent.Instance.result, FinishEvent.Instance.card) = (m_success, card);
        EventModule.getInstance().dispatchEvent(FinishEvent.Instance);
    }

    protected override void excute()
    {
        items.serverRewardData.clear();
        session.debugBuySeasonCardReq(card);
    }

    // Either message can come first. If it is the answer, the session's own handler gets the notice.
    protected override void registerCommand()
    {
        onAnswer<P_SC_Debug_BuySeasonCard_Ack>(ack =>
        {
            // The answer brings no card data, so success is noted without touching the stored
            // card.
            m_success = ack.code == 0;
            finish(true);
        });
        onAnswer<P_SC_SeasonCardChange_Ntf>(notice =>
        {
            account?.seasonControl.updateCard(notice.card, notice.deadline);
            // The card and its deadline are also held in the character's detail data. Both copies
            // have to change together, or the two would disagree about the active card.
            if (character?.getCharDetailData() is { } detail)
                (detail.card, detail.cardDeadline) = (notice.card, notice.deadline);
            m_success = true;
            finish(true);
        });
    }

    public sealed class FinishEvent : EventBase
    {
        public static readonly FinishEvent Instance = new();

        public bool result;
        public byte card;
    }
}
