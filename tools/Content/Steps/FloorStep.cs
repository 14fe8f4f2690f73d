using brav.vrk.battle.logic.floor;
using brav.vrk.common.etc;
using static ProtoC;

namespace Content.Steps;

/// <summary>
/// Builds every floor as a battle does, with its stages, monsters, chests and merchants, and reports those that can't be
/// built: whoever went there would wait for ever.
/// </summary>
internal sealed class FloorStep : IContentStep
{
    /// <summary>Remembers the data with which all floors could last be built.</summary>
    private const string State = "floors.state";

    private const string Data = Layout.Resources + "Data/";

    /// <summary>How often each floor is built, because much of it is drawn at random.</summary>
    private const int Draws = 3;

    public string Name => "Floors";

    public void Run(ContentBuild build)
    {
        if (build.Problems.Count > 0)
            return;
        var stamp = ContentBuild.StampOf(build.OutputsBelow(Data).Select(path => path + build.StampOfOutput(Data + path)));
        if (!build.IsCurrent(State, stamp))
            OpenAll(build);
        build.Make(State, build.Problems.Count == 0 ? stamp : "", () => []);
    }

    private static void OpenAll(ContentBuild build)
    {
        var tables = TableStep.ReadTables(build);
        var table = tables.Find(typeof(FloorInfo));
        var reported = new HashSet<string>(); // many floors share a stage, and so its mistakes
        foreach (var (row, _, _) in table.Rows())
        {
            var difficulty = FloorInfoReader.getInstance().getAllItem()[Convert.ToUInt32(table.ReadId(row, tables))];
            foreach (var floor in difficulty.details)
                for (byte option = 0; option < floor.configs.Count; option++)
                    if (FindError(difficulty, floor.level, option) is { } error && reported.Add(error))
                        build.Report($"{row.Path}:{row.Line}: {row.Head[0]}, floor {floor.level}: {error}");
        }
    }

    private static string? FindError(FloorInfo difficulty, uint floor, byte option)
    {
        try
        {
            var isLast = !difficulty.details.Exists(next => next.level == floor + 1);
            for (var seed = 0; seed < Draws; seed++)
            {
                var battle = Open((byte)difficulty.id, floor, option, seed);
                if (isLast && HasWayDown(battle))
                    return $"the exit leads down to floor {floor + 1}, which doesn't exist; a last floor needs a stage with way_home instead";
            }
            return null;
        }
        catch (Exception error)
        {
            // Where it comes from matters unless it is the message of an assertion.
            return error.GetType() == typeof(Exception) ? error.Message : error.ToString();
        }
    }

    /// <summary>
    /// Whether an exit leads to the next floor. One with the condition LASTFLOOR leads home, and those of the camp and of guild
    /// battles open a screen.
    /// </summary>
    private static bool HasWayDown(Battle battle)
    {
        if (battle.floor.isLobby() || battle.floor.isGuildBattle())
            return false;
        foreach (BattleUnit unit in battle.unitPool)
            if (unit.isExit() && WarningConditionInfoReader.getInstance().getItem(unit.id)?.conditions.Exists(IsLastFloor) != true)
                return true;
        return false;
    }

    private static bool IsLastFloor(WarningCondition condition) => (WARNING_COND_TYPE)condition.type == WARNING_COND_TYPE.LASTFLOOR;

    private static Battle Open(byte difficulty, uint floor, byte option, int seed)
    {
        var battle = new Battle("");
        battle.initByBuildParam(new BattleBuildParam
        {
            frameMode = FrameSynchr.FRAME_MODE.FM_VALIDATE, // without its presentation
            difficulty = difficulty,
            floor = floor,
            floorDetailIndex = option,
            randomNum = seed,
            body = { adventure = new() { teamInfo = [], unitHpInfo = [] } },
        });
        battle.open();
        return battle;
    }
}
