namespace brav.vrk.account.e;

public sealed class UseRenameCardEvent : EventBase;

public sealed class UseAffixStoneEvent : EventBase
{
    public Item item;
}

public sealed class UseCurseStoneEvent : EventBase
{
    public Item item;
}
