namespace brav.vrk.mokuai.e;

/// <summary>The base of events about one block.</summary>
public abstract class MokuaiEvent : EventBase
{
    public string uuid;
}

/// <summary>A block that is not on the board was added, changed or removed.</summary>
public sealed class MokuaiBagChangeEvent : MokuaiEvent;

/// <summary>A hero's board has changed. The uuid is empty when a block was taken off.</summary>
public sealed class MopanChangeEvent : MokuaiEvent;

/// <summary>The answer to a request about one block; it is raised for a refusal too.</summary>
public abstract class MokuaiAnswerEvent : MokuaiEvent
{
    public int code;
}

public sealed class MokuaiLevelupEvent : MokuaiAnswerEvent
{
    public byte type; // 1 if the block lies on the board
}

/// <summary>The answer to resetting a block's level.</summary>
public sealed class MokuaiChongzhuEvent : MokuaiAnswerEvent
{
    public byte type; // 1 if the block lies on the board
}

/// <summary>The answer to unlocking a group of attributes.</summary>
public sealed class UnlockMokuaiEvent : MokuaiAnswerEvent;

/// <summary>The answer to placing a block on the board.</summary>
public sealed class MopanEquipMokuaiEvent : EventBase
{
    public int code;
}

/// <summary>The answer to unlocking a board cell, whatever its code.</summary>
public sealed class MopanUnlockCellEvent : EventBase;

public sealed class SaveMopanPresetPlanEvent : EventBase
{
    public int code;
}

public sealed class ApplyMopanPresetPlanEvent : EventBase
{
    public int code;
}

/// <summary>The answer to exchanging magic gas for blocks.</summary>
public sealed class ExchangeMokuaiEvent : EventBase
{
    public uint cost;
    public uint times;
    public int code;
}

public sealed class StartUpgradeExtractorEvent : EventBase;

/// <summary>Magic gas was injected into the extractor.</summary>
public sealed class InjectExtractorEvent : EventBase;

/// <summary>The answer to claiming the magic bottle.</summary>
public sealed class TakeMopingEvent : EventBase
{
    public int code;
}

/// <summary>The answer to levelling the magic bottle up.</summary>
public sealed class MopingLevelupEvent : EventBase
{
    public int code;
}

/// <summary>Asks the screen to redraw the extractor.</summary>
public sealed class UpdateExtractorEvent : EventBase
{
    public string? msg;
}

/// <summary>Asks the screen to redraw the block that is being worked on.</summary>
public sealed class UpdateMokuaiEvent : EventBase
{
    public string? msg;
}
