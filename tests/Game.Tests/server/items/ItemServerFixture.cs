using brav.vrk.common.etc;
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
            foreach (var type in (BAG_TYPE[])[BAG_TYPE.BT_BAG, BAG_TYPE.BT_EQUIP])
                player.Inventory.In(type).ForEach(item => player.Inventory.Remove(new Slot(type, item.bagIndex, item.pos)));
            player.Detail.level = 30;
            player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, Gold - player.Wallet[CHARACTER_CASH_TYPE.CCT_GCASH]);
            player.Inventory.Put(Warehouse(10), Game.Items.Create(SampleItems.EmberDust, 999));
            player.Inventory.Put(Warehouse(11), Game.Items.Create(SampleItems.Salt, 99));
        });
    }

    protected int GoldSpent => Gold - Game.Transact(() => Ann.Player.Wallet[CHARACTER_CASH_TYPE.CCT_GCASH]);

    protected static Slot Bag(int pos, int bagIndex = 0) => Slot.InBag(bagIndex, pos);

    protected static Slot Warehouse(int pos) => new(BAG_TYPE.BT_WAREHOUSE, pos);

    protected void Arrange(Action<Player> change) => Game.Transact(() => change(Ann.Player));

    protected Item? At(Slot slot) => Game.Transact(() => Ann.Player.Inventory.Find(slot));

    protected string Put(Slot slot, int itemID, int count = 1, Action<Item>? change = null)
    {
        var item = ItemReader.getInstance().getItem((uint)itemID)!.type == (byte)ITEM_TYPE.IT_EQUIP
            ? SampleItems.Equipment(Game.Items, itemID)
            : Game.Items.Create(itemID, count);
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

/// <summary>Rows of the sample item table.</summary>
public static class SampleItems
{
    public const int WardenSword = 1001, Greatsword = 1003, KnightSword = 1014, WardenShield = 1102, WardenArmor = 1112, Necklace = 1211;
    public const int SmallBag = 2001, BigBag = 2003, Potion = 2101, EmberDust = 2201, IronOre = 2202, WolfPelt = 2203, Salt = 2206;
    public const int TrialCloak = 2402, Gift = 2601, MagicBottle = 2701, CurseBottle = 3201, NetherStone = 3301, ChanceStone = 20001;

    /// <summary>Draws until a piece has an affix and a random attribute, isn't a flash item, and is cursed or not as asked.</summary>
    public static Item Equipment(ItemFactory items, int itemID, bool isCursed = false)
    {
        var ruleID = (int)EquipGeneraterRuleReader.getInstance().getMaxLevelRuleID((uint)itemID);
        return Enumerable.Range(0, 10_000).Select(_ => items.CreateEquipment(ruleID)).First(item =>
            item.getAffix() != null && item.IsCursed() == isCursed && item.body.equip is { isFlash: false, randomAttrList.Count: > 0 });
    }
}
