/*
 * Takes the anchor unit as the source, or else a placeholder at the cast position, and passes the
 * rule and current floor on; without a source nothing drops.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Generates a piece of bound equipment and drops it.</summary>
[Record]
public partial class RewardBindEquipLogic : DropTemplate
{
    [RowOf<EquipGenerateRuleInfo>] public uint generaterID;
    public SKILL_TARGET anchorUnit;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (findSource(skill, anchorUnit) is { } source)
            RewardVel.doBindEquipReward(generaterID, skill.getBattle().floor.currentFloor, unit, source);
    }
}
