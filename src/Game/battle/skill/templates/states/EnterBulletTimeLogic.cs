/*
 * Keeps two counters in step, one for the whole skill pool and one for the unit. Being counts,
 * they let several templates overlap: after two entries, one leave still keeps the unit at 1.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Slows down all skills of a unit while it runs.</summary>
[Record]
public partial class EnterBulletTimeLogic : SkillTemplateLogic
{
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        skill.getBattle().skillPool.addBulletTimes(1);
        unit.skill.bulletTimes++;
    }

    public override void doLeave(Skill skill, SkillTemplate data) => leaveEnteredUnits(skill, data);

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        // Returning before either counter changes keeps both paired.
        if (unit.skill.bulletTimes == 0)
        {
            debuger.error("{0} leaves bullet time without having entered it", unit.ToString());
            return;
        }
        skill.getBattle().skillPool.addBulletTimes(-1);
        unit.skill.bulletTimes--;
    }
}
