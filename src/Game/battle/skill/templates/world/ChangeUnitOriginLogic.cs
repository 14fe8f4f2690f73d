namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Turns a unit into another kind, with that kind's attributes.</summary>
[Record]
public partial class ChangeUnitOriginLogic : SkillTemplateLogic
{
    [RowOf<UnitInfo>] public uint id;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (UnitReader.getInstance().getItem(id) == null)
        {
            debuger.error("{0} can't turn into the missing unit {1}", unit.ToString(), id);
            return;
        }
        bool wasInMap = unit.location.isInMap;
        unit.location.leaveMap(); // frees the cells of the old size
        unit.id = id;
        unit.resetInfo();
        unit.location.resize(wasInMap);

        AttributeControl attribute = unit.attribute;
        attribute.reCalcBaseAttr(isFromBuff: false, useCombine: true);
        attribute.speed = attribute.baseAttribute.moveSpeed;
        attribute.rotateSpeed = attribute.baseAttribute.rotateSpeed;
        attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.MOVE_SPEED, 0, 0);
        attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.ROTATE_SPEED, 0, 0);
        skill.addLog(data, $"set unit attribute of new unit id:{id}");
        unit.addLog("set unit attribute of new unit id:{0}", id);
    }
}
