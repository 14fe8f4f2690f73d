using Assets.Scripts.game.ui.uidata.dialogue;
using brav.vrk.battle.logic.framesynchr.command;
using game.ui.uidata.activity;
using game.ui.uidata.bag;
using game.ui.uidata.mall;
using game.ui.uidata.mokuai;

namespace game.ui.uidata.battle;

// Where the shortcuts lead.
public sealed partial class LinkFunctions
{
    private const int ECHO_HARBOR_FLOOR = 1;

    private static void openOverlay(string path, object? args = null) => UIModule.getInstance().openOverlay(path, args);

    /// <summary>False in the harbour, which is the lobby's second floor.</summary>
    private static bool checkInLobby() => LocalPlayer.battle is not { floor.currentFloor: not 0 };

    private static void openMall()
    {
        var args = new ShoppingMallUIData.ShoppingMallUIDataParams();
        args.setMall(0);
        openOverlay(UIPaths.SHOPPING_MALL, args);
    }

    private static void teleport()
    {
        if (checkInLobby())
            Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: true, ECHO_HARBOR_FLOOR, optionIndex: -1);
        else
            Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);
    }

    private static void openFirstPay()
    {
        if (LocalPlayer.account?.activityControl is { } activities && activities.getFirstPayData() is { } firstPay
            && activities.checkActivityValid(firstPay.getActivityID(), dispatchEvent: false))
            openOverlay(UIPaths.ACTIVITY, new ActivityUIData.Param(0, firstPay.getActivityID()));
        else
            Toast.middle(DialogueStringTable.CurrentNoActivity, ToastLength.Long);
    }

    private static void openMagicBlocks()
    {
        if (LocalPlayer.battle?.unitPool.getUnit(GlobalConfigReader.getInstance().magic_tree) is { } tree)
            openOverlay(UIPaths.MOKUAI, new MokuaiUIData.MokuaiUIDataParams(MokuaiUIData.MKU_DetailType.Extractor, tree));
    }

    private static void openForge()
    {
        if (LocalPlayer.battle?.unitPool.getUnit(GlobalConfigReader.getInstance().furnace) is { } furnace)
            openOverlay(UIPaths.BAG, new BagUIData.BagUIDataParams(BagUIData.DetailType.IntensifyEquip, furnace));
    }
}
