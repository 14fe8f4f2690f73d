using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.common;
using Engine;
using Engine.Graphics;

namespace brav.vrk.battle.perform.skill.templates;

/// <summary>Gives the unit a coloured rim light while it runs.</summary>
[Record]
public partial class ChangeFresnelAdv : SkillTemplatePerform
{
    public int alpha; // in thousandths
    public TemplateColor color = new();

    /// <summary>Sets the rim in every frame, because the model, or a part of it, may still be loading.</summary>
    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (unit.materialControl is not { } materials)
            return;
        materials.changeFloat(MaterialProperty.EffectRimOn, 1);
        materials.changeFloat(MaterialProperty.EffectRimAlpha, Thousandths.toFloat(alpha));
        materials.changeColor(MaterialProperty.EffectRimColor, color.toColor());
    }

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit) => unit.materialControl?.changeFloat(MaterialProperty.EffectRimOn, 0);
}

/// <summary>Raises a material property and lowers it again over the template's length, at the engine's speed rather than the skill's.</summary>
public abstract class MaterialPulse : SkillTemplatePerform
{
    protected abstract MaterialProperty property { get; }

    public override void buildData(SkillTemplate data) => data.body.pulseStartTime = null;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        data.body.pulseStartTime = World.Now;
        unit.materialControl?.changeFloat(property, 0);
    }

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (data.body.pulseStartTime is not { } start || length <= 0)
            return;
        // Clamped because the template may outlast its length, where the curves turn negative.
        unit.materialControl?.changeFloat(property, getValue(Math.Min((float)(World.Now - start) * 1000 / length, 1)));
    }

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit) => unit.materialControl?.changeFloat(property, 0);

    /// <param name="t">From 0 to 1.</param>
    protected abstract float getValue(float t);
}

/// <summary>Pulses the unit's rim light once.</summary>
[Record]
public partial class ChangeFresnelAlpha : MaterialPulse
{
    public int targetAlpha; // in thousandths

    protected override MaterialProperty property => MaterialProperty.RimPulse;

    protected override float getValue(float t) => Thousandths.toFloat(targetAlpha) * MathF.Sin(t * MathF.PI);
}

/// <summary>Makes the whole unit flash, as when it is hit.</summary>
[Record]
public partial class FlashEffect : MaterialPulse
{
    public int emissionEndValue; // in thousandths

    protected override MaterialProperty property => MaterialProperty.Emission;

    protected override float getValue(float t) => Thousandths.toFloat(emissionEndValue) * 4 * t * (1 - t);
}

/// <summary>Covers the target in an overlay material while it runs.</summary>
public abstract class MaterialLook : SkillTemplatePerform
{
    public override void buildData(SkillTemplate data) => data.body.materialLook?.changeRequest = null;

    public override bool doEnter(Skill skill, SkillTemplate data)
    {
        apply(skill, data);
        return true;
    }

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit) => apply(skill, data);

    public override void doLeave(Skill skill, SkillTemplate data)
    {
        skill.getUnit(target)?.materialControl?.rmvChangeRequest(data.body.materialLook?.changeRequest);
        buildData(data);
    }

    protected abstract MaterialChangeRequest fill(MaterialChangeRequest request);

    private void apply(Skill skill, SkillTemplate data)
    {
        MaterialLookData look = data.body.materialLook ??= new();
        if (look.changeRequest != null || skill.getUnit(target) is not { materialControl: { } materials } unit)
            return;
        if (getRoutineCount(skill, data, unit) < 1)
            return;
        look.changeRequest = fill(materials.getChangeRequest());
        materials.addChangeRequest(look.changeRequest);
    }
}

[Record]
public partial class PlayFrozenEffect : MaterialLook
{
    protected override MaterialChangeRequest fill(MaterialChangeRequest request) => MaterialChangeRequest.createFrozen(request);
}

[Record]
public partial class PlayPatrifyEffect : MaterialLook
{
    /// <summary>How far the unit turns to stone, in thousandths.</summary>
    public int ratio;

    protected override MaterialChangeRequest fill(MaterialChangeRequest request) =>
        MaterialChangeRequest.createPatrify(request, Thousandths.toFloat(ratio));
}
