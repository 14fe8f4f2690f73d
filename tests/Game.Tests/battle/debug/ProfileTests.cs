using brav.debug.profile;

namespace Game.Tests.battle.debug;

public sealed class ProfileTests : GameFixture
{
    [Fact]
    public void The_jitter_delay_jumps_up_and_decays_slowly()
    {
        var profile = ProfileModule.getInstance();
        var delays = ((int[])[30, 10, 40, 150, 0]).Select(jitter =>
        {
            profile.updateJitter(jitter);
            return profile.getJitterDelay();
        });
        Assert.Equal([30, 29, 40, 100, 99], delays.ToList());
    }

    [Fact]
    public void Jitter_is_the_lateness_beyond_the_interval()
    {
        var jitter = new JitterInfo(66, "tcp");
        Assert.True(jitter.isDelay());
        jitter.hit();
        pass(70);
        jitter.hit();
        Assert.Equal(("tcp : A:2 - M:4", false), (jitter.ToString(), jitter.isDelay()));
    }
}
