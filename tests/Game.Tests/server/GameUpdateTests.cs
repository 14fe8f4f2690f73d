/*
 * Ends running battles the way an update does and checks what the players find when they come
 * back. Update closes the connections, lets the server step and then changes the battle rules;
 * Resume signs in again and enters the battle that the server announces. Both tests update twice,
 * because a refund or a reward that is repeated would only show the second time.
 */
using LocalServer.Game;
using LocalServer.Game.Conversations;
using static ProtoC;
using static ProtoC.ActionType;
using static ProtoC.CHARACTER_CASH_TYPE;
using static ProtoC.DAILY_TYPE;
using static ProtoC.DIFFICULTY_TYPE;
using static ScriptedPeer;

namespace Game.Tests.server;

/// <summary>What an update that ends battles leaves to the players who were in them.</summary>
public sealed class GameUpdateTests : ServerFixture
{
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void Revivals_and_take_backs_on_the_restarted_floor_are_returned_for_the_same_day(bool hasDayPassed, int usedToday)
    {
        var ann = Play("ann").GoTo(Floor(1));
        Game.Transact(() => ann.Player.Wallet.Add(CCT_RCASH, 2));
        // Together the three revivals use up both coins and raise the daily count by one.
        foreach (var type in (byte[])[0, 1, 1])
        {
            ann.Ask<P_BC_BattleRevive_Ack>(new P_CB_BattleRevive_Req());
            ann.Act(AT_REVIVE, new() { revive = new() { type = type } });
        }
        ann.Act(AT_GEM_REVERT, new() { gemRevert = new() { isRevert = true } });
        var frame = ann.Frame;
        // The actions are sent without awaiting an answer, so the balance is read only after the
        // frame has moved on by at least two.
        ann.WaitUntil(() => ann.Frame > frame + 1, "the actions");
        Assert.Equal((0, 1, 1), Balance());

        if (hasDayPassed)
        {
            Game.Clock.Date += TimeSpan.FromDays(1);
            // One use on the new day. What is returned belongs to the day before, so this count
            // has to stay at 1.
            Game.Transact(() => Array.ForEach([DT_REVIVE, DT_TAOISM_REVERT_COUNT], type => ann.Player.User.Counters.Add(Period.Day, type)));
        }
        // A refund must add to the current balance: 0 + 5 + 2 gives 7, whereas putting back the
        // old balance would give 2 and lose these coins.
        Game.Transact(() => ann.Player.Wallet.Add(CCT_RCASH, 5)); // bought since
        for (var update = 0; update < 2; update++)
        {
            Update();
            ann = Resume("ann");
            Assert.Equal((7, usedToday, usedToday), Balance());
        }

        (int Coins, int Revivals, int TakeBacks) Balance() => Game.Transact(() =>
        {
            // Reads the variable ann at the time of the call, so after Resume it looks at the
            // player who has returned.
            var counters = ann.Player.User.Counters;
            return (ann.Player.Wallet[CCT_RCASH], counters.Get(Period.Day, DT_REVIVE), counters.Get(Period.Day, DT_TAOISM_REVERT_COUNT));
        });
    }

    [Theory]
    [InlineData(DT_HUNT)]
    [InlineData(DT_CHALLENGE)]
    [InlineData(DT_TEAMRAID)]
    [InlineData(DT_ACTIVITYINSTANCE)]
    public void A_passed_floor_is_paid_once_and_not_repeated_even_for_a_teammate_without_a_connection(DIFFICULTY_TYPE type)
    {
        var ann = Play("ann").GoTo(Camp());
        var bob = Play("bob").GoTo(Camp());
        Game.Transact(() => ann.Player.Detail.level = bob.Player.Detail.level = 60);
        Start(type, ann, bob);
        // Bob is gone before the floor is passed, and the step lets the server notice it. His
        // reward must not depend on a connection.
        bob.Dispose();
        Step();
        ann.Act(AT_BATTLE_PASS, new() { battlePass = new() });
        ann.AwaitOwn(AT_BATTLE_PASS);

        for (var update = 0; update < 2; update++)
        {
            Update();
            foreach (var name in (string[])["ann", "bob"])
            {
                var again = Connect();
                again.SignIn(name);
                // An unfinished battle is announced at sign-in, so this is checked before Play
                // goes on.
                Assert.Empty(again.TakeAll<P_BC_LastBattleInfo_Ntf>());
                again.Play(name).GoTo(Camp());
                Assert.Equal(1, Game.Transact(() => CountRewards(type, again.Player)));
            }
        }
    }

    /// <summary>
    /// Each type keeps its rewards in a different place. For the activity a pass is either in the
    /// rank or still waiting, so the sum counts it once in both states.
    /// </summary>
    private static int CountRewards(DIFFICULTY_TYPE type, Player player) => type switch
    {
        DT_HUNT => player.Section<HuntLog>().rewards.Count,
        DT_CHALLENGE => EndlessClimb.Of(player.User).passes.Count,
        DT_TEAMRAID => player.Mailbox.All.Count(mail => mail.items.Count > 0),
        _ => player.Section<PassActivityData>().rank + player.Section<WaitingPasses>().passes.Count,
    };

    private void Update()
    {
        foreach (var connection in Game.Connections)
            connection.Close();
        Step();
        // Appending makes the rules differ from the previous ones at each update, also at the
        // second.
        Game.BattleRules += "*";
    }

    /// <summary>
    /// Needs a battle that was cut short, since it waits for its announcement.
    /// </summary>
    private ScriptedPeer Resume(string name)
    {
        var peer = Connect();
        peer.SignIn(name);
        var battleID = peer.Await<P_BC_LastBattleInfo_Ntf>().battleID;
        return peer.Play(name).Enter(battleID);
    }

    private void Start(DIFFICULTY_TYPE type, ScriptedPeer ann, ScriptedPeer bob)
    {
        const ushort NIGHT_PATROL = 7;
        if (type != DT_ACTIVITYINSTANCE)
        {
            ann.GoTo(new() { instanceType = (byte)type, floor = 1, raidID = 1 });
            bob.Join(ann.BattleID);
            return;
        }

        // An activity has no battle to create here: both sign up, and the notice that the group is
        // full carries the battle's id.
        foreach (var peer in (ScriptedPeer[])[ann, bob])
            Assert.Equal(0, peer.Ask<P_SC_JoinActivityInstance_Ack>(new P_CS_JoinActivityInstance_Req { activityID = NIGHT_PATROL }).code);
        ann.Join(ann.Await<P_SC_ActivityInstanceFull_Ntf>().battleID);
        bob.Join(ann.BattleID);
    }
}
