/*
 * Tells listeners about payments, month card claims and new gifts.
 */
namespace brav.vrk.pay.e;

public sealed class PaySuccessEvent : EventBase;

public sealed class TakeRealMonthCardRewardEvent : EventBase
{
    /// <summary>
    /// Copied from the server's answer, which may be a refusal.
    /// </summary>
    public int code;
}

public sealed class GiftNewAddEvent : EventBase
{
    public uint giftID;
}
