namespace brav.vrk.activity.e;

public sealed class ActivityShopChangedEvent : EventBase;

/// <summary>The server has answered a purchase in an activity's shop.</summary>
public sealed class BuyActivityShopGoodsEvent : EventBase
{
    public bool result;
    public ushort activityID;
    public uint goodsID;
    public Handle handle;
}

public sealed class GetPaySignUpdateEvent : EventBase
{
    public List<SignUpdateData> signUpdateDataList;
}

/// <summary>The recharge records have been loaded.</summary>
public sealed class RechargeEvent : EventBase;

/// <summary>All data of an activity's shop has arrived.</summary>
public sealed class RefreshActivityShopEvent : EventBase
{
    public ushort activityID;
    public Handle handle;
}
