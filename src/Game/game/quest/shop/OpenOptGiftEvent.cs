namespace brav.vrk.pay.e;

/// <summary>Asks the bag screen to show the choices of a gift.</summary>
public sealed class OpenOptGiftEvent : EventBase
{
    public Item optGiftItem;
}
