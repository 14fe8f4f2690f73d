/*
 * Sets up a battle-level hero for item tests from hand-made table rows: two bags, two kinds of
 * stacks, four pieces of equipment, a suit and armour bonuses. The constructor puts the rows in
 * first, since making an item looks its id up in the item table, and then gives the hero a small
 * bag as bag 0. Derived tests lay items into positions, wear them through a battle action, and
 * read the bag back as text or the armour as a number.
 */
using static ProtoC;
using static ProtoC.EQUIP_SLOT_TYPE;
using Action = ProtoC.Action;

/// <summary>A hero with one bag of four positions, and a few kinds of items. A piece of equipment has its rule's id.</summary>
public abstract class HeroItemsFixture : FrameFixture
{
    protected const uint SMALL_BAG = 1;
    protected const uint BIG_BAG = 2;
    protected const uint ORE = 3; // stacks of 10
    protected const uint POTION = 4; // the hero carries 3
    protected const uint SWORD = 10;
    protected const uint SHIELD = 11;
    protected const uint GREATSWORD = 12;
    protected const uint HEAVY_HELMET = 13; // needs 5 strength
    protected const int SUIT_ARMOR = 100; // for sword and shield together

    protected readonly BagControl bag;

    protected HeroItemsFixture()
    {
        Put(bagKind(SMALL_BAG, 4), bagKind(BIG_BAG, 6), stackKind(ORE, ITEM_TYPE.IT_MATERIAL, -1), stackKind(POTION, ITEM_TYPE.IT_SKILL, 3),
            equipKind(SWORD, EQUIP_TYPE.ET_ONE_HAND_SWORD), equipKind(SHIELD, EQUIP_TYPE.ET_SHIELD),
            equipKind(GREATSWORD, EQUIP_TYPE.ET_TWO_HAND_SWORD), equipKind(HEAVY_HELMET, EQUIP_TYPE.ET_HELMET));
        // The greatsword fills the main hand and also claims the other one through slot2, which
        // the helper leaves at -1 for the other rules.
        EquipGenerateRuleInfo greatsword = rule(GREATSWORD, armor: 0, EST_MAIN_WEAPON);
        greatsword.slot2 = (int)EST_ASSISTANT_WEAPON;
        EquipGenerateRuleInfo helmet = rule(HEAVY_HELMET, armor: 20, EST_HEAD);
        helmet.conditionList = [new() { type = (byte)BATTLE_ATTRIBUTE_TYPE.STRENGTH, value = 5 }];
        Put(
            rule(SWORD, armor: 1, EST_MAIN_WEAPON, EST_ASSISTANT_WEAPON), rule(SHIELD, armor: 10, EST_ASSISTANT_WEAPON), greatsword, helmet);
        // The effect for two worn pieces refers by id to the bonus row of 100 that is put in next.
        Put(
            new SuitInfo { id = 1, name = new(), equipList = [SWORD, SHIELD], effectList = [new() { count = 2, effectID = SUIT_ARMOR }] });
        // 1, 2 and 4 give a different sum for each combination, so 5 can only be 1 and 4.
        Put(armorBonus(SUIT_ARMOR), armorBonus(1), armorBonus(2), armorBonus(4));

        bag = hero.asHero().bag;
        bag.initBag(0, item(SMALL_BAG));
    }

    protected static Item item(uint id, uint count = 1, bool isBind = false)
    {
        var made = new Item(brav.vrk.common.etc.ItemReader.getInstance().getItem(id)!, (int)id) { count = count, isBind = isBind };
        // With no bag in the body the right side isn't evaluated either, so other kinds of items
        // pass this line unchanged.
        made.body.bag?.maxCount = made.getInfo().body.bag.maxCount;
        return made;
    }

    protected static long armorOf(BattleUnit unit) => unit.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.ARMOR);

    /// <summary>Stores the items at positions 0, 1, 2 and so on.</summary>
    protected void fill(int slot, params Item?[] items)
    {
        // A null takes up its position as well: fill(0, null, x) puts x at position 1.
        for (var pos = 0; pos < items.Length; pos++)
            bag.saveItem(items[pos], slot, pos);
    }

    /// <summary>A bag as "3x10 - 10x1 -": id and count for each position.</summary>
    protected string contents(int slot = 0) => string.Join(' ', Enumerable.Range(0, bag.getBagByIndex(slot)!.getMaxCount())
        .Select(pos => bag.findItem(slot, pos) is { } found ? $"{found.id}x{found.count}" : "-"));

    protected void wear(int pos, EQUIP_SLOT_TYPE slot)
    {
        execute(action(ActionType.AT_WEAR_EQUIP, new Action.BODY { wearEquip = new() { itemPos = pos, slot = (byte)slot } }));
        step(battle);
    }

    private static ItemInfo kind(uint id, ITEM_TYPE type, ItemInfo.BODY body) =>
        new() { id = id, name = new(), desc = new(), application = new(), type = (byte)type, pileCount = 1, body = body };

    private static ItemInfo bagKind(uint id, int size) => kind(id, ITEM_TYPE.IT_BAG, new() { bag = new() { maxCount = size } });

    private static ItemInfo equipKind(uint id, EQUIP_TYPE type) =>
        kind(id, ITEM_TYPE.IT_EQUIP, new() { equip = new() { type = (byte)type } });

    private static ItemInfo stackKind(uint id, ITEM_TYPE type, int carryCount)
    {
        // Both kinds of stacks get a skill body, materials too. The next line replaces the pile of
        // one that kind() sets with ten.
        ItemInfo info = kind(id, type, new() { skill = new() { cooldown = 1000, condition = new() } });
        (info.isPile, info.pileCount, info.carryCount) = (1, 10, carryCount);
        return info;
    }

    /// <summary>
    /// slot1 lists the alternatives, so a sword can go into either hand.
    /// </summary>
    private static EquipGenerateRuleInfo rule(uint id, int armor, params EQUIP_SLOT_TYPE[] slots) =>
        new() { id = id, itemID = id, armor = armor, slot1 = [.. slots.Select(slot => (int)slot)], slot2 = -1, normalSkill = new() };

    /// <summary>A row of the attribute table that gives as much armour as its id.</summary>
    private static ItemGenerateAttrInfo armorBonus(int armor)
    {
        // The id serves as the minimum. A sum made from the maximum would stand out by its 9999.
        var attribute = new ItemGenerateAttrDetail.BODY.Attribute
        {
            itemAttrType = (byte)ITEM_ATTR_TYPE.IAT_ATTR,
            infoList = [new() { type = (byte)BATTLE_ATTRIBUTE_TYPE.ARMOR, minValue = armor, maxValue = 9999 }],
        };
        return new() { id = (uint)armor, detailList = [new() { body = { attribute = attribute } }] };
    }
}
