namespace brav.vrk.swapName.e;

public sealed class FinishSwapNameEvent : EventBase
{
    public int code; // 0 for success
    public string name = "";
}
