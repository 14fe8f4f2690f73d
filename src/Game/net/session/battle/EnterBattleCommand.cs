using brav.debug.profile;
using brav.setting;
using brav.vrk.battle.perform.command;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Joins a battle: asks the server, receives the battle's state, builds it and queues its scene.</summary>
public sealed partial class EnterBattleCommand(string battleID, string reason) : RetryingCommand
{
    /// <summary>The type of a loading battle that leads to the camp.</summary>
    private const byte LOADING_HOME = 3;

    private Command? createCommand;
    private bool m_isFirstBattle;

    private static BattleModule battles => BattleModule.getInstance();

    /// <summary>
    /// Whether a guild battle may begin or go on here. It is played with the guild character until the player is home: if the
    /// connection is lost and another character is selected, the server takes that for giving up.
    /// </summary>
    private bool keepsCharacter => reason is BattleReason.GUILD_BATTLE or BattleReason.GO_NEXT or BattleReason.AUTO_SAVE
        or BattleReason.DAMAGED_SAVE or BattleReason.RECONNECT or BattleReason.OUT_OF_SYNC;

    /// <summary>Sets the command that runs again if the entry times out and the player doesn't want to retry.</summary>
    public void setCreateCommand(Command? command) => createCommand = command;

    public override void start()
    {
        if (battles.getLoadingBattle()?.id != battleID)
            battles.createLoadingBattle(battleID);
        m_isFirstBattle = battles.getBattle() == null;

        // Developers' commands queue an entry without going through the battle module.
        battles.setState(BattleModule.STATE.ENTER);

        // Frames wait in the game data until the new battle is bound.
        session.setBattle(null);
        onAnswer<P_BC_EnterBattle_Ack>(ack => onEnterBattleAck(ack.Code));
        awaitBattleState();
        base.start();
    }

    public override bool handleTimeout()
    {
        fail(CommonStringTable.OutTimeLoad);
        battles.onEnterBattleFinish(false);

        // The loading screen would cover the question.
        BattleTransition.hideLoading();
        CommandModule.getInstance().addCommand(new ConfirmCommand(CommonStringTable.LoadBattleOutTime!, onRetryDecided));
        return true;
    }

    protected override void sendRequest() =>
        session.requestEnter(battleID, (byte)GameSetting.DemandQuality, account?.getTutorialFlagMask() ?? 0);

    private static LangText describe(string code) => code switch
    {
        "ERROR_BATTLENAME" => CommonStringTable.CannotJoinNoExistBattle,
        "ERROR_COSTS" => CommonStringTable.OpenBattleConditionNotEnough,
        "ERROR_ALREADY" => CommonStringTable.BattleStatusError,
        "ERROR_ROOM" => CommonStringTable.NotInRoom,
        "ERROR_BATTLEFULL" => CommonStringTable.BattleAlreadyFull,
        "ERROR_SAMECLIENT" => CommonStringTable.BattleHasOtherCharacterInThisAccount,
        "ERROR_VALIDATING_STATE" => CommonStringTable.BattleNotFinishIdentify,
        _ => CommonStringTable.UnKnownBattleError,
    };

    private static void profile(string text)
    {
        if (ProfileModule.getInstance().profileFlag)
            ProfileModule.getInstance().addLog(PROFILE_TYPE.PT_CLIENTLOG, text);
    }

    private void onEnterBattleAck(string code)
    {
        profile($"onEnterBattleAck: {code}");
        switch (code)
        {
            case "ERROR_OK":
                onAdmitted();
                break;
            case "ERROR_VALIDATING":
                sendAgainLater();
                break;
            case "ERROR_CHANGED_STATE" when hasOtherLoadingBattle():
                battles.enterBattle(battles.getlastLoadingAddress(), battles.getlastLoadingBattleID(), reason);
                finish(true);
                break;
            case "ERROR_CHANGED_STATE" or "ERROR_LOADINGBATTLE":
                battles.onEnterBattleRefused();
                battles.createBattle(new CreateHomeBattleCommand(BattleReason.GO_HOME));
                finish(true);
                break;
            default:
                onEnterBattleFailed(code);
                break;
        }
    }

    private bool hasOtherLoadingBattle() =>
        battles.getlastLoadingBattleType() != LOADING_HOME
        && battles.getlastLoadingBattleID() is { Length: > 0 } other && other != battleID;

    private void onAdmitted()
    {
        GameDataCenter.getInstance().frameSyncDataQueue.Clear();
        battles.onEnterBattleFinish(true);
        if (!keepsCharacter)
            account?.rebackSelectCharacter();
    }

    private void onEnterBattleFailed(string code)
    {
        fail(describe(code));
        battles.onEnterBattleRefused();
        if (battles.canEnterNothing && session.hasExtensions)
            GameCore.returnToLauncher();
        else
            battles.createBattle(recreate());
    }

    private void onRetryDecided(bool retry)
    {
        BattleTransition.showLoading();
        if (!retry)
        {
            battles.createBattle(createCommand ?? recreate());
            return;
        }
        battles.enterBattle("", battleID, reason);
        battles.setEnterBattleFailedCommand(createCommand);
    }

    private Command recreate() =>
        m_isFirstBattle ? new CreateHomeBattleCommand(keepsCharacter ? BattleReason.GO_HOME : reason) : new CreateBattleCommand(reason);
}
