using brav.vrk.battle.logic.net.command;

namespace brav.vrk.guild.command;

/// <summary>A guild request with one answer, whose error code is passed on in an event.</summary>
public abstract class GuildCommand<TAck> : SingleAnswerCommand<TAck> where TAck : Packable, new()
{
    protected static GuildControl? guild => account?.guildControl;

    /// <summary>Clears the membership, and reloads the leave time and the remaining guild coins.</summary>
    protected static void forgetGuild()
    {
        CommandModule.getInstance().addCommand(new LoadSelfGuildDataCommand());
        guild?.leave();
    }
}

/// <summary>Loads a guild list in pages. An error code ends the load but doesn't clear the command queue.</summary>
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
