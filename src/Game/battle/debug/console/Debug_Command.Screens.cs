using System.Numerics;
using brav.vrk.battle.logic.room.etc;
using brav.vrk.battle.perform.e;
using game.ui.uidata.bag;
using game.ui.uidata.fashion;
using game.ui.uidata.raid;
using sdk;

namespace brav.vrk.battle.logic;

// Words that open a screen.
public sealed partial class Debug_Command
{
    private static readonly (string word, string path)[] s_screenWords =
    [
        ("passHunt", UIPaths.RAID_PASS),
        ("merchantlink", UIPaths.SHOPPING_MALL),
        ("tujian", UIPaths.HANDBOOK),
        ("tianfu", UIPaths.TALENT),
        ("shenqi", UIPaths.TALENT), // Praying is a panel of the talent screen.
        ("changename", UIPaths.SWAP_NAME),
        ("gonghui", UIPaths.GUILD),
    ];

    private void registerScreenWords()
    {
        foreach (var (word, path) in s_screenWords)
            registerLocal(word, _ => openScreen(path));
        registerLocal("ck", static _ => openScreen(UIPaths.BAG, new BagUIData.BagUIDataParams(BagUIData.DetailType.WareHouse)));
        registerLocal("fprevert", static _ => openScreen(UIPaths.COMPASS_REVERT, Handle.INVALID));
        registerLocal("fashion", onFashion);
        registerLocal("huntPR", onHuntPassReward);
        registerLocal("dps", onDps);
        registerLocal("testCon", static line => BagUIUtils.showTip(Tip.Congratulation, "这是测试", Vector3.Zero, line.hero, ""));
        registerLocal("test", static _ => SDKInterface.sarvidoWebActivity());
    }

    private static void openScreen(string path, object? args = null) => UIModule.getInstance().openOverlay(path, args);

    private static void onFashion(DebugLine line)
    {
        if (!line.tryGet(1, out uint id))
            return;
        if (FashionReader.getInstance().getItem(id) is { } fashion)
            openScreen(UIPaths.FASHION, new FashionUIData.FashionUIDataParams((FASHION_TYPE)fashion.fashion.fashionType, id));
        else
            debuger.error("fashionID : {0} error", id);
    }

    private static void onHuntPassReward(DebugLine line)
    {
        if (!line.tryMatch(out uint raidID))
            debuger.log("passHunt raidID");
        else if (HuntingInfoReader.getInstance().getItem(raidID) == null)
            debuger.log("raidID error");
        else
            RaidRewardUIData.open(pageSize: 6, isOverlay: false);
    }

    private static void onDps(DebugLine line)
    {
        if (line.battle.unitPool.findUnitByID(UnitSearch.DUMMY_ID) is { } dummy)
            EventModule.raise<DamageStatisticsEvent>(e => (e.type, e.unit) = (DamageStatisticsEvent.TYPE.OPEN, dummy));
    }
}
