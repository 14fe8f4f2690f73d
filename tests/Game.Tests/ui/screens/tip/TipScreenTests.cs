/*
 * Shows single tips with chosen data on the tip screen and reads back their place, texts and
 * active parts. The constructor opens the screen with TipSample and keeps its hero in m_hero,
 * which show passes on as the owner of the tip. The helpers isActive and row then look up nodes
 * below the tip container. Several tests show a second tip on the same screen on purpose, to prove
 * that nothing of the first is left behind.
 */
using System.Numerics;
using brav.core;
using brav.ui;
using brav.vrk.amulet.e;
using brav.vrk.common.etc;
using brav.vrk.item;
using brav.vrk.talent.e;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.handbook;
using game.ui.uidata.talent;
using static ProtoC;
using static ProtoC.EQUIP_SLOT_TYPE;

namespace Game.Tests.ui.screens.tip;

public sealed class TipScreenTests : ScreenTest
{
    private const string TIPS = "VRK/TipUI/Container/Anchor/";

    private readonly BattleUnit m_hero;

    public TipScreenTests() => m_hero = TipSample.openScreen();

    private static bool isActive(string path) => node(TIPS + path).ActiveInTree;

    /// <summary>
    /// Gives the text of a label below the panel's Info node, or "hidden" when the label or any of
    /// its parents is inactive, so one comparison covers both text and visibility.
    /// </summary>
    private static string row(string panel, string name) =>
        node(TIPS + panel).FindBelow("Info")!.Need(name) is { ActiveInTree: true } found ? found.Need<Label>().Text : "hidden";

    private void show(Tip type, object data) => BagUIUtils.showTip(type, data, TipSample.position, m_hero, "");

    /// <summary>
    /// At (0, 300) the tip fits and its top edge stays at 300. At x = -950 its middle is pushed in
    /// to -700.
    /// </summary>
    [Theory]
    [InlineData(0, 300, 0, 300)]
    [InlineData(0, -500, 0, null)]
    [InlineData(-950, 300, -700, 300)]
    public void A_tip_moves_only_to_stay_on_the_screen(float x, float y, float middle, int? top)
    {
        BagUIUtils.showTip(Tip.Item, ItemReader.getInstance().getItem(2103), Screen.ToWorld(new Vector2(x, y)), m_hero, "");

        var frame = Bounds.Of(node(TIPS + "ItemTips"), UIRootManager.getInstance().getUIRoot().Node, withInactive: false);
        Assert.Equal(middle, frame.Center.X, 1f);
        // A null top stands for a tip pushed up from below: its lower edge must lie at -529, so
        // its top is its height minus 529, whatever the height is.
        Assert.Equal(top ?? frame.Height - 529, frame.Max.Y, 1f);
    }

    [Fact]
    public void A_congratulation_stays_in_place_through_other_tips_and_hides_by_itself()
    {
        show(Tip.Congratulation, "通关");
        var place = node(TIPS + "CongratulationTips/Anchor").WorldPosition;
        // Another tip is shown at a different position, which must not drag the congratulation
        // along.
        BagUIUtils.showTip(Tip.Gem, 1, Vector3.UnitX, null, "");
        Assert.Equal(0, Vector3.Distance(place, node(TIPS + "CongratulationTips/Anchor").WorldPosition), 0.001f);

        tap(TIPS + "GemTips/Anchor/bg");
        Assert.Equal((true, false), (isActive("CongratulationTips"), isActive("GemTips")));
        // Nothing is tapped here: 160 steps are enough for it to hide by itself.
        step(160);
        Assert.False(isActive("CongratulationTips"));
    }

    [Fact]
    public void An_unknown_ability_does_not_show_the_previous_text()
    {
        // A known ability comes first so that there is an old text which the unknown one could
        // wrongly show.
        show(Tip.TaoismAbility, 0x123);
        Assert.Equal("伤害提升30%", row("AbilityTips", "explain"));
        show(Tip.TaoismAbility, 0x777);
        Assert.False(isActive("AbilityTips"));
    }

    [Fact]
    public void A_skill_has_the_numbers_of_its_level_and_its_owner()
    {
        show(Tip.Skill, new EquipedSkill { id = 21, level = 3, equipSlotIndex = 255 });
        Assert.Contains("造成24+150%武器伤害", row("SkillTips", "explain"));

        var whirl = new EquipedSkill { id = 11, level = 3, equipSlotIndex = 255 };
        // The damage row depends on the hero's own attribute, so its upper end is worked out from
        // the live value: 70% of it, the share that the level 3 text names, rounded down by the
        // integer division.
        var most = m_hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.PHYSICAL_MAX_DMG);
        show(Tip.Skill, whirl);
        Assert.Contains("造成四次70%物理伤害", row("SkillTips", "explain"));
        Assert.EndsWith("冷却时间: 6.00s", row("SkillTips", "baseInfo/cost_cooldown"));
        Assert.EndsWith($"~{most * 70 / 100}", row("SkillTips", "damage").Split('\n')[0]);

        // Without an owner there is nothing to work out cooldown and damage from, so both rows are
        // hidden.
        BagUIUtils.showTip(Tip.Skill, whirl, TipSample.position, unit: null, "");
        Assert.Equal(("hidden", "hidden"), (row("SkillTips", "baseInfo/cost_cooldown"), row("SkillTips", "damage")));
    }

    [Fact]
    public void Suit_effects_are_lit_by_the_worn_pieces_and_all_lit_for_a_suit_reward()
    {
        // The slots are made valid so that the pieces in them count as worn. That lights two of
        // the three effects on the equipment tip, while the reward tip lights all three whatever
        // is worn.
        foreach (var slot in (EQUIP_SLOT_TYPE[])[EST_MAIN_WEAPON, EST_ASSISTANT_WEAPON, EST_CLOTHES, EST_HEAD])
            m_hero.equip.setSlotValid(slot, true);
        show(Tip.Equip, m_hero.equip.getEquip(EST_HEAD)!);
        Assert.Equal([true, true, false], litEffects("EquipmentTips"));
        show(Tip.Reward, new RewardNameInfo { name = new(), descText = new(), descType = (byte)REWARD_DESC_TYPE.RDT_SUIT, suit = 1 });
        Assert.Equal([true, true, true], litEffects("RewardItemTips"));

        // An effect counts as lit when its requirement label has the SUITACTIVE colour; inactive
        // rows are skipped, so the length of the list is checked too.
        static IEnumerable<bool> litEffects(string panel) =>
            from effect in node(TIPS + panel).FindBelow("abilityList")!.Children
            where effect.ActiveInTree
            select effect.Need<Label>("requirement").Color == EquipIconUtils.SUITACTIVE;
    }

    [Fact]
    public void A_handbook_entry_names_its_sources_unless_it_is_a_secret()
    {
        var entry = new HandBookUIData.ItemData { handbookInfo = HandBookInfoReader.getInstance().getHandBookInfoByItemID(1001)! };
        show(Tip.HandBook, entry);
        Assert.Equal("深渊·普通3~深渊·普通8，其他：守灯人的誓约", row("HandBookTips", "way"));

        // Only the state changes; the entry is the same, so the masked text and the hidden rows
        // come from LIMIT alone.
        entry.state = HandBookUIData.ItemState.LIMIT;
        show(Tip.HandBook, entry);
        Assert.Equal(("？？？？？", "hidden"), (row("HandBookTips", "explain"), row("HandBookTips", "way")));
        Assert.False(isActive("HandBookTips/Anchor/Scroll View/Info/suitDetails"));
    }

    [Fact]
    public void A_talent_is_raised_from_its_tip_which_only_its_button_closes()
    {
        var talent = new TalentUIData.TalentTypeData.TalentInfo { treeID = 1, level = 2, talent = TalentTreeInfoReader.getInstance().getItem(1)!.talents[0] };
        var requests = new List<(uint, uint, byte)>();
        // Records each level-up request and ignores other events. Exactly one is expected, so the
        // tap on the background below must neither send one nor close the tip before its button is
        // reached.
        EventModule.getInstance().dispatchCenter += e => requests.AddRange(e is OnClickLevelUpEvent up ? [(up.talentID, up.treeID, up.curLevel)] : []);
        show(Tip.Talent, talent);

        tap(TIPS + "TalentTips/Anchor/bg");
        tap(TIPS + "TalentTips/Anchor/Info/needCount/levelUp");
        Assert.Equal([(talent.talent.talentID, 1u, (byte)2)], requests);

        // At the highest level the same tip says so and hides the cost row that held the button.
        talent.level = TalentInfoReader.getInstance().getMaxLevel(talent.talent.talentID);
        show(Tip.Talent, talent);
        Assert.StartsWith("已满级", row("TalentTips", "desc"));
        Assert.Equal("hidden", row("TalentTips", "needCount"));
        tap(TIPS + "TalentTips/close");
        Assert.False(isActive("TalentTips"));
    }

    [Fact]
    public void An_amulet_on_display_loses_its_buttons()
    {
        show(Tip.Amulet, ItemManager.createAmuletChipItem(3001, 1, m_hero.getBattle().randomGenerator)!);
        // Both parts must be there first, or their absence after the event would prove nothing.
        Assert.True(isActive("AmuletTips/Anchor/Info/amuletButtons") && isActive("AmuletTips/Anchor/Lock"));
        EventModule.raise<HideAmuletTipButtonsEvent>();
        Assert.False(isActive("AmuletTips/Anchor/Info/amuletButtons") || isActive("AmuletTips/Anchor/Lock"));
    }

    [Fact]
    public void A_row_of_rewards_uses_as_many_slots_as_it_needs_and_opens_their_tips()
    {
        addTemplate("UI/Rewards", ".: panel grid\nSlot ({0}) x5: @RewardSlot");
        var slots = AssetStore.Load<Node>("UI/Rewards")!.Clone(UIRootManager.getInstance().getUIRoot().Node);
        new RewardSlotList(slots, new Vector2(0, 200)).setData([1, 5]);
        // Two rewards in a row of five slots leave the other three switched off.
        Assert.Equal(2, slots.Children.Count(slot => slot.Active));

        // The second slot holds the second reward, 5, and its tip must carry that reward's name.
        tap(slots.Need("Slot (1)"));
        Assert.Equal("钻石", row("RewardItemTips", "name"));
        Assert.Equal(0, Vector2.Distance(new Vector2(100, 200), centreOf(node("VRK/TipUI/Container"))), 0.01f);
    }
}
