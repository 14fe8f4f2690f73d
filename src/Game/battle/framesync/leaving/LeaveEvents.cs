namespace brav.vrk.battle.logic.framesynchr.e;

/// <summary>A member of a team raid has left for its next battle.</summary>
public sealed class MPRaidEvent : EventBase
{
    public int leaveUserID;
}

/// <summary>The player's run has ended with this score.</summary>
public sealed class GetScoreEvent : EventBase
{
    public int score;
    public byte difficulty;
    public byte battleFieldType;
}
