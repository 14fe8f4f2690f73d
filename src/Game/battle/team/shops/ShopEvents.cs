namespace brav.vrk.shop.e;

/// <summary>A purchase has ended, with or without success.</summary>
public sealed class BuyCommodityEvent : EventBase
{
    public uint buyCount;
    public int code;
    public Handle handle; // the buyer
    public uint shopID;
}

/// <summary>All items that were put up for sale have been dealt with.</summary>
public sealed class FinishRecoverEvent : EventBase;

/// <summary>An item has been sold back.</summary>
public sealed class RecoverEquipEvent : EventBase
{
    public Handle handle;
}

/// <summary>The player has had a shop's goods drawn anew.</summary>
public sealed class RefreshGoodsEvent : EventBase
{
    public byte goodsType;
}

/// <summary>All purchase data of a shop has arrived.</summary>
public sealed class RefreshShopEvent : EventBase
{
    public Handle handle;
    public bool showToast;
    public uint shopID;
}
