using brav;
using brav.core;

public class AllocationTests : GameFixture
{
    [Fact]
    public void What_runs_every_frame_allocates_nothing()
    {
        var owner = new SampleOwner(loadFromBuff: true);
        var e = new Happened();

        Assert.Equal(0, measure(() => CommandModule.getInstance().routine(16)));
        Assert.Equal(0, measure(() => EventModule.getInstance().dispatchEvent(e)));
        Assert.Equal(0, measure(() => owner.routine(66)));
        Assert.Equal(0, measure(() => owner.getControl<SampleEarly>()));
        Assert.Equal(0, measure(() => debuger.log("{0} {1}", 5, "a")));
    }

    private static long measure(Action action)
    {
        action();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++)
            action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    private sealed class Happened : EventBase;
}
