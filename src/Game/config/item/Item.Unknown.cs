using Engine;

public static partial class ProtoC
{
    // An update can take away rows of things that players still own. They keep them, but can't use them until the rows are back.
    public partial class Item
    {
        /// <summary>Returns a complete row for something that the table doesn't have.</summary>
        public static ItemInfo getErrorItemInfo() => new()
        {
            name = new LangText("未知物品", LANG_SHEET_CODE.LCS_OTHER),
            desc = new LangText("没有这件物品的资料", LANG_SHEET_CODE.LCS_OTHER),
            icon = "SS_FaZhang02",
            type = (byte)ITEM_TYPE.IT_NORMAL,
            quality = (byte)ITEM_QUALITY_TYPE.LGD,
            application = new(),
            assetPath = "",
            conditions = [],
            body = new()
            {
                bag = new(),
                normal = new(),
                equip = new() { type = (byte)EQUIP_TYPE.ET_COUNT, atkInterval = 1000 * GlobalConfigReader.getInstance().hero_base_aspd },
                skill = new() { condition = new() },
                fashion = new() { condition = new() },
                treasureMap = new(),
                gift = new() { rewards = [] },
                magicBottle = new(),
                reNameCard = new(),
                affixStone = new() { needEquipLevels = [], titleName = new() },
                amulet = new(),
                chip = new(),
                curseBottle = new(),
                optGift = new() { rewards = [] },
                netherStone = new() { slotPos = [] },
            },
        };

        /// <summary>Whether the tables have all that makes the item what it is. Without that, nobody may use it or part with it.</summary>
        public bool isKnown() => findInfo() != null
            && (!isType(ITEM_TYPE.IT_EQUIP) || EquipGeneraterRuleReader.getInstance().getItem((uint)body.equip.generateID) != null);

        private ItemInfo createErrorInfo()
        {
            Log.WarningOnce($"There is no item {id} of type {(ITEM_TYPE)type}.");
            ItemInfo info = getErrorItemInfo();
            if (ItemReader.getInstance().getItem(id) is { } changed)
                (info.name, info.icon, info.atlasType) = (changed.name, changed.icon, changed.atlasType);
            info.id = id;
            info.pileCount = count; // full, so that no stack grows beyond its true limit
            info.isPile = (byte)(count > 1 ? 1 : 0);
            info.body.bag.maxCount = body.bag?.maxCount ?? 0;
            return info;
        }

        private EquipGenerateRuleInfo createErrorRule()
        {
            Log.WarningOnce($"There is no rule {body.equip.generateID} for item {id}.");
            return new()
            {
                id = (uint)body.equip.generateID,
                level = 1,
                quality = (byte)ITEM_QUALITY_TYPE.LGD,
                slot1 = [],
                slot2 = -1,
                damageList = [],
                presetAttrList = [],
                presetSkillList = [],
                randomAttrList = [],
                randomSkillList = [],
                normalSkill = new(),
                curseAttrList = [],
                conditionList = [],
                affixWeightList = [],
            };
        }
    }
}
