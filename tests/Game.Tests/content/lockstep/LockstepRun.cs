using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.room.etc;
using brav.vrk.battle.perform;
using brav.vrk.common.etc;
using game.ui.samples;
using static LockstepBattles;
using static ProtoC;
using static ProtoC.BATTLEFIELD_TYPE;
using static ProtoC.DIFFICULTY_TYPE;
using static ProtoC.FrameSynchr;
using Action = ProtoC.Action;

/// <summary>
/// A battle of random players, played once without presentation or a local player. It keeps the actions and the state of
/// every frame, against which other runs of the battle are compared.
/// </summary>
public sealed class LockstepRun
{
    public const int FRAMES = 900;
    public const int LOGIC_FRAME = 66;
    public const int FIRST_PLAYER = SamplePlayer.USER_ID;

    private const int FLOORS = 20;
    private const int KINDS_OF_FLOOR = 2 * FLOORS + 7;

    /// <summary>The frame in which each player joins.</summary>
    private static readonly int[] ARRIVALS = [1, 2, 300];

    private readonly int m_seed;
    private readonly List<List<byte[]>> m_actions = [[]];
    private readonly List<(byte[] save, byte[] state, byte[] skills)> m_states = [([], [], [])];

    public LockstepRun(int seed)
    {
        m_seed = seed;
        var random = new Random(seed);
        Battle battle = open(FRAME_MODE.FM_VALIDATE);
        for (var frame = 1; frame <= FRAMES; frame++)
        {
            m_actions.Add([.. drawActions(battle, frame, random).Select(action => write(action.dump))]);
            step(battle);
            m_states.Add((write(battle.dump), battle.writeState(), battle.writeSkills()));
        }
    }

    /// <summary>Builds the battle anew, in place of the current one.</summary>
    public Battle open(FRAME_MODE mode, int localPlayerID = 0)
    {
        Battle battle = replaceCurrent(new Battle("lockstep") { localPlayerID = localPlayerID });
        BattleBuildParam param = chooseFloor(m_seed % KINDS_OF_FLOOR);
        (param.randomNum, param.frameMode, param.createrData.playerID) = (m_seed, mode, FIRST_PLAYER);
        battle.initByBuildParam(param);
        battle.open();
        return battle;
    }

    /// <summary>Loads the save of a frame, in place of the current battle.</summary>
    public Battle load(int frame)
    {
        Battle battle = replaceCurrent(read<Battle>(m_states[frame].save));
        battle.frame.reset(FRAME_MODE.FM_VALIDATE);
        Assert.Equal(0, battle.start());
        return battle;
    }

    /// <summary>Runs the recorded actions, and fails at the first frame that ends differently.</summary>
    public void assertFollows(Battle battle, int lastFrame, string how, System.Action? betweenFrames = null)
    {
        while (battle.frame.currentFrame < Math.Min(lastFrame, FRAMES))
        {
            step(battle);
            betweenFrames?.Invoke();
            var frame = (int)battle.frame.currentFrame;
            (_, byte[] state, byte[] skills) = m_states[frame];
            if (!battle.writeState().SequenceEqual(state) || (!battle.isPresented() && !battle.writeSkills().SequenceEqual(skills)))
                Assert.Fail($"Seed {m_seed}, {how}: frame {frame} differs in\n{describeDifference(battle)}");
        }
    }

    private static BattleBuildParam chooseFloor(int index) => (index - 2 * FLOORS) switch
    {
        < -FLOORS => adventure(DT_NORMAL, index + 1),
        < 0 => adventure(DT_HARD, index - FLOORS + 1),
        0 => describeFloor(BFT_LOBBY, DT_LOBBY, 0, new() { lobby = new() }),
        1 => describeFloor(BFT_HUNT, DT_HUNT, 1, new() { hunt = describeHunt() }),
        2 => describeFloor(BFT_TEAMRAID, DT_TEAMRAID, 1, new() { raid = new() { raidID = 1 } }),
        3 => describeFloor(BFT_GUILDBATTLE, DT_GUILDBATTLE, 1, new() { guildBattle = new() }),
        4 => describeFloor(BFT_CHALLENGE, DT_CHALLENGE, 1, new()),
        5 => describeFloor(BFT_ACTIVITYINSTANCE, DT_ACTIVITYINSTANCE, 1, new() { activity = new() { activityID = findActivity() } }),
        _ => describeFloor(BFT_TEAMROOM, DT_TEAMROOM, 0, new() { teamRoom = new() { raidID = 1 } }),
    };

    private static BattleBuildParam.BODY.Hunt describeHunt() => new()
    {
        raidID = (int)HuntingInfoReader.getInstance().getAllItem().Keys.First(),
        configID = (int)HuntingRandomInfoReader.getInstance().getAllItem().Keys.First(),
    };

    private static int findActivity() =>
        (int)ActivityInfoReader.getInstance().getAllItem().Values.First(activity => activity.body.battle != null).id;

    private static BattleBuildParam adventure(DIFFICULTY_TYPE difficulty, int floor) => describeFloor(BFT_ADVENTURE, difficulty, floor,
        new() { adventure = new() { mode = (byte)(floor % 3), teamInfo = [FIRST_PLAYER, FIRST_PLAYER + 1], unitHpInfo = [] } });

    private static BattleBuildParam describeFloor(BATTLEFIELD_TYPE type, DIFFICULTY_TYPE difficulty, int floor, BattleBuildParam.BODY body) =>
        new() { type = (byte)type, difficulty = (byte)difficulty, floor = (uint)floor, body = body };

    private static Battle replaceCurrent(Battle battle)
    {
        BattleModule.getInstance().closeBattle();
        BattleModule.getInstance().debugSetBattle(battle);
        return battle;
    }

    private static IEnumerable<Action> drawActions(Battle battle, int frame, Random random)
    {
        for (var i = 0; i < ARRIVALS.Length; i++)
        {
            var playerID = (uint)(FIRST_PLAYER + i);
            if (frame == ARRIVALS[i])
            {
                Action.BODY.PutUnit character = new RandomCharacter(battle, random).create((int)playerID);
                yield return new() { PlayerID = playerID, type = (byte)ActionType.AT_PUTUNIT, body = { putUnit = character } };
                yield return new()
                {
                    PlayerID = playerID,
                    type = (byte)ActionType.AT_SERVER_UNLOCK_PLAYER,
                    body = { serverUnlockPlayer = new() },
                };
            }
            else if (frame > ARRIVALS[i] && new RandomPlayer(battle, (int)playerID, random).play() is { } action)
            {
                yield return action;
            }
        }
    }

    private void step(Battle battle)
    {
        uint frame = ++battle.frame.currentFrame;
        battle.routineType = Battle.ROUTINE_TYPE.RT_LOGIC;
        foreach (byte[] action in m_actions[(int)frame])
            FrameCommandFactory.getInstance().parseAction(battle, frame, read<Action>(action));
        battle.routine(LOGIC_FRAME);
        battle.routineType = Battle.ROUTINE_TYPE.RT_NONE;
    }

    private string describeDifference(Battle other)
    {
        uint frame = other.frame.currentFrame;
        Dictionary<string, byte[]> actual = other.describeState().ToDictionary();
        Battle battle = open(FRAME_MODE.FM_VALIDATE);
        while (battle.frame.currentFrame < frame)
            step(battle);

        IEnumerable<string> differences =
            from piece in battle.describeState()
            let bytes = actual.GetValueOrDefault(piece.name, [])
            where !bytes.SequenceEqual(piece.bytes)
            let at = bytes.AsSpan().CommonPrefixLength(piece.bytes)
            select $"{piece.name}, byte {at} of {piece.bytes.Length}: {excerpt(bytes, at)} instead of {excerpt(piece.bytes, at)}";
        IEnumerable<ActionType> actions = m_actions[(int)frame].Select(action => (ActionType)read<Action>(action).type);
        return $"{string.Join('\n', differences.Take(5))}\nactions: {string.Join(", ", actions)}";

        static string excerpt(byte[] bytes, int at) => Convert.ToHexString([.. bytes.Skip(at).Take(8)]);
    }
}
