using brav.vrk.battle.core;
using brav.vrk.common.etc;
using brav.vrk.shop;
using LocalServer.Game;
using lumo.math;
using static ProtoC;
using static ProtoC.QuestObjectType;
using static TestObjectives;

namespace Game.Tests.game.quest;

/// <summary>Objectives that count what the hero does on a floor.</summary>
public sealed class FloorObjectiveTests : LiveHudFixture
{
    [Fact]
    public void An_opened_chest_counts_once_for_its_daily_quest()
    {
        const uint WOODEN_CHEST = 421;
        const uint CHEST_QUEST = 3;
        enterQuietFloor(1);
        BattleUnit chest = battle.unitPool.spawnObject(UnitReader.getInstance().getItem(WOODEN_CHEST)!);
        chest.asEvent().eventType = (byte)RANDOM_EVENT_TYPE.RET_TREATURE;
        chest.open();
        chest.location.enterMap(hero.location.position + new VInt3(1, 0, 0), minDistance: 0, autoPadding: true);

        for (var i = 0; i < 2; i++)
            act(ActionType.AT_TRIGGER_EVENT, new() { triggerEvent = new() { eventUnitHandle = chest.handle } });

        Assert.Equal(1u, character.quest.findQuest(CHEST_QUEST)!.objects[0].getProgress());
    }

    [Fact]
    public void Skinning_a_boss_counts_as_a_spent_knife()
    {
        QuestObject knives = enable(QOT_SPEND_BOPI, goal: 5);
        enterQuietFloor(3);
        hero.asHero().bopi.times = 1;
        kill(units.First(unit => unit.isBoss()));
        runUntil(() => units.Exists(isCarcass));
        BattleUnit carcass = units.Find(isCarcass)!;
        moveTo(hero, carcass);

        act(ActionType.AT_BOPI, new() { boPi = new() { zongzi = carcass.handle } });
        runUntil(() => hero.asHero().bopi.times == 0);

        Assert.Equal(1u, knives.getProgress());

        static bool isCarcass(BattleUnit unit) => unit.type == (byte)UNIT_TYPE.HT_ZONGZI;
    }

    [Fact]
    public void Gold_that_is_found_and_spent_again_counts_as_both()
    {
        const uint PEDLAR = 400;
        QuestObject earned = enable(QOT_GET_MONEY, goal: 1000);
        QuestObject spent = enable(QOT_SPEND_MONEY, goal: 1000);
        enterQuietFloor(1);
        hero.asHero().moneyControl.change(900);
        BattleShopControl shops = battle.battleShopControl;
        shops.setupShopList(PEDLAR, battle.floor.difficulty, floor: 1, new SubtractiveRandom(7));
        CommodityInfo goods = shops.getRandomShopDetail(PEDLAR, shops.getShopList(PEDLAR)![0])!.commodityInfoList
            .First(static goods => goods.costDetail.costItemType == (int)DRAWING_FORGE_COST_TYPE.DFCT_GCASH);
        shops.purchase(hero, PEDLAR, (int)goods.shopID, (int)goods.commodityID, count: 1);
        goHome();
        Assert.Equal((900u, (uint)goods.costDetail.costItemCount), (earned.getProgress(), spent.getProgress()));
    }

    [Fact]
    public void What_the_hero_wears_counts_on_arrival_and_when_it_is_put_on()
    {
        arrange(player =>
        {
            player.Detail.level = 60;
            player.Inventory.Add(SampleItems.Equipment(server.Items, SampleItems.Necklace));
        });
        QuestObject pieces = enable(QOT_EQUIP_ITEM, goal: 9);
        enterQuietFloor(1);
        var worn = pieces.getProgress();
        Assert.NotEqual(0u, worn);

        Item necklace = stored(player => player.Inventory.In(BAG_TYPE.BT_BAG).First(item => item.id == SampleItems.Necklace));
        act(ActionType.AT_WEAR_EQUIP, new() { wearEquip = new() { itemPos = necklace.pos, slot = (byte)EQUIP_SLOT_TYPE.EST_NECKLACE } });
        Assert.Equal(worn + 1, pieces.getProgress());
    }

    [Fact]
    public void A_piece_that_gives_the_strength_for_another_counts_both()
    {
        arrange(player =>
        {
            player.RemoveOutfit();
            Item necklace = SampleItems.Equipment(server.Items, SampleItems.Necklace);
            necklace.body.equip.randomAttrList[0] = new()
            {
                type = (byte)ITEM_ATTR_TYPE.IAT_ATTR,
                subItemAttr = [new() { type = (byte)BATTLE_ATTRIBUTE_TYPE.STRENGTH, value = 500 }],
            };
            player.Inventory.Put(Slot.InBag(0, 0), SampleItems.Equipment(server.Items, SampleItems.WardenSword));
            player.Inventory.Put(Slot.InBag(0, 1), necklace);
        });
        QuestObject pieces = enable(QOT_EQUIP_ITEM, goal: 9);

        wear(0, EQUIP_SLOT_TYPE.EST_MAIN_WEAPON);
        Assert.Equal(0u, pieces.getProgress());
        wear(1, EQUIP_SLOT_TYPE.EST_NECKLACE);
        Assert.Equal(2u, pieces.getProgress());

        void wear(int pos, EQUIP_SLOT_TYPE slot) => act(ActionType.AT_WEAR_EQUIP, new() { wearEquip = new() { itemPos = pos, slot = (byte)slot } });
    }
}
