using game.ui.uidata.bag;

namespace brav.vrk.amulet.e;

/// <summary>Asks the bag screen to open an operation's panel for an amulet or a chip.</summary>
public sealed class OpenAmuletReplaceUIEvent : EventBase
{
    public BagUIData.AmuletBagUIDetail.DoubleClickType type;
    public Item? item;
}

/// <summary>The amulet in the tip is only on display, so the tip offers no operations.</summary>
public sealed class HideAmuletTipButtonsEvent : EventBase;
