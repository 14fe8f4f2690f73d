namespace brav.vrk.battle.logic.randomEvent;

/// <summary>A unit that a marked place of a stage can turn into, or has.</summary>
/// <param name="position">In cells of the floor.</param>
/// <param name="rotateOffset">Where the unit faces, in quarter turns.</param>
/// <param name="mapRotateOffset">How the stage is turned, in degrees.</param>
/// <param name="eventInfo">The group's entry that it comes from; none for units that are always there.</param>
public readonly record struct RandomEventSpawnInfo(
    UnitInfo? unitInfo, VInt3 position, byte rotateOffset, ushort mapRotateOffset, string stageUName, RandomEventGroupItem? eventInfo)
{
    public bool isType(RANDOM_EVENT_TYPE type) => eventInfo != null && (RANDOM_EVENT_TYPE)eventInfo.eventType == type;
}
