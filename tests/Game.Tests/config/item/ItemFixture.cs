using static ProtoC;

/// <summary>Small tables to make items from: one kind of each type, and the rules of one weapon.</summary>
public abstract class ItemFixture : TableFixture
{
    protected const int WEAPON = 100 + (int)ITEM_TYPE.IT_EQUIP;

    private static readonly LangText NoText = new();

    protected ItemFixture()
    {
        Put<ItemInfo>([.. Enumerable.Range(0, (int)ITEM_TYPE.IT_COUNT).Select(type => Kind((ITEM_TYPE)type))]);
        Put([.. Enum.GetValues<ITEM_QUALITY_TYPE>().Select(quality => new QualityAttrDistributionInfo { id = (uint)quality, paramList = [1] })]);
        Put(new AffixLevelUpInfo { id = 0, exp = 100 }, new AffixLevelUpInfo { id = 1, exp = 300 });
    }

    internal static RandomGenerator Random(int seed)
    {
        var random = new RandomGenerator(new Battle { battleBuildParam = new BattleBuildParam { randomNum = seed } });
        random.onOwnerDataPrepared();
        return random;
    }

    protected static int KindOf(ITEM_TYPE type) => 100 + (int)type;

    protected static ItemGenerateAttrInfo Group(uint id, params List<ItemGenerateAttrDetail> details) =>
        new() { id = id, detailList = details };

    protected static ItemGenerateAttrDetail Attribute(int weight, params (BATTLE_ATTRIBUTE_TYPE Type, int Min, int Max)[] parts) => new()
    {
        weight = weight,
        detailType = (byte)EQUIP_DETAIL_TYPE.EDT_ATTR,
        body = new()
        {
            attribute = new()
            {
                itemAttrType = (byte)ITEM_ATTR_TYPE.IAT_ATTR,
                infoList = [.. parts.Select(part => new AttributeGenerateInfo { type = (byte)part.Type, minValue = part.Min, maxValue = part.Max })],
            },
        },
    };

    protected static ItemGenerateAttrDetail Ability(int weight, int ability) => new()
    {
        weight = weight,
        detailType = (byte)EQUIP_DETAIL_TYPE.EDT_ABILITY,
        body = new() { ability = new() { abilityID = ability, level = 1 } },
    };

    protected static ItemGenerateAttrDetail Buff(int weight, int buff) => new()
    {
        weight = weight,
        detailType = (byte)EQUIP_DETAIL_TYPE.EDT_BUFF,
        body = new() { buff = new() { buffID = buff } },
    };

    protected static ItemGenerateAttrDetail Strength(int weight, int skill, EQUIP_SKILL_STRENGTH_TYPE type, int min, int max) => new()
    {
        weight = weight,
        detailType = (byte)EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH,
        body = new() { skillStrength = new() { skillID = skill, strengthType = (byte)type, minValue = min, maxValue = max } },
    };

    private static ItemInfo Kind(ITEM_TYPE type) => new()
    {
        id = (uint)KindOf(type),
        name = NoText,
        desc = NoText,
        application = NoText,
        type = (byte)type,
        pileCount = 5,
        body = new()
        {
            bag = new() { maxCount = 20 },
            normal = new(),
            equip = new(),
            skill = new() { condition = new() },
            fashion = new() { condition = new() },
            treasureMap = new() { floor = 9 },
            gift = new() { rewards = [4, 5] },
            magicBottle = new(),
            reNameCard = new(),
            affixStone = new() { titleName = NoText },
            amulet = new() { attrAffix = 1 },
            chip = new() { attrAffix = 1 },
            curseBottle = new() { skillID = 3, count = 2 },
            optGift = new(),
            netherStone = new(),
        },
    };
}
