using brav.ui;
using brav.vrk.amulet.command;
using brav.vrk.common.etc;
using Engine;
using game.ui.uidata.bag;
using LocalServer.Game;
using LocalServer.Game.Conversations;
using static game.ui.uidata.bag.BagUIData;
using static game.ui.uidata.bag.BagUIData.AmuletBagUIDetail;
using static game.ui.uidata.mokuai.MokuaiUIData;
using static ProtoC;

namespace Game.Tests.ui.screens;

// Amulets and magic blocks, in lists that are sorted by level.
public sealed partial class PieceByPieceTests
{
    [Theory, MemberData(nameof(Paces))]
    public void Levelling_amulets(int roundTrip, float pace)
    {
        arrange(player =>
        {
            var balances = player.User.Section<AmuletRecord>();
            (balances.exp, balances.fragments) = (1000, 1000);
            for (var i = 0; i < PIECES; i++)
                new AmuletBags(player.Inventory).Add(server.Items.CreateAmuletOrChip(SampleItems.LampAmulet, level: 1));
        });
        run(new LoadAmuletDataCommand());
        openBag(DetailType.Amulet);
        AmuletUIUtils.openPanel(DoubleClickType.AmuletUpLevel, null);

        workOnEach(roundTrip, pace, fromTheLast, () => tap(SCREEN + "AmuletUpLevelPanel/bg/Up_Button"));
        Assert.All(account.amuletControl.amuletItems.present(), static amulet => Assert.Equal(2, amulet.body.amulet.level));

        static Node fromTheLast(int i) => node($"{SCREEN}AmuletBag/amuletBag/Bag_Bg/Item_Grid/Item ({PIECES - 1 - i})");
    }

    [Theory, MemberData(nameof(Paces))]
    public void Recasting_blocks(int roundTrip, float pace)
    {
        const uint RED_DOT = 1;
        arrange(static player =>
        {
            player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, 10_000);
            for (var i = 0; i < PIECES; i++)
                new BlockCollection(player).Create(RED_DOT, level: 3);
        });
        var tree = battle.unitPool.getUnit(GlobalConfigReader.getInstance().magic_tree)!;
        open(UIPaths.MOKUAI, new MokuaiUIDataParams(MKU_DetailType.MokuaiChongzhu, tree));

        workOnEach(
            roundTrip, pace, static i => node($"{UIPaths.MOKUAI}/Mopan_Bag/List/Grid/Item ({i})/Icon"),
            () => tap(UIPaths.MOKUAI + "/MokuaiChongzhu/Info/Castbg/ChongzhuButton"),
            () => tap(UIPaths.COMMIT + "/Tip/Button/Commit"));
        Assert.All(character.mokuaiControl.getMokuais(), static block => Assert.Equal(1, block.level));
    }
}
