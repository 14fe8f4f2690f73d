namespace brav.vrk.battle.logic.team;

/// <summary>What a hero is invited to.</summary>
public enum InviteType
{
    Team,
    NextFloor,
    Count,
}
