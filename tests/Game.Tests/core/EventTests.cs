/*
 * Checks the order in which the event bus calls type handlers and dispatchCenter subscribers, and
 * that handlers cannot be registered for an event during its dispatch. The handler classes at the
 * end note their names in a shared list or call back into the bus, and the tests compare that
 * list.
 */
using brav.core;
using EventHandler = brav.core.EventHandler;

namespace Game.Tests.core;

public class EventTests : GameFixture
{
    private readonly List<string> m_calls = [];

    [Fact]
    public void An_event_reaches_its_handlers_before_the_subscribers()
    {
        var bus = EventModule.getInstance();
        var twice = new Noting("inner", m_calls);
        bus.dispatchCenter += e => m_calls.Add($"center {e.GetType().Name}");
        bus.registerGlobalEventHandle(typeof(Outer), new Noting("first", m_calls) { raised = new Inner() });
        bus.registerGlobalEventHandle(typeof(Outer), new Noting("second", m_calls));
        bus.registerGlobalEventHandle(typeof(Inner), twice);
        bus.registerGlobalEventHandle(typeof(Inner), twice);
        bus.registerGlobalEventHandle(typeof(EventBase), new Noting("base", m_calls));

        // The first handler raises Inner while Outer is still in progress, so Inner is finished,
        // subscriber included, before "second" runs. The handler registered twice is noted once,
        // and "base" is absent because the EventBase handler is not called for derived events.
        bus.dispatchEvent(new Outer());
        Assert.Equal(["first", "inner", "center Inner", "second", "center Outer"], m_calls);

        m_calls.Clear();
        // dispatchEvent1 reaches the handlers but not dispatchCenter.
        bus.dispatchEvent1(new Inner());
        Assert.Equal(["inner"], m_calls);
    }

    [Fact]
    public void Handlers_cannot_be_added_while_their_event_is_dispatched()
    {
        var bus = EventModule.getInstance();
        bus.registerGlobalEventHandle(typeof(Outer), new Registering());
        Assert.Throws<InvalidOperationException>(() => bus.dispatchEvent(new Outer()));
    }

    private class Outer : EventBase;

    private sealed class Inner : Outer;

    private sealed class Noting(string name, List<string> calls) : EventHandler
    {
        public EventBase? raised;

        public override void onEvent(EventBase e)
        {
            calls.Add(name);
            if (raised != null)
                EventModule.getInstance().dispatchEvent(raised);
        }
    }

    private sealed class Registering : EventHandler
    {
        public override void onEvent(EventBase e) =>
            EventModule.getInstance().registerGlobalEventHandle(typeof(Outer), new Registering());
    }
}
