using System.Numerics;
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.common;
using Engine;
using Engine.Graphics;
using Engine.Stage;

namespace brav.vrk.battle.perform.skill.templates;

/// <summary>Shows an effect at a fixed place of the world.</summary>
[Record]
public partial class PlayParticleWorldSpace : SkillTemplatePerform
{
    public string assetPath = "";

    // In seconds, unlike those of the other effect templates.
    public int stopEmitDelay;
    public int invisibleDelay;

    public int yawRot;
    public VInt3 position; // in thousandths
    public int scale; // in thousandths

    public override void buildData(SkillTemplate data) => (data.body.playParticleWorldSpaceData ??= new()).particles.Clear();

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (data.body.playParticleWorldSpaceData is not { } state)
            return;
        Node effect = unit.getBattle().resourceControl.loadAsync(assetPath).getProxy();
        effect.WorldPosition = Thousandths.toVector(position);
        effect.LocalAngles = new Vector3(0, yawRot, 0);
        effect.LocalScale = new Vector3(Thousandths.toFloat(scale));
        state.particles.Add(effect);
    }

    /// <summary>Not the per-unit overload, which is skipped once the unit is gone and would leak the effect.</summary>
    public override void doLeave(Skill skill, SkillTemplate data)
    {
        if (data.body.playParticleWorldSpaceData is not { } state)
            return;
        foreach (Node effect in state.particles)
            ParticleReaper.Attach(effect, stopEmitDelay, invisibleDelay, effect.Destroy);
        state.particles.Clear();
    }
}

/// <summary>Plays an animation inside an effect that the unit already shows.</summary>
[Record]
public partial class PlayParticleAnimation : SkillTemplatePerform
{
    public string particleName = "";
    public string animationName = "";

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.getBattle().frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_BUILD)
            return;
        ParticleItem? effect = unit.pgoControl?.findParticleItem(particleName)
            ?? unit.getControl<Perform_BuffVfxControl>()?.findBuffParticleItem(particleName);
        effect?.particle?.GetBelow<Animator>()?.Play(animationName);
    }
}

/// <summary>Shows a ring at the unit that closes as a buff runs out.</summary>
[Record]
public partial class BuffLifeShow : SkillTemplatePerform
{
    public string vfxPath = "";
    [RowOf<BuffInfo>] public int buffid;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        BuffLifeShowData state = data.body.buffLifeShowData ??= new();
        if (!state.inited)
        {
            state.inited = true;
            state.particle = unit.getBattle().resourceControl.load(vfxPath);
            state.particle?.SetLocalPlace(Place.Identity);
            state.particle_material = state.particle?.GetBelow<Renderer>()?.Material;
        }
        if (state.particle is not { } ring)
            return;

        ring.Active = unit.avatarControl?.isVisibleByCamera() == true;
        if (!ring.Active)
            return;
        ring.WorldPosition = unit.pgoControl!.getPosition2();
        if (unit.buff.findBuff((uint)buffid) is { body.buff.lifeTime: > 0 } buff)
            state.particle_material?.Set(MaterialProperty.RingAngle, (float)buff.getTime() / buff.body.buff.lifeTime);
    }

    /// <summary>Not the per-unit overload, which is skipped once the unit is gone and would leak the ring.</summary>
    public override void doLeave(Skill skill, SkillTemplate data)
    {
        if (data.body.buffLifeShowData is not { } state)
            return;
        state.particle?.Destroy();
        (state.inited, state.particle, state.particle_material) = (false, null, null);
    }
}
