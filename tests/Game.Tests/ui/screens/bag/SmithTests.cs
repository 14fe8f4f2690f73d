using Engine.Input;
using Engine.Widgets;
using game.ui.uidata.bag;
using LocalServer.Game;
using static game.ui.uidata.bag.BagUIData;
using static ProtoC;
using static SampleItems;

namespace Game.Tests.ui.screens.bag;

/// <summary>The smith's operations, by touches against the local server.</summary>
public sealed class SmithTests : BagScreenFixture
{
    private const int SPARE = 20;
    private const int WardenRing = 1203, KeenStone = 2901, DuskStone = 20002;

    public SmithTests()
    {
        arrange(player =>
        {
            player.Detail.level = 30;
            player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, 1_000_000);
            player.Inventory.Put(new Slot(BAG_TYPE.BT_WAREHOUSE, 0), server.Items.Create(EmberDust, 999));
            player.Inventory.Put(new Slot(BAG_TYPE.BT_WAREHOUSE, 1), server.Items.Create(WolfPelt, 10));
            player.Inventory.Put(new Slot(BAG_TYPE.BT_WAREHOUSE, 2), server.Items.Create(Salt, 20));
        });

        // The hero gets its level when it enters.
        reenterCamp();
    }

    [Fact]
    public void Equipment_is_forged_improved_and_inherits_a_level()
    {
        var furnace = battle.unitPool.getUnit(FURNACE)!;
        openBag(DetailType.ForgeEquip, furnace);
        tap(SCREEN + "ForgeEquip/EquipGallery/TabButton/TabB_Jewelry");
        tap(SCREEN + "ForgeEquip/EquipGallery/EquipList/Equip (0)");
        press(SCREEN + "ForgeEquip/CommitButton");
        Assert.True(isActive("ForgeEquip/TargetEquip/ForgeBar"));
        runUntil(() => !isActive("ForgeEquip/TargetEquip/ForgeBar"));
        Assert.Equal((uint)Necklace, bagItem(0)!.id);
        Assert.StartsWith("[FF0000]0[-]/", text(SCREEN + "ForgeEquip/TargetEquip/TargetEquipInfo/Materials/Item (0)/Label"));

        give(Slot.InBag(0, 0), Necklace); // the forged one may lack an affix
        give(Slot.InBag(0, 1), WardenSword);
        change(1, item => (item.getAffix()!.level, item.getAffix()!.exp) = (19, 20_650));
        tap(WINDOW + "TabButton_equip/TabB_IntensifyEquip");
        doubleTap(bagSlot(1));
        Assert.Single(furnace.pgoControl!.getGameObject()!.FindBelow("Equip")!.Children);
        var button = centreOf(node(SCREEN + "IntensifyEquip/CommitButton"));
        point(button);
        runUntil(() => text(SCREEN + "IntensifyEquip/Info/Bar_bg/Label") == "max");
        point(button, isDown: false);
        runSeconds(0.5f);
        Assert.False(isActive("IntensifyEquip/CommitButton"));
        doubleTap(node(SCREEN + "IntensifyEquip/Target/Slot"));
        Assert.True(isActive("IntensifyEquip/Hint"));

        tap(WINDOW + "TabButton_equip/TabB_InheritEquip");
        doubleTap(bagSlot(0));
        dragOnto(bagSlot(1), node(SCREEN + "InheritEquip/MaterialEquip/Slot"));
        Assert.EndsWith("+16", text(SCREEN + "InheritEquip/Attention"));
        commitAndConfirm("InheritEquip");
        Assert.Equal<byte>([16, 0], [bagItem(0)!.getAffix()!.level, bagItem(1)!.getAffix()!.level]);

        tap(WINDOW + "TabButton_equip/TabB_ImproveAttr");
        doubleTap(bagSlot(0));
        int before;
        do
        {
            before = mainAttribute();
            commitAndConfirm("ImproveAttr");
            runUntil(() => node(SCREEN + "ImproveAttr/CommitButton").Get<Button>()!.IsEnabled);
        } while (mainAttribute() == before);
        Assert.EndsWith($"↑{mainAttribute() - before}", text(SCREEN + "ImproveAttr/Info/Current/Desc"));

        static int mainAttribute() => bagItem(0)!.body.equip.presetAttrList[0].subItemAttr[0].value;
    }

    [Fact]
    public void A_rolled_attribute_is_declined_and_a_rolled_skill_is_taken()
    {
        give(Slot.InBag(0, 0), WardenSword);
        change(0, item => item.body.equip.skillList = [new() { skillID = 1, skillLevel = 1 }]);
        var attribute = bagItem(0)!.body.equip.randomAttrList[0].ToString();

        openBag(DetailType.EquipReplaceAttr);
        rollUntilOffered();
        press(Key.Escape);
        tap(WINDOW + "TabButton_equip/TabB_ForgeEquip");
        choose("ReplaceEquip", "ReturnButton");
        Assert.Equal(attribute, bagItem(0)!.body.equip.randomAttrList[0].ToString());

        tap(WINDOW + "TabButton_equip/TabB_ReplaceEquip_s");
        rollUntilOffered();
        var offered = text(SCREEN + "ReplaceEquip/DoubleCheckPanel/Attributes/New/Desc");
        choose("ReplaceEquip", "CommitButton");
        Assert.Equal(2u, bagItem(0)!.body.equip.skillList[0].skillID);
        Assert.Equal(offered, text(SCREEN + "ReplaceEquip/Target/InfoList/Info (0)/Label"));
    }

    [Fact]
    public void Purifying_and_both_stones_work_after_a_refusal()
    {
        arrange(player => player.Inventory.Put(Slot.InBag(0, 0), Equipment(server.Items, WardenArmor, isCursed: true)));
        give(Slot.InBag(0, 1), NetherStone);
        give(Slot.InBag(0, 2), ChanceStone);

        openBag(DetailType.PurifyEquip);
        doubleTap(bagSlot(0));
        commitAfterRefusal("PurifyEquip");
        Assert.Equal((byte)EQUIP_CURSE_TYPE.ECT_PURIFICATION, bagItem(0)!.body.equip.curseType);
        tap(SCREEN + "PurifyEquip/Target/Effects/Active/Done");
        Assert.True(isActive("PurifyEquip/Hint"));

        useStone(1);
        commitAfterRefusal("ReCurse");
        var offered = text(SCREEN + "ReCurse/DoubleCheckPanel/Attributes/New/Desc");
        choose("ReCurse", "CommitButton");
        Assert.Equal(offered, text(SCREEN + "ReCurse/Info/Current/Desc"));

        var oldAffix = bagItem(0)!.getAffix()!.affixID;
        useStone(2);
        commitAfterRefusal("ReIntensifyEquip");
        var affix = text(SCREEN + "ReIntensifyEquip/DoubleCheckPanel/Attributes/New/AffixInfo/Desc");
        choose("ReIntensifyEquip", "CommitButton");
        Assert.Equal(affix, text(SCREEN + "ReIntensifyEquip/Info/Current/AffixInfo/Desc"));
        Assert.NotEqual(oldAffix, bagItem(0)!.getAffix()!.affixID);
        Assert.Equal((null, null), (bagItem(1), bagItem(2)));
    }

    [Fact]
    public void A_refused_choice_leaves_the_old_skill_on_the_screen()
    {
        const string ROW = SCREEN + "ReplaceEquip/Target/InfoList/Info (0)/Label";
        give(Slot.InBag(0, 0), WardenSword);
        change(0, item => item.body.equip.skillList = [new() { skillID = 1, skillLevel = 1 }]);
        openBag(DetailType.EquipReplaceSkill);
        rollUntilOffered();
        var oldSkill = text(ROW);

        arrange(Offer.Withdraw);
        choose("ReplaceEquip", "CommitButton");

        Assert.Equal((1u, oldSkill), (bagItem(0)!.body.equip.skillList[0].skillID, text(ROW)));
    }

    [Fact]
    public void An_unanswered_roll_is_asked_again_without_its_detail_or_stone()
    {
        needExtras();
        const string PANEL = SCREEN + "WaitingOffer/";
        give(Slot.InBag(0, 0), WardenSword);
        openBag(DetailType.EquipReplaceAttr);
        rollUntilOffered();
        session.close();
        runUntil(() => !account.isLogin);
        awaitArrival();

        openBag(DetailType.ForgeEquip);
        settle();
        var offered = text(PANEL + "Attributes/New/Desc");
        press(PANEL + "CommitButton");
        Assert.Equal(offered, BagUIUtils.getItemAttrString(bagItem(0)!.body.equip.randomAttrList[0]));

        give(Slot.InBag(0, 1), ChanceStone);
        useStone(1);
        commitAndConfirm("ReIntensifyEquip");
        var affix = bagItem(0)!.getAffix()!.affixID;
        reenterCamp();
        openBag();
        settle();
        press(PANEL + "ReturnButton");
        closeBag();
        openBag();
        settle();
        Assert.Equal((affix, false), (bagItem(0)!.getAffix()!.affixID, isActive("WaitingOffer")));
    }

    [Fact]
    public void Stones_change_the_attributes_of_the_hero_who_wears_the_piece()
    {
        const int KEEN = 101;
        const EQUIP_SLOT_TYPE SLOT = EQUIP_SLOT_TYPE.EST_RINGONE;
        arrange(player => player.Inventory.Put(Slot.InBag(0, 0), Enumerable.Range(0, 100)
            .Select(_ => Equipment(server.Items, WardenRing, isCursed: true)).First(static ring => ring.getAffix()!.affixID != KEEN)));
        give(Slot.InBag(0, 1), KeenStone, count: 30);
        give(Slot.InBag(0, 2), DuskStone, count: 30);
        openBag(DetailType.PurifyEquip);
        doubleTap(bagSlot(0));
        commitAndConfirm("PurifyEquip");
        closeBag();
        openBag();
        doubleTap(bagSlot(0));

        var critical = hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.CRIT_VALUE);
        doubleTap(bagSlot(1));
        screen!.getDetail<ReEquipAffixUIDetail>().quickFillSlot(hero.equip.getEquip(SLOT));
        while (hero.equip.getEquip(SLOT)!.getAffix()!.affixID != KEEN)
            commitAndConfirm("ReIntensifyEquip");
        Assert.True(hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.CRIT_VALUE) > critical);
        runUntil(() => isActive("ReIntensifyEquip/Hint"));

        closeBag();
        openBag();
        doubleTap(bagSlot(2));
        screen.getDetail<ReCurseUIDetail>().quickFillSlot(hero.equip.getEquip(SLOT));
        var (entries, before) = (text(SCREEN + "ReCurse/Info/Current/Desc"), attributes());
        while (text(SCREEN + "ReCurse/Info/Current/Desc") == entries)
        {
            commitAndConfirm("ReCurse");
            choose("ReCurse", "CommitButton");
        }
        Assert.NotEqual(before, attributes());

        static long[] attributes() =>
            [.. Enum.GetValues<BATTLE_ATTRIBUTE_TYPE>().Take(80).Select(static type => (long)hero.attribute.getRunAttribute(type))];
    }

    [Theory]
    [InlineData(DetailType.InheritEquip, "InheritEquip/TargetEquip/", "InheritEquip/MaterialEquip/", "Name")]
    [InlineData(DetailType.EquipReplaceAttr, "ReplaceEquip/Target/", "ReplaceEquip/Cost/", "EquipInfo/Name")]
    public void Dragging_one_side_onto_the_other_exchanges_the_pieces(DetailType detail, string target, string material, string name)
    {
        give(Slot.InBag(0, 0), KnightSword);
        give(Slot.InBag(0, 1), Necklace);
        openBag(detail);
        doubleTap(bagSlot(0));
        doubleTap(bagSlot(1));
        var (first, second) = (text(SCREEN + target + name), text(SCREEN + material + name));

        dragOnto(node(SCREEN + target + "Slot"), node(SCREEN + material + "Slot"));

        Assert.NotEqual(first, second);
        Assert.Equal((second, first), (text(SCREEN + target + name), text(SCREEN + material + name)));
    }

    [Theory]
    [InlineData(DetailType.ImproveAttr, "ImproveAttr", false)]
    [InlineData(DetailType.PurifyEquip, "PurifyEquip", true)]
    public void A_refused_piece_leaves_no_other_to_pay_for(DetailType detail, string name, bool isCursed)
    {
        arrange(player => player.Inventory.Put(Slot.InBag(0, 0), Equipment(server.Items, Necklace, isCursed)));
        give(Slot.InBag(0, 1), WardenSword);
        change(1, static item => item.body.equip.presetAttrList.Clear());
        openBag(detail);
        doubleTap(bagSlot(0));
        Assert.False(isActive($"{name}/Hint"));
        doubleTap(bagSlot(1));
        Assert.True(isActive($"{name}/Hint"));
    }

    [Fact]
    public void Every_help_button_plays_a_guide_that_taps_can_finish()
    {
        foreach (var (detail, name) in ((DetailType, string)[])[
            (DetailType.IntensifyEquip, "IntensifyEquip"), (DetailType.InheritEquip, "InheritEquip"), (DetailType.ImproveAttr, "ImproveAttr"),
            (DetailType.EquipReplaceAttr, "ReplaceEquip"), (DetailType.PurifyEquip, "PurifyEquip")])
        {
            openBag(detail);
            tap($"{SCREEN}{name}/Help");
            foreach (var hint in node($"{SCREEN}{name}/Guide/Steps").Children)
            {
                runUntil(() => hint.ActiveInTree);
                tap(hint);
            }
            runUntil(() => !isActive($"{name}/Guide"));
            closeBag();
        }
    }

    private static bool isActive(string path) => node(SCREEN + path).ActiveInTree;

    private void change(int pos, Action<Item> edit) => arrange(player =>
    {
        var item = player.Inventory.Need(Slot.InBag(0, pos));
        edit(item);
        player.Inventory.Put(Slot.InBag(0, pos), item);
    });

    private void commitAndConfirm(string detail)
    {
        tap($"{SCREEN}{detail}/CommitButton");
        confirm();
    }

    /// <summary>The first request names an empty position, so the server refuses it.</summary>
    private void commitAfterRefusal(string detail)
    {
        var version = character.item.version;
        tap($"{SCREEN}{detail}/CommitButton");
        bagItem(0)!.pos = SPARE;
        confirm();
        bagItem(0)!.pos = 0;
        Assert.Equal(version, character.item.version);
        commitAndConfirm(detail);
    }

    private void choose(string detail, string button)
    {
        press($"{SCREEN}{detail}/DoubleCheckPanel/{button}");
        Assert.False(isActive($"{detail}/DoubleCheckPanel"));
    }

    private void useStone(int pos)
    {
        closeBag();
        openBag();
        doubleTap(bagSlot(pos));
        doubleTap(bagSlot(0));
    }

    private void rollUntilOffered()
    {
        doubleTap(bagSlot(0));
        for (var i = 0; i < 60 && !isActive("ReplaceEquip/DoubleCheckPanel"); i++)
        {
            give(Slot.InBag(0, 1), KnightSword);
            change(1, item => item.body.equip.skillList = [new() { skillID = 2, skillLevel = 1 }]);
            doubleTap(bagSlot(1));
            tap(SCREEN + "ReplaceEquip/Target/InfoList/Info (0)");
            press(SCREEN + "ReplaceEquip/CommitButton");
            Assert.Null(bagItem(1));
        }
    }
}
