/*
 * Tests single tip classes directly on a small node tree, without opening the tip screen. The
 * constructor writes that tree to a sample folder, loads it and clones it into tip. Each test
 * fills in the few table rows it needs, wraps tip in one tip class and reads the labels through
 * text.
 */
using brav.vrk.common.etc;
using brav.vrk.mokuai.etc;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using static ProtoC;

namespace Game.Tests.ui.screens.tip;

public sealed class TipTests : TableFixture
{
    /// <summary>
    /// One tree serves the gas, attribute and block tips, so it holds the nodes that any of them
    /// needs. It starts switched off, so a tip that is active has been shown.
    /// </summary>
    private const string FRAME = """
        .: off panel
        Anchor/bg: sprite toucharea
        Anchor/Info: table
          name: label
            lock:
            unlock:
          explain: label
          attr: label
          guide: label
          bottomline: widget size=10,0
        """;

    private readonly Node tip;

    public TipTests()
    {
        writeFile("samples/Tip.tree", FRAME);
        // The folder has to be known to AssetStore before "Tip" can be loaded by name.
        AssetStore.AddFolder(folder + "/samples");
        tip = AssetStore.Load<Node>("Tip")!.Clone();
    }

    /// <summary>
    /// Looks only at the node's own Active flag, not at its parents, unlike a check of
    /// ActiveInTree.
    /// </summary>
    private string text(string name) => tip.Need($"Anchor/Info/{name}") is { Active: true } node ? node.Need<Label>().Text : "hidden";

    [Fact]
    public void The_gas_tip_lists_its_effects_and_shows_its_guide_once()
    {
        Put(new BuffInfo { id = 7, desc = new() });
        BuffReader.getInstance().getItem(7)!.desc = StringTable.getText("双手燃烧");
        GlobalConfigReader.getInstance().magic_gas_hand = 7;
        var hero = new BattleUnit { body = { hero = new() { magicGas = new() { gasTypeList = [0] }, tutorialControl = new() } } };
        var tips = new MoqiTips(tip);

        // At 99 the guide stays hidden, and at 100 it appears. Once the tutorial flag is set, the
        // same 100 no longer shows it.
        tips.show(hero, 99);
        Assert.Equal(("当前魔气：99", "hidden", true), (text("name"), text("guide"), tips.isActive()));
        Assert.Equal(["获得能力：双手燃烧", "", TipsStringTable.MoqiTips_MoqiMaxText.getText()!], text("explain").Split('\n'));
        tips.show(hero, 100);
        Assert.NotEqual("hidden", text("guide"));
        // The shift starts from a long because an int shift would wrap for a flag number above 31.
        hero.asHero().tutorialControl.flagMask = 1L << (int)TUTORIAL_FLAG.TF_MOQI;
        tips.show(hero, 100);
        Assert.Equal("hidden", text("guide"));

        tips.show(hero, null);
        Assert.False(tips.isActive());
    }

    [Fact]
    public void Only_the_primary_attributes_are_explained()
    {
        GlobalConfigReader.getInstance().strength_desc = "让你更强";
        var end = 0f;
        var tips = new AttributeTips(tip);
        // The callback receives the height at which the tip ends, which is 35 below its bottomline
        // node.
        tips.setFixPosition(y => end = y);
        tips.show(null, BATTLE_ATTRIBUTE_TYPE.STRENGTH);
        Assert.Equal(("STRENGTH", "让你更强"), (text("name"), text("explain")));
        Assert.Equal(tip.Need("Anchor/Info/bottomline").LocalPosition.Y - 35, end);
        tips.show(null, BATTLE_ATTRIBUTE_TYPE.ARMOR);
        // Armor has no explanation, so the text must be emptied and not keep the one for strength.
        Assert.Equal(("ARMOR", ""), (text("name"), text("explain")));
    }

    [Fact]
    public void A_block_tip_shows_the_button_for_the_opposite_lock_state()
    {
        Put(new MokuaiInfo { id = 3, name = new(), quality = (byte)ITEM_QUALITY_TYPE.RARE });
        MokuaiReader.getInstance().getItem(3)!.name = StringTable.getText("炎石");
        var tips = new MokuaiTips(tip);
        tips.show(null, new Mokuai { id = 3, level = 5, isLock = true, attrs = [] });
        Assert.Equal("炎石\nLv.5", text("name"));
        // A locked block offers unlocking, so the lock button is off and the unlock button on.
        Assert.Equal((false, true), (tip.Need("Anchor/Info/name/lock").Active, tip.Need("Anchor/Info/name/unlock").Active));
    }

    /// <summary>
    /// Levels count from 0, so level 11 is the twelfth order. Level 12 has no numeral, and only the
    /// suffix remains.
    /// </summary>
    [Theory]
    [InlineData(0, "一阶")]
    [InlineData(11, "十二阶")]
    [InlineData(12, "阶")]
    public void Chips_are_named_by_their_order(byte level, string name) => Assert.Equal(name, AmuletStringTable.getChipOrderByLevel(level));
}
