/*
 * Tells listeners how a mail request ended; after a failed deletion, StartDeleteMailCommand still
 * raises a DeleteMailEvent with code 0.
 */
namespace brav.vrk.battle.logic.mail.e;

public sealed class DeleteMailEvent : EventBase
{
    public int code;
}

public sealed class ReadMailEvent : EventBase
{
    public int code;
}

public sealed class TakeMailRewardEvent : EventBase
{
    public bool hasRewards;
    public int code;
    public bool isMultipleTake;
}
