using brav.vrk.common.etc;
using lumo.math;
using static ProtoC;

namespace Benchmarks;

/// <summary>A battle without presentation, as the validator runs it, with one hero at the entrance.</summary>
internal sealed class ValidatedBattle : IDisposable
{
    public const int PLAYER = 1;

    private const uint HERO = 1;

    public ValidatedBattle(uint floor)
    {
        Battle.initByBuildParam(new BattleBuildParam
        {
            frameMode = FrameSynchr.FRAME_MODE.FM_VALIDATE,
            floor = floor,
            randomNum = 7,
            createrData = { playerID = PLAYER },
            body = { adventure = new() { teamInfo = [], unitHpInfo = [] } },
        });
        Battle.open();
        Hero = Spawn(HERO);
        Battle.playerControl.getPlayerDataByPlayerId(PLAYER)!.handle = Hero.handle;
        Hero.playerID = PLAYER;
        Place(Hero, CAMP_TYPE.CT_PLAYER, Battle.mapControl.getEntrancePos()[0]);
        Hero.attribute.hp = int.MaxValue;
    }

    public Battle Battle { get; } = new("benchmark");

    public BattleUnit Hero { get; }

    public BattleUnit Spawn(uint unitID) => Battle.unitPool.spawnObject(UnitReader.getInstance().getItem(unitID)!);

    public static void Place(BattleUnit unit, CAMP_TYPE camp, VInt3 position)
    {
        unit.open();
        unit.camp.join(camp, (uint)unit.playerID, notChangeMaterial: true);
        if (!unit.location.enterMap(position, minDistance: 0, autoPadding: false))
            throw new InvalidOperationException($"There is no room at {position}.");
    }

    public void RunUpTo(uint frame)
    {
        Battle.frame.setBuildEndFrame(uint.MaxValue);
        Battle.frame.resetServerFrame(frame);
        Battle.frame.setSynchrRunning(true);
        if (!Battle.frame.runUpTo(frame))
            throw new InvalidOperationException("The battle stopped early.");
    }

    public void Dispose()
    {
        Battle.close();
        Battle.stop();
    }
}
