/*
 * Plays an account through a spell in which table rows are missing or changed, and checks that
 * nothing is lost. The constructor fills an account with one or more of many kinds of things and
 * tidies it. expectNothingLost then describes it, changes a table, lets the hero look at, use and
 * move what he has at home and on a floor, puts the rows back, and compares the description. Other
 * tests cover stacks that have become another type, and heroes who were on a floor or a challenge
 * that has gone.
 */
using brav.conf;
using brav.ui;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.skill.etc;
using brav.vrk.common.etc;
using brav.vrk.item.command;
using brav.vrk.mokuai;
using brav.vrk.mokuai.etc;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.mokuai;
using LocalServer.Game;
using LocalServer.Game.Conversations;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.BAG_TYPE;
using static SampleItems;
using Slot = LocalServer.Game.Slot;

namespace Game.Tests.game.account;

/// <summary>
/// An update can take away or change rows that an account still refers to. Its owner can play on, keeps everything, and has it as before
/// when the rows are back.
/// </summary>
public sealed class MissingRowTests : ClientFixture
{
    private const int CHIP = 3101;
    private const int CLOAK = 4;
    private const int YELLOW_CROSS = 4;
    private const uint FURNACE = 3;

    /// <summary>
    /// Both the description and the choice of rows to remove go through these, so a container left
    /// out here is neither compared nor made to lose its rows.
    /// </summary>
    private static readonly BAG_TYPE[] CONTAINERS = [BT_BAG, BT_EQUIP, BT_BAGLIST, BT_WAREHOUSE, BT_WAREHOUSEBAG, BT_AMULET, BT_CHIP];

    /// <summary>
    /// The index becomes the position in bag 1: the greatsword lies at 0, the potions at 2.
    /// </summary>
    private static readonly int[] CARRIED =
        [Greatsword, SmallBag, Potion, CampScroll, TreasureMap, Gift, CurseBottle, NetherStone, ChanceStone, TrialCloak];

    public MissingRowTests()
    {
        // Goes through the public fields by reflection, so a new guide is covered without a change
        // here.
        foreach (var guide in typeof(GuideFlag).GetFields())
            Config.setGuided(guide.Name);
        enterCamp();
        arrange(collect);
        reenterCamp();
        // Tidying can move things, so it is done before the first description. Later rounds of it
        // then don't show up as a difference.
        tidy();
    }

    [Theory]
    [InlineData(nameof(ItemInfo))]
    [InlineData(nameof(EquipGenerateRuleInfo))]
    [InlineData(nameof(AffixLevelInfo))]
    [InlineData(nameof(SkillInfo))]
    [InlineData(nameof(FashionInfo))]
    [InlineData(nameof(MokuaiInfo))]
    [InlineData(nameof(MokuaiGenerateInfo))]
    public void Missing_rows_take_nothing_from_an_account(string table) => expectNothingLost(() => removeRows(table));

    [Theory]
    [InlineData("stacks of one")]
    [InlineData("small bags")]
    [InlineData("only materials")]
    [InlineData("only potions")]
    [InlineData("equipment of higher levels")]
    [InlineData("affixes of level 1")]
    public void Changed_rows_take_nothing_from_an_account(string change) => expectNothingLost(() => changeRows(change));

    /// <summary>
    /// The argument makes the change when called and returns the action that undoes it. The account
    /// is described before the call, while the rows are still complete.
    /// </summary>
    private void expectNothingLost(Func<System.Action> changeTables)
    {
        var before = describe();
        var putBack = changeTables();
        // Tables are changed while the hero is in the camp; entering again makes the account load
        // with the changed rows.
        reenterCamp();
        tidy();
        lookAround();

        goToFloor(1);
        tidy();
        // ToArray takes the list before anything is used, since using items can change the bag
        // that is being gone through.
        foreach (var item in hero.asHero().bag.fetchItems(static item => !item.isKnown()).ToArray())
        {
            ItemGestures.use(item);
            settle();
        }
        // Tries to move everything from bag 0 to bag 1, known or not, to see that moving loses
        // nothing either.
        foreach (var item in hero.asHero().bag.fetchItems(static item => item.bagIndex == 0).ToArray())
            ItemGestures.moveToBag(hero, item, bagIndex: 1);
        settle();
        goHome();
        // The rows come back only when the hero is home, and the account is loaded once more, so
        // that the attributes are worked out from complete tables.
        putBack();
        reenterCamp();
        Assert.Equal(before, describe());
    }

    [Fact]
    public void Stacks_can_be_used_as_what_they_have_become()
    {
        changeRows("only materials");
        reenterCamp();
        // The whole stack of 20 must still be there, now as a material and as a known item.
        Assert.True(hero.asHero().bag.findFirstItemByID(Potion) is { type: (byte)ITEM_TYPE.IT_MATERIAL, count: 20 } potions && potions.isKnown());
    }

    [Fact]
    public void A_hero_whose_floor_has_been_removed_comes_home()
    {
        goToFloor(5);
        // Works on clones, so the rows in use stay whole until the new table is put in.
        var floors = FloorInfoReader.getInstance().getAllItem().Values.Select(ProtoTypeClone).ToArray();
        Array.ForEach(floors, row => row.details.RemoveAll(static floor => floor.level == 5));
        addTable<FloorInfo>(floors);

        expectReturnHome();
    }

    [Fact]
    public void A_hero_whose_challenge_has_been_removed_comes_home()
    {
        goToFloor(1, DIFFICULTY_TYPE.DT_CHALLENGE);
        // The hero is in the challenge of floor 1, so leaving out the rows of that floor takes
        // away the ground he stands on.
        addTable<EndlessInfo>([.. EndlessInfoReader.getInstance().getAllItem().Values.Where(static row => row.floor != 1)]);

        expectReturnHome();
    }

    private void expectReturnHome()
    {
        // A new client has no floor of its own running, so signing in has to decide where the hero
        // goes.
        restartClient();
        signIn();
        awaitArrival();
        Assert.True(battle.floor.isLobby());
    }

    private void tidy()
    {
        battle.sendDebugCommand("arrangebag");
        settle();
        // Warehouse bags are arranged only in the camp, as this method is also called on a floor.
        if (battle.floor.isLobby())
            run(new ArrangeBagCommand((byte)BT_WAREHOUSEBAG, bagIndex: -1));
    }

    private static void place(BlockCollection blocks, uint id, int x, int y) => blocks.Place(blocks.Create(id).uuid, new MopanPos(x, y));

    private void collect(Player player)
    {
        var (inventory, items) = (player.Inventory, server.Items);
        // Only the potions come as a stack, of 20; a later test checks this number.
        foreach (var (index, kind) in CARRIED.Index())
            inventory.Put(Slot.InBag(1, index), SampleItems.Create(items, kind, count: kind == Potion ? 20 : 1));
        inventory.Put(Slot.Worn(EQUIP_SLOT_TYPE.EST_NECKLACE), SampleItems.Create(items, Necklace));
        inventory.Put(new Slot(BT_WAREHOUSE, 0), SampleItems.Create(items, Greatsword));
        inventory.Put(new Slot(BT_WAREHOUSE, 30), items.Create(Potion, 3));
        inventory.Put(new Slot(BT_WAREHOUSEBAG, 1), items.Create(SmallBag));
        inventory.Put(new Slot(BT_BAGLIST, 1), items.Create(BigBag));

        var amulet = items.CreateAmuletOrChip(LampAmulet, 1);
        amulet.body.amulet.chipSlot1 = 0;
        inventory.Put(new Slot(BT_AMULET, 0), amulet);
        inventory.Put(new Slot(BT_CHIP, 0), items.CreateAmuletOrChip(CHIP, 1));
        // One chip lies at position 0 and this one among the spare places, so both ranges are
        // covered.
        inventory.Put(new Slot(BT_CHIP, Slot.FirstSpareAmuletPos), items.CreateAmuletOrChip(CHIP, 1));

        // Owning the cloak is recorded with the user, wearing it with the player's progress. Both
        // are needed for it to count for the hero.
        player.User.Section<Wardrobe>().fashions.Add(new() { id = CLOAK, time = FashionData.FOREVER });
        player.Progress.fashions = EquipFashionData.createSet([new(FASHION_SLOT_TYPE.FST_DORSUM) { fashionID = CLOAK }]);

        var blocks = new BlockCollection(player);
        // One block is placed on the board and the next one stays spare, since the description
        // lists the two separately.
        place(blocks, YELLOW_CROSS, 2, 2);
        blocks.Create(YELLOW_CROSS);
    }

    /// <summary>What the account has, and what it does for the hero.</summary>
    private string describe() => stored(player => string.Join('\n',
    [
        .. CONTAINERS.SelectMany(type => player.Inventory.In(type).Select(item => $"{type} {item.id} x{item.count} {item.getUuid()}").Order()),
        .. new BlockCollection(player).Board.Select(static cell => $"{cell.x}, {cell.y}: {cell.item}"),
        .. new BlockCollection(player).Spare.Select(static block => $"{block}"),
        .. player.Progress.skills.Select(static skill => $"skill {skill.index}: {skill.id}"),
        .. player.Progress.fashions.Select(static fashion => $"fashion {fashion.slotType}: {fashion.fashionID}"),
        .. Enumerable.Range(0, (int)BATTLE_ATTRIBUTE_TYPE.END).Select(type => $"{(BATTLE_ATTRIBUTE_TYPE)type}: {hero.attribute.getRunAttribute((BATTLE_ATTRIBUTE_TYPE)type)}"),
    ]));

    /// <summary>Removes the rows of a table that the account refers to. Returns what puts them back.</summary>
    private System.Action removeRows(string table) => stored(player =>
    {
        List<Item> items = [.. CONTAINERS.SelectMany(player.Inventory.In)];
        // The rules, affixes and skills to remove are read from the equipment itself, so they fit
        // whatever it was made with.
        var pieces = items.Where(static item => item.isType(ITEM_TYPE.IT_EQUIP)).Select(static item => item.body.equip).ToList();
        var blocks = new BlockCollection(player);
        List<Mokuai> allBlocks = [.. blocks.Board.Select(static cell => cell.item), .. blocks.Spare];
        // Each arm removes the ids found above, or the constants that collect used, and returns
        // the undo action. The skill reader holds objects around its rows, so a dictionary of the
        // bare rows is built first, under the same keys. A name without an arm throws, so a new
        // InlineData needs one here.
        return table switch
        {
            nameof(ItemInfo) => without(ItemReader.getInstance().getAllItem(), items.Select(static item => item.id)),
            nameof(EquipGenerateRuleInfo) =>
                without(EquipGeneraterRuleReader.getInstance().getAllItem(), pieces.Select(static piece => (uint)piece.generateID)),
            nameof(AffixLevelInfo) => without(
                AffixLevelReader.getInstance().getAllItem(),
                pieces.SelectMany(static piece => piece.randomAffixList).Select(static affix => affix.affixID)),
            nameof(SkillInfo) => without(
                new OrderedDictionary<uint, SkillInfo>(
                    SkillReader.getInstance().getAllItem().Select(static row => KeyValuePair.Create(row.Key, row.Value.getInfo()))),
                pieces.SelectMany(static piece => piece.skillList).Select(static skill => skill.skillID)),
            nameof(FashionInfo) => without(FashionReader.getInstance().getAllItem(), [CLOAK]),
            nameof(MokuaiInfo) => without(MokuaiReader.getInstance().getAllItem(), [YELLOW_CROSS]),
            nameof(MokuaiGenerateInfo) => without(
                MokuaiGenerateReader.getInstance().getAllItem(),
                allBlocks.SelectMany(static block => block.attrs).Select(static attr => attr.generateID)),
            _ => throw new ArgumentOutOfRangeException(nameof(table)),
        };
    });

    /// <summary>
    /// Each change runs on clones of all rows of one table, not just those the account uses. Levels
    /// of equipment go up by 50, so a row of level 10 becomes 60; affixes keep only the first entry
    /// of their list, and a list of one stays as it is.
    /// </summary>
    private System.Action changeRows(string change) => change switch
    {
        "stacks of one" => replace(ItemReader.getInstance().getAllItem(), static row => row.pileCount = 1),
        "small bags" => replace(ItemReader.getInstance().getAllItem(), static row => row.body.bag?.maxCount = 1),
        "only materials" => replace(ItemReader.getInstance().getAllItem(), static row =>
        {
            // The type and the body change together, as a material keeps none of the old body's
            // data.
            row.type = (byte)ITEM_TYPE.IT_MATERIAL;
            row.body = new();
        }),
        "only potions" => replace(ItemReader.getInstance().getAllItem(), static row =>
        {
            row.type = (byte)ITEM_TYPE.IT_SKILL;
            // Reads the table still in use. The changed rows replace it only after the last one is
            // done, so the potion's row still has its skill, whatever the order.
            row.body = new() { skill = ItemReader.getInstance().getItem(Potion)!.body.skill };
        }),
        "equipment of higher levels" => replace(EquipGeneraterRuleReader.getInstance().getAllItem(), static row => row.level += 50),
        "affixes of level 1" => replace(AffixLevelReader.getInstance().getAllItem(), static row => row.levelList.RemoveRange(1, row.levelList.Count - 1)),
        _ => throw new ArgumentOutOfRangeException(nameof(change)),
    };

    /// <summary>
    /// The untouched rows are kept for the way back, and only clones are changed. Changing the rows
    /// in place would leave nothing to restore.
    /// </summary>
    private System.Action replace<T>(OrderedDictionary<uint, T> rows, Action<T> change) where T : class, Packable, new()
    {
        T[] all = [.. rows.Values];
        T[] changed = [.. all.Select(ProtoTypeClone)];
        Array.ForEach(changed, change);
        addTable<T>(changed);
        return () => addTable<T>(all);
    }

    private System.Action without<T>(OrderedDictionary<uint, T> rows, IEnumerable<uint> used) where T : class, Packable
    {
        T[] all = [.. rows.Values];
        // An id may be named several times or have no row; neither matters to ExceptBy.
        T[] left = [.. rows.ExceptBy(used, static row => row.Key).Select(static row => row.Value)];
        // Fails if the account uses none of the rows, as the test would then pass without having
        // removed anything.
        Assert.NotEqual(all.Length, left.Length);
        addTable<T>(left);
        return () => addTable<T>(all);
    }

    /// <summary>Opens the screens that show what the hero has, and taps everything that lies in a grid.</summary>
    private void lookAround()
    {
        foreach (var detail in (BagUIData.DetailType[])[BagUIData.DetailType.Normal, BagUIData.DetailType.WareHouse, BagUIData.DetailType.Amulet])
            tapAll(UIPaths.BAG, new BagUIData.BagUIDataParams(detail, battle.unitPool.getUnit(FURNACE)));
        tapAll(UIPaths.MOKUAI, new MokuaiUIData.MokuaiUIDataParams(
            MokuaiUIData.MKU_DetailType.MoPan, battle.unitPool.getUnit(GlobalConfigReader.getInstance().magic_tree)!));
        foreach (var screen in (string[])[UIPaths.TALENT, UIPaths.ALL_RANK, UIPaths.FASHION, UIPaths.HANDBOOK, UIPaths.ACTIVITY, UIPaths.SHOPPING_MALL])
            tapAll(screen);
    }

    private void tapAll(string screen, object? args = null)
    {
        open(screen, args);
        // The areas are listed once, before the first tap, so later ones may have gone by the time
        // their turn comes.
        List<TouchArea> areas = [];
        UIModule.getInstance().getUIDataByName(screen)!.Node.GetAllBelow(areas, withInactive: false);
        foreach (var area in areas.Where(static area => area.Node.Parent!.Name == "Grid"))
        {
            // An earlier tap can hide an area or cover it. Those that are inactive or offer no
            // spot to touch are passed over.
            if (!area.Node.ActiveInTree || RandomFinger.placeOf(area) is not { } spot)
                continue;
            touch(spot);
            // Waits between taps, so that two of them in a row aren't taken for a double tap.
            step(DOUBLE_TAP_FRAMES);
        }
        UIModule.getInstance().close(screen);
        // Lets requests set off by the taps finish before the next screen opens.
        settle();
    }
}
