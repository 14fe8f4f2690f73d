using brav.setting;
using brav.vrk.battle.logic.collide;
using brav.vrk.battle.logic.skill.templates;
using game.ui.compnents;
using game.ui.uidata.battle;
using static ProtoC.SKILL_PREPARE_TYPE;

namespace brav.vrk.battle.perform.skill;

// Automatic targeting. The result is sent in the skill's action, so it needn't be the same on every client.
public sealed partial class SkillPrepareControl
{
    private const int FULL_CIRCLE = 360;

    private readonly CollideParam m_collideParam = new()
    {
        collideShape = (byte)COLLIDE_SHAPE.CS_SECTOR,
        body = { sector = new() },
    };

    /// <summary>The values of <see cref="GameSetting.SearchRule"/>.</summary>
    private enum SearchRule
    {
        LowestHp,
        HighestOrder,
        Nearest,
    }

    /// <summary>Returns the best enemy in a sector around the hero; monsters come before heroes.</summary>
    /// <param name="angle">The sector's opening in degrees.</param>
    public BattleUnit? selectTarget(VInt3 direction, VInt radius, VInt angle) => selectTarget(direction, radius, angle, VInt.MaxValue);

    /// <param name="farthest">The largest distance to an enemy's centre. A sector also contains whom it only touches.</param>
    private BattleUnit? selectTarget(VInt3 direction, VInt radius, VInt angle, VInt farthest)
    {
        if (LocalPlayer.hero is not { } hero || hero.isDead())
            return null;
        if (getOwner().mapControl.getMap().getCell(hero.location.position) == null)
            return null;

        var sector = m_collideParam.body.sector;
        sector.forward = direction;
        sector.raduis = radius;
        sector.angle = angle;
        CollideVel.testCollide(hero, hero.location.position, m_collideParam, HitLogic.ingoreWall);
        return findTargetByUnitType(hero, UNIT_TYPE.HT_WILDLING, farthest) ?? findTargetByUnitType(hero, UNIT_TYPE.HT_HERO, farthest);
    }

    private void autoSelectTarget(SkillInfo skill, BattleUnit hero)
    {
        var range = toUnits(skill.attackRange);
        var farthest = skill.skillPrepareType == (byte)SPT_NORMAL_TARGET ? range : VInt.MaxValue;
        var target = getCurSelectedTarget();
        if (target == null || distance(hero, target) > farthest)
        {
            target = selectTarget(hero.location.forward, range, FULL_CIRCLE, farthest);
            m_target = target?.handle ?? Handle.INVALID;
            m_skillDir = hero.location.forward;
        }

        var toTarget = target == null ? VInt3.zero : target.location.position - hero.location.position;
        switch ((SKILL_PREPARE_TYPE)skill.skillPrepareType)
        {
            case SPT_NORMAL_DIRECTION or SPT_MOVE_DIRECTION:
                if (target != null)
                    m_skillDir = toTarget.magnitude > VInt.Epsilon ? toTarget.normalized : hero.location.forward;
                else if (m_joyStickController?.sticks is { } stick && stick.isDrag())
                    m_skillDir = LocationControl.getDirFromAngle(stick.getStickAngle());
                break;
            case SPT_CIRCLE_RANGE:
                var offset = toTarget.magnitude > range ? toTarget.normalized * range : toTarget;
                m_skillPos = hero.location.position + offset;
                m_compoment.setOffset(offset.AsEngineVector3() * 1000);
                break;
            case SPT_NORMAL_TARGET:
                if (target != null)
                    m_skillDir = toTarget.normalized;
                m_compoment.pointSector(headingOf(m_skillDir), new AimShape(skill).width);
                break;
        }
    }

    private BattleUnit? findTargetByUnitType(BattleUnit hero, UNIT_TYPE type, VInt farthest)
    {
        BattleUnit? best = null;
        for (var i = 0; i < CollideVel.collideCount; i++)
            if (CollideVel.collideResult[i]?.toUnit(getOwner()) is { } unit
                && unit.isOfType(type) && distance(hero, unit) <= farthest && checkSearchRules(hero, unit, best))
                best = unit;
        return best;
    }

    /// <summary>Returns whether the candidate replaces the best one so far.</summary>
    private static bool checkSearchRules(BattleUnit hero, BattleUnit candidate, BattleUnit? best)
    {
        if (getSearchOrder(candidate) == 0 || candidate == hero || !canBeHit(candidate))
            return false;
        if (hero.camp.getCampRelation(candidate) == CAMP_RELATION_TYPE.CRT_ALLY)
            return false;

        return best == null || (SearchRule)GameSetting.SearchRule switch
        {
            SearchRule.LowestHp => candidate.attribute.hp < best.attribute.hp,
            SearchRule.HighestOrder => getSearchOrder(candidate) > getSearchOrder(best),
            SearchRule.Nearest => distance(hero, candidate) < distance(hero, best),
            _ => true,
        };
    }

    /// <summary>Units of order 0 are never chosen.</summary>
    private static byte getSearchOrder(BattleUnit unit)
    {
        if (unit.isHero())
            return GlobalConfigReader.getInstance().hero_search_order;
        var info = unit.getMonsterInfo();
        debuger.assert(info != null, $"策划的锅！！这个野怪{unit.id}没有配置稀有度");
        return info.searchOrder;
    }

    private static bool canBeHit(BattleUnit unit) => !unit.isDead() && !unit.ability.hasAbility(ABILITY_TYPE.AT_VOID);

    private static VInt distance(BattleUnit a, BattleUnit b) => (a.location.position - b.location.position).magnitude;
}
