using brav.vrk.battle.logic.net.command;

namespace brav.vrk.guild.command;

/// <summary>A guild request with one answer. A refusal travels in the command's event and leaves the queue alone.</summary>
public abstract class GuildCommand<TAck> : SessionCommand where TAck : Packable, new()
{
    protected static GuildControl? guild => account?.guildControl;

    public sealed override void start()
    {
        send();
        onAnswer<TAck>(ack =>
        {
            handle(ack);
            finish(true);
        });
    }

    protected abstract void send();

    protected abstract void handle(TAck ack);
}

/// <summary>A guild list that arrives in pages. A refusal ends the load and leaves the queue alone.</summary>
public abstract class GuildLoadCommand : CountedLoadCommand
{
    protected static GuildControl? guild => account?.guildControl;

    /// <summary>Call with the answer. After a refusal <see cref="CountedLoadCommand.onLoaded"/> doesn't run.</summary>
    protected void expect(ushort code, long count)
    {
        if (code == 0)
            expect(count);
        else
            finish(true);
    }

    protected void onPage<TNotice, TEntry>(Func<TNotice, List<TEntry>> entriesOf, Action<GuildControl, List<TEntry>> store)
        where TNotice : Packable, new() => onAnswer<TNotice>(notice =>
    {
        var entries = entriesOf(notice);
        if (guild != null)
            store(guild, entries);
        received(entries.Count);
    });
}
