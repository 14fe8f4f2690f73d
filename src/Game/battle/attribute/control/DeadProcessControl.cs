namespace brav.vrk.battle.logic.attribute;

/// <summary>Handles a death according to the unit's type.</summary>
public static class DeadProcessControl
{
    [RowOf<UnitInfo>] private const uint CARCASS_ID = 9998;

    public static void Process(BattleUnit unit)
    {
        switch ((UNIT_TYPE)unit.type)
        {
            case UNIT_TYPE.HT_WILDLING when unit.willChangeToZongZi():
                leaveCarcass(unit);
                break;
            case UNIT_TYPE.HT_HERO:
                breakOff(unit);
                break;
        }
    }

    /// <summary>Replaces a monster with a carcass that has its model and can be stripped.</summary>
    private static void leaveCarcass(BattleUnit unit)
    {
        BattleUnit carcass = unit.getBattle().unitPool.spawnObject(UnitReader.getInstance().getItem(CARCASS_ID)!);
        BattleUnit.BODY.ZongZi body = carcass.asCarcass();
        carcass.location.bornPosition = unit.location.position;
        carcass.location.position = unit.location.position;
        body.heroes.Clear();
        body.bossDeadInfo.bossID = unit.id;
        body.bossDeadInfo.ownerHandle = unit.handle;
        body.bossDeadInfo.modelInfoID = unit.animation!.modelID;
        carcass.open();

        carcass.location.forward = unit.location.forward;
        carcass.location.moveDirection = unit.location.moveDirection;
        carcass.location.enterMap(unit.location.position, minDistance: 0, autoPadding: false);
        carcass.animation!.copyBlendFrom(unit.animation);
    }

    /// <summary>Cancels a dead hero's exit. A hero who is transformed by magic gas also leaves its team.</summary>
    private static void breakOff(BattleUnit unit)
    {
        BattleUnit.BODY.Hero hero = unit.asHero();
        if (hero.exitControl.isPrepareExit())
            hero.exitControl.cancelPrepareExit();
        if (hero.team.getTeam() is { } team && unit.buff.findBuff((uint)GlobalConfigReader.getInstance().magic_gas_change) != null)
            team.leaveTeam(unit);
    }
}
