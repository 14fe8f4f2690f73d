using brav.vrk.battle.logic.ability;
using brav.vrk.battle.logic.collide;
using static ProtoC.ABILITY_TYPE;
using static ProtoC.UNIT_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Sweeps a shape around a unit and hands everything in it to a filter.</summary>
[Record]
public partial class HitLogic : SkillTemplateLogic
{
    private const int PASSES_ALL = byte.MaxValue;

    /// <summary>The running skill, while its sweep for bullets lasts.</summary>
    private static Skill? g_catchBulletSkill;

    public Collider collider = new();
    public UnitFilter fliter = new();
    public Metronome metronome = new(); // has no effect; use a Metronome component

    public override void buildData(SkillTemplate data)
    {
        data.type = (byte)TEMPLATE_TYPE.STT_HIT;
        data.body.hit ??= new() { collideParam = new CollideParam() };
        data.body.hit.init = false;
        data.body.hit.collideParam.reset();
        data.body.hit.collideParam.body.clearSizes();
    }

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        SkillTemplate.BODY.Hit state = data.body.hit;
        if (!state.init)
        {
            if (!collider.initParam(skill, ref state.collideParam, unit))
                return;
            state.collideParam.mask = CollideControl.mergeMask(-1, COLLIDE_MASK.CM_HIGHWALL, 0);
            state.init = true;
        }
        collider.doCollide(skill, data, unit, fliter, state.collideParam, findUnitCheck(skill, data) ?? ingoreWall);

        if (getCatcher(unit).ability.findAbilityByType(AT_BULLET_CATCH, autoReduce: false, skill) == null)
            return;
        Skill? outer = g_catchBulletSkill;
        g_catchBulletSkill = skill;
        collider.doCollide(skill, data, unit, fliter, state.collideParam, tryCatchBullet);
        g_catchBulletSkill = outer;
    }

    private CollideVel.CheckFunc? findUnitCheck(Skill skill, SkillTemplate data)
    {
        for (var i = 0; i < m_components?.Count; i++)
        {
            if (m_components[i].getUnitCheckFunc() is not { } check)
                continue;
            m_components[i].setData(skill, data);
            return check;
        }
        return null;
    }

    public static bool ingoreWall(BattleUnit tested, BattleUnit hitter) =>
        !CollideVel.isWall(tested, hitter)
        && tested.location != null
        && (tested.location.blockCell || (UNIT_TYPE)tested.type is HT_HERO or HT_WILDLING or HT_LIMB);

    /// <summary>Makes enemy bullets in the shape behave as if they had struck a wall. Never reports a hit.</summary>
    private static bool tryCatchBullet(BattleUnit tested, BattleUnit hitter)
    {
        if (!tested.isBullet())
            return false;
        int wallsLeft = CollideControl.getMaskValue(tested.collider.param.mask, COLLIDE_MASK.CM_HIGHWALL);
        if (wallsLeft == PASSES_ALL || tested.camp.getCampRelation(hitter) != CAMP_RELATION_TYPE.CRT_ENEMY || !canCatch(hitter, tested))
            return false;

        ProtoC.CollideInfo hit = ClassObjectPool<ProtoC.CollideInfo>.getInstance().get();
        hit.collidePosition = hit.stopPosition = tested.location.position;
        hit.normal = tested.location.forward;
        hit.target = Wall.Instance.handle;
        tested.collider.collides.Add(hit);
        if (wallsLeft < 2)
            tested.collider.param.maxDistance = VInt.Zero;
        return false;
    }

    private static bool canCatch(BattleUnit hitter, BattleUnit bullet)
    {
        using var _ = Pooled.take(out AbilityContext context);
        context.attacker = hitter;
        context.defender = bullet;
        context.skill = bullet.getBattle().skillPool.findActiveObject(bullet.camp.createSkill);
        return getCatcher(hitter).ability.getAbilityValue(AT_BULLET_CATCH, 0, g_catchBulletSkill, autoReduce: true, context) >= -1;
    }

    private static BattleUnit getCatcher(BattleUnit hitter) => hitter.camp.getCreater(recursively: true) ?? hitter;
}
