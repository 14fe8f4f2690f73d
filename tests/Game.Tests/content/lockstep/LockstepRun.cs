/*
 * Plays a battle from a seed, records it, and checks that other runs of the same battle reach the
 * same state in every frame. For each frame the constructor draws the actions, stores them as
 * bytes, steps the battle and stores its written state, so m_actions and m_states are both indexed
 * by frame number. Battles from open or load are then stepped with the recorded bytes by
 * assertFollows, while assertSameAs compares hashes with another process. All share BattleModule's
 * current battle, so opening or loading one closes the one before it.
 */
using System.Security.Cryptography;
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.record;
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
    public const int FIRST_PLAYER = SamplePlayer.USER_ID;

    private const int SAVES = 12;
    private const int FLOORS = 20;
    /// <summary>
    /// 20 normal floors, 20 hard ones and the seven other cases of chooseFloor make 47. Seeds are
    /// taken modulo this number, so a case added there needs a higher count here.
    /// </summary>
    private const int KINDS_OF_FLOOR = 2 * FLOORS + 7;

    /// <summary>The frame in which each player joins.</summary>
    private static readonly int[] ARRIVALS = [1, 2, 300];

    private static readonly uint[] PLAYERS = [.. ARRIVALS.Select((_, i) => (uint)(FIRST_PLAYER + i))];

    private readonly int m_seed;
    /// <summary>
    /// Kept as bytes, so that every step reads new objects and no battle can change what the next
    /// one plays. Index 0 is an empty entry.
    /// </summary>
    private readonly List<List<byte[]>> m_actions = [[]];
    private readonly List<(byte[] state, byte[] skills)> m_states = [([], [])];
    private readonly SortedDictionary<int, byte[]> m_saves = [];

    /// <param name="seed">Chooses the floor, the characters and everything that they do.</param>
    /// <param name="describedFrame">The frame whose end <see cref="description"/> describes, if any.</param>
    public LockstepRun(int seed, int describedFrame = 0)
    {
        m_seed = seed;
        scripts = seed < RandomScripts.FIRST_SEED ? null : new RandomScripts(seed);
        var random = new Random(seed);
        // Next excludes its upper bound, so the frames lie between 1 and 899. A frame drawn twice
        // takes one entry, which can leave fewer than SAVES. The empty arrays mark the frames
        // until the loop below fills them.
        for (var i = 0; i < SAVES; i++)
            m_saves[random.Next(1, FRAMES)] = [];
        Battle battle = open(FRAME_MODE.FM_VALIDATE);
        for (var frame = 1; frame <= FRAMES; frame++)
        {
            // The spread runs drawActions to its end before the step, so all players choose by the
            // state that the previous frame left. The list must be added first, because step looks
            // up the coming frame in m_actions.
            m_actions.Add([.. drawActions(battle, frame, random).Select(action => write(action.dump))]);
            step(battle);
            m_states.Add((battle.writeState(), battle.writeSkills()));
            if (frame == describedFrame)
                description = battle.describeState();
            if (m_saves.ContainsKey(frame))
                m_saves[frame] = write(battle.dump);
        }
    }

    /// <summary>Null for a run of ordinary skills.</summary>
    public RandomScripts? scripts { get; }

    /// <summary>The battle's state in named pieces after the described frame.</summary>
    public StateListing? description { get; }

    /// <summary>The random frames at whose ends the battle was saved.</summary>
    public IEnumerable<int> savedFrames => m_saves.Keys;

    /// <summary>One for each frame.</summary>
    public IEnumerable<string> hashes =>
        m_states.Skip(1).Select(static end => Convert.ToHexString(SHA256.HashData([.. end.state, .. end.skills]).AsSpan(0, 8)));

    /// <summary>Builds the battle anew, in place of the current one.</summary>
    public Battle open(FRAME_MODE mode, int localPlayerID = 0) => open(m_seed, mode, localPlayerID);

    public static Battle open(int seed, FRAME_MODE mode, int localPlayerID = 0)
    {
        Battle battle = replaceCurrent(new Battle("lockstep") { localPlayerID = localPlayerID });
        // Seed 1000 gives index 13, as 1000 = 21 * 47 + 13, and so normal floor 14.
        BattleBuildParam param = chooseFloor(seed % KINDS_OF_FLOOR);
        (param.randomNum, param.frameMode, param.createrData.playerID) = (seed, mode, FIRST_PLAYER);
        battle.initByBuildParam(param);
        battle.open();
        return battle;
    }

    /// <summary>Loads the save of a frame, in place of the current battle.</summary>
    public Battle load(int frame)
    {
        Battle battle = replaceCurrent(read<Battle>(m_saves[frame]));
        battle.frame.reset(FRAME_MODE.FM_VALIDATE);
        Assert.Equal(0, battle.start());
        return battle;
    }

    /// <summary>Runs the recorded actions, and fails at the first frame that ends differently.</summary>
    public void assertFollows(Battle battle, int lastFrame, string how, System.Action? betweenFrames = null)
    {
        // A battle loaded at frame 880 and followed for 150 frames would run to 1030; the limit
        // stops it at 900, the last frame with recorded actions.
        while (battle.frame.currentFrame < Math.Min(lastFrame, FRAMES))
        {
            step(battle);
            betweenFrames?.Invoke();
            var frame = (int)battle.frame.currentFrame;
            (byte[] state, byte[] skills) = m_states[frame];
            // Compared after betweenFrames, so a change that presentation makes to the state
            // counts as a difference too.
            if (!battle.writeState().SequenceEqual(state) || (!battle.isPresented() && !battle.writeSkills().SequenceEqual(skills)))
            {
                // A replay in this process may have the very difference that is to be named.
                fail(how, frame, battle.describeState(), LockstepProcess.describe(m_seed, frame));
            }
        }
    }

    /// <summary>Fails at the first frame that ended differently in another process.</summary>
    public void assertSameAs(LockstepProcess other)
    {
        string[] hashes = other.readLines();
        Assert.Equal(FRAMES, hashes.Length);
        // The number of equal leading frames plus one is the first different frame: 41 equal
        // hashes give 42, and 900 give 901, which means that there is no difference.
        int frame = hashes.Zip(this.hashes).TakeWhile(pair => pair.First == pair.Second).Count() + 1;
        if (frame > FRAMES)
            return;
        Battle replay = open(FRAME_MODE.FM_VALIDATE);
        while (replay.frame.currentFrame < frame)
            step(replay);
        fail("in another process", frame, LockstepProcess.describe(m_seed, frame, other.program), replay.describeState());
    }

    /// <summary>
    /// Takes 0 to 46 and subtracts 40. Index 0 becomes -40 and gives normal floor 1, 19 gives
    /// normal floor 20, 20 gives hard floor 1, 39 gives hard floor 20, and 40 to 46 give the other
    /// battlefields in the order below.
    /// </summary>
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

    public static Action createArrival(Battle battle, uint playerID, Random random) => new()
    {
        PlayerID = playerID,
        type = (byte)ActionType.AT_PUTUNIT,
        body = { putUnit = new RandomCharacter(battle, random).create((int)playerID) },
    };

    /// <summary>
    /// Yields two actions when a player arrives, otherwise at most one per player. All draws share
    /// one Random, so an added or moved draw changes what a seed plays from there on.
    /// </summary>
    private IEnumerable<Action> drawActions(Battle battle, int frame, Random random)
    {
        for (var i = 0; i < ARRIVALS.Length; i++)
        {
            var playerID = (uint)(FIRST_PLAYER + i);
            if (frame == ARRIVALS[i])
            {
                yield return createArrival(battle, playerID, random);
                yield return new()
                {
                    PlayerID = playerID,
                    type = (byte)ActionType.AT_SERVER_UNLOCK_PLAYER,
                    body = { serverUnlockPlayer = new() },
                };
            }
            else if (i == 0 && frame % RandomScripts.INTERVAL == 0 && scripts?.drawAction(battle, PLAYERS) is { } script)
            {
                // Takes the place of the first player's own move. When scripts is null or offers
                // nothing, the branch below plays as in other frames.
                yield return script;
            }
            else if (frame > ARRIVALS[i] && new RandomPlayer(battle, (int)playerID, random).play() is { } action)
            {
                yield return action;
            }
        }
    }

    /// <summary>Runs the next frame of a battle with these actions.</summary>
    public static void step(Battle battle, params ReadOnlySpan<byte[]> actions)
    {
        // Counted up first, so that the commands carry the number of the frame that is about to
        // run.
        uint frame = ++battle.frame.currentFrame;
        battle.routineType = Battle.ROUTINE_TYPE.RT_LOGIC;
        foreach (byte[] action in actions)
            FrameCommandFactory.getInstance().parseAction(battle, frame, read<Action>(action));
        battle.routine(FRAME_LENGTH);
        battle.routineType = Battle.ROUTINE_TYPE.RT_NONE;
    }

    /// <summary>
    /// Plays the recorded actions of the coming frame. A battle at frame 900 can't be stepped this
    /// way, since index 901 is out of range.
    /// </summary>
    private void step(Battle battle) => step(battle, m_actions[(int)battle.frame.currentFrame + 1].ToArray());

    /// <summary>
    /// Names at most five differing pieces and the frame's recorded actions. Debug commands are
    /// described by RandomScripts, as their type alone wouldn't tell them apart.
    /// </summary>
    private void fail(string how, int frame, StateListing state, StateListing expected)
    {
        IEnumerable<string> actions = m_actions[frame].Select(read<Action>).Select(describe);
        Assert.Fail($"Seed {m_seed}, {how}: frame {frame} differs in\n{string.Join('\n', state.compare(expected).Take(5))}\nactions: {string.Join(", ", actions)}");

        static string describe(Action action) =>
            action.body.debugCommand is { } line ? RandomScripts.describe(line.command) : $"{(ActionType)action.type}";
    }
}
