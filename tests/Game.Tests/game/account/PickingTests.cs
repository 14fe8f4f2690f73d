/*
 * Checks what enters and leaves a hero's bag through throwing, gaining, picking and dying. Each
 * test fills bag 0, changes it directly or through an executed action, and compares the bag text,
 * the events or the item units left on the ground. Picks go through one helper that sends the
 * handles in the order given.
 */
using brav.core;
using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.common.etc;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.game.account;

public class PickingTests : HeroItemsFixture
{
    /// <summary>
    /// Searches the battle again on each use, so handles needed after a pick have to be saved
    /// before it.
    /// </summary>
    private List<BattleUnit> onGround => unitsOf(battle).FindAll(unit => (UNIT_TYPE)unit.type == UNIT_TYPE.HT_ITEM);

    [Fact]
    public void Thrown_items_land_on_the_ground_and_a_pick_stops_at_the_first_non_item()
    {
        fill(0, item(ORE, 5), item(SWORD));
        bag.throwItem(0, 0, 3);
        bag.throwItem(0, 1, 1);
        List<Handle> thrown = onGround.ConvertAll(unit => unit.handle);

        // The 3 ore rejoin the 2 left behind to make 3x5, the repeated handle adds nothing, and
        // the hero's own handle ends the pick before the sword.
        pick(isCheckQuality: false, thrown[0], thrown[0], hero.handle, thrown[1]);
        Assert.Equal(("3x5 - - -", thrown[1]), (contents(), Assert.Single(onGround).handle));
    }

    /// <summary>
    /// With 2 potions carried and 4 found, the single event reports 1, not 4.
    /// </summary>
    [Theory]
    [InlineData(ORE, 5, 4, 4)]
    [InlineData(POTION, 2, 4, 1)]
    public void What_joins_a_stack_counts_as_gained(uint id, uint carried, uint found, uint gained)
    {
        fill(0, item(id, carried));
        List<uint> gains = [];
        EventModule.getInstance().dispatchCenter += e =>
        {
            if (e is GetItemEvent gain)
                gains.Add(gain.item.count);
        };
        bag.gainItem(item(id, found));
        Assert.Equal([gained], gains);
    }

    [Fact]
    public void The_pick_quality_skips_equipment_only()
    {
        fill(0, item(SWORD), item(ORE));
        bag.throwItem(0, 0, 1);
        bag.throwItem(0, 1, 1);
        var rare = new ProtoC.Action.BODY.ChangeDemandQuality { demandQuality = (byte)ITEM_QUALITY_TYPE.RARE };
        execute(action(ActionType.AT_CHANGE_DEMANDQUALITY, new() { changeDemandQuality = rare }));

        pick(isCheckQuality: true, [.. onGround.Select(unit => unit.handle)]);
        Assert.Equal("3x1 - - -", contents());
    }

    [Fact]
    public void Only_unbound_items_can_drop_from_the_dead()
    {
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        // Equal bounds take chance out of the drop count, and 5 leaves room for both unbound
        // items.
        config.corpse_item_min = config.corpse_item_max = 5;
        hero.equip.setItem(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON, item(SWORD));
        fill(0, item(SHIELD, isBind: true), item(ORE));
        Assert.Equal([ORE, SWORD], Cmd_Frame.collectDropItems(hero).Select(dropped => dropped.id).Order());
    }

    private void pick(bool isCheckQuality, params List<Handle> units) =>
        execute(
            action(ActionType.AT_PICK_ITEM, new() { pickItem = new() { itemUnitList = units, isCheckQuality = isCheckQuality } }));
}
