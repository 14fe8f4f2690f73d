namespace brav.vrk.mokuai.e;

/// <summary>Magic gas was injected into the extractor.</summary>
public sealed class InjectExtractorEvent : EventBase;

/// <summary>The answer to exchanging magic gas for blocks.</summary>
public sealed class ExchangeMokuaiEvent : EventBase
{
    public uint cost;
    public uint times;
    public int code;
}

/// <summary>The answer to levelling a block up, whatever its code.</summary>
public sealed class MokuaiLevelupEvent : EventBase
{
    public string uuid;
    public byte type; // 1 if the block lies on the board
}
