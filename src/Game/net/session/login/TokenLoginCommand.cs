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
                resume();
            else
                onRefused(ack.code, ack.complain);
        });
    }

    /// <summary>Only the world's answer ends this sign-in.</summary>
    protected override void onAccepted(P_SC_Login_Ack ack) { }

    /// <summary>The token is no good any more, so the player has to sign in from the start.</summary>
    protected override void onRefused(int code, int complain)
    {
        account?.token = "";
        finish(false);
        GameCore.returnToLauncher();
        CommonUIModule.getInstance().getUIData<NetworkTipUIData>()?.hideInfo();
        if (code == REPEAT_LOGIN)
            EventModule.raise<RepeatLoginEvent>();
        else
            LoginStringTable.showLoginError(code, complain);
    }

    private void resume()
    {
        var commands = CommandModule.getInstance();
        if (account is { selectCharacterIndex: not Account.NO_CHARACTER and var index })
            commands.insertCommand(new SelectCharacterCommand((ulong)index));
        else if (SceneRoot.getCurrent() is LauncherScene && !commands.hasCommand<SelectCharacterCommand>())
            resumeAfterWorldSelection();
        commands.insertCommand(new ChangeRecordSelectCharacterIndexCommand());
        finish(true);
    }

    /// <summary>The lost connection dropped the commands that lead away from the login screen.</summary>
    private static void resumeAfterWorldSelection()
    {
        CommonUIModule.getInstance().getUIData<NetworkTipUIData>()?.hideInfo();
        SelectWorldCommand.queueNextScreen();
    }
}
