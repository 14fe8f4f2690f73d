using brav.vrk.item;

namespace LocalServer.Game;

/// <summary>Creates items with the client's generation rules. They are bound and have a uuid.</summary>
public sealed class ItemFactory(Random random)
{
    /// <summary>For the item rules that draw random numbers. It belongs to no player's battle.</summary>
    public RandomGenerator Generator => field ??= CreateGenerator();

    public static string NewUuid() => Guid.NewGuid().ToString("N");

    public Item Create(int itemID, int count = 1) => Finish(ItemManager.createItem(itemID, Generator), itemID, count);

    public Item CreateEquipment(int ruleID) => Finish(ItemManager.createItemByGenerater(ruleID, Generator), ruleID, 1);

    public Item CreateAmuletOrChip(int itemID, byte level) =>
        Finish(ItemManager.createAmuletChipItem(itemID, level, Generator), itemID, 1);

    private static Item Finish(Item? item, int id, int count)
    {
        if (item == null)
            throw new ArgumentException($"The tables have no item or rule {id}.");
        item.count = (uint)count;
        item.isBind = true;
        item.uuid = NewUuid();
        if (item.isType(ITEM_TYPE.IT_MAGICBOTTLE))
            item.body.magicBottle.level = 1;
        return item;
    }

    private RandomGenerator CreateGenerator()
    {
        var owner = new Battle("server") { battleBuildParam = new BattleBuildParam { randomNum = random.Next() } };
        var generator = new RandomGenerator(owner);
        generator.onOwnerDataPrepared();
        return generator;
    }
}
