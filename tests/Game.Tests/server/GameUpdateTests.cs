using LocalServer.Game;
using static ProtoC;
using static ProtoC.ActionType;
using static ProtoC.CHARACTER_CASH_TYPE;
using static ProtoC.DAILY_TYPE;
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
        foreach (var type in (byte[])[0, 1, 1])
        {
            ann.Ask<P_BC_BattleRevive_Ack>(new P_CB_BattleRevive_Req());
            ann.Act(AT_REVIVE, new() { revive = new() { type = type } });
        }
        ann.Act(AT_GEM_REVERT, new() { gemRevert = new() { isRevert = true } });
        var frame = ann.Frame;
        ann.WaitUntil(() => ann.Frame > frame + 1, "the actions");
        Assert.Equal((0, 1, 1), Balance());

        if (hasDayPassed)
        {
            Game.Clock.Date += TimeSpan.FromDays(1);
            Game.Transact(() => Array.ForEach([DT_REVIVE, DT_TAOISM_REVERT_COUNT], type => ann.Player.User.Counters.Add(Period.Day, type)));
        }
        Game.Transact(() => ann.Player.Wallet.Add(CCT_RCASH, 5)); // bought since
        for (var update = 0; update < 2; update++)
        {
            Update();
            ann = Resume("ann");
            Assert.Equal((7, usedToday, usedToday), Balance());
        }

        (int Coins, int Revivals, int TakeBacks) Balance() => Game.Transact(() =>
        {
            var counters = ann.Player.User.Counters;
            return (ann.Player.Wallet[CCT_RCASH], counters.Get(Period.Day, DT_REVIVE), counters.Get(Period.Day, DT_TAOISM_REVERT_COUNT));
        });
    }

    private void Update()
    {
        foreach (var connection in Game.Connections)
            connection.Close();
        Step();
        Game.BattleRules += "*";
    }

    private ScriptedPeer Resume(string name)
    {
        var peer = Connect();
        peer.SignIn(name);
        var battleID = peer.Await<P_BC_LastBattleInfo_Ntf>().battleID;
        return peer.Play(name).Enter(battleID);
    }
}
