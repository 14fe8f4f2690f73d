namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Gives a hero a random amount of gold, divided by the size of its team.</summary>
[Record]
public partial class ChangeMoneyLogic : SkillTemplateLogic
{
    public int lowerBound;
    public int upperBound;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (lowerBound < 0 || upperBound < lowerBound)
            return;
        int amount = skill.getBattle().randomGenerator.getNextRandomNumber(lowerBound, upperBound);
        if (unit.isHero())
            unit.asHero().moneyControl.change(amount.over(unit.asHero().team.getTeam()?.members.Count ?? 1));
    }
}
