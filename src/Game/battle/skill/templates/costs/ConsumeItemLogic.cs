namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Takes items out of a hero's bags, or as many as there are.</summary>
[Record]
public partial class ConsumeItemLogic : HeroTemplate
{
    [RowOf<ItemInfo>] public int itemid;
    public int count;

    protected override void apply(Skill skill, BattleUnit hero) => hero.asHero().bag.costItem((uint)itemid, count);
}
