/*
 * Finds the hero's bottle by its item ID, checks its type and then changes skill, capacity and
 * content in that order.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Changes the skill, the capacity or the content of a hero's curse bottle.</summary>
[Record]
public partial class ChangeCurseBottleLogic : HeroTemplate
{
    private const int KEEP_SKILL = -1;

    [RowOf<SkillInfo>] public int skillID = KEEP_SKILL;
    public uint addCount;
    public uint addMaxCount;
    [RowOf<ItemInfo>] public uint curseBottleID;

    protected override void apply(Skill skill, BattleUnit hero)
    {
        if (hero.asHero().bag.findFirstItemByID(curseBottleID) is not { } item
            || (ITEM_TYPE)item.getInfo().type != ITEM_TYPE.IT_CURSEBOTTLE)
            return;

        Item.BODY.CurseBottle bottle = item.body.curseBottle;
        if (skillID != KEEP_SKILL)
            bottle.skillID = skillID;
        // Raised before the check for a full bottle: at 3 of 3, adding 1 to both gives 4 of 4 and
        // no error.
        bottle.maxCount += addMaxCount;
        if (addCount != 0 && bottle.count == bottle.maxCount)
            debuger.error("CurseBottle count over max");
        else
            bottle.count += addCount;
    }
}
