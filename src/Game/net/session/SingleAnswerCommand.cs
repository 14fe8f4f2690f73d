namespace brav.vrk.battle.logic.net.command;

/// <summary>A request with one answer. It finishes successfully even if it is refused, so the commands behind it still run.</summary>
public abstract class SingleAnswerCommand<TAck> : SessionCommand where TAck : Packable, new()
{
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

    protected virtual void handle(TAck ack)
    {
    }
}
