/*
 * Checks that a ClassObjectPool hands out the object released last, clears it on the way, and
 * reports a leak a single time. The pools come from getInstance, so each test uses a private class
 * of its own to keep its counts apart.
 */
using brav.vrk.battle.core;

namespace Game.Tests.core;

public class ClassObjectPoolTests
{
    [Fact]
    public void Objects_are_reused_newest_first_and_cleared()
    {
        var pool = ClassObjectPool<Clearing>.getInstance();
        var taken = Enumerable.Range(0, 101).Select(_ => pool.get()).ToList();
        taken[100].used = true;
        taken.ForEach(pool.release);

        Assert.Same(taken[100], pool.get());
        Assert.Same(taken[99], pool.get());
        Assert.False(taken[100].used);
    }

    [Fact]
    public void A_pool_reports_a_leak_once()
    {
        var pool = ClassObjectPool<Plain>.getInstance();
        Enumerable.Range(0, 5).Select(_ => pool.get()).ToList().ForEach(pool.release);
        ClassObjectPoolBase.resetForLeakCheck(switchState: false);

        var taken = Enumerable.Range(0, 7).Select(_ => pool.get()).ToList();
        taken.ForEach(pool.release);
        // Seven objects were out, more than the five before the reset, but all came back; only the
        // unreturned one below counts as a leak.
        Assert.False(pool.isLeak());
        pool.get();
        Assert.True(pool.isLeak());
        Assert.False(pool.isLeak());
    }

    private sealed class Plain;

    private sealed class Clearing : IClassObject
    {
        public bool used;

        void IClassObject.onClassObjectRelease() => used = false;
    }
}
