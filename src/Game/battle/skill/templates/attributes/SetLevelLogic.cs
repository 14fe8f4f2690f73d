/*
 * Sets the level again on each run, skips units that aren't heroes, and doesn't restore the old
 * level.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Sets a hero's level.</summary>
[Record]
public partial class SetLevelLogic : SkillTemplateLogic
{
    public ushort level;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (unit.isHero())
            unit.attribute.setLevel(level);
    }
}
