using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.soulAtar.e;
using brav.vrk.item;

namespace brav.vrk.battle.logic;

// Words that change what the sender's hero carries.
public sealed partial class Debug_Command
{
    private const string NO_ADDING = "主城不能ADD";
    private const string USAGE_RULE = "*==========================";
    private const int EQUIP_SLOTS = 10;
    private const int WORN = -1;

    public static void addItem(BattleUnit hero, int itemID, uint count)
    {
        if (getAddItem(hero, itemID, count) is { } item)
            hero.asHero().bag.pickItemEx(item);
    }

    /// <summary>Creates an item; a stackable one gets the count, up to its stack limit. Returns null for an unknown id or a count of 0.</summary>
    public static Item? getAddItem(BattleUnit playerUnit, int itemID, uint count)
    {
        if (count == 0 || ItemReader.getInstance().getItem((uint)itemID) is not { } info)
            return null;
        var item = ItemManager.createItem(itemID, playerUnit.getBattle().randomGenerator);
        if (info.isPile != 0)
            item?.count = Math.Min(count, info.pileCount);
        return item;
    }

    private void registerItemWords()
    {
        // The bag screen sends these two in ordinary play.
        registerCommand("arrangebag", onArrangeBag);
        registerCommand("removeSkillItem", onRemoveSkillItem);

        registerOnFloor("additem", onAddItem, NO_ADDING);
        registerOnFloor("additem2", onAddItem2, NO_ADDING);
        registerOnFloor("additem3", onAddItem3, "主城不能addItem3");
        registerOnFloor("additem4", onAddItem4, "主城不能addItem4");
        registerOnFloor("addmat", onAddMat, NO_ADDING);
        registerOnFloor("clearBag", onClearBag, "主城不能clear Bag");
        registerOnFloor("bindAll", onBindAll);
        registerCommand("useitem", onUseItem);
        registerCommand("throw", onThrow);
        registerCommand("passRewardSoul", onPassRewardSoul);
        registerCommand("csbe", onClearSoulBindEquips);
        registerCommand("reward", onReward);
        registerCommand("zuobi", onZuobi);
        registerRetired("rpea", "rpes", "rollitem");
    }

    private static void onArrangeBag(DebugLine line)
    {
        var bag = line.hero.asHero().bag;
        if (line.count == 0)
            bag.arrangeAll();
        else if (line.tryMatch(out int index) && bag.getBagByIndex(index) != null)
            bag.arrange(index);
        if (line.hero.shouldSaveDB())
            EventModule.raise<ArrageBagEvent>(e => e.handle = line.hero.handle);
    }

    private static void onRemoveSkillItem(DebugLine line)
    {
        if (line.count != 1)
            debuger.log("removeSkillItem without target");
        if (!line.tryMatch(out int index) || line.hero.asHero().bag.getItemQuickUseSlot(index) is not { } slot)
            return;
        slot.clear();
        if (line.hero.shouldSaveDB())
            EventModule.raise<EquipSkillItemEvent>(e => (e.context.slotIndex, e.context.itemID, e.context.handle) = (index, 0, line.hero.handle));
    }

    private static void onAddItem(DebugLine line)
    {
        if (line.count > 0)
        {
            addItem(line.hero, line.getOr(1, 1), (uint)line.getOr(2, 1));
            return;
        }
        logLines(USAGE_RULE, "additem [itemID] [count]", "additem2: [generateID][count]", "additem3:  [itemID] [count]  + bind",
            "additem4: [ChineseName] [count]  ", "[ChineseName]  部分查询时 只有一个匹配结果 则直接命中.  额外增加'?'问号 提供模糊查找", USAGE_RULE);
    }

    private static void onAddItem2(DebugLine line)
    {
        if (generateItem(line.battle, line.getOr(1, 1)) is { } item)
            line.hero.asHero().bag.pickItemEx(item);
    }

    private static Item? generateItem(Battle battle, int generatorID) =>
        ItemManager.createItemByGeneraterAndDifficulty(generatorID, battle.randomGenerator, battle.floor.difficulty);

    private static void onAddItem3(DebugLine line)
    {
        if (getAddItem(line.hero, line.getOr(1, 1), (uint)line.getOr(2, 1)) is not { } item)
            return;
        item.bind();
        line.hero.asHero().bag.pickItemEx(item);
    }

    /// <summary>A name means different items in different languages, so the sender looks it up and sends the id.</summary>
    private static void onAddItem4(DebugLine line)
    {
        if (line.count == 0 || !line.isOwn)
            return;
        if (line[1].Contains('?'))
            SearchItem.getInstance().search(line[1]);
        else if (SearchItem.getInstance().getItemID(line[1]) is > 0 and var id)
            sendLater(line.battle, $"additem {id} {Math.Min(line.getOr(2, 1u), int.MaxValue)}");
        else
            debuger.error("未找到此装备 在输入装备名中带? 进行查询");
    }

    /// <summary>Defers the line, because an action that is sent while a frame executes is dropped.</summary>
    private static void sendLater(Battle battle, string command) => Engine.World.Post(() =>
    {
        if (BattleModule.getInstance().getBattle() == battle)
            battle.sendDebugCommand(command);
    });

    private static void onAddMat(DebugLine line)
    {
        const int FIRST_ID = 2001, LAST_ID = 4999, COUNT = 99;
        for (var id = FIRST_ID; id <= LAST_ID; id++)
        {
            if ((ITEM_TYPE?)ItemReader.getInstance().getItem((uint)id)?.type == ITEM_TYPE.IT_MATERIAL)
                addItem(line.hero, id, COUNT);
        }
    }

    private static void onClearBag(DebugLine line)
    {
        foreach (var bag in getBags(line.hero))
        {
            for (var pos = 0; pos < bag.getMaxCount(); pos++)
                bag.deleteItemByPos(pos);
        }
    }

    private static void onBindAll(DebugLine line)
    {
        foreach (Item item in line.hero.asHero().bag.items)
        {
            if (!item.isBind && (item.isType(ITEM_TYPE.IT_BAG) || item.isType(ITEM_TYPE.IT_EQUIP)))
                item.bind();
        }
    }

    private static IEnumerable<Bag> getBags(BattleUnit hero) =>
        Enumerable.Range(0, hero.asHero().bag.bags.Count).Select(hero.asHero().bag.getBagByIndex).OfType<Bag>();

    private static Item? findInBag(BattleUnit hero, int bagIndex, int pos) => hero.asHero().bag.getBagByIndex(bagIndex)?.findItemByPos(pos);

    private static void onUseItem(DebugLine line)
    {
        if (line.tryMatch(out int bagIndex, out int pos) && findInBag(line.hero, bagIndex, pos) != null)
            line.hero.asHero().bag.useItem(bagIndex, pos);
    }

    /// <summary>Drops the whole stack.</summary>
    private static void onThrow(DebugLine line)
    {
        if (line.tryMatch(out int bagIndex, out int pos) && findInBag(line.hero, bagIndex, pos) is { } item)
            line.hero.asHero().bag.throwItem(bagIndex, pos, (int)item.count);
    }

    private static void onPassRewardSoul(DebugLine line)
    {
        if (!line.tryMatch(out int bagIndex, out int pos))
            return;
        var isWorn = bagIndex == WORN && pos is >= 0 and < EQUIP_SLOTS;
        if ((isWorn ? line.hero.equip.getEquip((EQUIP_SLOT_TYPE)pos) : findInBag(line.hero, bagIndex, pos)) is not { } item)
            return;
        item.bind();
        if (line.hero.shouldSaveDB())
            EventModule.raise<SoulBindEvent>(e => (e.context.source, e.context.handle, e.context.eventHandle) = (1, line.hero.handle, Handle.INVALID));
    }

    private static void onClearSoulBindEquips(DebugLine line)
    {
        for (var slot = 0; slot < EQUIP_SLOTS; slot++)
        {
            if (line.hero.equip.getEquip((EQUIP_SLOT_TYPE)slot) != null)
                line.hero.equip.takeOffEquip((EQUIP_SLOT_TYPE)slot);
            if (line.isOwn)
                account?.removeCustomValue($"equip.{slot}", delayUpdateDB: true);
        }
        line.hero.attribute.setDuty();
    }

    private static void onReward(DebugLine line)
    {
        if (line.tryMatch(out uint rewardID, out int level))
            RewardVel.doReward(rewardID, level, line.hero, line.hero);
    }

    private static void onZuobi(DebugLine line)
    {
        const int DROPS = 10;
        for (var i = 0; i < DROPS; i++)
            RewardVel.doReward(rewardID: 5, level: 15, line.hero, line.hero);
    }

    /// <summary>Finds items by their names in the current language.</summary>
    public sealed class SearchItem : Module<SearchItem>
    {
        private const uint ID_LIMIT = 10_000;
        private const int NAMES_PER_LINE = 8;

        private readonly OrderedDictionary<string, uint> m_items = [];

        public SearchItem()
        {
            for (uint id = 0; id < ID_LIMIT; id++)
            {
                if (ItemReader.getInstance().getItem(id)?.name.getText() is { } name)
                    m_items.TryAdd(name, id);
            }
        }

        /// <summary>Returns the id of the item with this name, or of the only one whose name contains it; otherwise 0.</summary>
        public uint getItemID(string name)
        {
            if (m_items.TryGetValue(name, out var id))
                return id;
            if (findNames(name) is not [var only])
                return 0;
            debuger.log("item {0} is added", only);
            return m_items[only];
        }

        public void search(string pattern)
        {
            foreach (var names in findNames(pattern.Replace("?", "")).Chunk(NAMES_PER_LINE))
                debuger.log(string.Join(' ', names) + " ");
        }

        public override int stop()
        {
            m_items.Clear();
            return base.stop();
        }

        private List<string> findNames(string part) => [.. m_items.Keys.Where(name => name.Contains(part, StringComparison.Ordinal))];
    }
}
