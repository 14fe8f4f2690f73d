/*
 * Keeps the owning account and a newGift number that other code can set; the offer methods change
 * nothing and both checks answer false.
 */
namespace brav.vrk.account;

/// <summary>The gift offers.</summary>
[Pending]
public sealed class DirectGiftControl(Account owner)
{
    public Account owner { get; } = owner;

    public void initData(List<DirectPayData> offers) { }

    public void addGiftCommodity(DirectPayData offer) { }

    public void payFinish(uint id) { }

    public uint newGift;

    public bool checkAllItme() => false;

    public bool checkTimeOut(uint giftID) => false;
}
