using static ProtoC.UNIT_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Sets whether players can talk to an NPC.</summary>
[Record]
public partial class SetNPCDialogLogic : SkillTemplateLogic
{
    public bool canOpenNPCDialog;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if ((UNIT_TYPE)unit.type != HT_NPC)
            return;
        if (canOpenNPCDialog)
            unit.ability.removeForbidAbility(FORBID_ABILITY_TYPE.FAT_DIALOG);
        else
            unit.ability.forbidAbility(FORBID_ABILITY_TYPE.FAT_DIALOG);
    }
}
