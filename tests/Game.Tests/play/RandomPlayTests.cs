/*
 * Plays the client at random under a seed and fails on the first logged error or on a player who
 * can't get out. The test sets up a strong character, then calls playOneStep until the simulated
 * minutes are used up, and checks the logs after each step. The steps, the finger and the helpers
 * draw from one Random, so one more or one less draw changes everything that follows for a seed.
 * m_log gathers the steps, and check adds the last of them to the failure message.
 */
using System.Numerics;
using brav.ui;
using Engine;
using Engine.Input;
using Engine.Widgets;
using game.ui.samples;
using LocalServer.Game;
using Xunit.Abstractions;
using static ProtoC;

namespace Game.Tests.play;

/// <summary>
/// A seeded player taps, drags and types at random, and now and then loses the connection or waits for the server. With an
/// even seed, the server is far away. The variable RANDOM_PLAY names seeds and simulated minutes to run instead of the usual
/// few, such as "1-20:60".
/// </summary>
public sealed class RandomPlayTests(ITestOutputHelper output) : ClientFixture
{
    /// <summary>
    /// The highest floor that enterRandomFloor picks, the same number that enterAsVeteran passes to
    /// RaiseMaxFloor. Change both together.
    /// </summary>
    private const int FLOORS = 20;
    private const int MINUTES_TO_WARM_UP = 20;
    private const long GROWTH_AT_MOST = 64 << 20;

    /// <summary>After so long without getting back to the game or the sign-in, the player counts as trapped.</summary>
    private const double SECONDS_TO_LEAVE = 240;

    /// <summary>
    /// Escape isn't among these, since playOneStep has a range of its own for it.
    /// </summary>
    private static readonly Key[] KEYS =
        [Key.W, Key.A, Key.S, Key.D, Key.Space, Key.E, Key.B, Key.Q, Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit5, Key.Digit6, Key.Enter];

    /// <summary>
    /// Input that is awkward to handle: 99999999999 exceeds an int, and others are negative, blank,
    /// markup, a format placeholder or 80 characters long.
    /// </summary>
    private static readonly string[] TEXTS = ["1", "0", "99999999999", "-3", "提灯人", "bob", " ", "[ff0000]x[-]", "{0}", new('长', 80)];

    /// <summary>Messages that the game writes to the error log although nothing is wrong, or after a cut connection.</summary>
    private static readonly string[] HARMLESS = ["udp login failed"];

    private readonly PlayLog m_log = new();
    private Random m_random;
    private RandomFinger m_finger;

    public static TheoryData<int, int> runs
    {
        get
        {
            // "1-20:60" splits into 1, 20 and 60. A missing variable or another count of numbers
            // gives seeds 1 and 2 with 4 minutes each, while a part that is no number makes
            // int.Parse throw.
            var (first, last, minutes) = Environment.GetEnvironmentVariable("RANDOM_PLAY")?.Split('-', ':').Select(int.Parse).ToArray() is [var a, var b, var c]
                ? (a, b, c)
                : (1, 2, 4);
            var data = new TheoryData<int, int>();
            for (int seed = first; seed <= last; seed++)
                data.Add(seed, minutes);
            return data;
        }
    }

    /// <summary>
    /// During play, a touch at the stick's centre must reach the stick, so a window that covers it
    /// makes this false. Outside play, the sign-in must be the top module.
    /// </summary>
    private static bool isAtLarge => isPlaying
        ? Touches.NodeAt(Screen.FromWorld(node(UIPaths.BATTLE + "/Joystick/Stick").WorldPosition))?.Name == "Stick"
        : UIModule.getInstance().getTop()?.Node.Name == UIPaths.LOGIN;

    [Theory]
    [MemberData(nameof(runs))]
    public void Random_touches_break_nothing_and_never_trap_the_player(int seed, int minutes)
    {
        m_random = new Random(seed);
        m_finger = new RandomFinger(m_random);
        enterAsVeteran();
        if (int.IsEvenInteger(seed))
            server.Distance.RoundTrip = new(100, 400);

        // Zero means not measured yet. A run of 20 minutes or less, such as the usual 4, leaves it
        // at zero, and its growth then counts as 0.
        long warmHeap = 0;
        double lastAtLarge = 0;
        for (double played = 0; played < minutes * 60;)
        {
            played += playOneStep();
            m_log.look(battle);
            check(errors.FirstOrDefault());
            check(reportedErrors.Find(static error => !HARMLESS.Any(error.Contains)));
            check(serverLog.Find(static line => line.EndsWith("has no handler.")));
            if (isAtLarge)
                lastAtLarge = played;
            // The time is measured in simulated seconds since the last step that ended at large,
            // so a window that stays open for a while does no harm.
            if (played - lastAtLarge > SECONDS_TO_LEAVE)
                check($"No way out; reachable: {string.Join(", ", m_finger.findReachable().Select(static area => area.Node))}");
            if (warmHeap == 0 && played > MINUTES_TO_WARM_UP * 60)
                warmHeap = GC.GetTotalMemory(forceFullCollection: true);
        }

        long growth = warmHeap == 0 ? 0 : GC.GetTotalMemory(forceFullCollection: true) - warmHeap;
        output.WriteLine($"{m_finger.touched.Count()} kinds of node touched, {requests.Distinct().Count()} kinds of request sent, heap grew by {growth >> 20} MB\n{m_log}");
        // The lower bound lets the heap shrink by any amount; the upper one is 64 MB.
        Assert.InRange(growth, long.MinValue, GROWTH_AT_MOST);
    }

    /// <summary>A character for whom every feature is unlocked and affordable.</summary>
    private void enterAsVeteran()
    {
        enterCamp();
        arrange(static player =>
        {
            player.Detail.level = (ushort)WorldLimits.MaxLevel;
            player.Progress.RaiseMaxFloor((byte)DIFFICULTY_TYPE.DT_NORMAL, 20);
            foreach (CHARACTER_CASH_TYPE type in Enum.GetValues<CHARACTER_CASH_TYPE>())
                player.Wallet.Add(type, 500_000);
        });
        // The character was changed after the first entry, so the client starts anew and enters
        // again before the random play begins.
        restartClient();
        enterCamp();
    }

    private void check(string? fault)
    {
        if (fault != null)
            Assert.Fail($"{fault}\nThe last steps:\n{m_log.lastSteps}");
    }

    /// <summary>Returns the simulated seconds that it took.</summary>
    private double playOneStep()
    {
        if (Platform.IsQuitting)
        {
            m_log.note("start again");
            isServerPaused = false;
            restartClient();
            enterCamp();
        }

        // Taken after a restart, so the time spent on getting back into the camp doesn't count as
        // played.
        double start = World.Now;
        // The first case that fits wins, and a roll whose condition fails falls through to the
        // later ones. A roll of 15 goes to a random floor in the lobby but presses Escape
        // elsewhere; a roll of 400 visits somebody on a floor, and otherwise types if a text field
        // has the focus, or else touches something.
        switch (m_random.Next(1000))
        {
            case < 2: cut(); break;
            case < 12: m_log.note("slow server"); isServerPaused = true; break;
            case < 24 when isPlaying && isAtLarge && battle.floor.isLobby(): enterRandomFloor(); break;
            case < 60: pressKey(Key.Escape); break;
            case < 120: pressKey(pick(KEYS)); break;
            case < 200 when TutorialFinger.find() is var (from, to): m_log.note("follow the guide"); drag(from, to - from); break;
            case < 300 when isPlaying && isAtLarge: visitSomebody(); break;
            case < 600 when isPlaying && isAtLarge && !battle.floor.isLobby(): visitSomebody(); break;
            case < 500 when TextInput.Focused != null: m_log.note("type"); m_device.Type(pick(TEXTS)); break;
            default: touchSomething(); break;
        }
        step(m_random.Next(1, 25));
        // A pause outlasts each step with a chance of 3 in 4. The roll comes after step, so a new
        // pause covers at least that one.
        isServerPaused &= m_random.Next(4) > 0;
        return World.Now - start;
    }

    /// <summary>Random touches seldom get further than the first floors.</summary>
    private void enterRandomFloor()
    {
        int floor = m_random.Next(1, FLOORS + 1);
        m_log.note($"go to floor {floor}");
        isServerPaused = false;
        goToFloor(floor);
    }

    private void touchSomething()
    {
        if (m_finger.choose() is not { } target)
            return;
        // Not null, because choose takes its target from findReachable, which keeps just the areas
        // that have a place.
        Vector2 place = RandomFinger.placeOf(target)!.Value;
        switch (m_random.Next(20))
        {
            case 0 or 1: m_log.note($"double tap {target.Node}"); touch(place); touch(place); break;
            case 2: m_log.note($"hold {target.Node}"); point(place); step(m_random.Next(80)); point(place, isDown: false); break;
            case 3: m_log.note($"drag {target.Node}"); drag(place, m_finger.anywhere() - place); break;
            case 4 or 5: insist(target, place); break;
            // The pattern matches whatever pick returns and merely names it. The list holds at
            // least the target, which may itself be picked, and the drag then has no length.
            case 6 or 7 when pick(m_finger.findReachable()) is var other:
                m_log.note($"drag {target.Node} onto {other.Node}");
                drag(place, RandomFinger.placeOf(other)!.Value - place);
                break;
            default: m_log.note($"tap {target.Node}"); touch(place); break;
        }
    }

    /// <summary>Taps, and then taps again or loses the connection before the server can have answered.</summary>
    private void insist(TouchArea target, Vector2 place)
    {
        m_log.note($"insist on {target.Node}");
        touch(place);
        step(m_random.Next(1, 15));
        // One time in ten the connection is cut. Otherwise the second tap goes to the same point,
        // whatever lies there by now.
        if (m_random.Next(10) == 0)
            cut();
        else
            touch(place);
    }

    private void cut()
    {
        m_log.note("cut");
        session.close();
    }

    private void pressKey(Key key)
    {
        m_log.note($"key {key}");
        m_device.Press(key);
        step(m_random.Next(1, 30));
        m_device.Release(key);
    }

    /// <summary>Random keys would hardly ever reach a person, a chest or the stairs.</summary>
    private void visitSomebody()
    {
        const int TURNS = 60;
        Battle place = battle;
        var bot = new HeroBot(place, hero);
        BattleUnit goal = pick(bot.units.ToList());
        m_log.note($"walk to unit {goal.id}");
        // Gives up after 60 turns of 0.2 seconds, which is 12 simulated seconds, or as soon as the
        // battle is replaced or either unit leaves the map.
        for (var turn = 0; turn < TURNS && isPlaying && battle == place && hero.location.isInMap && goal.location.isInMap; turn++)
        {
            // The bot approaches its goal just in turns in which fightNearby returns false.
            if (!bot.fightNearby() && bot.approach(goal))
                break;
            runSeconds(0.2f);
        }
        pressKey(Key.E);
    }

    /// <summary>
    /// The list must not be empty: Next(0) returns 0, and there is no element 0 to return.
    /// </summary>
    private T pick<T>(IReadOnlyList<T> choices) => choices[m_random.Next(choices.Count)];
}
