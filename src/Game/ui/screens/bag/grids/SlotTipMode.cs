namespace game.ui.uidata.bag;

/// <summary>What selecting a slot shows; the values of <see cref="BagUIUtils.selectSlot"/>.</summary>
public static class SlotTipMode
{
    public const byte NONE = 0;
    public const byte TIP = 1;
    public const byte TIP_WITH_SHARE = 2;

    public static byte of(bool canShare) => canShare ? TIP_WITH_SHARE : TIP;
}
