/*
 * Plays the altars that bind items or sell curses, and the skinning of a carcass, with a real
 * client hero. The helpers put swords or the price of a curse into the bag and send the action;
 * the tests then read the bag, the bind flags, the last toast or the remaining uses. Tests on
 * floor 1 stop the AI and wait three seconds before the hero acts.
 */
using brav.ui;
using brav.vrk.battle.logic.bopi.net;
using brav.vrk.common.etc;
using brav.vrk.item;
using lumo.math;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.game.progression;

public sealed class AltarTests : ClientFixture
{
    internal const string ALTAR_USED = "祭坛已经被用过了";

    private const uint SOUL_ALTAR = 25;
    private const uint CURSE_ALTAR = 4113;
    private const uint CARCASS = 9998;
    private const byte AT_BATTLE_END = 1;
    /// <summary>
    /// Counts from zero: the price comes from row 3 of the option table, while the widget name
    /// carries the same 2.
    /// </summary>
    private const byte GROUP_OPTION = 2;

    public AltarTests() => enterCamp();

    [Fact]
    public void A_soul_altar_binds_only_one_item_of_a_hero()
    {
        BattleUnit altar = spawn(SOUL_ALTAR, VInt3.right * 2);
        Item[] swords = [createSword(pos: 5), createSword(pos: 6)];
        // Both binds name the same altar, so the second is refused with the toast and its sword
        // stays unbound.
        foreach (Item sword in swords)
            bind(sword, altar.handle);
        Assert.Equal([true, false], swords.Select(static sword => sword.isBind));
        Assert.Equal(ALTAR_USED, lastToast);
    }

    [Fact]
    public void A_good_score_earns_one_bind()
    {
        goToFloor(1);
        battle.aiWorkingFlag = false;
        runSeconds(3);
        Item[] swords = [createSword(pos: 5), createSword(pos: 6), createSword(pos: 7)];
        // Sent before the score is set, so it has to be refused. The high score then pays for the
        // second sword, and the third finds that one bind already spent.
        bind(swords[0], Handle.INVALID, AT_BATTLE_END);
        hero.asHero().battleDataControl.floorScore = 100_000;
        bind(swords[1], Handle.INVALID, AT_BATTLE_END);
        bind(swords[2], Handle.INVALID, AT_BATTLE_END);
        Assert.Equal([false, true, false], swords.Select(static sword => sword.isBind));
    }

    [Fact]
    public void A_curse_option_is_paid_only_at_an_altar()
    {
        uint price = carryPrice(option: 0);
        // The hero is no altar, so this choice must leave the price in the bag. The same option at
        // a real altar then takes it.
        selectCurse(hero.handle, option: 0);
        Assert.NotEqual(0, hero.asHero().bag.getItemSum(price));
        selectCurse(spawn(CURSE_ALTAR, VInt3.right * 2).handle, option: 0);
        Assert.Equal(0, hero.asHero().bag.getItemSum(price));
    }

    [Fact]
    public void A_group_option_is_free_once_another_hero_has_paid()
    {
        uint price = carryPrice(GROUP_OPTION);
        BattleUnit paid = spawn(CURSE_ALTAR, VInt3.right * 2);
        UIModule.getInstance().openOverlay(UIPaths.CURSE_ALTAR, paid.handle);
        step(3);
        // The altar's own handle stands in for another hero that has paid, since it differs from
        // the handle of the hero who taps next.
        paid.access!.setAccessed(paid.handle);
        tap(UIPaths.CURSE_ALTAR + $"/content/options/grid/option ({GROUP_OPTION})/bg");
        settle();
        // Shows that the choice was registered for this hero, so the price still in the bag means
        // a free choice and not a tap without effect.
        Assert.False(paid.access.canUse(hero.handle));
        Assert.Equal(1, hero.asHero().bag.getItemSum(price));
    }

    [Fact]
    public void The_daily_knives_arrive_and_skinning_uses_one()
    {
        int knives = hero.asHero().bopi.times;
        Assert.Equal((int)GlobalConfigReader.getInstance().bopi_recover_count, knives);
        run(new GetBoPiDataCommand());
        Assert.Equal(knives, account.bopiControl.getAvaliableCount());

        goToFloor(1);
        battle.aiWorkingFlag = false;
        runSeconds(3);
        BattleUnit carcass = spawn(CARCASS, VInt3.right * 2);
        // Takes the first unit that has skinning rewards, so the carcass has something to give.
        carcass.asCarcass().bossDeadInfo.bossID =
            UnitReader.getInstance().getAllItem().Values.First(static unit => unit.bopiRewards is { Count: > 0 }).id;
        act(ActionType.AT_BOPI, new() { boPi = new() { zongzi = carcass.handle } });
        runSeconds(3);
        Assert.Equal(knives - 1, hero.asHero().bopi.times);
    }

    private static Item createSword(int pos)
    {
        // Saves the sword at the given place and looks it up there again, so the bind checks read
        // the item that the bag holds.
        hero.asHero().bag.saveItem(ItemManager.createItemByGenerater(2, battle.randomGenerator), 0, pos);
        return hero.asHero().bag.findItem(0, pos)!;
    }

    /// <summary>Puts the price of a curse option into the bag, and returns its item id.</summary>
    private static uint carryPrice(byte option)
    {
        // Options count from 0 and rows from 1, so option 0 reads row 1.
        var price = CurseAltarOptionInfoReader.getInstance().getItem(option + 1u)!.costItem;
        Item stack = ItemManager.createItem(price.costItem, battle.randomGenerator)!;
        stack.count = (uint)price.costItemCount;
        hero.asHero().bag.saveItem(stack, 0, pos: 5);
        return (uint)price.costItem;
    }

    private void selectCurse(Handle altar, byte option) =>
        act(ActionType.AT_SELECT_CURSE, new() { selectCurseOption = new() { altar = altar, index = option } });

    /// <summary>
    /// A real altar goes with source 0, while the battle end passes an invalid handle with
    /// AT_BATTLE_END. The item is named by its position alone.
    /// </summary>
    private void bind(Item item, Handle altar, byte source = 0)
    {
        // The sender drops a bind that directly follows another at the same altar.
        act(ActionType.AT_TURN_COMPASS, new() { turnCompass = new() });
        act(ActionType.AT_SOUL_BIND, new() { soulBind = new() { altarUnitHandle = altar, source = source, pos = item.pos } });
    }
}
