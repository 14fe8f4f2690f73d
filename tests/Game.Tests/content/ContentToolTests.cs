using System.IO.Compression;
using System.Text.RegularExpressions;
using brav.resource;
using brav.vrk.battle.logic.map;
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.templates;
using Content;
using Engine;
using static ProtoC;

namespace Game.Tests.content;

public sealed class ContentToolTests : AssetTest
{
    private string packaged => Path.Combine(folder, Repository.Output, "packaged");

    private void write(string path, string text) => writeFile(Path.Combine(Repository.Source, path), text);

    private IReadOnlyList<string> build() => build(folder);

    private static IReadOnlyList<string> build(string root)
    {
        ResourceBankConfig.isLoadFromResources = true; // as in a process of the tool's own
        var problems = ContentTool.Build(root);
        ResourceBankConfig.isLoadFromResources = false;
        AssetStore.Clear();
        return problems;
    }

    [Fact]
    public void Sources_are_built_into_bundles_with_their_dependencies()
    {
        write("UI/Window.tree", "Slot: @Parts/Slot");
        write("UI/Parts/Slot.tree", "Icon");
        write("packaged/version", "1");

        Assert.Empty(build());
        Folders.Packaged = packaged;

        var window = (Node)ResourceBank.getInstance().LoadResource("UI/Window");
        Assert.NotNull(window.Find("Slot/Icon"));
        Assert.Equal(1, AssetBundleUtils.getFAssetBundle("ui/parts/slot").RefCount);
    }

    [Fact]
    public void Only_changed_sources_are_rebuilt_and_stale_outputs_are_deleted()
    {
        write("UI/Window.tree", "Old");
        write("UI/Other.tree", "Other");
        write("packaged/version", "1");
        build();
        var (window, other) = (fileOf("window"), fileOf("other"));
        var written = File.GetLastWriteTimeUtc(other);

        write("UI/Window.tree", "New content");
        build();
        Assert.Equal(written, File.GetLastWriteTimeUtc(other));
        Assert.Equal("New content", ((Node)AssetPack.Open(File.ReadAllBytes(window))!.Load("assets/resources/UI/Window.tree")!).Children[0].Name);

        File.Delete(Path.Combine(folder, Repository.Source, "UI/Other.tree"));
        build();
        Assert.False(File.Exists(other));

        string fileOf(string name) => Path.Combine(packaged, FAssetBundleConstants.PLATFORM_HEAD, $"ui/{name}.assetbundle");
    }

    [Fact]
    public void Patches_hold_what_changed_since_a_version()
    {
        write("UI/Window.tree", "First");
        write("packaged/version", "1");
        write("patches/2/UI/Window.tree", "Second");
        write("patches/3/UI/Other.tree", "Third");
        Assert.Empty(build());

        Assert.Equal(["android/ui/other.assetbundle", "android/ui/other.assetbundle.manifest"], entriesOf("3/2"));
        Assert.Equal(4, entriesOf("3/1").Count);
        Assert.Equal(entriesOf("3/1"), entriesOf("3/0"));
        Assert.Equal(2, entriesOf("2/0").Count);

        List<string> entriesOf(string name)
        {
            using var archive = ZipFile.OpenRead(Path.Combine(folder, Repository.Output, "patches/android", name + ".zip"));
            return [.. archive.Entries.Select(entry => entry.FullName)];
        }
    }

    [Fact]
    public void Sources_with_other_line_ends_give_the_same_output()
    {
        var first = buildWith("\n");
        Directory.Delete(Path.Combine(folder, Repository.Output), recursive: true);
        Assert.Equal(first, buildWith("\r\n"));

        Dictionary<string, string> buildWith(string lineEnd)
        {
            (string, string)[] sources =
            [
                ("UI/Window.tree", "Slot\n  Icon\n"),
                ("UI/Icons.atlas", "dot: size=2,2\n  box: fill=#FFFFFF\n"),
                ("tables/UnitInfo.txt", "7 chest: volume=1\n  name=\"箱|箱|Chest,\n    closed|箱|箱\"\n"),
                ("maps/Cellar.txt", "# A cellar.\n\n..\n.c\n\nc box: chest 0 2\n"),
                ("packaged/version", "1\n"),
                ("patches/2/UI/Window.tree", "Slot\n  Text\n"),
            ];
            foreach (var (path, text) in sources)
                write(path, text.Replace("\n", lineEnd));
            Assert.Empty(build());
            var output = Path.Combine(folder, Repository.Output);
            // Hidden files are the build's own notes.
            return ContentBuild.FilesBelow(output).Where(file => file[0] != '.')
                .ToDictionary(file => file, file => Convert.ToHexString(File.ReadAllBytes(Path.Combine(output, file))));
        }
    }

    [Fact]
    public void Template_errors_are_reported_on_every_build()
    {
        write("UI/Window.tree", "Title: nothing");
        write("packaged/version", "1");

        Assert.Equal(["UI/Window:1: there is no component nothing"], build());
        Assert.Equal(["UI/Window:1: there is no component nothing"], build());
        errors.Clear();
    }

    [Theory]
    [InlineData("1: quality=EPIC", "1, quality: \"EPIC\" is not a member of ITEM_QUALITY_TYPE: RUBBISH, NORMAL, ELITE, RARE, SUIT, LGD, EQT_COUNT")]
    [InlineData("1: quality=300", "1, quality: 300 is not between 0 and 255")]
    [InlineData("1: fashion={duration=soon}", "1, fashion.duration: expected a number instead of \"soon\"")]
    [InlineData("1 coin: effectGroup=glow", "1 coin, effectGroup: EffectGroupInfo has no row glow")]
    [InlineData("1: icon=coin", "1, icon: there is no icon or sprite coin")]
    [InlineData("1: colour=red", "1, colour: there is no such field; there are *")]
    [InlineData("1: name=\"金币|Gold\"", "1, name: the text \"金币\" needs 5 languages with | between them")]
    [InlineData("1: name=\"金币\"", "the other languages of \"金币\" are not defined anywhere")]
    [InlineData("1: quality=RARE Quality=SUIT", "1: Quality is given twice")]
    [InlineData("1: conditions=[{LEVEL 5}", "the ] is missing")]
    [InlineData("coin: quality=RARE", "coin: the row needs a number before its name")]
    [InlineData("2:\n1:\n1: quality=RARE", "1: an earlier row has the same key", 3)]
    public void An_invalid_table_row_is_reported_with_its_line(string table, string problem, int line = 1)
    {
        write("tables/ItemInfo.txt", table);
        write("packaged/version", "1");

        foreach (var problems in new[] { build(), build() })
            Assert.StartsWith($"tables/ItemInfo.txt:{line}: {problem}".TrimEnd('*'), Assert.Single(problems));
    }

    [Theory]
    [InlineData("GlobalConfigInfo", "7: pick_range x2", "7: the game can't read pick_range, nor any setting after it")]
    [InlineData("GlobalConfigInfo", "7: amulet_orderup_levels 0", "7: amulet_orderup_levels is 0 instead of at least 1")]
    [InlineData("ItemInfo", "7: pileCount=0", "7, pileCount: 0 instead of at least 1")]
    [InlineData("ItemInfo", "7: isPile=1", "7: isPile needs a pileCount above 1")]
    [InlineData("GoodsInfo", "columns: discount", "the game can't read a table without rows")]
    [InlineData("GoodsInfo", "7: discount=10", "7, rewards: the list has 0 instead of at least 1 entries")]
    [InlineData("GoodsInfo", "7: rewards=1", "7: reward 1 has no entry for DT_LOBBY")]
    [InlineData("GoodsInfo", "7: rewards=1 costs={GCASH coin 5}", "7, costs.costItem: \"coin\" is a name, but costItemType is not DFCT_ITEM or DFCT_RECHARGE")]
    [InlineData("ActivityInfo", "7: duration=1 childs=7", "7, childs: the row refers to itself")]
    [InlineData("ActivityInfo", "7: duration=1 letou={oneCosts={GCASH 0 1} tenRewardUI=1 lineRewards={lineCells=[0 1]} cells={number=1}}", "7: a line has a cell that isn't on the board")]
    [InlineData("ItemGenerateAttrInfo", "7: detailList={attribute={infoList={type=EXTRA_EXP}}}", "7, detailList.attribute.infoList.type: no code reads EXTRA_EXP, so it would do nothing")]
    [InlineData("FashionInfo", "7: attributes={CRIT_RATE 10}", "7, attributes: 10 is too little to be seen: 1000 CRIT_RATE is 1 %")]
    [InlineData("RewardBagInfo", "7: items={count={1 3} item=1}", "7: a hero can't carry 3 of item 1, only 2")]
    [InlineData("RewardBagInfo", "7: items={count={3 1} gcash={}}", "7, items.count: the range begins at 3, after its end at 1")]
    [InlineData("CurseAltarOptionInfo", "7: confirmText=\"a|b|c|d|e\"", "7: the option never asks for a confirmation, so its text is never shown")]
    [InlineData("HandBookInfo", "7: exp=10", "7, itemID: 0 instead of at least 1")]
    [InlineData("HandBookLevelInfo", "7: 30", "7: all entries of the handbook give only 20")]
    [InlineData("FashionInfo", "7: show=true fashion=1", "7: the fashion is listed, but neither sold nor part of a reward")]
    [InlineData("FashionInfo", "7: fashionWays=1 fashion=1", "7: the fashion is sold without a price")]
    [InlineData("FashionInfo", "7: costs=[{MCASH 0 1} {GCASH 0 1}] fashion=1", "7, costs: the list has 2 instead of at most 1 entries")]
    [InlineData("HuntingRandomInfo", "7: 1", "7: floorConfigList has no floor")]
    [InlineData("ItemInfo", "7: equip={type=ARMOR}", "7: equipment also needs a row in EquipGenerateRuleInfo.txt")]
    [InlineData("UnitInfo", "7: heroType=WILDLING", "7: a monster also needs a row in MonsterInfo.txt")]
    [InlineData("EquipGenerateRuleInfo", "7: level=1", "7: affixWeightList is missing")]
    [InlineData("EquipGenerateRuleInfo", "7: affixWeightList=1 damageList=5", "7: damageList needs two numbers")]
    [InlineData("EquipGenerateRuleInfo", "7: affixWeightList=1 curseRate=1 curseAttrMinCount=1 curseAttrMaxCount=1", "7: curseAttrMinCount and curseAttrMaxCount aren't")]
    [InlineData("EquipGenerateRuleInfo", "7: affixWeightList=[70 30]", "7: affixWeightList goes up to 1 affixes, but affixGroupID has only 0")]
    [InlineData("AffixLevelUpInfo", "7: costs=[{ITEM 1 5} {ITEM 1 6}]", "7: the smith can only ask for gold and one material")]
    [InlineData("CurseAltarOptionInfo", "7: costItem={GCASH 0 5}", "7: the altar can only ask for items")]
    [InlineData("UnlockMopanInfo", "7:", "7, costs: the list has 0 instead of at least 1 entries")]
    [InlineData("MagicBottleInfo", "1..2:", "1: costs is missing: the price of the next level")]
    [InlineData("MagicBottleInfo", "2..3:\n1: costs={GCASH 0 5}", "2: costs is missing: the price of the next level")]
    [InlineData("AmuletLevelInfo", "2: exp=5", "2: the row of level 1 is missing")]
    [InlineData("MonthCardInfo", "7: conditionCardLevel=2", "7: a row for conditionCardLevel 1 is missing")]
    [InlineData("TreasureMapExchangeInfo", "7: 1 1 1 1", "7: shop 1 needs exactly one entry in RegularShopInfo.txt")]
    [InlineData("TransportConditionInfo", "HARD: details={level=2}", "HARD: the start DT_HARD 2 is not a floor")]
    [InlineData("FashionInfo", "7: HAIR fashion={fashionID=1 fashionType=PET}", "7: HAIR, SKIN and EYE take colours")]
    [InlineData("FloorInfo", "HARD: details={level=1 homeInfo={HARD 2}}", "HARD: the home DT_HARD 2 is not a floor")]
    [InlineData("FloorInfo", "HARD: details=[{level=[1 2]} {level=2}]", "HARD: floor 2 is listed twice")]
    [InlineData("RegularShopInfo", "1: itemList=[1 1]", "1: two goods have the number 1")]
    [InlineData("MapInfo", "7: connectCode=[0 0 0]", "7: connectCode needs a value for each of the four sides")]
    [InlineData("MapInfo", "7: connectCode=[0 0 0 0] areaMinNum=2 areaMaxNum=1", "7: areaMinNum is more than areaMaxNum")]
    [InlineData("FloorInfo", "HARD: details={configs={randomLevel={0 1}}}", "HARD, details.configs.randomLevel.groundGroup: LandformInfo has no row 0")]
    public void A_row_that_the_game_would_ignore_is_refused(string table, string row, string problem)
    {
        write("tables/ItemInfo.items.txt", "1: carryCount=2");
        write("tables/AttributeSortInfo.txt", "1: CRIT_RATE isPercent=1 decimalNum=1");
        write("tables/QualityAttrDistributionInfo.txt", "RUBBISH: 1");
        write("tables/FashionColorInfo.txt", "1:");
        write("tables/FashionGetWaysInfo.txt", "1:");
        write("tables/FashionPetInfo.txt", "1:");
        write("tables/ShopInfo.txt", "1:");
        write("tables/HandBookInfo.txt", "1..2: exp=10 weapon=1");
        write("tables/RewardBagInfo.txt", "7: items={gcash={}}");
        write("tables/RewardGroupInfo.txt", "1: {HARD 1 {{0 9} 1 {10000 7}}}");
        write($"tables/{table}.txt", row);
        Assert.StartsWith($"tables/{table}.txt:1: {problem}", Assert.Single(build()));
    }

    [Fact]
    public void A_row_may_leave_its_lists_out()
    {
        write("tables/AffixGroupInfo.txt", "1:");
        Assert.Empty(build());
    }

    [Theory]
    [InlineData("{0}%", "{0}%", true)]
    [InlineData("{0}%", "{0}}%", false)]
    [InlineData("{0}%", "{{0}}%", false)]
    [InlineData("{0}%", "{0%", false)]
    [InlineData("{0}%", "{1}%", false)]
    [InlineData("{0:00}:{1}", "{1}:{0:00}", true)]
    [InlineData("[FF0000]红[-]", "[FF0000]red[-] {^_^}", true)]
    public void A_translation_needs_the_placeholders_of_its_text(string chinese, string english, bool isRight)
    {
        write("packaged/version", "1");
        write("packaged/lang.json", $$"""{ "{{chinese}}": { "EN": "{{english}}" } }""");
        write("tables/LangInfo.txt", $"LCS_UI:\n  \"{chinese}|{english}|{chinese}|{chinese}|{chinese}\"");
        var error = $"\"{english}\" needs the placeholders of \"{chinese}\" and no other braces";
        Assert.Equal(isRight ? [] : [$"tables/LangInfo.txt:2: LCS_UI: {error}", $"packaged/lang.json: {error}"], build());
    }

    [Fact]
    public void Only_tables_that_change_are_written_again()
    {
        write("tables/ItemInfo.txt", "1: quality=RARE");
        write("tables/MapInfo.txt", "1: connectCode=[0 0 0 0]");
        write("packaged/version", "1");
        Assert.Empty(build());
        var (item, map) = (fileOf("ItemInfo"), fileOf("MapInfo"));
        var (before, written) = (File.ReadAllBytes(item), File.GetLastWriteTimeUtc(map));

        write("tables/ItemInfo.txt", "1: quality=SUIT");
        Assert.Empty(build());
        Assert.NotEqual(before, File.ReadAllBytes(item));
        Assert.Equal(written, File.GetLastWriteTimeUtc(map));

        string fileOf(string table) => Path.Combine(folder, Repository.Output, $"resources/Data/config/{table}.bytes");
    }

    [Fact]
    public void What_an_interrupted_build_has_written_is_made_again()
    {
        write("tables/ItemInfo.txt", "1: quality=RARE");
        write("packaged/version", "1");
        Assert.Empty(build());
        var table = Path.Combine(folder, Repository.Output, "resources/Data/config/ItemInfo.bytes");
        var before = File.ReadAllBytes(table);

        write("tables/ItemInfo.txt", "1: quality=SUIT");
        var obstacle = Directory.CreateDirectory(Path.Combine(folder, Repository.Source, "patches/none"));
        Assert.Throws<FormatException>(build);
        Assert.NotEqual(before, File.ReadAllBytes(table));

        obstacle.Delete();
        write("tables/ItemInfo.txt", "1: quality=RARE");
        Assert.Empty(build());
        Assert.Equal(before, File.ReadAllBytes(table));
    }

    [Fact]
    public void A_stage_is_built_from_its_grid_and_legend()
    {
        write("tables/UnitInfo.txt", "7 chest: volume=1");
        write("maps/Cellar.txt", "# A cellar.\n\n#=c\n#..\n1.c\n\nc box: chest 0 2\n1 den: 2 3\n");
        write("packaged/version", "1");
        Assert.Empty(build());
        Folders.Packaged = packaged;

        MapConfigInfo? stage = null;
        MapGenerator.fillMapCollideData("cellar", ref stage);

        Assert.Equal([1, 1, 1, 0, 0, 2, 0, 0, 0], stage!.cellData); // the area begins in the outer wall
        Assert.Equal(["box1 7 2 2,2", "box2 7 2 2,0"],
            stage.mapItems.Select(item => $"{item.tag} {item.unitID} {item.rotateOffset} {item.centerPos.x.AsInt()},{item.centerPos.z.AsInt()}"));
        MapConfigArea area = Assert.Single(stage.mapAreas);
        Assert.Equal((1, 2, 3), (area.areaID, area.width, area.height));
    }

    [Theory]
    [InlineData("..\n.\n", "2: a stage is a square: 2 lines of 2 cells")]
    [InlineData("..\n.a\n", "1: nothing says what a stands for")]
    [InlineData("..\n..\n\na: 1", "4: the picture has no a")]
    [InlineData("..\n.a\n\na: chest", "4: unitID: UnitInfo has no row chest")]
    public void An_invalid_stage_is_reported_with_its_line(string map, string problem)
    {
        write("maps/Cellar.txt", map);
        write("UI/Window.tree", "Title");
        write("packaged/version", "1");

        Assert.Equal([$"maps/Cellar.txt:{problem}"], build());
    }

    [Fact]
    public void A_floor_that_cannot_be_built_is_reported_with_its_row()
    {
        write("tables/FloorInfo.txt", "\nLOBBY: details=[{configs={staticLevel={{0 0 1}}}} {level=3 configs={staticLevel={{0 0 1}}}}]");
        write("tables/MapInfo.txt", "1: assetPath=Cellar connectCode=[0 0 0 0] areaMinNum=1 areaMaxNum=1 MonsterDistributedInfo={7 1 1 1 1}");
        write("maps/Cellar.txt", "..\n..\n");
        write("packaged/version", "1");

        string[] problems = ["tables/FloorInfo.txt:2: LOBBY, floor 0: 没有编辑与areaID相对应的地图数据,areaId: 7 mapInfo id 1"];
        Assert.Equal(problems, build());
        Assert.Equal(problems, build());
    }

    [Fact]
    public void A_last_floor_needs_a_way_home()
    {
        write("tables/UnitInfo.txt", "1 entrance: volume=1 heroType=EVENT\n2 stairs: volume=1 heroType=EVENT");
        write("tables/RandomEventGroup.txt", "1 entrance: entrance {ENTRANCE entrance 1 0}\n2 way_down: way_down {EXIT stairs 1 0}");
        write("tables/MapInfo.txt", "1: assetPath=Cellar connectCode=[0 0 0 0] randomEvents=[entrance way_down]");
        write("maps/Cellar.txt", "e.\n.x\n\ne in: entrance entrance\nx out: stairs way_down\n");
        write("tables/FloorInfo.txt", "HARD: details={level=[1 2] homeInfo={HARD 1} configs={staticLevel={{0 0 1}}}}");
        // Without its settings, the game takes each floor for an arena, which has no exit.
        var settings = File.ReadAllText(Path.Combine(Repository.Root, Repository.Source, "tables/GlobalConfigInfo.txt"));
        write("tables/GlobalConfigInfo.txt", Regex.Replace(settings, "(: \"[^\"]+\") .*", "$1 00000009"));
        write("packaged/version", "1");
        Assert.Equal(["tables/FloorInfo.txt:1: HARD, floor 2: the exit leads down to floor 3, which doesn't exist; a last floor needs a stage with way_home instead"], build());
    }

    [Fact]
    public void A_missing_setting_is_reported()
    {
        write("tables/GlobalConfigInfo.txt", "1: hero_search_order 1\n2: input_cash_time 5");
        write("packaged/version", "1");
        Assert.Equal(["tables/GlobalConfigInfo.txt: there is no setting input_cache_time, and the game reads none after it"], build());
    }

    [Fact]
    public void A_screen_needs_its_class_and_what_that_binds()
    {
        write("UI/Window.tree", ".: uidataloader \"game.ui.uidata.NoUIData\" panel");
        write("packaged/version", "1");
        Assert.StartsWith("UI/Window: can not find ui data game.ui.uidata.NoUIData", Assert.Single(build()));

        write("UI/Window.tree", ".: uidataloader \"game.ui.uidata.LoginWarningUIData\" panel");
        Assert.All(build(), problem => Assert.StartsWith("UI/Window: no ", problem));
        errors.Clear();
    }

    [Fact]
    public void Only_what_is_unused_can_be_left_out_on_purpose()
    {
        write("skills/buffs.txt", "skill/burn: SkipFrameLogic={}");
        write("unused.txt", "would be too loud:\n    PlayBgm SkipFrameLogic");
        Assert.Equal(["unused.txt:2: SkipFrameLogic is used, unknown, or explained twice"], build());
    }

    [Fact]
    public void The_sample_content_builds_without_errors() => Assert.Empty(build(Repository.Root));

    [Fact]
    public void Skills_are_built_from_named_templates_and_parts()
    {
        write("skills/parts.txt", "part every interval: with={Metronome={interval=$interval}}");
        write("skills/hero.txt", """
            skill/hero/slash:
                WeightLogic={time=132 target=TARGET weightList={weight=3 index=1} @every=200}
                SkipFrameLogic={active=0}
            """);
        Assert.Empty(build());

        var header = new SkillHeaderInfo();
        List<SkillTemplateBase> templates = [];
        var result = new SkillInfoEx.LoadResult();
        var file = Path.Combine(folder, Repository.Output, "resources/Data/skill/hero/slash.bytes");
        Assert.True(SkillInfoEx.parseTemplates(File.ReadAllBytes(file), ref header, ref templates, ref result));
        var weight = Assert.IsType<WeightLogic>(templates[0]);
        Assert.Equal((1, 132, SKILL_TARGET.ST_TARGET, 3), (weight.active, weight.time, weight.target, weight.weightList[0].weight));
        Assert.Equal((2, 200), (((Metronome)weight.m_components![0]).type, ((Metronome)weight.m_components[0]).body.interval.interval));
        Assert.Equal(0, templates[1].active);
    }

    [Fact]
    public void A_number_given_twice_is_reported_also_in_tables_that_skills_use()
    {
        write("skills/buffs.txt", "skill/burn: SkipFrameLogic={}");
        write("tables/BuffInfo.txt", "1:\n1:");
        write("tables/SkillParamInfo.txt", "1:\n1:");
        Assert.Equal(["tables/BuffInfo.txt:2: 1: an earlier row has the same key", "tables/SkillParamInfo.txt:2: 1: an earlier row has the same key"], build());
    }

    [Theory]
    [InlineData("skill/burn: NoLogic={}", "2: there is no class NoLogic")]
    [InlineData("skill/burn: WeightLogic={\n  times=1}", "3: WeightLogic.times: there is no such field; there are")]
    [InlineData("skill/burn: WeightLogic={target=NOBODY}", "2: WeightLogic.target: \"NOBODY\" is not a member of SKILL_TARGET")]
    [InlineData("skill/burn: SetStateLogic={caster={fukong={}} channel=ALL}", "2: SetStateLogic: this template can't start that action")]
    [InlineData("skill/burn: @pause=1", "2: there is no part pause")]
    [InlineData("part pause a b: SkipFrameLogic={}\nskill/burn: @pause=1", "3: the part pause takes 2 values: a b")]
    [InlineData("skill/burn: UseSkillCombineLogic={template=skill/smoke}", "2: there is no skill/smoke")]
    [InlineData("skill/burn: PlayAnimation={animation=Flail}", "2: there is no motion Flail")]
    [InlineData("skill/burn: SkipFrameLogic={} BubbleText={time=500}", "2: BubbleText at 500 ms begins after the skill has ended")]
    [InlineData("burn: SkipFrameLogic={}", "2: a definition begins with its path")]
    [InlineData("skill/burn: SkipFrameLogic={} DoTracks={templateList=1}", "2: DoTracks calls itself")]
    [InlineData("skill/burn: UseSkillCombineLogic={template=skill/burn}", "2: skill/burn starts itself in its first frame")]
    public void Skill_errors_are_reported_with_their_line(string text, string problem)
    {
        write("skills/buffs.txt", "\n" + text);
        Assert.StartsWith("skills/buffs.txt:" + problem, Assert.Single(build()));
    }
}
