/*
 * Shows an effect on a unit's model and keeps trying until that succeeds. doEnter makes the first
 * attempt, and doRoutine repeats it as long as inited is false, which show changes only once it
 * has an effect. The effect is then owned either by the unit's visual, with autoDestroy, or by the
 * list in the template data, which doLeave removes. buildData has to run first, since the other
 * methods rely on the state it creates.
 */
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.common;
using brav.vrk.battle.perform.utils;

namespace brav.vrk.battle.perform.skill.templates;

/// <summary>Shows an effect at a unit or one of its sockets. See <see cref="ParticlePlacement"/> for the parameters.</summary>
[Record]
public partial class PlayParticle : SkillTemplatePerform
{
    public string assetPath = "";
    public int stopEmitDelay;
    public int invisibleDelay;
    public string socket = "";
    public bool followPos;
    public bool followRot;
    public bool followDir;

    /// <summary>The effect outlives the template and ends with its unit.</summary>
    public bool autoDestroy;

    public int yawRot;
    public VInt3 offset;

    /// <summary>In thousandths; 0 leaves the size unchanged.</summary>
    public int scale;

    /// <summary>If it names a unit, only that unit's player sees the effect.</summary>
    public SKILL_TARGET selfOnlyTarget = SKILL_TARGET.ST_INVALIDE;

    public override void buildData(SkillTemplate data)
    {
        data.type = (byte)TEMPLATE_TYPE.STT_PLAY_PARTICLE;
        data.body.playParticle ??= new();
        PlayParticleData state = data.body.playParticle.playParticleData ??= new();
        // Only forgets the effects; taking them off the screen is the task of doLeave.
        state.particleItemList.Clear();
        state.inited = false;
    }

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (canWork(skill))
            show(data.body.playParticle.playParticleData, unit);
    }

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (!data.body.playParticle.playParticleData.inited)
            doEnter(skill, data, unit);
    }

    public override void doLeave(Skill skill, SkillTemplate data)
    {
        PlayParticleData state = data.body.playParticle.playParticleData;
        // Effects shown with autoDestroy were never put in this list, so they stay.
        skill.getBattle().perform_particleControl?.removeParticles(state.particleItemList);
        state.inited = false;
    }

    private bool canWork(Skill skill)
    {
        // Tested again on each retry, so an effect held back by a nonzero bulletTimes can still
        // appear once that is 0. Templates with autoDestroy skip this test.
        if (!autoDestroy && skill.getUnit(SKILL_TARGET.ST_SELF)?.skill is { bulletTimes: not 0 })
            return false;
        return selfOnlyTarget == SKILL_TARGET.ST_INVALIDE || skill.getUnit(selfOnlyTarget)?.getPlayerID() == skill.getBattle().localPlayerID;
    }

    private void show(PlayParticleData state, BattleUnit unit)
    {
        // Leaves inited false when there is no model yet, so doRoutine tries again.
        if (unit.pgoControl is not { } visual || visual.getGameObject() is not { } model)
            return;
        // A unit that was spawned in this logic frame hasn't been placed yet.
        visual.setTransformPosition();
        // A scale of 1500 is passed as 1.5, and 0 as 1. The offset and both delays are passed on
        // as stored, without conversion.
        ParticleItem? effect = visual.showEffect(assetPath, new()
        {
            socket = GameObjectUtils.getSocket(model, socket),
            offset = offset,
            scale = scale == 0 ? 1 : Thousandths.toFloat(scale),
            yawRot = yawRot,
            followPos = followPos,
            followRot = followRot,
            followDir = followDir,
            stopEmitDelay = stopEmitDelay,
            invisibleDelay = invisibleDelay,
        });
        if (effect == null)
            return;
        // Exactly one owner gets the effect; adding it to both would let doLeave remove an effect
        // that should last as long as the unit.
        if (autoDestroy)
            visual.addParticleItem(effect);
        else
            state.particleItemList.Add(effect);
        state.inited = true;
    }
}
