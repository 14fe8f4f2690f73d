using brav.vrk.battle.logic.skill.templates;

namespace brav.vrk.battle.perform.skill.templates;

/// <summary>Starts another phase of the battle, which has its own music.</summary>
[Record]
public partial class ChangeBattlePhaseLogic : SkillTemplateLogic
{
    public int phase;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => unit.getBattle().phaseControl.phase = (byte)phase;
}

/// <summary>Gives a hero energy for its final skill.</summary>
[Record]
public partial class FinalSkillLogic : SkillTemplateLogic
{
    /// <summary>Stored in definition files, but unused.</summary>
    public int skillID;

    /// <summary>Also adds energy while the hero already holds a charge.</summary>
    public bool overChrage;

    public int addEnergy;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (!unit.isHero())
            return;
        FinalSkillControl finalSkill = unit.asHero().finalSkill;
        if (overChrage ? addEnergy >= 1 : finalSkill.count <= 0)
            finalSkill.addEnergy(addEnergy);
        else if (!overChrage)
            debuger.error("unOverChrage connot add energy When fianl skill count >=1 ");
    }
}

/// <summary>Puts a skill into the unit's final-skill slot.</summary>
[Record]
public partial class AddFinalSkillTemplate : SkillTemplateLogic
{
    [RowOf<SkillInfo>] public int skillID;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) =>
        unit.skill?.setSlot(SkillControl.FINAL_SKILL_SLOT_INDEX, (ushort)skillID, level: 1, SkillSlot.INVALID_INDEX, canReduplicate: false);
}

/// <summary>Starts a dialogue between a hero and another unit.</summary>
[Record]
public partial class OpenDialogue : SkillTemplateLogic
{
    [RowOf<DialogueInfo>] public int dialogueID;

    /// <summary>The dialogue partner; defaults to the template's target.</summary>
    public SKILL_TARGET dialogTarget = SKILL_TARGET.ST_INVALIDE;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (!unit.isHero() || skill.getUnit(dialogTarget == SKILL_TARGET.ST_INVALIDE ? target : dialogTarget) is not { } receiver)
            return;
        DialogueControl dialogue = unit.dialogueControl;
        dialogue.funcUseContext.sender = unit.handle;
        dialogue.funcUseContext.receiver = receiver.handle;
        dialogue.startDialogue((uint)dialogueID);
    }
}
