namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Gives a unit in the lobby the defences that another kind of unit has on a floor, as a training dummy.</summary>
[Record]
public partial class ChangeUnitAttributeLogic : SkillTemplateLogic
{
    [RowOf<UnitInfo>] public uint id;
    public int floor;
    [NamedBy<DIFFICULTY_TYPE>] public byte difficulty;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (!skill.getBattle().floor.isLobby())
            return;
        unit.addLog("change unit attibute by id {0}", id);
        AttributeControl attribute = unit.attribute;
        attribute.imitate(id, (uint)floor, difficulty);
        unit.addLog("set hp to  {0}, armor = {1} flame resist = {2}", attribute.hp,
            attribute.baseAttribute.armor, attribute.baseAttribute.flameResist);
    }
}
