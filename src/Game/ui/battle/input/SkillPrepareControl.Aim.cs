using brav.setting;
using brav.vrk.battle.perform.input;
using game.ui.common.joystick;
using game.ui.compnents;
using static ProtoC.SKILL_PREPARE_TYPE;

namespace brav.vrk.battle.perform.skill;

// Where the prepared skill points, and how the indicator shows that.
public sealed partial class SkillPrepareControl
{
    private Handle m_target = Handle.INVALID;
    private VInt3 m_skillDir;
    private VInt3 m_skillPos;

    /// <summary>Rounding can make a direction longer than 1, and actions with such a direction are refused.</summary>
    public VInt3 getSkillDir() => VInt3.Min(m_skillDir, VInt3.one);

    public VInt3 getSkillPos() => m_skillPos;

    public BattleUnit? getCurSelectedTarget() => getOwner().unitPool.findActiveObject(m_target);

    private void showAim()
    {
        if (skillAt(m_prepareSkillSlotIndex) is not { } skill)
            return;
        var stick = buttons[m_prepareSkillSlotIndex].stick;
        if (stick.getStickDeltaPosPercent() <= InputCommandBuilder.DEAD_ZONE)
            setPressSkillDirection(skill);
        else
            setSkillDirection(skill, stick);
    }

    /// <summary>Shows the aim while the button's stick rests.</summary>
    private void setPressSkillDirection(SkillInfo skill)
    {
        switch ((SKILL_PREPARE_TYPE)skill.skillPrepareType)
        {
            case SPT_NORMAL_TARGET:
                m_compoment.showTarget(getCurSelectedTarget());
                break;
            case SPT_NORMAL_DIRECTION or SPT_MOVE_DIRECTION:
                m_compoment.pointArrows(headingOf(m_skillDir));
                break;
        }
    }

    /// <summary>Aims with the button's stick.</summary>
    private void setSkillDirection(SkillInfo skill, Stick stick)
    {
        var heading = stick.getStickAngle();
        var direction = LocationControl.getDirFromAngle(heading);
        switch ((SKILL_PREPARE_TYPE)skill.skillPrepareType)
        {
            case SPT_NORMAL_TARGET:
                m_compoment.pointSector(heading, new AimShape(skill).width);
                m_target = selectTargetInSector(skill, direction);
                m_compoment.showTarget(getCurSelectedTarget());
                break;
            case SPT_CIRCLE_RANGE:
                m_compoment.setOffset(direction.AsEngineVector3() * stick.getStickDeltaPosPercent() * skill.skillPrepareRange);
                break;
            case SPT_NORMAL_DIRECTION or SPT_MOVE_DIRECTION:
                m_compoment.pointArrows(heading);
                break;
        }
    }

    private void prepareSkillDireciton(SkillInfo skill, BattleUnit hero, bool doSelect)
    {
        if (doSelect && GameSetting.AutoaimEnable)
        {
            autoSelectTarget(skill, hero);
            return;
        }

        m_skillDir = hero.location.forward;
        if (skill.skillPrepareType == (byte)SPT_NORMAL_TARGET)
        {
            m_compoment.pointSector(headingOf(m_skillDir), new AimShape(skill).width);
            if (doSelect)
                m_target = selectTargetInSector(skill, m_skillDir);
        }
        else
        {
            m_compoment.pointArrows(headingOf(m_skillDir));
        }

        if (skill.skillPrepareType == (byte)SPT_CIRCLE_RANGE)
            m_skillPos = hero.location.position + VInt3.FromEngineVector3_carefully(m_compoment.offset);
    }

    /// <summary>Selects the best enemy in the sector that the indicator shows.</summary>
    private Handle selectTargetInSector(SkillInfo skill, VInt3 direction)
    {
        var shape = new AimShape(skill);
        return selectTarget(direction, toUnits(shape.length), (long)shape.width)?.handle ?? Handle.INVALID;
    }

    /// <summary>Returns degrees clockwise from the world's z axis, as a stick's angle is.</summary>
    private static float headingOf(VInt3 direction) =>
        float.RadiansToDegrees(MathF.Atan2(direction.x.AsFloat(), direction.z.AsFloat()));

    private static VInt toUnits(uint thousandths) => (long)thousandths * VInt.EN3;
}
