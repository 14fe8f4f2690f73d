namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that change one attribute by the value of a parameter row while they run.</summary>
[Record]
public abstract partial class AttributeTemplate : SkillTemplateLogic
{
    [RowOf<SkillParamInfo>] public int paramID;
    public BATTLE_ATTRIBUTE_TYPE attributeType;
    public ATTRIBUTE_CHANGE_TYPE changeType;

    /// <param name="scalingUnit">Shares of its attributes are added to a flat change.</param>
    protected int calcValue(Skill skill, SkillParamInfo param, BattleUnit scalingUnit)
    {
        int value = param.getLeveledValue(skill);
        if (changeType != ATTRIBUTE_CHANGE_TYPE.ACT_VALUE)
            return value;
        return value + getShare(SkillParamInfo.FIRST_USER_SHARE) + getShare(SkillParamInfo.SECOND_USER_SHARE);

        int getShare(int list) => (int)param.getShare(scalingUnit, list, typeIndex: 0, getPercentIndex(skill, param, list + 1));
    }

    /// <summary>A list of percentages goes by layer if it has a value for the second one.</summary>
    protected virtual int getPercentIndex(Skill skill, SkillParamInfo param, int list) =>
        param.getValue(list, 1) != 0 ? skill.getLayerIndex() : 0;

    protected bool isSlow(int value) => attributeType == BATTLE_ATTRIBUTE_TYPE.MOVE_SPEED && value < 0;

    protected void apply(Skill skill, BattleUnit unit, int value)
    {
        if (changeType == ATTRIBUTE_CHANGE_TYPE.ACT_FIXEDVALUE)
            unit.attribute.setAttrFixValue(attributeType, value, skill);
        else
            addChange(unit, value);
    }

    protected void withdraw(Skill skill, BattleUnit unit, int value)
    {
        if (changeType == ATTRIBUTE_CHANGE_TYPE.ACT_FIXEDVALUE)
            unit.attribute.removeAttrFixValue(attributeType, skill, value); // by value: the skill may hold others too
        else
            addChange(unit, -value);
    }

    private void addChange(BattleUnit unit, int change)
    {
        if (changeType == ATTRIBUTE_CHANGE_TYPE.ACT_VALUE)
            unit.attribute.setAttrChange(attributeType, change, percent: 0);
        else if (changeType == ATTRIBUTE_CHANGE_TYPE.ACT_PERCENT)
            unit.attribute.setAttrChange(attributeType, value: 0, change);
    }
}
