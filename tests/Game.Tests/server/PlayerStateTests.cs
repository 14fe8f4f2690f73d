/*
 * Checks the wallet, inventory, counters and custom values of one player, ann, who is connected
 * before each test. Changes are made inside Game.Transact and then compared with the stored state
 * and the messages that reached her.
 */
using brav.vrk.common.etc;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace Game.Tests.server;

public sealed class PlayerStateTests : ServerFixture
{
    private readonly ScriptedPeer _peer;

    public PlayerStateTests() => _peer = Play("ann");

    private Player Player => _peer.Player;

    /// <summary>
    /// A stack has to hold more than 2, because the test of the stacks leaves 2 items over for a
    /// second one.
    /// </summary>
    private static ItemInfo Stackable =>
        ItemReader.getInstance().getAllItem().Values.First(row => row is { isPile: not 0, pileCount: > 2, carryCount: <= 0 });

    [Fact]
    public void A_refused_transaction_changes_and_sends_nothing()
    {
        // The first change succeeds and the second is refused, so the 50 must be undone and not
        // announced.
        Assert.Throws<Refusal>(() => Game.Transact(() =>
        {
            Player.Wallet.Add(CCT_GCASH, 50);
            Player.Wallet.Spend(CCT_MCASH, 1);
        }));

        Assert.Equal(0, Game.Transact(() => Player.Wallet[CCT_GCASH]));
        Assert.Empty(_peer.TakeAll<P_SC_MoneyChange_Ntf>());
    }

    [Fact]
    public void Added_items_fill_stacks_first_and_every_change_has_its_own_version()
    {
        var (id, size) = ((int)Stackable.id, (int)Stackable.pileCount);
        Game.Transact(() =>
        {
            Player.Inventory.Add(Game.Items.Create(id, size - 1));
            Player.Inventory.Add(Game.Items.Create(id, 3));
            // With stacks of 10: 9, then 10 and 2 after adding 3. Taking 11 deletes the full stack
            // and leaves 1 in the other.
            Player.Inventory.Consume((uint)id, size + 1);
        });

        var updates = _peer.TakeAll<P_SC_UpdateItem_Ntf>();
        Assert.Equal([size - 1, size, 2, 1], updates.Select(update => (int)update.item.count));
        // The deletion takes the version between the last two updates, so the client can put the
        // changes in order.
        Assert.Equal(updates[2].itemVersion + 1, _peer.Await<P_SC_DeleteItem_Ntf>().itemVersion);
        Assert.Equal(updates[^1].itemVersion, Game.Transact(() => Player.Inventory.Version));
    }

    [Fact]
    public void Items_that_do_not_all_fit_are_refused() => Game.Transact(() =>
    {
        // The most that fits into the free slots; one item more is refused with the code that the
        // caller passes, here 7.
        var room = Player.Inventory.FreeSlots().Count() * (int)Stackable.pileCount;
        Assert.Equal(7, Assert.Throws<Refusal>(() => Player.Inventory.Add(Game.Items.Create((int)Stackable.id, room + 1), 7)).Code);
        // The exact amount still fits, which shows that the refused call left nothing behind.
        Player.Inventory.Add(Game.Items.Create((int)Stackable.id, room));
        Assert.Empty(Player.Inventory.FreeSlots());
    });

    [Fact]
    public void A_daily_counter_starts_over_at_midnight_and_a_lifetime_counter_does_not()
    {
        Game.Transact(() =>
        {
            Player.User.Counters.Add(Period.Day, DAILY_TYPE.DT_REVIVE);
            Player.User.Counters.Add(Period.Ever, DAILY_TYPE.DT_SIGN);
        });
        Game.Clock.Date += TimeSpan.FromDays(1);

        Assert.Empty(_peer.Ask<P_SC_LoadDailyData_Ack>(new P_CS_LoadDailyData_Req()).dailyRecordList);
        Assert.Single(_peer.Ask<P_SC_LoadOnelyData_Ack>(new P_CS_LoadOnelyData_Req()).onelyRecordList);
    }

    [Fact]
    public void Custom_values_are_replaced_and_deleted_by_key()
    {
        foreach (var (key, value) in new[] { ("a", "1"), ("b", "2"), ("a", "3") })
            _peer.Send(new P_CS_SaveCustomData_Ntf { key = key, value = value });
        // Saving and deleting get no answer here; the load that follows shows their result. Of a
        // only the later value 3 is left.
        _peer.Send(new P_CS_DeleteCustomData_Ntf { keys = ["b"] });

        Assert.Equal(1u, _peer.Ask<P_SC_LoadCustomData_Ack>(new P_CS_LoadCustomData_Req()).count);
        Assert.Equal("3", _peer.Await<P_SC_LoadCustomData_Ntf>().customStringList[0].value);
    }
}
