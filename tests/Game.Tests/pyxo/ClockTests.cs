using LocalServer;
using lumo.pyxo;

namespace Game.Tests.pyxo;

public class ClockTests : GameFixture
{
    [Fact]
    public void The_clock_keeps_counting_when_the_tick_count_wraps()
    {
        Clock clock = Clock.getInstance();
        clock.advance(int.MaxValue - 500);
        long before = clock.getMilliSeconds();
        clock.advance(int.MinValue + 999);
        Assert.Equal(1500, clock.getMilliSeconds() - before);

        // Wraps back, so that later tests find the counter where it was.
        clock.advance(int.MaxValue - 500);
        clock.setTime();
        Assert.Equal(SteppedTime.Start.ToUnixTimeMilliseconds(), clock.getTimeMS());
    }
}
