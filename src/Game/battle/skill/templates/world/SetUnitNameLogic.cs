namespace brav.vrk.battle.logic.skill.templates;

/// <summary>In the lobby, gives all units of a unit's kind the name of another kind for the rest of the battle.</summary>
[Record]
public partial class SetUnitNameLogic : SkillTemplateLogic
{
    [RowOf<UnitInfo>] public uint id;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (skill.getBattle().floor.isLobby() && UnitReader.getInstance().getItem(id) is { } namesake)
            skill.getBattle().unitPool.rename(unit.id, namesake.name);
    }
}
