using brav.vrk.account;
using brav.vrk.battle.logic.net.e;
using game.scenes;
using game.ui.uidata;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Signs in again after a lost connection, with the token of the world selection.</summary>
public sealed class TokenLoginCommand(int userID, string token) : LoginCommandBase
{
    protected override void doSendLoginRequest()
    {
        session.doTokenLogin(userID, token, SarvidoSdkUtils.Instance.getDeviceData(), isSvLogin: true);
        onAnswer<P_SC_SelectWorld_Ack>(ack =>
        {
            if (ack.code == 0)
                resume(ack.userData, ack.token);
            else
                onRefused(ack.code, ack.complain);
        });
    }

    /// <summary>This sign-in finishes with the world selection answer instead.</summary>
    protected override void onAccepted(P_SC_Login_Ack ack) { }

    /// <summary>The token is no longer valid, so the player has to sign in from the start.</summary>
    protected override void onRefused(int code, int complain)
    {
        account?.token = "";
        finish(false);
        GameCore.returnToLauncher();
        if (code == REPEAT_LOGIN)
            EventModule.raise<RepeatLoginEvent>();
        else
            LoginStringTable.showLoginError(code, complain);
    }

    /// <summary>Takes over what the server has announced while the connection was lost.</summary>
    private static void update(Account player, AccountUserData stored)
    {
        stored.characterList.ForEach(player.updateInfo);
        stored.unlockList.ForEach(player.addUnlockedCharacters);
        Cmd_Battle.setBalance(CHARACTER_CASH_TYPE.CCT_MCASH, stored.mcash);
        Cmd_Battle.setBalance(CHARACTER_CASH_TYPE.CCT_TOKEN, stored.tcash);
        Cmd_Battle.setBalance(CHARACTER_CASH_TYPE.CCT_FCASH, stored.fcash);
        Cmd_Battle.setBalance(CHARACTER_CASH_TYPE.CCT_VCASH, stored.vcash);
        player.userData = stored;
    }

    private void resume(AccountUserData stored, string newToken)
    {
        if (newToken != "")
            account!.token = newToken;
        update(account!, stored);
        var commands = CommandModule.getInstance();
        if (account is { selectCharacterIndex: not Account.NO_CHARACTER and var index })
            commands.insertCommand(new SelectCharacterCommand((ulong)index));
        else if (SceneRoot.getCurrent() is not LauncherScene)
            EventModule.raise<LoginCompleteEvent>(); // There is no character to load.
        else if (!commands.hasCommand<SelectCharacterCommand>())
            resumeAfterWorldSelection();
        commands.insertCommand(new ChangeRecordSelectCharacterIndexCommand());
        EventModule.raise<FinishEvent>();
        finish(true);
    }

    /// <summary>The lost connection dropped the commands that lead away from the login screen.</summary>
    private static void resumeAfterWorldSelection()
    {
        CommonUIModule.getInstance().getUIData<NetworkTipUIData>()?.hideInfo();
        SelectWorldCommand.queueNextScreen();
    }

    /// <summary>Raised on success, when the account's characters and slots are up to date.</summary>
    public sealed class FinishEvent : EventBase;
}
