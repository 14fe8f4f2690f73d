using Assets.Scripts.game.ui.uidata.dialogue;
using brav.e;
using brav.vrk.battle.logic.attribute.etc;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.merchant.etc;
using brav.vrk.battle.logic.net.command;
using game.ui.common;
using game.ui.uidata.activity;
using game.ui.uidata.bag;
using game.ui.uidata.transport;
using static game.ui.uidata.bag.BagUIData;
using static game.ui.uidata.fashion.FashionUIData;
using static game.ui.uidata.mokuai.MokuaiUIData;
using static game.ui.uidata.selectPlayMode.SelectPlayModeUIData;
using static ProtoC.DIALOGUE_FUNC_TYPE;

namespace game.ui.uidata.dialogue;

// The dialogue operations that only the player's own client carries out, most of them by opening a screen.
public static partial class DialogueFuncUtils
{
    /// <summary>The player's own hero, in a live battle.</summary>
    private static BattleUnit? ownHero => LocalPlayer.hero is { } hero && hero.shouldSaveDB() ? hero : null;

    /// <summary>Handles the confirmation of an attribute reset.</summary>
    public static void resetIncrease(bool isConfirmed)
    {
        if (isConfirmed && ownHero is { } hero)
        {
            var action = ProtoC.Action.take(ActionType.AT_RESET_ATTR);
            (action.body.resetAttr ??= new()).unitHandle = hero.handle;
            FrameCommandUtils.sendAction(action);
        }
        UIModule.getInstance().close(UIPaths.DIALOGUE);
    }

    private static void execute(DialogueOperation operation, Handle receiver)
    {
        var body = operation.body;
        switch ((DIALOGUE_FUNC_TYPE)operation.type)
        {
            case DFT_OPENBAG:
                openBag(body.openBag, receiver);
                break;
            case DFT_RESETATTR:
                askToResetIncrease();
                break;
            case DFT_TELEPORT:
                teleport(body.teleport);
                break;
            case DFT_OPENUI:
                openByName(body.openUI.uiName, receiver);
                break;
            case DFT_FASHION:
                open(UIPaths.FASHION, default(FashionUIDataParams));
                break;
            case DFT_FURNACE when findTargetUnit(body.furnace.unitID) is { } furnace:
                open(UIPaths.BAG, new BagUIDataParams((DetailType)body.furnace.detailType, furnace));
                break;
            case DFT_MOKUAI when findTargetUnit(body.openMokuai.unitID) is { } tree:
                open(UIPaths.MOKUAI, new MokuaiUIDataParams((MKU_DetailType)body.openMokuai.type, tree));
                break;
            case DFT_OPENACTIVITY:
                openActivities(body.openActivity.classify, receiver);
                break;
            case DFT_TAKE_CURSEBOTTLE:
                takeCurseBottle(body.takeCurseBottle.id);
                break;
        }
    }

    private static void open(string path, object args) => UIModule.getInstance().openOverlay(path, args);

    private static void openBag(DialogueOperation.BODY.OpenBag request, Handle receiver)
    {
        if (LocalPlayer.battle is not { } battle || battle.unitPool.findActiveUnit(receiver) is not { } unit)
            return;
        var shops = MerchantInfoReader.getInstance().isMerchant(unit.id)
            ? battle.battleShopControl.getShopList(unit.id)
            : request.shopIDList;
        open(UIPaths.BAG, new BagUIDataParams((DetailType)request.detailType, unit, shops));
    }

    private static void askToResetIncrease()
    {
        if (ownHero?.asHero().attributeIncrease.getUsedPointSum() == 0)
            Toast.middle(DialogueStringTable.NoPointsSpent);
        else if (ownHero != null && ResetIncreaseInfoReader.getInstance().getResetIncreaseInfo() is { } price)
            CommitTip.show(
                BagUIUtils.getCommitCostType((DRAWING_FORGE_COST_TYPE)price.costType), "", (int)price.costValue, resetIncrease);
    }

    private static void teleport(DialogueOperation.BODY.Teleport target)
    {
        if (target is { difficulty: (byte)DIFFICULTY_TYPE.DT_LOBBY, floor: 0 })
        {
            Departure.prepareRun(target.difficulty, floor: 0);
            Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);
            return;
        }

        // The novice floor is played alone. The camp's own mode is Classical, which a newcomer hasn't unlocked.
        if ((DIFFICULTY_TYPE)target.difficulty == DIFFICULTY_TYPE.DT_NORMAL
            && target.floor == GlobalConfigReader.getInstance().novice_guide_floor)
            GameDataCenter.getInstance().mode = PlayMode.Alone;
        Departure.startAt(target.difficulty, (int)target.floor);
    }

    private static void openByName(string path, Handle receiver)
    {
        if (path == UIPaths.ACTIVITY)
            openActivities(classify: 0, receiver);
        else if (path == UIPaths.TRANSPORT)
            open(UIPaths.SELECT_PLAY_MODE, new Params(receiver, EnterHoleMode.Transport));
        else
            open(path, receiver);
    }

    private static void openActivities(byte classify, Handle receiver)
    {
        if (LocalPlayer.account?.activityControl.hasRunning(classify) == true)
            open(UIPaths.ACTIVITY, new ActivityUIData.Param(classify, receiver));
        else
            Toast.middle(DialogueStringTable.CurrentNoActivity, ToastLength.Long);
    }

    private static void takeCurseBottle(uint itemID)
    {
        if (ownHero is not { } hero)
            return;
        if (hero.asHero().bag.findFirstItemByID(itemID) != null)
            Toast.middle(DialogueStringTable.AlreadyOwned);
        else
            Requests.send(new TakeCurseBottleCommand(itemID));
    }

    [RegisterEvent(typeof(DialogueOperationEvent))]
    public sealed class onDialogueOperationEvent : EventHandler
    {
        public override void onEvent(EventBase e)
        {
            var request = (DialogueOperationEvent)e;
            execute(request.operation, request.context.receiver);
        }
    }
}
