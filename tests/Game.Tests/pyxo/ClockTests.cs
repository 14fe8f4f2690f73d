using lumo.pyxo;

namespace Game.Tests.pyxo;

public class ClockTests
{
    [Fact]
    public void CountsOnWhenTheTickCountWraps()
    {
        Clock clock = Clock.getInstance();
        clock.advance(int.MaxValue - 500);
        long before = clock.getMilliSeconds();
        clock.advance(int.MinValue + 999);
        Assert.Equal(1500, clock.getMilliSeconds() - before);
        clock.setTime();
        Assert.Equal(clock.getTimeMS() / 1000, clock.getTime());
    }
}
