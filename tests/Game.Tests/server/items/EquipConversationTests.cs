/*
 * Sends equipment requests to the server as Ann and checks the reply, the items and the gold after
 * each. The tests set up bag slots through the fixture, send a request with Ann.Ask, where code 0
 * means accepted, and read the state back through Piece, At and GoldSpent. Rolls for attributes,
 * skills, affixes and curses take two steps: the roll makes an offer, and a separate confirm
 * request applies or drops it. The roll tests keep the piece in Bag(0) and what it consumes in
 * Bag(1).
 */
using brav.vrk.battle.logic.replaceEquip.etc;
using brav.vrk.common.etc;
using LocalServer.Game;
using static ProtoC;
using static SampleItems;

namespace Game.Tests.server.items;

public sealed class EquipConversationTests : ItemServerFixture
{
    /// <summary>
    /// Looks up Bag(0) again on each access, so it shows the server's state after the latest
    /// request; a copy held in a variable could go stale.
    /// </summary>
    private Item.BODY.Equip Piece => At(Bag(0))!.body.equip;

    /// <summary>
    /// The levels come from the generator rules, so a rule for a new level fails here until all
    /// five tables have a row for it.
    /// </summary>
    [Fact]
    public void The_tables_price_every_operation_at_every_equipment_level() => Assert.All(
        EquipGeneraterRuleReader.getInstance().getAllItem().Values.Select(rule => (uint)rule.level).Distinct(),
        level => Assert.All<object?>(
            [
                ReplaceAttrCostInfoReader.getInstance().getItem(level), ReplaceSkillCostInfoReader.getInstance().getItem(level),
                ReplacePresetAttrCostInfoReader.getInstance().getItem(level), ReplacePresetAttrLimitReader.getInstance().getItem(level),
                PurifyEquipCostInfoReader.getInstance().getItem(level),
            ],
            Assert.NotNull));

    [Fact]
    public void Forging_takes_materials_from_bag_and_warehouse()
    {
        var request = new P_CS_ForgeEquip_Req { drawingID = 1, pos = 5 };
        Put(Bag(0), WolfPelt, 4);
        // Four pelts are too few: the request is refused, and neither gold nor the stack in the
        // bag is touched.
        Assert.NotEqual(0, Ann.Ask<P_SC_ForgeEquip_Ack>(request).code);
        Assert.Equal((0, 4u), (GoldSpent, At(Bag(0))!.count));

        Put(Warehouse(0), WolfPelt, 7);
        Assert.Equal(0, Ann.Ask<P_SC_ForgeEquip_Ack>(request).code);
        // One of the warehouse's 7 pelts is left, so 6 came from there to complete what the bag's
        // 4 began.
        Assert.Equal((Necklace, 800, 1u), ((int)At(Bag(5))!.id, GoldSpent, At(Warehouse(0))!.count));
    }

    [Fact]
    public void An_affix_is_intensified_to_the_cap_and_inherited_up_to_the_limit()
    {
        var intensify = new P_CS_AffixLevelUp_Req { uuid = Put(Bag(0), WardenSword, change: item => item.getAffix()!.level = 19) };
        // Starts one level under the cap with experience close to it, so that few requests are
        // needed. The loop ends at the first refusal, and only accepted steps add to the gain.
        Arrange(player => player.Inventory.Need(Bag(0)).getAffix()!.exp = 20_500);
        uint gained = 0;
        while (Ann.Ask<P_SC_AffixLevelUp_Ack>(intensify) is { code: 0 } step)
            gained += step.exp;
        Assert.Equal((500u, 20), (gained, (int)Piece.randomAffixList[0].level));

        var inherit = new P_CS_AffixInherit_Req { sourceUuid = intensify.uuid, targetPos = 1, targetUuid = Put(Bag(1), KnightSword) };
        Assert.Equal(0, Ann.Ask<P_SC_AffixInherit_Ack>(inherit).code);
        // The source drops from 20 to 0 while the target gets only 16, the limit on inheriting.
        // With its affix at 0, the source is refused a second time.
        Assert.Equal((0, 16), ((int)Piece.randomAffixList[0].level, (int)At(Bag(1))!.getAffix()!.level));
        Assert.NotEqual(0, Ann.Ask<P_SC_AffixInherit_Ack>(inherit).code);
    }

    [Fact]
    public void Improving_stops_at_the_limit()
    {
        var request = new P_CS_ReplacePresetAttr_Req { uuid = Put(Bag(0), Necklace) };
        var steps = 0;
        // Only accepted requests are counted, so comparing the gold with steps times the cost also
        // proves that the refusal at the limit is free.
        while (Ann.Ask<P_SC_ReplacePresetAttr_Ack>(request).code == 0)
            steps++;
        var level = (uint)Piece.level;
        Assert.Equal(
            ReplacePresetAttrLimitReader.getInstance().getItem(level)!.attrLimitList[0], Piece.presetAttrList[0].subItemAttr[0].value);
        Assert.Equal(
            steps * ReplacePresetAttrCostInfoReader.getInstance().getItem(level)!.costList[0].costItemCount, GoldSpent);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_rolled_attribute_applies_only_when_it_is_accepted(bool isTaken)
    {
        var uuid = Put(Bag(0), WardenSword);
        // Kept as text, so that it still holds the old attribute whatever happens to the object
        // later.
        var before = Piece.randomAttrList[0].ToString();
        P_SC_ReplaceAttr_Ack roll;
        do
        {
            // A roll uses up its material even when it fails, so each pass needs a new Greatsword
            // in Bag(1).
            var material = Put(Bag(1), Greatsword, change: item =>
                item.body.equip.randomAttrList = [Attr(BATTLE_ATTRIBUTE_TYPE.MAX_MP, 41)]);
            roll = Ann.Ask<P_SC_ReplaceAttr_Ack>(
                new P_CS_ReplaceAttr_Req { sourceUuid = uuid, targetPos = 1, targetUuid = material });
            // Whether or not the roll succeeds, the material is gone and the piece is unchanged; a
            // success only makes an offer.
            Assert.Equal((0, null, before), ((int)roll.code, At(Bag(1)), Piece.randomAttrList[0].ToString()));
        } while (!roll.isSuccess);
        Assert.Equal(20, roll.attr.subItemAttr[0].value); // halved from two hands to one

        var confirm = new P_CS_ReplaceAttrConfirm_Req { isReplace = isTaken };
        // Confirming a skill must neither answer the pending attribute offer nor discard it, since
        // the attribute confirm right after still succeeds.
        Assert.NotEqual(0, Ann.Ask<P_SC_ReplaceSkillConfirm_Ack>(new P_CS_ReplaceSkillConfirm_Req { isReplace = true }).code);
        Assert.Equal(0, Ann.Ask<P_SC_ReplaceAttrConfirm_Ack>(confirm).code);
        Assert.Equal(isTaken ? roll.attr.ToString() : before, Piece.randomAttrList[0].ToString());
        // One answer uses up the offer, be it yes or no, so the same confirm is now refused.
        Assert.NotEqual(0, Ann.Ask<P_SC_ReplaceAttrConfirm_Ack>(confirm).code);
    }

    [Fact]
    public void An_attribute_that_the_piece_has_in_another_row_costs_nothing()
    {
        var uuid = Put(Bag(0), WardenSword, change: item =>
            item.body.equip.randomAttrList = [Attr(BATTLE_ATTRIBUTE_TYPE.MAX_MP, 10), Attr(BATTLE_ATTRIBUTE_TYPE.MAX_HP, 10)]);
        var material = Put(Bag(1), KnightSword, change: item => item.body.equip.randomAttrList = [Attr(BATTLE_ATTRIBUTE_TYPE.MAX_HP, 20)]);
        var request = new P_CS_ReplaceAttr_Req { sourceUuid = uuid, targetPos = 1, targetUuid = material };

        // The index is still at its default, row 0. Putting MAX_HP there would double the MAX_HP
        // of row 1, so the server refuses and keeps both gold and material.
        Assert.NotEqual(0, Ann.Ask<P_SC_ReplaceAttr_Ack>(request).code);
        Assert.Equal((0, material), (GoldSpent, At(Bag(1))?.getUuid()));

        // Row 1 holds MAX_HP itself, so replacing that row creates no duplicate and the same
        // material is accepted.
        request.sourceAttrIndex = 1;
        Assert.Equal(0, Ann.Ask<P_SC_ReplaceAttr_Ack>(request).code);
    }

    [Fact]
    public void A_skill_comes_from_a_weapon_of_the_same_type()
    {
        var uuid = Put(Bag(0), WardenSword, change: item =>
            item.body.equip.skillList = [new() { skillID = 1, skillLevel = 1 }]);
        // Puts a new weapon with skill 2 at level 3 into Bag(1) on each call, over whatever an
        // earlier roll left there.
        P_SC_ReplaceSkill_Ack Roll(int materialID) => Ann.Ask<P_SC_ReplaceSkill_Ack>(new P_CS_ReplaceSkill_Req
        {
            sourceUuid = uuid,
            targetPos = 1,
            targetUuid = Put(Bag(1), materialID, change: item => item.body.equip.skillList = [new() { skillID = 2, skillLevel = 3 }]),
        });

        Assert.NotEqual(0, Roll(Greatsword).code);
        // Success is a matter of chance, hence up to 50 tries. Contains stops at the first
        // success, so no later roll comes between that offer and the confirm.
        Assert.Contains(Enumerable.Range(0, 50), _ => Roll(KnightSword).isSuccess);
        Ann.Ask<P_SC_ReplaceSkillConfirm_Ack>(new P_CS_ReplaceSkillConfirm_Req { isReplace = true });
        Assert.Equal((2u, 3u), (Piece.skillList[0].skillID, Piece.skillList[0].skillLevel));
    }

    [Fact]
    public void A_new_affix_keeps_the_level_that_the_item_has_when_it_is_accepted()
    {
        var (uuid, stone) = (Put(Bag(0), WardenSword), Put(Bag(1), ChanceStone));
        var before = Piece.randomAffixList[0].affixID;
        Assert.True(
            Ann.Ask<P_SC_ReplaceAffix_Ack>(new P_CS_ReplaceAffix_Req { itemPos = 1, itemUuid = stone, equipUuid = uuid }).isSuccess);
        // The reply tells only whether the roll succeeded; the offered affix arrives in a separate
        // message.
        var offered = (uint)Ann.Await<P_SC_ReplaceAffix_Ntf>().affixID;
        Assert.NotEqual(before, offered);

        // The level changes between offer and confirm. Ending with 7 shows that the level is taken
        // at acceptance, not remembered from the roll.
        Arrange(player => player.Inventory.Need(Bag(0)).getAffix()!.level = 7);
        Ann.Ask<P_SC_ReplaceAffixConfirm_Ack>(new P_CS_ReplaceAffixConfirm_Req { isReplace = true });
        Assert.Equal((offered, 7, null), (Piece.randomAffixList[0].affixID, (int)Piece.randomAffixList[0].level, At(Bag(1))));
    }

    [Fact]
    public void A_cursed_piece_is_purified_before_it_is_worn_or_rolled_again()
    {
        var cursed = Equipment(Game.Items, WardenArmor, isCursed: true);
        Arrange(player => player.Inventory.Put(Bag(0), cursed));
        var roll = new P_CS_ReplaceCurseAttr_Req { itemPos = 1, itemUuid = Put(Bag(1), NetherStone), equipUuid = cursed.getUuid() };
        // The uncleansed piece can be neither rolled nor worn. The refusal leaves the stone in
        // Bag(1), so the same request can be sent again after purifying.
        Assert.NotEqual(0, Ann.Ask<P_SC_ReplaceCurseAttr_Ack>(roll).code);
        Assert.False(Move(Bag(0), Slot.Worn(EQUIP_SLOT_TYPE.EST_CLOTHES)));

        Assert.Equal(
            0, Ann.Ask<P_SC_EquipPurification_Ack>(new P_CS_EquipPurification_Req { itemUuid = cursed.getUuid() }).code);
        Assert.Equal(0, Ann.Ask<P_SC_ReplaceCurseAttr_Ack>(roll).code);
        var offered = Ann.Await<P_SC_ReplaceCurseAttr_Ntf>().entries;
        Ann.Ask<P_SC_ReplaceCurseAttrConfirm_Ack>(new P_CS_ReplaceCurseAttrConfirm_Req { isReplace = true });
        // Compares the entries by their serialised bytes, because the offered and the stored ones
        // are separate objects.
        Assert.Equal(offered.Select(Wire.Write), Piece.curseEquipEntryList.Select(Wire.Write));
        Assert.True(Move(Bag(0), Slot.Worn(EQUIP_SLOT_TYPE.EST_CLOTHES)));
    }

    private static ItemAttr Attr(BATTLE_ATTRIBUTE_TYPE type, int value) =>
        new() { type = (byte)ITEM_ATTR_TYPE.IAT_ATTR, subItemAttr = [new() { type = (byte)type, value = value }] };
}
