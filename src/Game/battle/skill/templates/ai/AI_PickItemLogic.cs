/*
 * On entering a pet, sends the item unit found under targetItem to the hero that created the pet,
 * then removes its handle from the battle's waiting list.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Lets a pet send a dropped item flying to its hero.</summary>
[Record]
public partial class AI_PickItemLogic : SkillTemplateLogic
{
    public SKILL_TARGET targetItem;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (skill.getUnit(targetItem) is not { type: (byte)UNIT_TYPE.HT_ITEM } item)
            return;
        // The lookup isn't recursive: if the pet's creator is itself no hero, nothing is fetched.
        if (unit.camp.getCreater(recursively: false) is not { } hero || !hero.isHero())
        {
            debuger.error("{0} has no hero to fetch an item for", unit.ToString());
            return;
        }

        ItemDrop.flyTo(item, hero);
        skill.getBattle().autoPickItem.waitingItemList.Remove(item.handle);
    }
}
