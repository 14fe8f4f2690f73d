namespace brav.vrk.growth.e;

public sealed class LoadGrowthEvent : EventBase;

/// <summary>The server has answered which funds are bought.</summary>
public sealed class FinishGetBuyGrowthFundDataEvent : EventBase
{
    public ushort code;
}

public sealed class DebugFinishBuyGrowthEvent : EventBase;

public sealed class RefreshUI : EventBase;
