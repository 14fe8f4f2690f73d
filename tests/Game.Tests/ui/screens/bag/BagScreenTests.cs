using brav.conf;
using brav.ui;
using brav.vrk.common.etc;
using Engine;
using Engine.Widgets;
using game.ui.common;
using LocalServer.Game;
using static game.ui.uidata.bag.BagUIData;
using static ProtoC;
using static ProtoC.EQUIP_SLOT_TYPE;
using static SampleItems;

namespace Game.Tests.ui.screens.bag;

public sealed class BagScreenTests : BagScreenFixture
{
    [Fact]
    public void A_two_handed_sword_dragged_over_sword_and_shield_sends_both_to_the_bag()
    {
        give(Slot.Worn(EST_MAIN_WEAPON), WardenSword);
        give(Slot.Worn(EST_ASSISTANT_WEAPON), WardenShield);
        give(Slot.InBag(0, 5), Greatsword);
        openBag();

        dragOnto(bagSlot(5), wornSlot(EST_MAIN_WEAPON));

        Assert.Equal<uint?>([Greatsword, null, WardenShield, WardenSword], [worn(EST_MAIN_WEAPON), worn(EST_ASSISTANT_WEAPON), bagItem(0)?.id, bagItem(5)?.id]);
        Assert.Equal(ItemReader.getInstance().getItem(WardenShield)!.icon, bagSlot(0).Need<Sprite>("icon").SpriteName);
        Assert.False(wornSlot(EST_ASSISTANT_WEAPON).Need<Sprite>("icon").Enabled);
        Assert.Contains(node(WINDOW + "Tabs/Attr/RoleAttackInfo").shownTexts(), row => row.Contains('↑') || row.Contains('↓'));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Items_move_by_drag_and_by_double_tap(bool onAFloor)
    {
        give(Slot.InBag(0, 0), WardenShield);
        give(Slot.InBag(0, 1), SmallBag);
        give(Slot.InBag(0, 2), IronOre, 7);
        if (onAFloor)
            goToFloor(2);
        openBag();

        doubleTap(bagSlot(0));
        Assert.Equal((uint)WardenShield, worn(EST_ASSISTANT_WEAPON));
        doubleTap(wornSlot(EST_ASSISTANT_WEAPON));
        dragOnto(bagSlot(0), bagSlot(9));
        Assert.Equal((null, (uint)WardenShield), (worn(EST_ASSISTANT_WEAPON), bagItem(9)?.id));

        doubleTap(bagSlot(1));
        Assert.Empty(tipScreen.shownTexts());
        var secondBag = node(WINDOW + "Bag/Bag_Bg/Bag_Grid/Bag (1)");
        dragOnto(bagSlot(2), secondBag);
        tap(secondBag);
        Assert.Equal("7", bagSlot(0).Need<Label>("label").Text);
        Assert.Equal((true, false), (bagSlot(15).Active, bagSlot(16).Active));
    }

    [Fact]
    public void On_a_floor_potions_are_binned_and_skills_and_potions_go_on_the_bars()
    {
        give(Slot.Worn(EST_MAIN_WEAPON), KnightSword);
        goToFloor(2);
        loot(Potion, 5);
        openBag();

        dragOnto(bagSlot(0), node(WINDOW + "Bin"));
        tap(WINDOW + "Tips/DivideTips/Info/Num/Num_Add");
        press(WINDOW + "Tips/DivideTips/Button/Commit");
        Assert.Equal(3u, bagItem(0)!.count);

        tap(bagSlot(0));
        press(SCREEN + "Normal/ItemQuickUse/Grid/Slot (3)");
        Assert.Equal((uint)Potion, hero.asHero().bag.getItemQuickUseSlot(3)!.itemID);
        Assert.Equal("3", text(SCREEN + "Normal/ItemQuickUse/Grid/Slot (3)/label"));

        tap(WINDOW + "TabButton/TabB_Skillinfo");
        tap(WINDOW + "Tabs/Skill/Grid/EquipSkillInfo (0)");
        press(SCREEN + "Normal/SkillSlots/Grid/Slot (3)");
        Assert.Equal(hero.equip.getEquipSkills().GetAt(0).Key, hero.skill.getSlot(3)!.id);
        tap(WINDOW + "Tabs/Skill/Grid/EquipSkillInfo (1)");
        press(SCREEN + "Normal/SkillSlots/Grid/Slot (3)");
        Assert.Equal(hero.equip.getEquipSkills().GetAt(1).Key, hero.skill.getSlot(3)!.id);
        Assert.Empty(tipScreen.shownTexts());
    }

    [Fact]
    public void The_open_bag_shows_what_a_skill_uses_up_and_what_is_picked_up()
    {
        goToFloor(2);
        loot(TreasureMap);
        loot(Potion);
        openBag();
        tap(bagSlot(1));
        press(SCREEN + "Normal/ItemQuickUse/Grid/Slot (3)");

        doubleTap(bagSlot(0));
        tap(bagSlot(0));
        Assert.NotEmpty(tipScreen.shownTexts());
        runUntil(static () => owned(TreasureMap) == 0);
        loot(Potion, 2);
        step(2);

        Assert.False(bagSlot(0).Need<Sprite>("icon").Enabled);
        Assert.Empty(tipScreen.shownTexts());
        Assert.Equal(("3", "3"), (bagSlot(1).Need<Label>("label").Text, text(SCREEN + "Normal/ItemQuickUse/Grid/Slot (3)/label")));
    }

    [Fact]
    public void A_tip_stays_when_another_item_is_used_up()
    {
        goToFloor(2);
        loot(TreasureMap);
        loot(Potion);
        openBag();

        doubleTap(bagSlot(0));
        tap(bagSlot(1));
        runUntil(static () => owned(TreasureMap) == 0);
        step(2);

        Assert.NotEmpty(tipScreen.shownTexts());
    }

    [Fact]
    public void A_double_tap_brings_a_skill_back_from_the_closed_fifth_slot()
    {
        const uint FIFTH_SPELL = 163;
        give(Slot.Worn(EST_MAIN_WEAPON), KnightSword);
        goToFloor(2);
        hero.ability.addAbilityByGm(FIFTH_SPELL);
        EquipedSkill skill = hero.equip.getEquipSkills().GetAt(0).Value[0];
        var (id, level, source) = (skill.id, skill.level, skill.equipSlotIndex);
        act(ActionType.AT_EQUIP_SKILL, new() { equipSkill = new() { slotIndex = 4, skillID = id, skillLevel = level, equipSlotIndex = source } });
        hero.ability.removeAbilityByID(FIFTH_SPELL);
        Assert.DoesNotContain(id, hero.skill.getSlotSkillIDList());

        openBag();
        tap(WINDOW + "TabButton/TabB_Skillinfo");
        doubleTap(node(WINDOW + "Tabs/Skill/Grid/EquipSkillInfo (0)"));

        Assert.Contains(id, hero.skill.getSlotSkillIDList());
    }

    [Fact]
    public void Only_the_piece_that_was_bound_at_an_altar_comes_home()
    {
        const int BOOTS = 1151;
        goToFloor(2);
        loot(BOOTS);
        loot(WardenShield);
        openBag();
        doubleTap(bagSlot(0));
        closeBag();

        var altar = spawn(SOUL_ALTAR);
        openBag(DetailType.SoulAltar, altar);
        dragOnto(wornSlot(EST_SHOES), node(SCREEN + "SoulAltar/SoulSlot"));
        Assert.Equal(1, altar.pgoControl!.getGameObject()!.FindBelow("Equip")!.ChildCount);
        tap(SCREEN + "SoulAltar/Commit");
        runUntil(() => node(SCREEN + "SoulAltar/SoulSlot").Need<Sprite>("bind").Enabled);
        doubleTap(bagSlot(1)); // the altar is used up
        Assert.Equal(0, altar.pgoControl.getGameObject()!.FindBelow("Equip")!.ChildCount);
        closeBag();
        goHome();

        Assert.Equal(((uint)BOOTS, null), (worn(EST_SHOES), bagItem(1)));
    }

    [Fact]
    public void A_fiend_cannot_change_equipment_and_has_no_skill_tab()
    {
        give(Slot.Worn(EST_MAIN_WEAPON), KnightSword);
        give(Slot.InBag(0, 0), WardenShield);
        goToFloor(2);
        hero.buff.tryAdd((uint)GlobalConfigReader.getInstance().magic_gas_change, level: 1);
        runUntil(() => BattleUIUtils.isFiend(hero));
        openBag();

        doubleTap(bagSlot(0));
        dragOnto(bagSlot(0), wornSlot(EST_ASSISTANT_WEAPON));
        doubleTap(wornSlot(EST_MAIN_WEAPON));
        dragOnto(wornSlot(EST_MAIN_WEAPON), bagSlot(3));

        Assert.Equal(((uint)KnightSword, null), (worn(EST_MAIN_WEAPON), worn(EST_ASSISTANT_WEAPON)));
        Assert.False(screen!.getTabButton(Tab.Skill).Active);
    }

    [Fact]
    public void Holding_an_add_button_spends_all_points_and_no_more()
    {
        goToFloor(2);
        hero.asHero().attributeIncrease.point = 5;
        var before = hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.STRENGTH);
        openBag();
        var button = node(WINDOW + "Tabs/Attr/RoleBaseInfo/Grid/Strinfo/Str_AddButtom");

        point(centreOf(button));
        runSeconds(3);
        point(centreOf(button), isDown: false);
        settle();

        Assert.Equal(before + 5, hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.STRENGTH));
        Assert.False(button.Active);
    }

    [Fact]
    public void A_bound_stack_is_binned_whole_after_a_question()
    {
        give(Slot.InBag(0, 0), IronOre, 5);
        openBag();
        dragOnto(bagSlot(0), node(WINDOW + "Bin"));
        Assert.NotNull(bagItem(0));
        confirm();
        Assert.Null(stored(player => player.Inventory.Find(Slot.InBag(0, 0))));
        Assert.False(bagSlot(0).Need<Sprite>("icon").Enabled);
    }

    [Fact]
    public void The_first_opening_plays_the_guide_and_then_points_at_a_weapon()
    {
        Preferences.Remove(GuideFlag.BAG_GUIDE_ATTR);
        Preferences.Remove(GuideFlag.BAG_GUIDE_WEAPON);
        give(Slot.InBag(0, 3), KnightSword);
        openBag();

        closeBag(); // the guide takes this tap
        step(20);
        tap(WINDOW + "Tabs/Attr/Guide/Steps/Points");
        runUntil(() => node(WINDOW + "Tabs/Attr/Guide/Steps/Changes").Active);
        tap(WINDOW + "Tabs/Attr/Guide/Steps/Changes");
        runUntil(() => Config.hasGuided(GuideFlag.BAG_GUIDE_ATTR));
        Assert.True(node(WINDOW + "Tabs/WeaponWeakGuide").ActiveInTree);

        doubleTap(bagSlot(3));
        Assert.False(node(WINDOW + "Tabs/WeaponWeakGuide").Active);
        Assert.True(Config.hasGuided(GuideFlag.BAG_GUIDE_ATTR) && Config.hasGuided(GuideFlag.BAG_GUIDE_WEAPON));
    }

    [Fact]
    public void A_hint_whose_screen_was_closed_holds_back_no_other_and_starts_over()
    {
        const string WAREHOUSE_HINT = SCREEN + "WareHouse/Bag_Bg/Guide/Steps";
        Preferences.Remove(GuideFlag.BAG_GUIDE_WAREHOUSE);
        Preferences.Remove(GuideFlag.BAG_GUIDE_ATTR);
        foreach (var (detail, hints) in ((DetailType, string)[])[
            (DetailType.WareHouse, WAREHOUSE_HINT), (DetailType.Normal, WINDOW + "Tabs/Attr/Guide/Steps"), (DetailType.WareHouse, WAREHOUSE_HINT)])
        {
            openBag(detail);
            runUntil(() => node(hints).Children.First().ActiveInTree);
            UIModule.getInstance().close(UIPaths.BAG);
            step(2);
        }
    }

    [Fact]
    public void The_same_bag_and_tab_are_open_after_the_rename_screen()
    {
        const int RENAME_CARD = 2801;
        give(Slot.InBag(0, 0), SmallBag);
        openBag();
        doubleTap(bagSlot(0));
        arrange(player => player.Inventory.Put(Slot.InBag(1, 0), server.Items.Create(RENAME_CARD)));
        tap(WINDOW + "TabButton/TabB_Skillinfo");
        tap(WINDOW + "Bag/Bag_Bg/Bag_Grid/Bag (1)");
        doubleTap(bagSlot(0));
        press(UIPaths.SWAP_NAME + "/bg/NoButton");
        Assert.Equal((1, Tab.Skill), (screen!.getCurrBagIndex(), screen.m_currTab));
    }

    [Fact]
    public void The_screen_closes_when_the_hero_dies()
    {
        goToFloor(2);
        openBag();
        hero.attribute.dead(attacker: null, skill: null);
        runUntil(() => screen == null);
    }

    [Fact]
    public void The_screen_closes_when_its_altar_is_gone()
    {
        goToFloor(2);
        var altar = spawn(SOUL_ALTAR);
        openBag(DetailType.SoulAltar, altar);
        remove(altar);
        runUntil(() => screen == null);
    }
}
