/*
 * Checks how Service starts, runs and stops its modules, and which result it returns. The first
 * test uses the real registrations; the others pass recording modules through serve and compare
 * the calls these note in a shared list. The fields of a recording module let a test delay its
 * start or make one step fail.
 */
using brav.core;

namespace Game.Tests.core;

public class ServiceTests : GameFixture
{
    private readonly List<string> m_calls = [];

    [Fact]
    public void The_registered_modules_are_created_in_order_and_start_in_one_call()
    {
        var service = new Service(Registrations.modules);

        Assert.Equal(0, service.start());
        Assert.Equal(0, service.routine(16));
        Assert.True(EventModule.getInstance().isStarted());
        // A second start without a stop between gives -1; after stop the service can start again.
        Assert.Equal(-1, service.start());
        Assert.Equal(0, service.stop());
        Assert.Equal(0, service.start());
    }

    [Fact]
    public void A_module_that_must_wait_starts_in_a_later_pass()
    {
        var a = new First(m_calls);
        var b = new Second(m_calls);
        // First may start only after Second has, so the first pass skips it and a later one takes
        // it. Routines then follow the order of starting, not of registration.
        a.canStart = b.isStarted;
        var service = serve(a, b);

        Assert.Equal(0, service.start());
        service.routine(5);
        Assert.Equal(["start Second", "start First", "routine Second", "routine First"], m_calls);
    }

    [Fact]
    public void The_first_failing_module_ends_the_call_and_gives_its_result()
    {
        var a = new First(m_calls);
        var b = new Second(m_calls) { startResult = 7 };
        var c = new Third(m_calls);
        var service = serve(a, b, c);

        Assert.Equal(7, service.start());
        Assert.Equal(["start First", "start Second"], m_calls);

        b.startResult = 0;
        // The failed start still counts as a start, so another gives -1 even though Second would
        // now succeed.
        Assert.Equal(-1, service.start());
        m_calls.Clear();
        a.routineResult = 3;
        Assert.Equal(3, service.routine(5));
        // Second is asked to stop although its own start failed. Its result 4 ends the call, so
        // Third is not reached.
        b.stopResult = 4;
        Assert.Equal(4, service.stop());
        Assert.Equal(["routine First", "stop First", "stop Second"], m_calls);
    }

    /// <summary>
    /// Each factory returns the instance it was given, so the test can still change the module
    /// after the service has it.
    /// </summary>
    private static Service serve(params IModule[] modules) =>
        new([.. modules.Select(module => new Registration<RegisterModule, IModule>(new RegisterModule { Load = true, Routine = true }, () => module))]);

    private abstract class Recording(List<string> calls) : IModule
    {
        public Func<bool> canStart = () => true;
        public int startResult, routineResult, stopResult;
        private bool m_started;

        public override int init() => 0;

        public override int start()
        {
            calls.Add($"start {GetType().Name}");
            // Only a result of 0 marks the module as started, which is what another module's
            // canStart may wait for.
            m_started = startResult == 0;
            return startResult;
        }

        public override bool isStarted() => m_started;

        public override bool checkStart() => canStart();

        public override int routine(int deltaTime)
        {
            calls.Add($"routine {GetType().Name}");
            return routineResult;
        }

        public override int stop()
        {
            calls.Add($"stop {GetType().Name}");
            return stopResult;
        }
    }

    private sealed class First(List<string> calls) : Recording(calls);

    private sealed class Second(List<string> calls) : Recording(calls);

    private sealed class Third(List<string> calls) : Recording(calls);
}
