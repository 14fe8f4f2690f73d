/*
 * Builds the record with which a random player enters a battle, from rows of the game's tables.
 * create draws a talent tree and a level, then collects the rest from the helpers, which make
 * items with a separate generator and set their places. The Random passed in makes the choices and
 * also seeds that generator, so a seed's character depends on the order of the draws as well as on
 * the tables. Tables need a matching row wherever something is picked.
 */
using brav.vrk.account.season.etc;
using brav.vrk.battle.core;
using brav.vrk.common.etc;
using brav.vrk.item;
using brav.vrk.mokuai.etc;
using static ProtoC;
using static ProtoC.ITEM_TYPE;
using PutUnit = ProtoC.Action.BODY.PutUnit;

/// <summary>Draws a character from the tables: equipment, a pet, a bag of everything, talents, guild skills, amulets and magic blocks.</summary>
public sealed class RandomCharacter(Battle battle, Random random)
{
    private const int BAG = 2003;
    /// <summary>
    /// Next excludes this bound, so characters and magic blocks get levels 1 to 11.
    /// </summary>
    private const int MAX_LEVEL = 12;
    private const int BORN_ATTRIBUTE = 40;

    /// <summary>
    /// Its seed is the first number taken from random, before create draws anything.
    /// </summary>
    private readonly RandomGenerator m_generator = createGenerator(battle, random.Next());

    public PutUnit create(int playerID)
    {
        TalentTreeInfo[] trees = [.. TalentTreeInfoReader.getInstance().getAllTrees()];
        TalentTreeInfo tree = pick(trees);
        int level = random.Next(1, MAX_LEVEL);
        return new()
        {
            level = (ushort)level,
            charDetailData = createDetail(playerID, level),
            bagList = [place(createItem(BAG), ItemPlaces.NOWHERE, 0)],
            bag = [.. createContents().Select((item, pos) => place(item, 0, pos))],
            equips = [.. createEquipment()],
            currentTreeIndex = (int)tree.id - 1,
            currentTalentList = learn(tree),
            yellowTalentList = [.. trees.Where(other => other != tree).SelectMany(learn)],
            guildName = "守灯会",
            guildRealName = "守灯会",
            guildSkills = [.. GuildSkillDetailInfoReader.getInstance().getAllItem().Keys
                .Select(id => new GuildSkillsData { skillIndex = (byte)id, level = (byte)random.Next(3) })],
            amulets = [createWorn(IT_AMULET, 0)],
            chips = [createWorn(IT_CHIP, 0), createWorn(IT_CHIP, 1)],
            mopanData = [createBlock(1, 1), createBlock(4, 4)],
            fashionData = [createPet(playerID)],
            handbookExp = (uint)random.Next(500),
            bopiCount = 3,
            joinTeam = 1,
            tutorialFlagMask = -1,
            characterMaxLevel = 99,
            data = new(),
        };
    }

    /// <summary>Leaves the battle's own generator alone, which every client draws from.</summary>
    public static RandomGenerator createGenerator(Battle battle, int seed)
    {
        var generator = new RandomGenerator(battle) { randomSeed = seed };
        generator.onOwnerDataPrepared();
        return generator;
    }

    /// <summary>
    /// Changes and returns the item itself, so an item that may be used again must be cloned first,
    /// as createEquipment does.
    /// </summary>
    private static Item place(Item item, int bagIndex, int pos)
    {
        (item.bagIndex, item.pos) = (bagIndex, pos);
        return item;
    }

    private static EquipFashionData createPet(int playerID)
    {
        uint[] pets = [.. FashionReader.getInstance().getAllItem().Values.Where(info => info.fashion.fashionType == (byte)FASHION_TYPE.FT_PET).Select(info => info.id)];
        // Chosen by player ID and not by random, so successive IDs get different pets if the table
        // has several. With 5 pets, ID 12 gives index 2.
        return new(FASHION_SLOT_TYPE.FST_PET) { fashionID = (int)pets[playerID % pets.Length] };
    }

    private CharacterDetailData createDetail(int playerID, int level) => new()
    {
        nickname = $"提灯人{playerID}",
        level = level,
        card = (byte)pick([.. SeasonCardInfoReader.getInstance().getAllItem().Keys]),
        gcash = 50_000,
        mcash = 500,
        baseAttrData = new() { hp = 20, mp = 200, strength = BORN_ATTRIBUTE, agile = BORN_ATTRIBUTE, intellect = BORN_ATTRIBUTE },
    };

    private static uint[] itemsOf(ITEM_TYPE type) =>
        [.. ItemReader.getInstance().getAllItem().Values.Where(info => info.type == (byte)type).Select(info => info.id)];

    private IEnumerable<Item> createContents()
    {
        ITEM_TYPE[] types = [IT_EQUIP, IT_EQUIP, IT_SKILL, IT_SKILL, IT_MATERIAL];
        // Ten items from the doubled list and four single ones make 14, which create puts at
        // positions 0 to 13.
        foreach (ITEM_TYPE type in (ITEM_TYPE[])[.. types, .. types, IT_BAG, IT_MAGICBOTTLE, IT_CURSEBOTTLE, IT_TREASUREMAP])
        {
            Item item = createItem(pick(itemsOf(type)));
            // A pile limit of 0 gives one item, 3 gives three and 99 gives five.
            item.count = (uint)Math.Clamp((int)item.getInfo().pileCount, 1, 5);
            yield return item;
        }
    }

    private IEnumerable<Item> createEquipment()
    {
        Item[] stock = [.. itemsOf(IT_EQUIP).Select(createItem)];
        // Next excludes EST_COUNT, so at most EST_COUNT - 1 slots are filled, from slot 0 on
        // without gaps; a draw of 0 leaves the character without equipment.
        int slots = random.Next((int)EQUIP_SLOT_TYPE.EST_COUNT);
        // Clones the pick, because the same stock item may be drawn for a second slot, and placing
        // it there would move it out of the first. Every slot reached needs a fitting item in
        // stock, or pick throws.
        for (EQUIP_SLOT_TYPE slot = 0; slot < (EQUIP_SLOT_TYPE)slots; slot++)
            yield return place(ProtoTypeClone(pick([.. stock.Where(item => EquipControl.fitsSlot(slot, item))])), ItemPlaces.NOWHERE, (int)slot);
    }

    private List<TalentData> learn(TalentTreeInfo tree) =>
        tree.talents.ConvertAll(talent => new TalentData { treeID = tree.id, talentID = talent.talentID, level = (byte)random.Next(4) });

    private Item createWorn(ITEM_TYPE type, int pos) =>
        place(ItemManager.createAmuletChipItem((int)pick(itemsOf(type)), level: 1, m_generator)!, ItemPlaces.NOWHERE, pos);

    /// <summary>Returns a block of any level with all its groups unlocked.</summary>
    private MopanCell createBlock(byte x, byte y)
    {
        uint id = pick([.. MokuaiReader.getInstance().getAllItem().Keys]);
        var block = Mokuai.generate(id, (byte)random.Next(1, MAX_LEVEL), new SubtractiveRandom(random.Next()), m_generator);
        // The position serves as the uuid, which keeps the two blocks of create apart: "1,1" and
        // "4,4".
        block.uuid = $"{x},{y}";
        block.attrs.ForEach(entry => entry.active = 1);
        return new() { x = x, y = y, item = block };
    }

    private Item createItem(uint id) => ItemManager.createItem((int)id, m_generator)!;

    /// <summary>
    /// Throws an IndexOutOfRangeException for an empty array, as Next(0) returns 0.
    /// </summary>
    private T pick<T>(T[] choices) => choices[random.Next(choices.Length)];
}
