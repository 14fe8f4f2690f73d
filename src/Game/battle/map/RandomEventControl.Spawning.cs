namespace brav.vrk.battle.logic.randomEvent;

public sealed partial class RandomEventControl
{
    /// <summary>Spawns the chosen events.</summary>
    public void spawn(bool spawnExit)
    {
        int count = m_eventSpawnInfos.Count;
        for (int i = 0; i < count; i++)
        {
            RandomEventSpawnInfo chosen = m_eventSpawnInfos[i];
            if (!chosen.isType(RANDOM_EVENT_TYPE.RET_NONE) && (spawnExit || !chosen.isType(RANDOM_EVENT_TYPE.RET_EXIT)))
                spawnEvent(chosen);
        }
    }

    public BattleUnit spawnEvent(RandomEventSpawnInfo chosen)
    {
        UnitInfo info = chosen.unitInfo!;
        BattleUnit unit = getOwner().unitPool.spawnObject(info);
        switch ((UNIT_TYPE)info.heroType)
        {
            case UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS:
                TaoismCompassSpawnReader.getInstance().getItem(info.id)?.init(unit, tryCount: 0);
                break;
            case UNIT_TYPE.HT_EVENT:
                // A fixed unit isn't drawn, but gets the event type that it would have in a group.
                fillEvent(unit.asEvent(), chosen.eventInfo ?? RandomEventGroupReader.getInstance().findEvent(info.id));
                break;
        }

        unit.open();
        unit.name = chosen.stageUName;
        LocationControl location = unit.location;
        location.forward = getDirection(chosen.rotateOffset);
        VInt3 place = getCorner(chosen);
        if ((UNIT_TYPE)info.heroType == UNIT_TYPE.HT_DOOR)
        {
            // It enters the map when it is closed.
            location.bornPosition = place;
            return unit;
        }
        location.enterMap(place, minDistance: 0, autoPadding: true);
        location.bornPosition = location.position;
        return unit;
    }

    /// <summary>Returns the lower corner of the unit's cells. On a rotated stage, its position is a different corner.</summary>
    private static VInt3 getCorner(RandomEventSpawnInfo chosen)
    {
        int side = chosen.unitInfo!.volume == UNIT_VOLUME_DEF.MEDIUM ? 2 : 1;
        return chosen.mapRotateOffset switch
        {
            270 => chosen.position - new VInt3(side, 0, 0),
            180 => chosen.position - new VInt3(side, 0, side),
            90 => chosen.position - new VInt3(0, 0, side),
            _ => chosen.position,
        };
    }

    private static void fillEvent(BattleUnit.BODY.EventInfo body, RandomEventGroupItem? entry) =>
        body.init(entry?.eventType ?? (ushort)RANDOM_EVENT_TYPE.RET_NONE, (int)(entry?.triggerRadius ?? 0));
}
