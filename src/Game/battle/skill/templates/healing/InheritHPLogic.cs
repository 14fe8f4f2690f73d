namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Restores a unit's hit points from a stored percentage, and stores its own for this floor or the next.</summary>
[Record]
public partial class InheritHPLogic : SkillTemplateLogic
{
    [RowOf<UnitInfo>] public uint unitID; // whose stored percentage is restored; 0 for none
    public bool saveCurrent;
    public bool saveNext;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        BattleContinueControl store = skill.getBattle().continueControl;
        if (unitID != 0 && store.findUnitHpInfo(unitID) is { } stored)
        {
            unit.attribute.hp = Math.Max(1, unit.attribute.getTotalHp() * stored.hp / 100);
            skill.addLog(data, $"set {unit} hp = {unit.attribute.hp}");
        }

        var percent = (int)unit.attribute.getHpPercent();
        if (saveCurrent)
        {
            store.setCurrentUnitHpInfo(unit.id, percent);
            skill.addLog(data, $"save current hp info: {unit.id} hp = {percent}");
        }
        if (saveNext)
        {
            store.setNextUnitHpInfo(unit.id, percent);
            skill.addLog(data, $"save next hp info: {unit.id} hp = {percent}");
        }
    }
}
