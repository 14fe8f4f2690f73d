/*
 * Hands the amount that CureTemplate has read and varied straight to onCureMP, with no attribute
 * shares added.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Restores mana.</summary>
[Record]
public partial class CureMPLogic : CureTemplate
{
    protected override void cure(Skill skill, SkillParamInfo param, BattleUnit unit, int amount) => unit.attribute.onCureMP(amount);
}
