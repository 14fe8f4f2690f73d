using brav.vrk.battle.logic.net.command;

namespace brav.vrk.mokuai;

/// <summary>A request with one answer. A refusal ends it as successful too, so that the commands behind it still run.</summary>
public abstract class MokuaiRequest<TAck> : SessionCommand where TAck : Packable, new()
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

    protected virtual void handle(TAck ack) { }
}
