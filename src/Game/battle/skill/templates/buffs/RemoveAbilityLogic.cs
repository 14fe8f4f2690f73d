/*
 * Removes the ability once, on entry, and doesn't give it back on exit. An id without a row is
 * only logged.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Removes an ability, whatever granted it.</summary>
[Record]
public partial class RemoveAbilityLogic : SkillTemplateLogic
{
    [RowOf<AbilityInfo>] public uint abilityID;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (AbilityReader.getInstance().getItem(abilityID) == null)
            skill.addLog(data, $"find ability:{abilityID} failed");
        else
            unit.ability.removeAbilityByID(abilityID);
    }
}
