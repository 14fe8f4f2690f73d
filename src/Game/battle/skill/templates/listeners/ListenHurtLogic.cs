/*
 * Passes each wanted hit on with its damage and the id of the attacking skill, which startScript
 * uses as the origin while it starts a script.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Reacts to the hits that a unit takes.</summary>
[Record]
public partial class ListenHurtLogic : StatisticsListener
{
    public LISTEN_CRTICAL_TYPE crtical;
    public UnitFilter filter = new();

    protected override STATISTICS_TYPE recordType => STATISTICS_TYPE.ST_HURT;

    protected override bool handle(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit, StatisticsInfo record)
    {
        StatisticsInfo.BODY.Hurt hit = record.body.hurt;
        if (matches(crtical, hit.isCrtical) && skill.getBattle().unitPool.findActiveObject(hit.attacker) is { } attacker)
            react(skill, data, deltaTime, filter, new Occurrence(unit, attacker) { damage = hit.damage, skillID = hit.skillID });
        return true;
    }

    /// <summary>The script inherits this skill's context, but has the attacker's skill as its origin.</summary>
    protected override void startScript(Skill skill, string path, SkillUseContext context, in Occurrence occurrence)
    {
        // Copied first, because the base call then overwrites the targets and the damage.
        context.copyFrom(skill.context);
        (ushort originID, SkillInfoEx? origin) = (skill.originID, skill.getOriginInfo());
        skill.setOrigin(occurrence.skillID);
        base.startScript(skill, path, context, occurrence);
        // The skill goes on running after this, so its own id and origin info are both put back.
        skill.originID = originID;
        skill.setOriginInfo(origin);
    }
}
