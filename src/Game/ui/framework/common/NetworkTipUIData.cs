using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata;

/// <summary>
/// Shows the state of the connection to the game server, and blocks the screen while it is down. It also shows the
/// server's broadcasts, one after the other.
/// </summary>
public sealed partial class NetworkTipUIData : UIBaseData
{
    private const double VANISH_TIME = 1;

    /// <summary>From far away, signing in again takes some seconds too.</summary>
    private const double PATIENCE = 10;

    private readonly Queue<BroadCastRequest> m_broadCastRequests = new();
    private Node m_info;
    private Node m_collider;
    private Label m_text;
    private Node m_button;
    private Label m_buttonText;

    /// <summary>Changes what is shown after a while.</summary>
    private TaskRun? m_nextState;

    /// <summary>Only restarting the program helps.</summary>
    private bool m_checkVersionError;

    /// <summary>The local server can't store the progress, and lets nobody connect until it can.</summary>
    public bool isDiskFull { get; private set; }

    private string? disconnectText => (isDiskFull ? NetworkStringTable.CannotSave : NetworkStringTable.Disconnected).getText();

    public void addBroadCastReq(int count, int interval, string content, uint id)
    {
        if (count > 0)
            m_broadCastRequests.Enqueue(new BroadCastRequest(count, interval, content, id));
    }

    /// <summary>There is nothing to press at first: the session connects again by itself.</summary>
    public void showDisconnect()
    {
        if (m_info.Active && m_text.Text == disconnectText)
            return; // Something has accepted the new connection, but it wasn't the game server.
        showInfo(disconnectText);
        m_button.Active = false;
        m_nextState = Run(offerSignIn());
    }

    /// <summary>
    /// The local server lets nobody play on while it can't store the progress. Its notice may come before or after the
    /// disconnect.
    /// </summary>
    public void explainDisconnect(bool isDiskFull)
    {
        var shown = disconnectText;
        this.isDiskFull = isDiskFull;
        if (m_text.Text == shown)
            m_text.Text = disconnectText;
    }

    public void hideDisconnect()
    {
        m_nextState?.Stop();
        m_button.Active = false;
        m_nextState = Run(vanishText(NetworkStringTable.Connected));
    }

    public void showRepeatLogin() => showQuestion(NetworkStringTable.RepeatLogin);

    public void showVersionCheckError()
    {
        showQuestion(NetworkStringTable.VersionCheckError);
        m_checkVersionError = true;
    }

    /// <summary>Shows why the game has lost the server that it had started for itself.</summary>
    public void showOwnServerEnded(string reason)
    {
        showQuestion(NetworkStringTable.OwnServerEnded.format(reason));
        m_checkVersionError = true;
    }

    public void showBeKicked() => showQuestion(StringTable.getText(GlobalConfigReader.getInstance().check_timeout));

    public void showLoginCheckVersionError()
    {
        showQuestion(NetworkStringTable.LoginCheckVersionError);
        m_checkVersionError = true;
    }

    public void hideInfo()
    {
        m_nextState?.Stop();
        m_info.Active = false;
        m_collider.Active = false;
        m_button.Active = false;
        m_checkVersionError = false;
    }

    /// <summary>Uncovers the sign-in, unless only restarting the program helps.</summary>
    public void letSignIn()
    {
        if (!m_checkVersionError)
            hideInfo();
    }

    public void onButtonClick(Node clicked)
    {
        if (m_checkVersionError)
        {
            GameCore.restartApplication();
            return;
        }
        GameCore.returnToLauncher();
    }

    protected override void Initialize()
    {
        m_info = Node.Need("info");
        m_collider = Node.Need("collider");
        m_text = m_info.Need<Label>("label");
        m_button = m_info.Need("button");
        m_buttonText = m_button.Need<Label>("text");
        Listener.Of(m_button.Need("sprite")).Clicked = onButtonClick;
        hideInfo();
    }

    protected override void ShowImp() => Run(showBroadCasts());

    private void showInfo(string? text)
    {
        m_nextState?.Stop();
        m_text.Text = text;
        m_info.Active = true;
        m_collider.Active = true;
    }

    private void showQuestion(string? text)
    {
        showInfo(text);
        showButton(NetworkStringTable.Commit);
    }

    private void showButton(string? text)
    {
        m_buttonText.Text = text;
        m_button.Active = true;
    }

    /// <summary>The server may have moved, and only the sign-in asks where it is.</summary>
    private IEnumerator<Wait> offerSignIn()
    {
        yield return Wait.Seconds(PATIENCE);
        showButton(NetworkStringTable.ReturnToSignIn);
        while (true)
        {
            // Once a server has let the character in again, the game goes on by itself.
            m_button.Active = !CommandModule.getInstance().hasCommand<LoginCompleteCommand>();
            yield return Wait.NextFrame;
        }
    }

    private IEnumerator<Wait> vanishText(string? text)
    {
        debuger.assert(m_info.Active);
        m_text.Text = text;
        yield return Wait.Seconds(VANISH_TIME);
        m_info.Active = false;
        m_collider.Active = false;
    }

    private IEnumerator<Wait> showBroadCasts()
    {
        yield return Wait.NextFrame;
        while (true)
        {
            if (!m_broadCastRequests.TryDequeue(out var request))
            {
                yield return Wait.NextFrame;
                continue;
            }
            if (request.read() is not var (text, interval))
                continue;
            // Other broadcasts come between the repetitions, which may go on for ever.
            addBroadCastReq(request.count - 1, request.interval, request.content, request.id);
            Toast.high(text, ToastLength.Long);
            yield return Wait.Seconds(interval);
        }
    }
}
