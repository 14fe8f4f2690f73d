using brav.vrk.battle.logic.framesynchr.command;
using Engine;

namespace brav.ui;

/// <summary>
/// Keeps a cover, spinner or disabled button up while the server is being asked. It releases itself once no request is
/// left in the queues, so it also ends when the request is refused, times out, is never sent or is answered while the
/// screen is hidden.
/// </summary>
/// <param name="apply">Gets true when the lock closes and false when it opens.</param>
public sealed class RequestLock(Action<bool> apply)
{
    private int m_holdCount;

    /// <summary>A lock that shows nothing; its owner asks <see cref="isHeld"/> to ignore further taps.</summary>
    public RequestLock() : this(static _ => { })
    {
    }

    /// <summary>A lock that activates a node, such as a cover with a touch area.</summary>
    public RequestLock(Node cover) : this(isHeld => cover.Active = isHeld)
    {
    }

    /// <summary>False for a lock that opens while the screens still load what has changed.</summary>
    public bool awaitsLoads { get; init; } = true;

    /// <summary>A kind of battle action that the lock also waits for, as it isn't in the queues.</summary>
    public ActionType? battleAction { get; init; }

    public bool isHeld { get; private set; }

    private bool isWaiting =>
        AssetsCommandModule.getInstance().hasCommand() || (awaitsLoads && CommandModule.getInstance().hasCommand())
        || (battleAction is { } type && FrameCommandUtils.isUnderWay(type));

    /// <summary>Queues a request and holds the lock for it.</summary>
    public void send(Command command)
    {
        Requests.send(command);
        hold();
    }

    /// <summary>Call it in the frame in which the request is queued.</summary>
    public void hold()
    {
        set(true);
        // The screen's own tasks would end when it is hidden.
        UIRootManager.getInstance().getUIRoot().Run(releaseWhenIdle(++m_holdCount));
    }

    public void release() => set(false);

    public void setHeld(bool held)
    {
        if (held)
            hold();
        else
            release();
    }

    private IEnumerator<Wait> releaseWhenIdle(int hold)
    {
        do
            yield return Wait.NextFrame;
        while (isWaiting && hold == m_holdCount);
        if (hold == m_holdCount)
            release();
    }

    private void set(bool held)
    {
        if (isHeld == held)
            return;
        isHeld = held;
        apply(held);
    }
}
