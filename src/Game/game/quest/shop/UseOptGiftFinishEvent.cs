namespace brav.vrk.optgift.e;

/// <summary>The answer to opening a choice gift.</summary>
public sealed class UseOptGiftFinishEvent : EventBase
{
    public Handle handle;
    public int code;
}
