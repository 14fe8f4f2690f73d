/*
 * Walks through the game tables in each language and shows one tip per entry on a single open tip
 * screen. allTips supplies pairs of a tip type and its data, and the test checks each tip against
 * the screen's edges and with ScreenLook. Faults are collected with their language instead of
 * stopping at the first, so one run reports them all.
 */
using System.Numerics;
using brav.localization;
using brav.ui;
using brav.vrk.battle.logic.reward.etc;
using brav.vrk.common.etc;
using brav.vrk.item;
using Engine.Widgets;
using game.ui.uidata;
using game.ui.uidata.bag;
using game.ui.uidata.handbook;
using game.ui.uidata.talent;
using static ProtoC;

namespace Game.Tests.ui.screens.tip;

/// <summary>Shows the tip of every table row near a corner of the screen.</summary>
[Trait("Category", "Slow")]
public sealed class TipContentTests : ScreenTest
{
    [Fact]
    public void Every_tip_fits_the_screen_and_can_be_read_in_every_language()
    {
        var hero = TipSample.openScreen();
        var screen = TipInfoModule.getInstance().getUIData<TipUIData>()!;
        // One unit larger than the screen, so a tip that ends right at the edge is not reported
        // over rounding.
        var room = Area.Centred(Vector2.Zero, Screen.Size + Vector2.One);
        var faults = new List<string>();
        // Counts through the enum values, so a language is covered only if its value lies between
        // CN and KR.
        for (var language = LANG_TYPE.CN; language <= LANG_TYPE.KR; language++)
        {
            // Set before allTips is enumerated: the iterator starts over for each language, so its
            // items are created while that language is in force.
            LocalizationConfigure.regionCode = (int)language;
            foreach (var (type, data) in allTips(hero.getBattle().randomGenerator))
            {
                screen.showTip(type, data, Screen.ToWorld(new Vector2(900, -500)), hero, TipsStringTable.Tip_Wear);
                // Adding the tip's bounds enlarges the room only when the tip sticks out of it.
                // Inactive nodes are left out, since they cannot be seen.
                if (room.With(Bounds.Of(screen.Node, withInactive: false)).Size != room.Size)
                    faults.Add($"{language}: a {type} tip leaves the screen");
                faults.AddRange(ScreenLook.faults(screen).Select(fault => $"{language}: {fault}"));
            }
        }
        // The same fault can turn up for many rows; Distinct lists it once.
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
    }

    /// <summary>
    /// Yields lazily, so each item is created just before its tip is shown.
    /// </summary>
    private static IEnumerable<(Tip, object?)> allTips(RandomGenerator random)
    {
        foreach (var item in ItemReader.getInstance().getAllItem().Values)
            yield return (Tip.Item, item);
        foreach (var rule in EquipGeneraterRuleReader.getInstance().getAllItem().Values)
        {
            yield return (Tip.Equip, ItemManager.createItemByGenerater((int)rule.id, random));
            yield return (Tip.Reward, new RewardNameInfo { descType = (byte)REWARD_DESC_TYPE.RDT_EQUIP_CREATE, descEquipGenerateID = rule.id });
        }
        // Takes only the first level of the first difficulty, so a group without either would
        // throw here.
        foreach (var group in RewardGroupReader.getInstance().getAllItem().Values)
            yield return (Tip.Reward, group.difficultyList[0].levels[0].nameInfo);
        foreach (var skill in ItemGenerateSkillReader.getInstance().getAllItem().Values.SelectMany(pool => pool.skillList))
            yield return (Tip.Skill, new EquipedSkill { id = (ushort)skill.skillID, level = 1, equipSlotIndex = 255 });
        foreach (var entry in HandBookInfoReader.getInstance().getAllItem().Values)
            yield return (Tip.HandBook, new HandBookUIData.ItemData { handbookInfo = entry });
        foreach (var tree in TalentTreeInfoReader.getInstance().getAllTrees())
        {
            // A tree that unlocks nothing may have no list; the tip then gets an empty one.
            var unlockItems = HandBookInfoReader.getInstance().getUnlockTreeItemList(tree.id) ?? [];
            // Tree ids start at 1 and tab indexes at 0.
            yield return (Tip.TalentTree, new TalentUIData.TalentTabData { index = tree.id - 1, unlockItems = unlockItems });
            foreach (var talent in tree.talents)
                yield return (Tip.Talent, new TalentUIData.TalentTypeData.TalentInfo { treeID = tree.id, level = 1, talent = talent });
        }
        foreach (var skill in GuildSkillDetailInfoReader.getInstance().getAllItem().Values)
            yield return (Tip.GuildSkill, skill);
    }
}
