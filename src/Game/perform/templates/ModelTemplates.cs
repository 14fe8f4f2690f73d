using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.common;
using brav.vrk.battle.perform.utils;

namespace brav.vrk.battle.perform.skill.templates;

// Changes of visibility go through the unit's task queue, so they wait for a model that is still loading.

[Record]
public partial class ChangeModelVisible : SkillTemplatePerform
{
    public bool visible;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) =>
        unit.pbuControl?.addTask(PerformTask.get().setChangeModelVisible(unit, visible));
}

[Record]
public partial class ChangeModelPartVisible : SkillTemplatePerform
{
    public string partName = "";
    public bool visible;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) =>
        unit.pbuControl?.addTask(PerformTask.get().setChangePartVisible(unit, partName, visible));
}

[Record]
public partial class ChangeModelSlotVisible : SkillTemplatePerform
{
    public Perform_AvatarControl.AvatarSlotType slotType;
    public bool visible;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) =>
        unit.pbuControl?.addTask(PerformTask.get().setChangeSlotVisible(unit, (byte)slotType, visible));
}

/// <summary>Hides the model, or one part of it, while it runs.</summary>
[Record]
public partial class HideModelDuration : SkillTemplatePerform
{
    /// <summary>Empty for the whole model.</summary>
    public string partName = "";

    public override void buildData(SkillTemplate data) => data.body.performInited = false;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit) => setHidden(data, unit, true);

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit) => setHidden(data, unit, false);

    private void setHidden(SkillTemplate data, BattleUnit unit, bool hidden)
    {
        if (data.body.performInited == hidden || unit.pbuControl is not { } queue)
            return;
        data.body.performInited = hidden;
        queue.addTask(string.IsNullOrEmpty(partName)
            ? PerformTask.get().setChangeModelVisible(unit, !hidden)
            : PerformTask.get().setChangePartVisible(unit, partName, !hidden));
    }
}

/// <summary>Scales a rigid part of the model, in thousandths.</summary>
[Record]
public partial class ChangeModePartScale : SkillTemplatePerform
{
    public string partName = "";
    public int scale;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) =>
        unit.pgoControl?.setPartialTransformScale(partName, Thousandths.toFloat(scale));
}

/// <summary>Stretches the model along its axes, in thousandths.</summary>
[Record]
public partial class ChangeModelAxisScale : SkillTemplatePerform
{
    public int x;
    public int y;
    public int z;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) =>
        unit.pgoControl?.setAxisScale(Thousandths.toFloat(x), Thousandths.toFloat(y), Thousandths.toFloat(z));
}

/// <summary>Grows or shrinks the model to a scale, in thousandths, over the template's length.</summary>
[Record]
public partial class ChangeModelScaleInDuration : SkillTemplatePerform
{
    public int targetScale;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => data.body.startScale = unit.pgoControl?.getScale() ?? 1;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (length == 0 || unit.pgoControl is not { } visual)
            return;
        (float start, float end) = (data.body.startScale, Thousandths.toFloat(targetScale));
        // Clamped because a buff runs its templates past their length.
        visual.setScale(Math.Clamp(visual.getScale() + deltaTime * (end - start) / length, Math.Min(start, end), Math.Max(start, end)));
    }

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit) => unit.pgoControl?.setScale(Thousandths.toFloat(targetScale));
}

/// <summary>Makes a bone of another unit's model follow the limb that is the target. It is tried once.</summary>
[Record]
public partial class SetLimbBindingBoneLogic : SkillTemplatePerform
{
    public string bone = "";
    public SKILL_TARGET boneOwner;

    public override void buildData(SkillTemplate data) => data.body.performInited = false;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => bind(skill, data, unit);

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit) => bind(skill, data, unit);

    private void bind(Skill skill, SkillTemplate data, BattleUnit limb)
    {
        if (data.body.performInited || skill.getUnit(boneOwner) is not { } owner)
            return;
        data.body.performInited = true;
        if (owner.pgoControl?.getGameObject() is { } model && GameObjectUtils.getSocket(model, bone) is { } found)
            limb.getControl<Perform_LimbBindingBoneControl>()?.setBindingTarget(found);
    }
}
