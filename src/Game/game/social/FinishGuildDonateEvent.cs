namespace brav.vrk.guild.e;

/// <summary>The answer to a donation to the guild.</summary>
public sealed class FinishGuildDonateEvent : EventBase
{
    public ushort errCode;
}
