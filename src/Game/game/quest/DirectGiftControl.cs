namespace brav.vrk.account;

/// <summary>The gift offers.</summary>
[Pending]
public sealed class DirectGiftControl(Account owner)
{
    public Account owner { get; } = owner;
}
