using brav.ui;
using brav.vrk.handbook;
using brav.vrk.handbook.command;
using brav.vrk.item;
using brav.vrk.item.command;
using brav.vrk.talent.command;
using Engine.Widgets;
using game.ui.common;
using LocalServer.Game.Conversations;
using static ProtoC;

namespace Game.Tests.game.progression;

public sealed class TalentTests : ClientFixture
{
    private const int WARDEN_SWORD_RULE = 3;
    private const int RARE_SWORD_RULE = 5;
    private const uint WARDEN_SWORD = 1001;
    private const uint WARDEN_SWORD_ENTRY = 2;
    private const int WARDEN_HELMET_RULE = 122;
    private const uint WARDEN_HELMET = 1122;
    private const uint WARDEN_HELMET_ENTRY = 21;
    private const int TALENT_STONE = 32001;
    private const int TREE_STONE = 32002;
    private const uint KEEN = 101, BURNING = 102, DRAINING = 109;
    private const string BOOK = UIPaths.HANDBOOK + "/";
    private const string TALENTS = UIPaths.TALENT + "/";
    private const string COMMON_POINTS = TALENTS + "LeftUIGroup/TalentCount/TongyongCount";
    private const string FIRST_TREE = TALENTS + "LeftUIGroup/Tabs/ScrollView/grid/Tree (0)";
    private const string FIRST_TALENT = TALENTS + "bg/DetailItembg/view/red/Talent (0)";
    private const string FIRST_OFFERING = TALENTS + "Pray/bg2/DetailItembg/grid/Reward_item (0)/icon";

    [Fact]
    public void An_unlocked_entry_fills_the_bar_and_its_equipment_can_be_prayed_with()
    {
        enterCamp();
        give(ItemManager.createItemByGenerater(WARDEN_SWORD_RULE, battle.randomGenerator)!);
        var physique = hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.PHYSIQUE);
        open(UIPaths.HANDBOOK);
        tap(BOOK + "Entries/List/View/Grid/Row (0)/Cell (1)"); // after the starting sword
        runSeconds(1);
        Assert.True(account.handbookControl.checkIsUnlockByItemID(WARDEN_SWORD));
        Assert.Equal("0/50", text(BOOK + "Level/Exp"));
        Assert.True(hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.PHYSIQUE) > physique);

        giveUpFirstOffering();
        Assert.EndsWith("1", text(COMMON_POINTS));
        Assert.Equal((0, 1), (hero.asHero().bag.getItemSum(WARDEN_SWORD), character.prayControl.getCountByID(WARDEN_SWORD)));
        Assert.Equal(character.item.version, hero.itemVersion);
    }

    [Fact]
    public void The_handbook_previews_the_next_level_and_tries_on_every_entry()
    {
        enterCamp();
        open(UIPaths.HANDBOOK);
        tap(BOOK + "Level/Next");
        Assert.Matches("^下一等级可获得：\n.*2", text(BOOK + "Level/Popup/Label"));
        tap(BOOK + "Level/Popup/Collide");

        foreach (var tab in node(BOOK + "Entries/Tabs").Children)
        {
            tap(tab);
            step(2);
            var cells = node(BOOK + "Entries/List/View/Grid").Children.SelectMany(static row => row.Children);
            var entries = cells.Where(static cell => cell.ActiveInTree && !cell.Need("notice").Active).ToList();
            Assert.NotEmpty(entries);
            foreach (var cell in entries)
            {
                tap(cell);
                step(2);
                Assert.True(tipScreen.FindBelow("HandBookTips")!.ActiveInTree);
            }
        }
    }

    [Fact]
    public void The_handbook_keeps_its_tab_and_filter_while_the_talents_are_open()
    {
        enterCamp();
        open(UIPaths.HANDBOOK);
        tap(BOOK + "Entries/Tabs/Armor");
        tap(BOOK + "Entries/Filters/Armor/Type (2)");
        var helmets = shownIcons();

        press(BOOK + "Talent");
        press(TALENTS + "RightUIGroup/Close_Button");
        Assert.Equal(helmets, shownIcons());

        static string[] shownIcons() =>
        [
            .. node(BOOK + "Entries/List/View/Grid").Children.SelectMany(static row => row.Children)
                .Where(static cell => cell.ActiveInTree).Select(static cell => cell.Need<Sprite>("icon").SpriteName),
        ];
    }

    [Fact]
    public void A_special_prayer_takes_a_stone_but_no_other_equipment()
    {
        enterWithUnlockedSword();
        Item stones = ItemManager.createItem(TREE_STONE, battle.randomGenerator)!;
        give(stones);
        open(UIPaths.TALENT);
        tap(FIRST_TREE);
        tap(FIRST_TREE);
        runSeconds(0.5f);
        tap(TALENTS + "LeftUIGroup/TalentCount/DuiyingCount/specialAdd");
        step(2);
        tap(TALENTS + "Pray/Tabs/ScrollView/grid/Equipment (1)");
        doubleTap(node(TALENTS + "Pray/bg2/DetailItembg/grid/Reward_item (1)/icon"));
        Assert.False(node(TALENTS + "Pray/bg2/DetailItembg/grid/Reward_item (1)/selected").Active);

        doubleTap(node(FIRST_OFFERING));
        tap(TALENTS + "Pray/bg1/PrayButton");
        step(2);
        confirm();
        runSeconds(2);
        Assert.EndsWith("(1/5)", node(TALENTS + "Pray/Tabs/ScrollView/grid/Equipment (1)").GetBelow<Label>()!.Text);
        Assert.Equal((0, 1), (hero.asHero().bag.getItemSum(TREE_STONE), hero.asHero().bag.getItemSum(WARDEN_SWORD)));
    }

    [Fact]
    public void A_talent_stone_spares_equipment_that_belongs_to_no_tree()
    {
        enterWithUnlocked(WARDEN_HELMET_RULE, WARDEN_HELMET_ENTRY);
        give(ItemManager.createItem(TALENT_STONE, battle.randomGenerator)!);
        open(UIPaths.TALENT);
        tap(COMMON_POINTS + "/commonAdd");
        tap(TALENTS + "Pray/bg2/tab/Armor");
        dragOfferingIntoSlot();
        tap(TALENTS + "Pray/bg1/PrayButton");
        tap(TALENTS + "Pray/Tip/Button/CommitItem");
        runSeconds(2);
        Assert.EndsWith("1", text(COMMON_POINTS));
        Assert.Equal((0, 1), (hero.asHero().bag.getItemSum(TALENT_STONE), hero.asHero().bag.getItemSum(WARDEN_HELMET)));
    }

    [Fact]
    public void Spent_equipment_leaves_its_place_empty_so_that_no_tap_hits_its_neighbour()
    {
        enterWithUnlockedSword();
        give(ItemManager.createItemByGenerater(WARDEN_SWORD_RULE, battle.randomGenerator)!);
        giveUpFirstOffering();
        Assert.Equal([false, true], node(FIRST_OFFERING).Parent!.Parent!.Children.Take(2).Select(static cell => cell.Active));

        tap(TALENTS + "Pray/bg2/tab/Armor");
        tap(TALENTS + "Pray/bg2/tab/Weapon");
        Assert.True(node(FIRST_OFFERING).ActiveInTree);
    }

    [Fact]
    public void An_item_locked_while_the_panel_is_open_cannot_be_offered()
    {
        enterWithUnlockedSword();
        open(UIPaths.TALENT);
        tap(COMMON_POINTS + "/commonAdd");
        Item sword = hero.asHero().bag.findFirstItemByID(WARDEN_SWORD)!;
        foreach (bool isLocked in (bool[])[true, false])
        {
            run(new LockEquipCommand(new(sword), isLocked));
            doubleTap(node(FIRST_OFFERING));
            Assert.Equal(!isLocked, node(FIRST_OFFERING).Parent!.Need("selected").Active);
        }
    }

    [Fact]
    public void The_fifth_prayer_feeds_the_tree_and_a_sixth_is_refused()
    {
        enterCamp();
        Item stones = ItemManager.createItem(TREE_STONE, battle.randomGenerator)!;
        stones.count = 6;
        give(stones);
        for (var i = 0; i < 6; i++)
        {
            var stone = new ChosenItem(hero.asHero().bag.findFirstItemByID(TREE_STONE)!);
            run(new StartPrayCommand(new PrayUseItemCommand(WARDEN_SWORD, equip: null, stone), stone));
        }
        Assert.Equal((4, 1), (character.prayControl.getTotalCommonPoint(), character.prayControl.getTotalPointByTreeID(1)));
        Assert.Equal(1, hero.asHero().bag.getItemSum(TREE_STONE));
    }

    [Fact]
    public void Talents_unlock_their_links_apply_and_are_refunded()
    {
        enterWithPoints();
        long before = strength;
        open(UIPaths.TALENT);
        tap(FIRST_TREE);
        tap(FIRST_TREE);
        runSeconds(0.5f);
        tap(FIRST_TALENT);
        raiseShownTalent();
        Assert.False(isFirstLineLit());
        server.Distance.RoundTrip = new(300, 300);
        tap(tipScreen.FindBelow("TalentTips")!.FindBelow("levelUp")!);
        tap(tipScreen.FindBelow("TalentTips")!.Need("close"));
        settle();
        Assert.Equal((true, false), (isFirstLineLit(), tipScreen.FindBelow("TalentTips")!.Active));
        Assert.Equal(before, strength);

        press(TALENTS + "Select");
        Assert.Equal(before + 4, strength);

        tap(TALENTS + "Reset");
        step();
        confirm();
        Assert.Equal((before, 1u), (strength, hero.asHero().talent.getActiveTreeID()));
        Assert.EndsWith("4", text(COMMON_POINTS));

        static bool isFirstLineLit() => node(TALENTS + "bg/DetailItembg/view/LineGroup").Children[0].Find("dark_star_00_line")!.Active;
    }

    [Theory]
    [InlineData(1, 9, BATTLE_ATTRIBUTE_TYPE.FLAME_DMG_INCREASE, BURNING, KEEN)]
    [InlineData(2, 16, BATTLE_ATTRIBUTE_TYPE.FLASH_DMG_INCREASE, DRAINING)]
    [InlineData(3, 26, BATTLE_ATTRIBUTE_TYPE.DARK_DMG_INCREASE, KEEN, BURNING, DRAINING)]
    public void A_mastery_gives_more_to_a_hero_with_its_affixes(byte tree, uint mastery, BATTLE_ATTRIBUTE_TYPE bonus, params uint[] affixes)
    {
        enterCamp();
        goToFloor(1); // in the camp, the talents that the character really has come back
        hero.asHero().talent.load(tree, [new() { treeID = tree, talentID = mastery, level = 1 }], []);
        hero.asHero().talent.setAllDuty();
        step(10);
        hero.attribute.setDuty();
        step(10);
        long before = hero.attribute.getRunAttribute(bonus);
        foreach (uint affix in affixes)
            carrySword(RARE_SWORD_RULE, affix);
        foreach (uint affix in affixes)
        {
            Assert.Equal(before, hero.attribute.getRunAttribute(bonus));
            carrySword(WARDEN_SWORD_RULE, affix);
        }

        Assert.InRange(hero.attribute.getRunAttribute(bonus) - before, 5000, 8000);

        void carrySword(int rule, uint affix)
        {
            Item sword = ItemManager.createItemByGenerater(rule, battle.randomGenerator)!;
            sword.body.equip.randomAffixList = [new() { affixID = affix, level = 4, data = new() { detailType = byte.MaxValue } }];
            hero.asHero().bag.putItemIntoBagEx(sword, BagControl.ANY_BAG);
            hero.attribute.setDuty();
            step(10);
        }
    }

    [Fact]
    public void The_server_refuses_unearned_talents_and_restores_the_others_on_sign_in()
    {
        enterWithPoints();
        run(new TalentLvUpCommand(1, 2)); // lacks its prerequisite
        run(new TalentLvUpCommand(2, 11)); // in a locked tree
        run(new SelectTreeCommand(0));
        for (var i = 0; i < 5; i++)
            run(new TalentLvUpCommand(1, 1));
        long learned = strength;

        reenterCamp();
        var talents = character.talentControl;
        Assert.Equal((4, 0, 0), (talents.getLevelByID(1, 1), talents.getLevelByID(1, 2), talents.getLevelByID(2, 11)));
        Assert.Equal((0, 0, learned), (talents.selectedTreeIndex, talents.getLeftCommonPoint(), strength));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_hero_is_guided_from_the_first_prayer_to_the_first_talent(bool isDoubleTapping)
    {
        enterCamp();
        TutorialControl lessons = hero.asHero().tutorialControl;
        TUTORIAL_FLAG[] flags = [TUTORIAL_FLAG.TF_TALENT_UNLOCK, TUTORIAL_FLAG.TF_TALENT_PRAY, TUTORIAL_FLAG.TF_TALENT_ADD_POINT];
        forgetLessons(flags);
        open(UIPaths.HANDBOOK);
        followGuide(() => tap(BOOK + "Talent"));
        followGuide(() => tap(COMMON_POINTS + "/commonAdd"));
        followGuide(isDoubleTapping ? doubleTapOffering : dragOfferingIntoSlot);
        followGuide(() => tap(TALENTS + "Pray/bg1/PrayButton"));
        followGuide(confirm);
        runSeconds(2);
        followGuide(() => tap(FIRST_TREE));
        followGuide(() => tap(FIRST_TREE));
        followGuide(() => tap(FIRST_TALENT));
        followGuide(raiseShownTalent);
        Assert.All(flags, flag => Assert.True(lessons.hasFlag(flag)));
        Assert.False(UITutorial.hasTutorial());
    }

    [Fact]
    public void A_lesson_whose_prayer_is_refused_gives_way_to_ordinary_prayers()
    {
        enterWithUnlockedSword();
        forgetLessons(TUTORIAL_FLAG.TF_TALENT_PRAY, TUTORIAL_FLAG.TF_TALENT_ADD_POINT);
        refuse(CS_PRAYGUIDE_REQ, times: int.MaxValue);
        open(UIPaths.TALENT);
        followGuide(() => tap(COMMON_POINTS + "/commonAdd"));
        followGuide(dragOfferingIntoSlot);
        followGuide(() => tap(TALENTS + "Pray/bg1/PrayButton"));
        followGuide(confirm);
        runSeconds(1);
        Assert.False(UITutorial.hasTutorial());

        dragOfferingIntoSlot();
        tap(TALENTS + "Pray/bg1/PrayButton");
        tap(TALENTS + "Pray/Tip/Button/CommitEquip");
        runSeconds(2);
        Assert.Equal(1, character.prayControl.getCountByID(WARDEN_SWORD));
    }

    private void followGuide(System.Action touchTarget)
    {
        step(3);
        runUntil(UITutorial.hasTutorial);
        touchTarget();
    }

    private void give(Item item)
    {
        item.isBind = true;
        arrange(player => player.Inventory.Add(item));
    }

    private void enterWithUnlockedSword() => enterWithUnlocked(WARDEN_SWORD_RULE, WARDEN_SWORD_ENTRY);

    private void enterWithUnlocked(int rule, uint entry)
    {
        enterCamp();
        give(ItemManager.createItemByGenerater(rule, battle.randomGenerator)!);
        arrange(player => player.User.Section<HandBook>().words = [HandBookControl.getBit(entry)]);
        run(new LoadHandBookCommand());
    }

    private void enterWithPoints()
    {
        enterCamp();
        arrange(player =>
        {
            player.Section<Prayers>().counts.Add(new PrayData { itemID = WARDEN_SWORD, count = 5 });
            player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_MCASH, 50);
        });
        run(new LoadPrayCountCommand());
    }

    private void giveUpFirstOffering()
    {
        open(UIPaths.TALENT);
        tap(COMMON_POINTS + "/commonAdd");
        dragOfferingIntoSlot();
        tap(TALENTS + "Pray/bg1/PrayButton");
        tap(TALENTS + "Pray/Tip/Button/CommitEquip");
        runSeconds(2);
    }

    private void doubleTapOffering() => doubleTap(node(FIRST_OFFERING));

    private void dragOfferingIntoSlot() => dragOnto(node(FIRST_OFFERING), node(TALENTS + "Pray/bg1/PraySlot"));

    private void raiseShownTalent()
    {
        step(2);
        press(tipScreen.FindBelow("TalentTips")!.FindBelow("levelUp")!);
    }
}
