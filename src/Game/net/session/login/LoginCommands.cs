using brav.vrk.account;
using brav.vrk.battle.logic.net.e;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Signs an account in. The variants differ in how the player proves who they are.</summary>
public abstract class LoginCommandBase : SessionCommand
{
    /// <summary>The answer's code for an account that is signed in elsewhere.</summary>
    protected const int REPEAT_LOGIN = 6;

    /// <summary>Every refusal has a text or a dialog of its own.</summary>
    protected override bool expectsRefusal(int code) => true;

    public override void start()
    {
        doSendLoginRequest();
        GameDataCenter.getInstance().worldList.Clear();
        onAnswer<P_SC_Login_Ack>(ack =>
        {
            if (ack.code == 0)
                onAccepted(ack);
            else
                onRefused(ack.code, complain: 0);
        });
    }

    protected abstract void doSendLoginRequest();

    protected virtual void onAccepted(P_SC_Login_Ack ack)
    {
        var signedIn = GameDataCenter.getInstance().currentAccount ??= new Account();
        signedIn.account = ack.username;
        signedIn.accountUserBriefDataList = ack.userList;
        EventModule.raise<LoginSuccessEvent>();
        if (ack.newAccount == 1)
            SarvidoSdkManager.reportRegister();
        finish(true);
    }

    protected virtual void onRefused(int code, int complain)
    {
        if (code == REPEAT_LOGIN)
            EventModule.raise<RepeatLoginEvent>();
        else
            LoginFailedEvent.raise(code, complain);
        finish(false);
    }
}

/// <summary>Signs in with a name and a password.</summary>
public sealed class LoginCommand(string username, string password) : LoginCommandBase
{
    protected override void doSendLoginRequest() => session.doLogin(username, HashUtils.md5hash(password));
}

/// <summary>Signs in with a name alone, which only developers' servers accept.</summary>
/// <param name="password">Sent only if the name alone is refused, as it is for a registered account.</param>
public sealed class DebugLoginCommand(string username, string? password = null) : LoginCommandBase
{
    private const int WRONG_PASSWORD = 1;

    private string? m_unsentPassword = password;

    protected override void doSendLoginRequest() => session.doDebugLogin(username);

    protected override void onRefused(int code, int complain)
    {
        if (code != WRONG_PASSWORD || m_unsentPassword == null)
        {
            base.onRefused(code, complain);
            return;
        }
        session.doLogin(username, HashUtils.md5hash(m_unsentPassword));
        m_unsentPassword = null;
    }
}

/// <summary>Signs in with the token of the publisher's account service.</summary>
public sealed class SarvidoLoginCommand(string? token) : LoginCommandBase
{
    protected override void doSendLoginRequest() => session.doSarvidoLogin(
        SarvidoSdkUtils.Instance.getDeviceData(), SarvidoSdkUtils.copyField("token", token), version.VERSION);
}

public sealed class CreateAccountCommand(string username, string password, string version) : SessionCommand
{
    protected override bool expectsRefusal(int code) => true;

    public override void start()
    {
        session.doCreateAccount(username, HashUtils.md5hash(password), version);
        GameDataCenter.getInstance().worldList.Clear();
        onAnswer<P_SC_CreateAccount_Ack>(onCreated);
    }

    private void onCreated(P_SC_CreateAccount_Ack ack)
    {
        if (ack.code != 0)
        {
            EventModule.raise<CreateUserFailed>(e => e.code = ack.code);
            finish(false);
            return;
        }

        (GameDataCenter.getInstance().currentAccount ??= new Account()).account = ack.username;
        EventModule.raise<CreateUserSuccess>(e => (e.username, e.password) = (username, password));
        finish(true);
    }
}

public static class Cmd_Login
{
    public static bool onExtensionsNtf(Session session, Message message)
    {
        ((BattleSession)session).hasExtensions = true;
        return true;
    }

    public static bool onWorldListNtf(Session session, Message message)
    {
        GameDataCenter.getInstance().worldList.AddRange(message.read<P_SC_WorldList_Ntf>().worldList);
        return true;
    }
}
