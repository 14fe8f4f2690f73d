using brav.conf;
using brav.ui;
using brav.vrk.common.etc;
using brav.vrk.mokuai;
using Engine;
using LocalServer.Game;
using static game.ui.uidata.mokuai.MokuaiUIData;
using static ProtoC;

/// <summary>The base of tests of the magic block screen: Ann stands in the camp.</summary>
public abstract class MokuaiScreenFixture : ClientFixture
{
    protected const string SCREEN = UIPaths.MOKUAI + "/";
    protected const uint RED_DOT = 1;
    protected const uint RED_CORNER = 2;
    protected const uint YELLOW_CROSS = 4;
    protected const uint BLUE_DOT = 5;
    protected const uint BLUE_LINE = 6;

    protected MokuaiScreenFixture()
    {
        Config.setGuided(GuideFlag.MOKUAI_GUIDE_LEVELUP);
        Config.setGuided(GuideFlag.MOKUAI_GUIDE_UNLOCK);
        enterCamp();
    }

    protected static MokuaiControl store => character.mokuaiControl;

    protected static MopanControl board => hero.asHero().mopan;

    protected static Node tile(int x, int y) => node($"{SCREEN}MoPan_Area/Mopan/Grid/tile ({new MopanPos(x, y).index})");

    protected static Node cell(int index) => node($"{SCREEN}Mopan_Bag/List/Grid/Item ({index})");

    /// <summary>Returns the list's icon of a block.</summary>
    protected static Node iconOf(string uuid)
    {
        var item = cell(0).Parent!.Children.Where(each => each.Active).Select(each => each.Need<VRKUIDragDropItem>("Icon"));
        return item.Single(each => each.getData()!.ToString()!.Contains(uuid)).Node;
    }

    protected static bool isToasted(string text) => toastScreen.shownTexts().Contains(text);

    protected void open(MKU_DetailType tab) =>
        open(UIPaths.MOKUAI, new MokuaiUIDataParams(tab, battle.unitPool.getUnit(GlobalConfigReader.getInstance().magic_tree)!));

    protected string give(uint id, byte level = 1)
    {
        string uuid = stored(player => new BlockCollection(player).Create(id, level).uuid);
        settle();
        return uuid;
    }

    protected override void press(Node target)
    {
        base.press(target);
        step(5); // so that the next tap doesn't count as a double tap
    }

    protected void pressAndConfirm(string path)
    {
        press(path);
        confirm();
    }
}
