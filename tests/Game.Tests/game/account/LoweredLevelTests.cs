/*
 * Checks that an account whose levels lie above the end of the tables plays as if it had the
 * highest level left. The player and the guild are first set one level below the top and the
 * hero's attributes are recorded. Then they are set to the top, the top levels are taken out of
 * the tables, and the attributes must be the same again. Two screens are opened at the end, since
 * they too have to cope with a level that has no row.
 */
using brav.core;
using brav.resource;
using brav.ui;
using brav.vrk.common.etc;
using brav.vrk.mokuai.etc;
using game.ui.uidata.mokuai;
using LocalServer.Game;
using LocalServer.Game.Conversations;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.BAG_TYPE;
using static SampleItems;
using Slot = LocalServer.Game.Slot;

namespace Game.Tests.game.account;

/// <summary>An update can remove levels that players have reached. They then count as the highest that is left.</summary>
public sealed class LoweredLevelTests : GuildFixture
{
    private const int RED_CHIP = 3101;
    private const uint FIRE_TREE = 1;

    [Fact]
    public void A_level_above_the_last_one_counts_as_the_last()
    {
        found();
        // If the top is 10, this sets 9. Later the level is 10 and the tables end at 9, so both
        // must give the same attributes.
        arrange(player => raiseAll(player, belowTop: 1));
        reenterCamp();
        var expected = describe();

        // Must come before the levels are removed, because raiseAll reads the highest levels from
        // the tables.
        arrange(player => raiseAll(player, belowTop: 0));
        removeTopLevels();
        reenterCamp();

        Assert.Equal(expected, describe());
        open(UIPaths.MOKUAI, new MokuaiUIData.MokuaiUIDataParams(
            MokuaiUIData.MKU_DetailType.MopingLevelUp, battle.unitPool.getUnit(GlobalConfigReader.getInstance().magic_tree)!));
        UIModule.getInstance().close(UIPaths.MOKUAI);
        open(UIPaths.ENDLESS);
        // The reached point lies beyond the last endless row now, and the reward has to be given
        // all the same.
        press(UIPaths.ENDLESS + "/Info/RewardGroup/GetRewardButton");
        Assert.True(account.wujinControl.getEndlessData()!.isTakeReward);
    }

    /// <summary>
    /// Writes one line for each attribute, so a difference names the attribute it is in.
    /// </summary>
    private static string describe() => string.Join('\n', Enumerable.Range(0, (int)BATTLE_ATTRIBUTE_TYPE.END)
        .Select(type => $"{(BATTLE_ATTRIBUTE_TYPE)type}: {hero.attribute.getRunAttribute((BATTLE_ATTRIBUTE_TYPE)type)}"));

    /// <summary>Gives the player and the guild the highest levels of everything, or those below.</summary>
    private void raiseAll(Player player, int belowTop)
    {
        new Extractor(player).Data.level = (byte)(ExtractorInfoReader.getInstance().getMaxLevel() - belowTop);
        var bottle = server.Items.Create(MagicBottle);
        bottle.body.magicBottle.level = (byte)(MagicBottleReader.getInstance().getMaxLevel() - belowTop);
        player.Inventory.Put(Slot.InBag(0, 0), bottle);

        var amulet = server.Items.CreateAmuletOrChip(LampAmulet, 1);
        amulet.body.amulet.level = (byte)(AmuletLevelInfoReader.getInstance().getMaxLevel() - belowTop);
        // The attribute is set by hand, so both rounds raise the same one and differ only in
        // level.
        amulet.body.amulet.attrs = [new() { type = (byte)BATTLE_ATTRIBUTE_TYPE.MAX_HP, value = 30 }];
        player.Inventory.Put(new Slot(BT_AMULET, 0), amulet);
        for (var slot = 0; slot < UnitChipControl.SLOT_COUNT; slot++)
        {
            var chip = server.Items.CreateAmuletOrChip(RED_CHIP, (byte)(ChipLevelInfoReader.getInstance().getMaxLevel() - belowTop));
            chip.body.chip.attrTypes = [(byte)BATTLE_ATTRIBUTE_TYPE.STRENGTH];
            player.Inventory.Put(new Slot(BT_CHIP, slot), chip);
        }

        var talents = player.Section<Talents>();
        // The index counts from 0 and the ids from 1, so tree 1 has index 0.
        talents.treeIndex = (int)FIRE_TREE - 1;
        // Each talent has a highest level of its own, so it is looked up one by one.
        talents.learned =
        [
            .. from detail in TalentTreeInfoReader.getInstance().getItem(FIRE_TREE)!.talents
               let top = TalentInfoReader.getInstance().getMaxLevel(detail.talentID)
               select new TalentData { treeID = FIRE_TREE, talentID = detail.talentID, level = (byte)(top - belowTop) },
        ];

        // Needs the guild to be founded already. It is found by name on the server, apart from the
        // player.
        var guild = server.FindGuild(NAME)!;
        guild.Data.level = (byte)(GuildInfoReader.getInstance().getMaxLevel() - belowTop);
        // A skill has as many levels as its list has entries: with 5 entries this gives 5, or 4
        // one below the top.
        guild.Detail.skills =
        [
            .. from skill in GuildSkillDetailInfoReader.getInstance().getAllItem().Values
               select new GuildSkillsData { skillIndex = (byte)skill.id, level = (byte)(skill.levelList.Count - belowTop) },
        ];

        // The climb takes no part in belowTop: it stands at the last row in both rounds. It
        // matters only for the reward at the end, not for the attributes.
        EndlessClimb.Of(player.User).weeks =
            [new() { reached = new() { checkPoint = EndlessInfoReader.getInstance().getAllItem().Count, subItem = 1 }, time = 1 }];
    }

    private void removeTopLevels()
    {
        // These seven tables lose their last row. The four after them keep levels in a list inside
        // each row, so every row loses its last entry instead.
        removeLast(ExtractorInfoReader.getInstance());
        removeLast(MagicBottleReader.getInstance());
        removeLast(AmuletLevelInfoReader.getInstance());
        removeLast(ChipAttrInfoReader.getInstance());
        removeLast(ChipLevelInfoReader.getInstance());
        removeLast(GuildInfoReader.getInstance());
        removeLast(EndlessInfoReader.getInstance());
        edit(AmuletLevelAttrInfoReader.getInstance(), static row => row.AmuletAttrLevelList.RemoveAt(row.AmuletAttrLevelList.Count - 1));
        edit(ComboAbilityInfoReader.getInstance(), static row => row.linkLevelDetail.RemoveAt(row.linkLevelDetail.Count - 1));
        edit(TalentInfoReader.getInstance(), static row => row.levelList.RemoveAt(row.levelList.Count - 1));
        edit(GuildSkillDetailInfoReader.getInstance(), static row => row.levelList.RemoveAt(row.levelList.Count - 1));
    }

    /// <summary>
    /// Takes the last row in table order, so the highest level has to stand at the end.
    /// </summary>
    private void removeLast<R, T>(DataReader<R, T> reader) where R : IModule, new() where T : class, Packable =>
        addTable<T>([.. reader.getAllItem().Values.SkipLast(1)]);

    private void edit<R, T>(DataReader<R, T> reader, Action<T> change) where R : IModule, new() where T : class, Packable
    {
        // Changes the reader's own rows in place, without clones, so the old levels can't be put
        // back from them. A row with an empty list would make the change throw.
        List<T> rows = [.. reader.getAllItem().Values];
        rows.ForEach(change);
        addTable<T>([.. rows]);
    }
}
