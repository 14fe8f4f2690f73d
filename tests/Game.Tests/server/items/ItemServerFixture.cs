/*
 * Gives item tests one scripted player, whose belongings they set directly and whose requests go
 * through the server. Arrange, At and GoldSpent enter Game.Transact to reach her state, while Move
 * sends a real request and so obeys the server's rules. The constructor prepares her before each
 * test.
 */
using LocalServer.Game;
using static ProtoC;

/// <summary>Ann stands in the camp at level 30, with empty bags, nothing worn, and plenty of money and materials in the warehouse.</summary>
public abstract class ItemServerFixture : ServerFixture
{
    protected const int Gold = 1_000_000;

    protected readonly ScriptedPeer Ann;

    protected ItemServerFixture()
    {
        Ann = Play("ann").GoTo(ScriptedPeer.Camp());
        Arrange(player =>
        {
            player.RemoveOutfit();
            player.Detail.level = 30;
            // Adding the difference brings the balance to exactly Gold whatever the player began
            // with; GoldSpent relies on that.
            player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, Gold - player.Wallet[CHARACTER_CASH_TYPE.CCT_GCASH]);
            // Slots 10 and 11 leave the first warehouse slots free for tests.
            player.Inventory.Put(Warehouse(10), Game.Items.Create(SampleItems.EmberDust, 999));
            player.Inventory.Put(Warehouse(11), Game.Items.Create(SampleItems.Salt, 99));
        });
    }

    protected int GoldSpent => Gold - Game.Transact(() => Ann.Player.Wallet[CHARACTER_CASH_TYPE.CCT_GCASH]);

    protected static Slot Bag(int pos, int bagIndex = 0) => Slot.InBag(bagIndex, pos);

    protected static Slot Warehouse(int pos) => new(BAG_TYPE.BT_WAREHOUSE, pos);

    protected void Arrange(Action<Player> change) => Game.Transact(() => change(Ann.Player));

    protected Item? At(Slot slot) => Game.Transact(() => Ann.Player.Inventory.Find(slot));

    /// <summary>
    /// Applies the change before the item enters the inventory, and returns the uuid by which
    /// requests name it.
    /// </summary>
    protected string Put(Slot slot, int itemID, int count = 1, Action<Item>? change = null)
    {
        var item = SampleItems.Create(Game.Items, itemID, count);
        change?.Invoke(item);
        Arrange(player => player.Inventory.Put(slot, item));
        return item.getUuid();
    }

    /// <summary>Returns whether the server made the move.</summary>
    protected bool Move(Slot from, Slot to) => Ann.Ask<P_SC_MoveItem_Ack>(new P_CS_MoveItem_Req
    {
        fromBagType = (byte)from.Type,
        fromBagIndex = from.BagIndex,
        fromPos = from.Pos,
        toBagType = (byte)to.Type,
        toBagIndex = to.BagIndex,
        toPos = to.Pos,
    }).code == 0;
}
