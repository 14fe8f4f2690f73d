namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Like <see cref="CureLogic"/>, but the unit's share comes from its base attribute, without buffs.</summary>
[Record]
public partial class CureLogic2 : CureLogic
{
    protected override long getTargetShare(SkillParamInfo param, BattleUnit unit, int layer) =>
        param.getAttributeType(SkillParamInfo.TARGET_SHARE, layer) is >= 0 and < BATTLE_ATTRIBUTE_TYPE.END and { } type
            ? unit.attribute.baseAttribute.refresh(unit.attribute, type) * param.getValue(SkillParamInfo.TARGET_SHARE + 1, layer) / 100
            : 0;
}
