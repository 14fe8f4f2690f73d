namespace brav.vrk.battle.logic.randomEvent;

/// <summary>A candidate or chosen unit for a marked position of a stage.</summary>
/// <param name="position">In cells of the floor.</param>
/// <param name="rotateOffset">Where the unit faces, in quarter turns.</param>
/// <param name="mapRotateOffset">How the stage is turned, in degrees.</param>
/// <param name="eventInfo">Its entry in the event group; null for fixed units.</param>
public readonly record struct RandomEventSpawnInfo(
    UnitInfo? unitInfo, VInt3 position, byte rotateOffset, ushort mapRotateOffset, string stageUName, RandomEventGroupItem? eventInfo)
{
    public bool isType(RANDOM_EVENT_TYPE type) => eventInfo != null && (RANDOM_EVENT_TYPE)eventInfo.eventType == type;
}
