using System.Text.Json.Nodes;
using brav.utils;
using brav.vrk.item;
using static ProtoC;

namespace Game.Tests.config.item;

public class ItemTests : ItemFixture
{
    public ItemTests()
    {
        Put(
            Group(1, Attribute(1, (BATTLE_ATTRIBUTE_TYPE.STRENGTH, 10, 19)), Ability(1, 77)),
            Group(2, Buff(1, 88), Strength(1, 5, EQUIP_SKILL_STRENGTH_TYPE.ESST_DAMAGE, 1, 9)));
        Put(new AffixGroupInfo { id = 1, items = [new() { affixID = 2, level = 1, weight = 1 }] });
        Put(new EquipGenerateRuleInfo
        {
            id = 1,
            itemID = WEAPON,
            quality = (byte)ITEM_QUALITY_TYPE.RARE,
            attrMinCount = 3,
            attrMaxCount = 3,
            presetAttrList = [1],
            randomAttrList = [1, 2],
            affixWeightList = [0, 1],
            affixGroupID = 1,
            curseRate = 1000,
            curseAttrMinCount = 1,
            curseAttrMaxCount = 1,
            curseAttrList = [2],
            normalSkill = new(),
        });
    }

    [Fact]
    public void Items_of_every_type_survive_the_binary_and_JSON_round_trips()
    {
        for (var type = ITEM_TYPE.IT_BAG; type < ITEM_TYPE.IT_COUNT; type++)
        {
            var item = ItemManager.createItem(KindOf(type), Random(3))!;
            item.uuid = "号";
            item.isBind = true;

            var read = new Item();
            CloneHelper.Copy(read, item);
            Assert.True(item.equals(read));
            Assert.Equal("号", read.getUuid());
            Assert.Equal(Text(item), Text(read));

            var parsed = ItemManager.convertToItem(Text(item));
            Assert.Equal(Text(item), Text(parsed));
            Assert.False(item.equals(parsed)); // the JSON form omits texts
            parsed.uuid = item.uuid;
            Assert.True(item.equals(parsed));
        }
        Assert.True(Item.EmptyItem.equals(Item.EmptyItem));
    }

    [Fact]
    public void New_items_copy_the_values_of_their_table_row()
    {
        Item New(ITEM_TYPE type) => ItemManager.createItem(KindOf(type), Random(1))!;

        Assert.Equal(20, New(ITEM_TYPE.IT_BAG).body.bag.maxCount);
        Assert.Equal(9, New(ITEM_TYPE.IT_TREASUREMAP).body.treasureMap.floor);
        Assert.Equal([4, 5], New(ITEM_TYPE.IT_GIFT).body.gift.rewards);
        var bottle = New(ITEM_TYPE.IT_CURSEBOTTLE).body.curseBottle;
        Assert.Equal((3, 2u, 2u), (bottle.skillID, bottle.count, bottle.maxCount));
        Assert.Equal("0 4 5 6 7 9 10 11 12 13 14 15", string.Join(' ', Enumerable.Range(0, 16).Where(type => New((ITEM_TYPE)type).isBind)));
        Assert.Equal("SS_FaZhang02", new Item { id = 1 }.getInfo().icon);
    }

    [Fact]
    public void The_JSON_form_of_an_item_contains_every_field()
    {
        var material = ItemManager.createItem(KindOf(ITEM_TYPE.IT_MATERIAL), Random(1))!;

        Assert.Equal(
            """
            {"ProtoC+Item":{"id":"104","bagIndex":"-1","pos":"-1","count":"1","isBind":"True",
            "uuid":{"lumo.pyxo.UTF8String":null},"ownerName":{"lumo.pyxo.UTF8String":null},"type":"4","isLock":"False",
            "body":{"ProtoC+Item+BODY":{"bag":null,"normal":null,"equip":null,"skill":null,"fashion":null,"treasureMap":null,
            "gift":null,"magicBottle":null,"reNameCard":null,"affixStone":null,"amulet":null,"chip":null,"curseBottle":null,
            "optGift":null,"netherStone":null}},"isNew":"False","isSelected":"False"}}
            """.ReplaceLineEndings(""),
            Text(material).Replace("\\u002B", "+"));
    }

    [Fact]
    public void The_short_JSON_form_is_parsed()
    {
        const string Equip =
            """
            "presetAttrList":[{"type":1,"subItemAttr":[{"type":3,"value":-5}]}],"presetAbilityList":[{"abilityID":77,"level":2}],
            "randomSkillStrength":[{"strengthType":1,"skillID":5,"value":9}],"randomBuffList":[88,89]
            """;
        var item = new Item { count = 7 };

        item.initByJson((JsonObject)JsonNode.Parse(
            $$$"""{"id":102,"pos":-1,"isBind":true,"uuid":"u","type":2,"body":{"generateID":1,"damageList":[3.9],"isFlash":true,{{{Equip}}}}}""")!);

        Assert.Equal((102u, -1, 7u, true, "u"), (item.id, item.pos, item.count, item.isBind, item.getUuid()));
        var equip = item.body.equip;
        Assert.Equal((1, 3, true, 0), (equip.generateID, equip.damageList.Single(), equip.isFlash, equip.randomAttrList.Count));
        Assert.Equal(Equip.ReplaceLineEndings(""), string.Join(',',
            Written("presetAttrList", json => Item.buildAttrListJson(equip.presetAttrList, json)),
            Written("presetAbilityList", json => Item.buildEquipAbilityJson(equip.presetAbilitytList, json)),
            Written("randomSkillStrength", json => Item.buildSkillStrengthJson(equip.randomSkillStrength, json)),
            Written("randomBuffList", json => Item.buildIntListJson(equip.randomBuffList, json))));

        item.initByJson([]);
        Assert.Equal((0, ""), (item.body.bag.maxCount, item.getUuid()));
    }

    [Fact]
    public void Sorting_puts_bound_items_first_and_then_equipment()
    {
        Item New(ITEM_TYPE type, uint count = 1, bool isBind = false) => new()
        {
            id = (uint)KindOf(type),
            type = (byte)type,
            count = count,
            isBind = isBind,
            body = new() { equip = new() { generateID = 1 } },
        };
        Item[] arranged =
        [
            New(ITEM_TYPE.IT_CHIP, isBind: true), New(ITEM_TYPE.IT_EQUIP), New(ITEM_TYPE.IT_BAG), New(ITEM_TYPE.IT_SKILL),
            New(ITEM_TYPE.IT_GIFT), New(ITEM_TYPE.IT_MATERIAL),
        ];

        for (var i = 0; i < arranged.Length; i++)
            for (var j = 0; j < arranged.Length; j++)
                Assert.Equal(i.CompareTo(j), Item.compare(arranged[i], arranged[j]));
    }

    [Fact]
    public void A_cursed_item_cannot_be_worn_until_it_is_purified()
    {
        var unit = new BattleUnit { _attribute = new(), equip = new() };
        var equip = ItemManager.createItem(WEAPON, Random(1))!.body.equip;

        Assert.True(equip.checkAttrRequirements(unit));
        Assert.False(equip.checkWearCondition(unit)); // cursed
        equip.curseType = (byte)EQUIP_CURSE_TYPE.ECT_PURIFICATION;
        Assert.True(equip.checkWearCondition(unit));
        Assert.False(equip.checkWearCondition(null));
        equip.generateID = 5;
        Assert.False(equip.checkWearCondition(unit)); // an update has removed its rule
    }

    [Fact]
    public void Stacks_and_play_modes_have_limits()
    {
        var item = ItemManager.createItem(KindOf(ITEM_TYPE.IT_SKILL), Random(1))!;
        Assert.False(item.isMaxCount());
        item.count = 5;
        Assert.True(item.isMaxCount());
        item.count = 6;
        Assert.True(item.isMaxCount()); // an update has lowered the limit

        Put(new ItemUsePlayModeLimitInfo { id = item.type, playMode = (uint)PlayMode.Team });
        Assert.False(Item.checkPlayModeLimit(item.type, PlayMode.Alone));
        Assert.True(Item.checkPlayModeLimit((byte)ITEM_TYPE.IT_GIFT, PlayMode.Alone));
    }

    [Fact]
    public void Item_attributes_are_merged_and_reverted()
    {
        var sum = new ItemAttr();
        var source = new ItemAttr { type = 1, subItemAttr = [new() { type = 3, value = 5 }] };
        Assert.Equal("IAT_NONE null", sum.ToString());

        sum.copyFrom(source);
        sum.mergeFrom(source);
        Assert.Equal("IAT_ATTR [PHYSIQUE[PHYSIQUE] = 10]", sum.ToString());
        sum.revertFrom(source);
        Assert.Equal((5, 5), (sum.subItemAttr[0].value, source.subItemAttr[0].value));

        source.subItemAttr[0].valueType = 1;
        Assert.ThrowsAny<Exception>(() => sum.mergeFrom(source));
    }

    private static string Text(Item item) => item.convertToJsonEx().ToJsonString();

    private static string Written(string name, Action<JsonArray> write)
    {
        var json = new JsonArray();
        write(json);
        return $"\"{name}\":{json.ToJsonString()}";
    }
}
