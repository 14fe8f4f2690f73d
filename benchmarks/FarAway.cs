/*
 * Goes through the same session for round trips of 0, 100 and 300 ms, each with a fresh fixture.
 * Play signs in, enters the camp, cuts the connection, and opens chests on a floor, while Print
 * times the steps a player waits for. The waits between the steps matter, since each measurement
 * must start from a state at rest.
 */
using brav.vrk.battle.logic.framesynchr.command;
using brav.ui;
using Engine;
using lumo.math;

namespace Benchmarks;

/// <summary>Plays the real client beside the local server, and prints what a player waits for at each distance, by the game's own clock.</summary>
internal sealed class FarAway : ClientFixture
{
    private const uint WOODEN_CHEST = 421;
    private const int MONSTERS = 12;

    /// <summary>A battle runs without the server until something needs its answer, such as a chest.</summary>
    private static bool isAlone => battle.frame.getFrameMode() == ProtoC.FrameSynchr.FRAME_MODE.FM_SINGLE;

    public static void Run()
    {
        foreach (int roundTrip in (int[])[0, 100, 300])
        {
            using var game = new FarAway();
            Console.WriteLine($"round trip of {roundTrip} ms");
            game.Play(roundTrip);
        }
    }

    private void Play(int roundTrip)
    {
        enterCamp();
        restartClient();
        signIn();
        runUntil(static () => UIModule.getInstance().getTop()?.Node.Name == UIPaths.SELECT_ROLE);
        // Set only when the character selection is on top, so signing in runs without the delay.
        server.Distance.RoundTrip = new(roundTrip, roundTrip);
        Print("from the chosen character to the camp", () =>
        {
            tap(UIPaths.SELECT_ROLE + "/anchor/button/startgame");
            awaitArrival();
        });
        settle();

        Print("back in the camp after a cut connection", () =>
        {
            session.close();
            awaitArrival();
        });
        settle();

        goToFloor(1);
        // Starting alone makes the measured time include the change to the server's answers.
        runUntil(static () => isAlone);
        Print("a chest opens", OpenChest);
        runUntil(static () => isAlone);
        uint monster = monsters[0].getInfo()!.id;
        for (int i = 0; i < MONSTERS; i++)
            spawn(monster, new VInt3(2, 0, 0));
        Print($"a chest opens after {MONSTERS} monsters died at once", () =>
        {
            // Takes the units just spawned, which relies on monsters being in order of spawning.
            // The copy allows slay to change the collection underneath.
            monsters.TakeLast(MONSTERS).ToList().ForEach(slay);
            OpenChest();
        });
    }

    private void OpenChest()
    {
        var chest = spawn(WOODEN_CHEST);
        Cmd_Frame.sendTriggerEvent(chest.handle, hasTeam: false);
        // An opened chest counts as dead.
        runUntil(chest.isDead);
    }

    private static void Print(string what, Action act)
    {
        double start = World.Now;
        act();
        Console.WriteLine($"{World.Now - start,6:F1} s  {what}");
    }
}
