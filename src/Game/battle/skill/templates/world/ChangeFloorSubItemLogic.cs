namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Sets the sub-level of an endless challenge and records it as passed for every hero.</summary>
[Record]
public partial class ChangeFloorSubItemLogic : SkillTemplateLogic
{
    public int subItem;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        Battle battle = skill.getBattle();
        skill.addLog(data, $"change floor subItem {battle.floor.subItem} to {subItem}");
        battle.floor.subItem = (byte)subItem;
        foreach (BattleUnit hero in battle.unitPool)
            if (hero.isHero())
                hero.asHero().passControl.passFloorSubItem(unit);
    }
}
