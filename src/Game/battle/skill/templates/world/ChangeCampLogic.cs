namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Makes a unit change sides.</summary>
[Record]
public partial class ChangeCampLogic : SkillTemplateLogic
{
    public CAMP_TYPE camp;
    public SKILL_TARGET owner; // for the player camp: a unit of the player whose side is joined
    public bool notChangeMaterial;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (camp is CAMP_TYPE.CT_NEUTRAL or CAMP_TYPE.CT_MONSTER)
            unit.camp.join(camp, characterID: 0, notChangeMaterial: false);
        else if (camp == CAMP_TYPE.CT_PLAYER && skill.getUnit(owner)?.camp is { type: (byte)CAMP_TYPE.CT_PLAYER } side)
            unit.camp.join(camp, side.getCharacterID(), notChangeMaterial);
    }
}
