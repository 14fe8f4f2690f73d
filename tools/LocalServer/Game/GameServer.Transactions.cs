using System.Data.Common;

namespace LocalServer.Game;

public sealed partial class GameServer
{
    private List<Action> _effects = [];
    private Stack<Action> _reversals = [];

    /// <summary>Raised when a handler throws something other than a <see cref="Refusal"/>. Tests fail on it.</summary>
    public event Action<Exception>? Faulted;

    /// <summary>
    /// Raised with the identifier of every message that arrives, before it is handled. A listener that throws a
    /// <see cref="Refusal"/> refuses the message.
    /// </summary>
    public event Action<ushort>? Received;

    internal void ReportReceived(ushort id) => Received?.Invoke(id);

    /// <summary>
    /// Runs the work in a transaction, or in the one that is open. If it throws, no section changes and nothing that it
    /// sent leaves the server.
    /// </summary>
    public void Transact(Action work)
    {
        if (Store.IsInTransaction)
        {
            work();
            return;
        }

        var (effects, reversals) = (_effects, _reversals) = ([], []);
        try
        {
            Store.Transact(work);
        }
        catch (Exception error)
        {
            CanStore &= error is not DbException;
            while (reversals.TryPop(out var reverse))
                reverse();
            throw;
        }
        foreach (var effect in effects)
            effect();
    }

    /// <inheritdoc cref="Transact(Action)"/>
    public T Transact<T>(Func<T> work)
    {
        T result = default!;
        Transact(new Action(() => result = work()));
        return result;
    }

    /// <summary>Defers an effect until the open transaction has been committed; runs it at once if none is open.</summary>
    public void AfterCommit(Action effect, bool isFirst = false)
    {
        if (Store.IsInTransaction)
            _effects.Insert(isFirst ? 0 : _effects.Count, effect);
        else
            effect();
    }

    /// <summary>Says how to reverse a change in memory if the open transaction fails.</summary>
    public void OnRollback(Action reverse) => _reversals.Push(reverse);

    /// <summary>Calls every conversation method that takes this kind of event.</summary>
    public void Raise(ServerEvent raised) => Transact(() => Handlers.Raise(raised));

    /// <summary>Runs a transaction whose failure must not stop the server. Returns that failure, or null.</summary>
    internal Exception? RunGuarded(string name, Action work)
    {
        try
        {
            Transact(work);
            return null;
        }
        catch (Exception error)
        {
            ReportFault(name, error);
            return error;
        }
    }

    internal void ReportFault(string name, Exception error)
    {
        Log($"{name} failed: {error}");
        Faulted?.Invoke(error);
    }
}
