using Engine;
using game.ui.common;
using static game.ui.uidata.bag.BagUIData;
using static ProtoC;
using static ProtoC.EQUIP_SLOT_TYPE;
using static ProtoC.TUTORIAL_FLAG;

public sealed class BagTutorialTests() : BagScreenFixture(keepsOutfit: true)
{
    private const int PRACTICE_SWORD = 18, NOVICE_SWORD = 19, NOVICE_SHOES = 163; // generation rules

    [Fact]
    public void The_novice_floor_leads_a_new_character_through_weapons_shoes_and_a_skill()
    {
        goToFloor(0);
        foreach (var flag in (TUTORIAL_FLAG[])[TF_NOVICE, TF_EQUIP_WEAPON, TF_EXCHANGE_WEAPON, TF_EQUIP_SHOES, TF_EXCHANGE_SKILL])
            hero.body.hero.tutorialControl.flagMask &= ~TutorialControl.setTutorialMask(flag, 0);

        wearAsGuided(PRACTICE_SWORD, EST_MAIN_WEAPON, TF_EQUIP_WEAPON);
        closeBag();
        wearAsGuided(NOVICE_SWORD, EST_MAIN_WEAPON, TF_EXCHANGE_WEAPON);
        closeBag();
        wearAsGuided(NOVICE_SHOES, EST_SHOES, TF_EQUIP_SHOES);

        runUntil(UITutorial.hasTutorial);
        tap(WINDOW + "TabButton/TabB_Skillinfo");
        Assert.Equal(Tab.Skill, screen!.m_currTab);
        dragAsGuided(node(WINDOW + "Tabs/Skill/Grid/EquipSkillInfo (3)"), node(SCREEN + "Normal/SkillSlots/Grid/Slot (3)"), TF_EXCHANGE_SKILL);
        closeBag();
        Assert.Null(screen);
    }

    private void wearAsGuided(int ruleID, EQUIP_SLOT_TYPE slot, TUTORIAL_FLAG lesson)
    {
        var loot = server.Items.CreateEquipment(ruleID);
        loot.isBind = false;
        hero.body.hero.bag.putItemIntoBagEx(loot, BagControl.ANY_BAG);
        openBag();
        dragAsGuided(bagSlot(hero.body.hero.bag.findItemByGenerator(ruleID)!.pos), wornSlot(slot), lesson);
    }

    private void dragAsGuided(Node source, Node target, TUTORIAL_FLAG lesson)
    {
        runUntil(UITutorial.hasTutorial);
        step(3);
        dragOnto(source, target);
        Assert.True(hero.body.hero.tutorialControl.hasFlag(lesson), $"{lesson} wasn't completed.");
    }
}
