using brav.vrk.battle.logic.map.pathfinder;

namespace brav.vrk.battle.logic.framesynchr.command;

// What the hero brings along from the floor before.
internal sealed partial class HeroArrival
{
    private const int SUMMON_MIN_DISTANCE = 5;
    private const int SUMMON_MAX_DISTANCE = 40;

    private void restoreState()
    {
        var data = saved.data;
        hero.magicGas.copyFrom(data.magicGas);
        hero.finalSkill.setData(data.finalSkill);
        hero.taoismCompass.loadFrom(data.taoismCompass);
        hero.battleDataControl.copyFrom(data.battleDataControl);
        hero.revive.copyFrom(data.revive);
        if (floor.isGuildBattle())
            hero.guildBattleFrame = data.guildBattleFrame;
        hero.shadowReviveCount = data.shadowReviveCount;
        hero.reviveCount = data.reviveCount;
        hero.curse.curseCount = data.curseCount;

        restoreBuffs(m_unit, data.buffList);
        foreach (var shield in data.shield.present())
            m_unit.shield.resetValueByBuffID(shield.buffID, shield.value);
        foreach (var slot in data.itemQuickUseSlots.present())
            hero.bag.setItemQuickUseSlot((int)slot.index, slot.itemID);
        m_unit.skill.restoreSlots(data.skills.present());
        if (hero.finalSkill.currentCountIsZero())
            hero.finalSkill.addEnergy(GlobalConfigReader.getInstance().finalSkill_putInUnit_energyIncrement);
    }

    /// <summary>The hero's own client has reported these, so they may be anything.</summary>
    private void restoreBuffs(BattleUnit carrier, Pool<Skill> buffs)
    {
        foreach (var old in buffs.present())
        {
            if (old.type != (byte)SKILL_TYPE.ST_BUFF)
                continue;
            var (id, state) = (old.getBuffID(), old.body.buff);

            // A buff that the hero has again already, from its equipment for example, is not the last in the list.
            if (!addBuff(carrier, id, old.level, state.lifeTime, state.layerCount) || carrier.buff.findBuff(id) is not { } buff)
                continue;
            if (buff.getBuffInfo()!.passFloorReset == 0)
                buff.time = old.time;
            for (var i = 0; i < old.templates.Count; i++)
            {
                if (old.templates[i] is { } former)
                    buff.getTemplate(i)?.setState(former.getState());
            }
        }
    }

    private void restoreSummons()
    {
        if (floor.isLobby() || floor.isTeamRoom())
            return;
        foreach (var summon in saved.data.summons.present())
        {
            if (UnitReader.getInstance().getItem(summon.id) is { monsterAI: not "" } info)
                restoreSummon(summon, info);
        }
    }

    /// <summary>A summon that finds no room is left behind.</summary>
    private void restoreSummon(SummonInfo summon, UnitInfo info)
    {
        var unit = battle.unitPool.spawnObject(info);
        unit.open();
        restoreBuffs(unit, summon.buffList);
        restoreLife(unit, summon);
        if (findFreeCell(unit) is not { } cell)
        {
            unit.close();
            battle.unitPool.release(unit);
            return;
        }

        unit.location.bornPosition = cell.getCenterPos3();
        unit.location.enterMap(cell.getCenterPos3(), minDistance: 0, autoPadding: false);
        unit.camp.setCreater(m_unit);
        unit.camp.join(CAMP_TYPE.CT_PLAYER, m_unit.camp.getCharacterID(), notChangeMaterial: true);
    }

    /// <summary>
    /// Units have more hit points on deeper floors, so a summon keeps its share of them. One that had more from its skill keeps
    /// as many as it had.
    /// </summary>
    private static void restoreLife(BattleUnit unit, SummonInfo summon)
    {
        var most = unit.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP);
        if (most < summon.maxHP)
        {
            unit.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.MAX_HP, (int)(summon.maxHP - most), percent: 0);
            most = summon.maxHP;
        }
        unit.attribute.hp = Math.Max(1, (most * summon.hp).over(summon.maxHP));
    }

    private Cell? findFreeCell(BattleUnit summon)
    {
        if (battle.mapControl.getMap().getCell(m_unit.location.position) is not { } start)
            return null;
        using var _ = Pooled.take(out AvailableCellFinder_AStar finder);
        finder.init(summon, start, SUMMON_MAX_DISTANCE);
        finder.skipStartCell = true;
        finder.checkNoCollideUnit = true;
        finder.minDistance = SUMMON_MIN_DISTANCE;
        return finder.doFindPath();
    }
}
