/*
 * Carries the results of buying, saving and using fashions to listeners; a code of 0 means
 * success.
 */
namespace brav.vrk.battle.logic.fashion.e;

public sealed class BuyFashionEvent : EventBase
{
    public uint fashionID;
    public int code;
}

public sealed class GetFashionEvent : EventBase
{
    public uint fashionID;
}

public sealed class SaveEquipFashionEvent : EventBase
{
    /// <summary>
    /// 0 comes from FashionControl once the set is installed, other codes from the refused save
    /// command.
    /// </summary>
    public int code;
}

public sealed class UseFashionEvent : EventBase
{
    public int code;
}
