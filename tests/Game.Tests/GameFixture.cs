using System.Text.Json.Nodes;
using brav;
using brav.core;
using brav.setting;
using brav.utils;
using brav.vrk.battle.core;
using Engine;
using LocalServer;
using lumo.pyxo;

[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestCollectionOrderer(nameof(CollectionsByName), "Game.Tests")]

/// <summary>
/// The base of the tests that touch what a process has only once. Each test begins as a fresh process would; tests run
/// one at a time. Don't keep a module in a field with an initial value: that is set before this resets them.
/// </summary>
public abstract class GameFixture
{
    private static readonly string s_dataRoot = Path.Combine(AppContext.BaseDirectory, "data");
    private static int s_testCount;

    static GameFixture()
    {
        if (Directory.Exists(s_dataRoot))
            Directory.Delete(s_dataRoot, recursive: true);
    }

    protected GameFixture()
    {
        Folders.Writable = Path.Combine(s_dataRoot, $"{++s_testCount}");
        ModuleInstances.forgetAll();
        emptyUnitCache();
        resetQuality();
        ClassObjectPoolBase.g_pools.ForEach(static pool => pool.clear());
        Clock.getInstance().setTime();
        time.reset((int)SteppedTime.Start.ToUnixTimeSeconds(), timeZone: 28_800);
        Message.staticInstance.ID(0);
        Message.ClearCollectionWhenLoad = true;
    }

    /// <summary>Moves the clock on by exactly so much. It is right again when it is next set.</summary>
    protected static void pass(int milliseconds)
    {
        Clock clock = Clock.getInstance();
        clock.advance(unchecked((int)clock.getMilliSeconds() + milliseconds));
    }

    private static void resetQuality()
    {
        var defaults = new JsonObject();
        JsonUtils.dumpObject(new GameQualitySetting(), defaults);
        JsonUtils.parseObject(GameQualitySetting.Instance, defaults);
    }

    /// <summary>A cached unit keeps the body of its last use, and tests spawn units without filling theirs.</summary>
    private static void emptyUnitCache()
    {
        for (ProtoC.UNIT_TYPE type = 0; type < ProtoC.UNIT_TYPE.HT_COUNT; type++)
        {
            while (ProtoC.UnitPool.getCacheUnit(type) != null)
            {
            }
        }
    }
}
