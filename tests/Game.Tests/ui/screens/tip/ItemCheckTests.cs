/*
 * Checks the rules in BagUIUtils that allow or refuse a cost, the giving up of an item, a reward
 * or a search, and the dialog that picks a count to drop. Most tests call enter first, which puts
 * a sample player in the camp or on a floor and starts the toasts. A refusal is then judged by
 * both the returned bool and the text of the toasts, read one step after the call.
 */
using brav;
using brav.setting;
using brav.ui;
using brav.vrk.common.etc;
using brav.vrk.item;
using Engine;
using Engine.Widgets;
using game.ui.samples;
using game.ui.uidata.bag;
using static ProtoC;
using static ProtoC.DRAWING_FORGE_COST_TYPE;

namespace Game.Tests.ui.screens.tip;

public sealed class ItemCheckTests : ScreenTest
{
    private const int ORE = SampleItems.IronOre; // the sample player carries 20

    /// <summary>
    /// Joins the texts of the active toasts, so no toast gives "" and a second, unexpected toast
    /// would break the comparison.
    /// </summary>
    private static string toasts => string.Concat(
        from place in CommonUIModule.getInstance().getUIDataByName(UIPaths.TOAST)!.Node.Children
        where place.Active
        select place.Find<Label>("text")?.Text);

    private static BattleUnit enter(bool isInCamp)
    {
        var hero = (isInCamp ? SamplePlayer.inCamp() : SamplePlayer.onFloor(2)).hero;
        ToastModule.getInstance().start();
        return hero;
    }

    /// <summary>
    /// The player carries 20 ore and the warehouse gets 5: 25 is enough in the camp but not on a
    /// floor. Likewise the character has 10 diamonds, so 11 fails on a floor while 2,680 passes in
    /// the camp with the account's help.
    /// </summary>
    [Theory]
    [InlineData(true, DFCT_ITEM, 25, "")]
    [InlineData(false, DFCT_ITEM, 25, "材料不足！")]
    [InlineData(true, DFCT_MCASH, 2_680, "")]
    [InlineData(false, DFCT_MCASH, 11, "钻石不足！")]
    [InlineData(true, DFCT_GCASH, 128_451, "金币不足！")]
    [InlineData(true, DFCT_RECHARGE, 999, "")]
    public void The_warehouse_and_the_diamonds_of_the_account_count_only_in_the_camp(bool isInCamp, DRAWING_FORGE_COST_TYPE type, int count, string toast)
    {
        var hero = enter(isInCamp);
        var warehouse = SamplePlayer.account.warehouseControl;
        warehouse.setBag(0, new Item(ItemReader.getInstance().getItem(2001)!, 0));
        warehouse.setItem(0, new Item(ItemReader.getInstance().getItem(ORE)!, 0) { count = 5 });
        hero.asHero().charDetailData.mcash = 10;

        var isEnough = BagUIUtils.checkCostByPower(new CostDetail { costItemType = (int)type, costItem = ORE, costItemCount = 1 }, count, hero, showToast: true);

        step();
        Assert.Equal((toast == "", toast), (isEnough, toasts));
    }

    /// <summary>
    /// The same item can pass for one purpose and fail for another: item 1001, bound and locked,
    /// may be intensified but not inherited, and while unbound it may be dropped but not sold.
    /// </summary>
    [Theory]
    [InlineData(1001, false, false, ItemAbandonType.Drop, "")]
    [InlineData(1001, true, false, ItemAbandonType.Drop, "暗金及以上品质无法丢弃")]
    [InlineData(1001, false, false, ItemAbandonType.Sale, "这装备未绑定")]
    [InlineData(1001, true, true, ItemAbandonType.Intensify, "")]
    [InlineData(1001, true, true, ItemAbandonType.Inherit, "装备已锁定")]
    [InlineData(2601, true, false, ItemAbandonType.Sale, "礼包无法出售")]
    [InlineData(ORE, true, false, ItemAbandonType.Pray, "这不是装备")]
    public void An_item_is_refused_with_its_reason(int itemID, bool isBind, bool isLock, ItemAbandonType purpose, string toast)
    {
        var item = ItemManager.createItem(itemID, enter(isInCamp: true).getBattle().randomGenerator)!;
        (item.isBind, item.isLock) = (isBind, isLock);

        var isAllowed = BagUIUtils.checkItemAbandon(item, purpose);

        step();
        Assert.Equal((toast == "", toast), (isAllowed, toasts));
    }

    [Fact]
    public void Only_knives_are_refused_at_the_knife_limit()
    {
        const uint GOLD = 1, KNIVES = 19;
        var hero = enter(isInCamp: true);
        // With times at 19 one more is allowed, and at 20 knives are refused while gold still
        // passes. The 19 in KNIVES names the reward and has nothing to do with this count.
        hero.asHero().bopi.times = 19;
        Assert.True(BagUIUtils.checkDoReward(hero, KNIVES, showToast: false));
        hero.asHero().bopi.times++;
        Assert.False(BagUIUtils.checkDoReward(hero, KNIVES, showToast: false));
        Assert.True(BagUIUtils.checkDoReward(hero, GOLD, showToast: false));
    }

    [Fact]
    public void The_searches_of_each_character_run_out_until_the_next_day()
    {
        enter(isInCamp: true);
        // The second character must still have its full count after the first has used up its own;
        // a day later both have it again.
        Assert.All([0, 1], useUp);
        time.reset(time.now() + time.SECS_PER_DAY, time.timeZone);
        Assert.All([0, 1], useUp);

        static void useUp(int character)
        {
            // The character has to be chosen before the day is checked, because the count belongs
            // to that character.
            GameSetting.CharacterPref.refreshValue(character);
            BagUIUtils.checkSerachBeginDayTime();
            var limit = GlobalConfigReader.getInstance().serach_count_limit;
            // Makes one try more than the limit and expects exactly limit successes, so the last
            // try must be refused.
            Assert.Equal(limit, Enumerable.Range(0, limit + 1).Count(_ => BagUIUtils.checkSerachCount(GameSetting.CharacterPref.GUILD_SERACH_COUNT)));
        }
    }

    [Fact]
    public void The_count_to_drop_stays_within_the_stack()
    {
        var dialog = AssetStore.Load<Node>("UI/Parts/DivideTips")!.Clone(UIRootManager.getInstance().getUIRoot().Node);
        var (divide, potions, chosen) = (new DivideTips(dialog), new Item(ItemReader.getInstance().getItem(SampleItems.Potion)!, 0) { count = 5 }, new List<uint>());
        // With a stack of 5 and a start at 1: reducing stays at 1 and adding gives 2; cancelling
        // reports nothing; the next session starts at 1 again; the maximum 5 cannot be raised, and
        // reducing gives 4.
        string[][] sessions = [["Num_Reduce", "Num_Add", "Commit"], ["Num_Max", "Cancel"], ["Commit"], ["Num_Max", "Num_Add", "Num_Reduce", "Commit"]];

        foreach (var buttons in sessions)
        {
            divide.show(potions, chosen.Add);
            Array.ForEach(buttons, name => tap(dialog.FindBelow(name)!));
            Assert.False(dialog.Active);
        }

        Assert.Equal([2u, 1u, 4u], chosen);
    }
}
