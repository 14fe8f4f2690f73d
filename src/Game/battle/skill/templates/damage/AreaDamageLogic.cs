using static ProtoC.ABILITY_TYPE;
using static ProtoC.UNIT_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Deals the damage in the use context to every enemy around a unit.</summary>
[Record]
public partial class AreaDamageLogic : SkillTemplateLogic
{
    private const int FETCH_LIMIT = 255;

    public int range; // in thousandths

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (skill.getUnit(SKILL_TARGET.ST_SELF) is not { } origin || unit.location.getCell() is not { } center)
            return;

        MapUnitFetcher.doFetch(origin, center, range / 1000 + 1, testFunc, FETCH_LIMIT, ignoreUnCollideUnit: false);
        using var _ = Pooled.takeList(out List<BattleUnit> victims);
        victims.AddRange(MapUnitFetcher.results); // scripts that the damage starts may fetch again

        foreach (BattleUnit victim in victims)
        {
            int taken = PlainDamage.deal(skill, origin, victim, skill.context.damage is 0 ? 1 : skill.context.damage, hidePerform: false);
            PlainDamage.findMeter(victim)?.addRealDamage(taken);
        }
    }

    /// <summary>Adds victims to the fetcher's results itself, so that a body and its limbs count once.</summary>
    private static bool testFunc(BattleUnit origin, BattleUnit unit)
    {
        BattleUnit victim = isVictim(origin, unit) ? unit.getLinkUnit() ?? unit : origin;
        if (victim != origin && !MapUnitFetcher.results.Contains(victim))
            MapUnitFetcher.results.Add(victim);
        return false;
    }

    private static bool isVictim(BattleUnit origin, BattleUnit unit) =>
        origin.camp.getCampRelation(unit) == CAMP_RELATION_TYPE.CRT_ENEMY
        && !unit.isDead()
        && (UNIT_TYPE)unit.type is not (HT_BULLET or HT_EVENT or HT_ITEM or HT_ALTAR_TAOISMCOMPASS or HT_SHADOW or HT_OBJECT
            or HT_TWO_SIDE_MECHANISM or HT_ZONGZI or HT_ALTAR_CURSE)
        && unit.ability.getAbilityValue(AT_VOID, 0, skill: null, autoReduce: false, context: null) <= 0;
}
