/*
 * Asserts that calls which run in every frame, such as the module and control routines, leave the
 * measured allocation at zero.
 */
using brav;
using brav.core;

namespace Game.Tests.core;

public class AllocationTests : GameFixture
{
    [Fact]
    public void The_per_frame_calls_allocate_nothing()
    {
        var owner = new SampleOwner(loadFromBuff: true);
        // Created outside the measured lambdas, so that the event itself isn't counted.
        var e = new Happened();

        Assert.Equal(0, Allocation.Of(() => CommandModule.getInstance().routine(16)));
        Assert.Equal(0, Allocation.Of(() => EventModule.getInstance().dispatchEvent(e)));
        Assert.Equal(0, Allocation.Of(() => owner.routine(66)));
        Assert.Equal(0, Allocation.Of(() => owner.getControl<SampleEarly>()));
        Assert.Equal(0, Allocation.Of(() => debuger.log("{0} {1}", 5, "a")));
    }

    private sealed class Happened : EventBase;
}
