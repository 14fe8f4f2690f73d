namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Removes the buffs with an id or a tag, even those that can't be dispelled. 0 matches nothing.</summary>
[Record]
public partial class ClearBuffLogicByTag : SkillTemplateLogic
{
    [RowOf<BuffInfo>] public int buffID;
    [RowOf<SkillTagInfo>] public uint tagID;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (buffID != 0)
            unit.buff.removeBuff((uint)buffID);
        if (tagID != 0)
            unit.buff.removeBuffByTag(tagID);
    }
}
