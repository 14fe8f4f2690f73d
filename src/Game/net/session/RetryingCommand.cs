namespace brav.vrk.battle.logic.net.command;

/// <summary>A request that can be sent again after a pause.</summary>
public abstract class RetryingCommand : SessionCommand
{
    private const int PAUSE = 1_000;
    private const int MAX_RETRIES = 3;

    private Countdown m_pause;
    private int m_retries;

    public override bool needRoutine => true;

    /// <summary>The command reports the failure itself when it gives up.</summary>
    protected override bool expectsRefusal(int code) => true;

    public override void start()
    {
        // The battle module queues the same command again after a lost connection.
        m_pause = default;
        m_retries = 0;
        sendRequest();
    }

    public override void routine()
    {
        if (m_pause.tick())
            sendRequest();
    }

    protected abstract void sendRequest();

    /// <summary>Sends the request again after a pause, which counts towards the time-out.</summary>
    protected void sendAgainLater() => m_pause = new Countdown(PAUSE);

    /// <summary>
    /// Sends the request again after a pause, for as long as the server refuses it. The local server never changes its mind, so
    /// there this calls <paramref name="giveUp"/> after a few retries.
    /// </summary>
    protected void retry(Action giveUp)
    {
        m_retries++;
        if (session.hasExtensions && m_retries > MAX_RETRIES)
        {
            giveUp();
            return;
        }
        restartTimeout();
        sendAgainLater();
    }

    /// <summary>Fails and returns to the sign-in, for a refusal that leaves the player nowhere to go.</summary>
    protected void abortSession()
    {
        fail(CommonStringTable.UnKnownBattleError);
        GameCore.returnToLauncher();
    }
}
