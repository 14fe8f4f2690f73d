/*
 * Templates that change a unit's look in two steps: the stance goes to its animation control, and
 * the model change is announced through ChangeModelEvent. The demon form uses a forced stance and
 * the super layer, and DeTransformDemon clears that stance again. None of them reverts anything on
 * leaving.
 */
using brav.vrk.battle.logic.e;
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.common;

namespace brav.vrk.battle.perform.skill.templates;

/// <summary>Shows the unit as a demon.</summary>
[Record]
public partial class TransformDemon : SkillTemplateLogic
{
    [RowOf<UnitInfo>] public int demonID;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        // An unknown ID leaves both stance and model as they are.
        if (UnitReader.getInstance().getItem((uint)demonID) is not { } demon)
            return;
        unit.animation?.setForceBlendParam(demon.modelCombineInfo.blendParam);
        ChangeModelEvent.fireEvent(unit, demon, positive: true, Perform_AvatarControl.SUPER_LAYER);
    }
}

/// <summary>Ends the demon form.</summary>
[Record]
public partial class DeTransformDemon : SkillTemplateLogic
{
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        unit.animation?.clearForceBlendParam();
        ChangeModelEvent.fireEvent(unit, demonInfo: null, positive: false, Perform_AvatarControl.BASE_LAYER);
    }
}

/// <summary>Gives the unit the parts and the stance of another kind of unit.</summary>
[Record]
public partial class ChangeAvatar : SkillTemplateLogic
{
    [RowOf<UnitInfo>] public int unitID;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        UnitInfo? info = UnitReader.getInstance().getItem((uint)unitID);
        // Fired before the checks, so the event goes out even for an unknown ID or a unit without
        // an animation control.
        ChangeModelEvent.fireEvent(unit, info, positive: true, Perform_AvatarControl.BASE_LAYER);
        if (info == null || unit.animation is not { } animation)
            return;
        animation.modelID = info.id;
        animation.setBlendParameter(info.modelCombineInfo.blendParam);
    }
}
