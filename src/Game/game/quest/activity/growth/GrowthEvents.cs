/*
 * Notifies listeners about growth funds. The events carry at most an id, a flag or a code; the
 * funds themselves are read from GrowthControl.
 */
namespace brav.vrk.growth.e;

public sealed class LoadGrowthEvent : EventBase;

/// <summary>The server has answered which funds are bought.</summary>
public sealed class FinishGetBuyGrowthFundDataEvent : EventBase
{
    /// <summary>
    /// 0 if the list of bought funds was stored.
    /// </summary>
    public ushort code;
}

public sealed class NewGrowthEvent : EventBase
{
    public uint questID;
    public bool isFinished;
}

public sealed class UpdateGrowthEvent : EventBase
{
    public uint questID;
}

public sealed class DebugFinishBuyGrowthEvent : EventBase;

public sealed class RefreshUI : EventBase;
