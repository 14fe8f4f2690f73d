namespace brav.vrk.battle.logic.net.command;

/// <summary>A load whose answer announces a number of entries, which the notices after it bring.</summary>
public abstract class CountedLoadCommand : SessionCommand
{
    private long m_missing;

    /// <summary>True, because a refused load usually has nothing to bring. The others show a text of their own.</summary>
    protected override bool expectsRefusal(int code) => true;

    /// <summary>
    /// Call with the count in the answer, and clear the list right before it, not with the request: the entries also include what
    /// notices have added since. A count of 0 ends the load.
    /// </summary>
    protected void expect(long count)
    {
        m_missing = count;
        received(0);
    }

    /// <summary>Call after each notice. The load ends once at least the announced number has arrived.</summary>
    protected void received(int count)
    {
        m_missing -= count;
        if (m_missing > 0)
            return;
        onLoaded();
        finish(true);
    }

    /// <summary>Runs after the last entry, before the next command starts.</summary>
    protected virtual void onLoaded() { }
}
