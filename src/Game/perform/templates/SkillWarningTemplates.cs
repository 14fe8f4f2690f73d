/*
 * Places a warning shape on the ground and lets it grow while the template runs. doEnter gets the
 * warning from Perform_SkillWarning and keeps it in performData, doRoutine enlarges its sprite,
 * and doLeave gives it back. SkillWarningPerform2 reuses all this and, after each growth step,
 * moves or turns the same warning with the unit. A null performData means that there is no
 * warning, and both doRoutine methods then do nothing to it.
 */
using System.Numerics;
using brav.vrk.battle.perform.common;
using Engine;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Shows on the ground where a skill will hit. The inner shape grows to its full size over the warning time.</summary>
[Record]
public partial class SkillWarningPerform : SkillTemplatePerform
{
    public int warningTime; // in milliseconds
    public SkillWarning skillWarning = new();
    public VInt3 offset; // in thousandths: x to the unit's right, z ahead

    public override void buildData(SkillTemplate data)
    {
        data.type = (byte)TEMPLATE_TYPE.STT_SKILL_WARNING;
        data.body.skillWarning ??= new();
    }

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        doLeave(skill, data); // there is only one warning, even if the target is several units
        Vector3 forward = unit.location.forward.AsEngineVector3();
        Vector3 position = applyOffset(unit.location.position.AsEngineVector3(), forward);
        data.body.skillWarning.performData =
            skill.getBattle().getControl<Perform_SkillWarning>()?.addSkillWarning(skillWarning, position, forward);
    }

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (data.body.skillWarning.performData?.warningSprite is not { } sprite)
            return;

        // The part of the full size to add in this step. Math.Max avoids a division by zero; with
        // a warningTime of 0 the shape is full after the first step of at least 1 ms.
        float share = (float)deltaTime / Math.Max(1, warningTime);
        // The sprite's own size records the progress; no elapsed time is kept.
        var width = (int)sprite.Size.X;
        // Circles and sectors grow by radius, but the sprite is as wide as the diameter, hence the
        // halving and doubling. With a radius of 400 and a share of 0.25, a step adds 100 to the
        // radius and 200 to the width, up to 800. A rectangle grows in length only and has its
        // full height at once.
        sprite.Size = (SKILL_WARNING_TYPE)skillWarning.type switch
        {
            SKILL_WARNING_TYPE.CIRCLE or SKILL_WARNING_TYPE.SECTOR => new Vector2(2 * grow(width / 2, skillWarning.radius)),
            SKILL_WARNING_TYPE.RECTANGLE => new Vector2(grow(width, skillWarning.length), skillWarning.height),
            _ => sprite.Size,
        };

        int grow(int size, int fullSize) => Math.Min(size + (int)(share * fullSize), fullSize);
    }

    public override void doLeave(Skill skill, SkillTemplate data)
    {
        // When doEnter calls this for the first time, performData is still null and is passed on
        // as such.
        skill.getBattle().getControl<Perform_SkillWarning>()?.removeSkillWarning(data.body.skillWarning.performData);
        data.body.skillWarning.performData = null;
    }

    /// <summary>
    /// Expects a level forward of length 1, or the offset would be stretched. For forward (1, 0,
    /// 0), right is (0, 0, -1), so an offset of 1 to the right and 2 ahead shifts the position by
    /// (2, 0, -1).
    /// </summary>
    protected Vector3 applyOffset(Vector3 position, Vector3 forward)
    {
        Vector3 shift = (offset * VInt.EN3).AsEngineVector3();
        var right = new Vector3(forward.Z, 0, -forward.X);
        return position + right * shift.X + Vector3.UnitY * shift.Y + forward * shift.Z;
    }
}

/// <summary>A warning that follows its unit.</summary>
[Record]
public partial class SkillWarningPerform2 : SkillWarningPerform
{
    public bool followPosition;
    /// <summary>
    /// Matters only together with followPosition.
    /// </summary>
    public bool followRotation; // the offset turns with the unit
    public bool followDirection; // the shape turns with the unit

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        base.doRoutine(skill, data, deltaTime, unit);
        // The warning's node can be destroyed while performData still refers to it, so both are
        // checked.
        if (data.body.skillWarning.performData is not { } warning || !warning.warningGo.IsAlive()
            || unit.performLocationControl is not { } shown)
            return;

        // Follows the position and direction from performLocationControl, whereas doEnter placed
        // the warning by unit.location.
        Vector3 forward = shown.getPerformDirection().AsEngineVector3();
        // Without followRotation the offset keeps its first direction, so the warning doesn't
        // swing around a unit that turns.
        if (followPosition)
            warning.SetPosition(applyOffset(shown.getPerformPosition().AsEngineVector3(), followRotation ? forward : warning.startForward));
        if (followDirection)
            warning.SetForward(forward);
    }
}
