/*
 * Refunds the base cost from the origin skill's info on entry, without looking at what was really
 * paid. The cost type sends it to mp, hp or a hero's bags, and other types return nothing.
 */
using brav.vrk.item;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Gives back the base cost of the origin skill.</summary>
[Record]
public partial class RestoreCost : SkillTemplateLogic
{
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (skill.getOriginInfo() is not { } origin)
            return;

        uint cost = origin.getInfo().baseCostValue;
        switch ((SKILL_COST_TYPE)origin.getInfo().baseCostType)
        {
            case SKILL_COST_TYPE.SCT_MP:
                unit.attribute.mp += cost;
                break;
            case SKILL_COST_TYPE.SCT_HP:
                unit.attribute.hp += cost;
                break;
            // A unit without bags, a cost of 0 or a missing item id ends here without creating an
            // item.
            case SKILL_COST_TYPE.SCT_ITEM when unit.isHero() && cost > 0 && origin.getConsumeItem() != 0:
                returnItems(unit, origin.getConsumeItem(), cost);
                break;
        }
    }

    /// <summary>What the bags have no room for falls to the ground.</summary>
    private static void returnItems(BattleUnit hero, int itemID, uint count)
    {
        if (ItemManager.createItem(itemID, hero.getBattle().randomGenerator) is not { } item)
            return;
        item.count = count;
        // Either code means that the bags took the item. With any other, it is dropped at the
        // hero's position.
        if (hero.asHero().bag.putItemIntoBag(item, BagControl.ANY_BAG) is not (BagControl.BagErrorCode.OK or BagControl.BagErrorCode.PileOK))
            ItemDrop.dropItem(hero, item, hero.location.position);
    }
}
