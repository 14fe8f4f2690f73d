using System.Numerics;
using brav.vrk.common.etc;
using Engine;
using game.ui.common;
using game.ui.samples;
using LocalServer.Game;
using static game.ui.uidata.bag.BagUIData;
using static ProtoC;
using static ProtoC.EQUIP_SLOT_TYPE;
using static ProtoC.TUTORIAL_FLAG;

namespace Game.Tests.ui.screens.bag;

public sealed class BagTutorialTests() : BagScreenFixture(keepsOutfit: true)
{
    private const int PRACTICE_SWORD = 18, NOVICE_SWORD = 19, NOVICE_SHOES = 163; // generation rules

    [Fact]
    public void The_novice_floor_leads_through_all_its_steps()
    {
        goToFloor(0);
        forgetLessons(TF_NOVICE, TF_EQUIP_WEAPON, TF_EXCHANGE_WEAPON, TF_EQUIP_SHOES, TF_EXCHANGE_SKILL);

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

        forgetLessons(TF_EXCHANGE_SKILL, TF_BIND_EQUIPMENT); // an interrupted lesson must not hold back the altar's
        var (altar, shoes) = (spawn(SOUL_ALTAR), hero.equip.getEquip(EST_SHOES)!);
        shoes.isBind = true; // nothing is left to teach, so the player must be able to leave
        openBag(DetailType.SoulAltar, altar);
        step(5);
        Assert.False(UITutorial.hasTutorial());
        closeBag();

        shoes.isBind = false;
        openBag(DetailType.SoulAltar, altar);
        runUntil(UITutorial.hasTutorial);
        step(3);
        doubleTap(wornSlot(EST_SHOES));
        runUntil(UITutorial.hasTutorial);
        press(SCREEN + "SoulAltar/Commit");
        Assert.True(hero.equip.getEquip(EST_SHOES)!.isBind);
        closeBag();
        Assert.Null(screen);
    }

    [Fact]
    public void The_lessons_about_shoes_do_not_wait_for_a_weapon()
    {
        goToFloor(0);
        forgetLessons(TF_NOVICE, TF_EQUIP_WEAPON, TF_EXCHANGE_WEAPON, TF_EQUIP_SHOES, TF_EXCHANGE_SKILL);
        wearAsGuided(NOVICE_SHOES, EST_SHOES, TF_EQUIP_SHOES);
        runUntil(UITutorial.hasTutorial);
        tap(WINDOW + "TabButton/TabB_Skillinfo");
        runUntil(UITutorial.hasTutorial);
        step(3);
        var finger = TutorialFinger.find()!.Value;
        drag(finger.from, finger.to - finger.from);
        settle();
        Assert.True(hero.asHero().tutorialControl.hasFlag(TF_EXCHANGE_SKILL));
        Assert.Equal((byte)EST_SHOES, hero.skill.getSlot(3)!.equipSlotIndex);
    }

    [Fact]
    public void Loot_that_does_not_fit_into_the_bag_completes_no_lesson()
    {
        goToFloor(0);
        forgetLessons(TF_NOVICE, TF_PICK_WEAPON_1);
        RewardBagItem.rewardItem(hero, server.Items.CreateEquipment(PRACTICE_SWORD), hero.location.position);
        while (!hero.asHero().bag.isFull(1))
            loot(SampleItems.SmallBag);

        var drop = units.Last(unit => unit.type == (byte)UNIT_TYPE.HT_ITEM).handle;
        act(ActionType.AT_PICK_ITEM, new() { pickItem = new() { itemUnitList = [drop] } });
        Assert.False(hero.asHero().tutorialControl.hasFlag(TF_PICK_WEAPON_1));
    }

    [Fact]
    public void The_first_floor_guides_to_its_reward_even_in_another_bag()
    {
        give(new Slot(BAG_TYPE.BT_BAGLIST, 1), SampleItems.SmallBag);
        goToFloor(1);
        forgetLessons(TF_WEAR_NOVICE_EQUIP);
        hero.asHero().bag.putItem(server.Items.CreateEquipment(GlobalConfigReader.getInstance().novice_equip_generator), slot: 1);
        openBag();

        runUntil(UITutorial.hasTutorial);
        step(3);
        tap(WINDOW + "Bag/Bag_Bg/Bag_Grid/Bag (1)");
        dragAsGuided(bagSlot(0), wornSlot(EST_MAIN_WEAPON), TF_WEAR_NOVICE_EQUIP);
        closeBag();
        Assert.Null(screen);
    }

    [Theory]
    [InlineData(0, TF_EQUIP_WEAPON)]
    [InlineData(1, TF_WEAR_NOVICE_EQUIP)]
    public void The_finger_returns_after_a_drag_that_leads_nowhere(int floor, TUTORIAL_FLAG lesson)
    {
        goToFloor(floor);
        forgetLessons(TF_NOVICE, lesson);
        lootEquipment(GlobalConfigReader.getInstance().novice_equip_generator);
        openBag();
        foreach (var way in (Vector2[])[new(300, -250), new(7, 0)])
        {
            runUntil(UITutorial.hasTutorial);
            step(3);
            drag(TutorialFinger.find()!.Value.from, way);
            step(1);
        }
        runUntil(UITutorial.hasTutorial);
    }

    private void wearAsGuided(int ruleID, EQUIP_SLOT_TYPE slot, TUTORIAL_FLAG lesson)
    {
        lootEquipment(ruleID);
        openBag();
        dragAsGuided(bagSlot(hero.asHero().bag.findItemByGenerator(ruleID)!.pos), wornSlot(slot), lesson);
    }

    private void lootEquipment(int ruleID)
    {
        var loot = server.Items.CreateEquipment(ruleID);
        loot.isBind = false;
        hero.asHero().bag.putItemIntoBagEx(loot, BagControl.ANY_BAG);
    }

    private void dragAsGuided(Node source, Node target, TUTORIAL_FLAG lesson)
    {
        runUntil(UITutorial.hasTutorial);
        step(3);
        dragOnto(source, target);
        Assert.True(hero.asHero().tutorialControl.hasFlag(lesson), $"{lesson} wasn't completed.");
    }
}
