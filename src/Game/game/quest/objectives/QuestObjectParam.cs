using static ProtoC.QuestParamType;

public static partial class ProtoC
{
    // A condition that the objective doesn't carry allows everything.
    public partial class QuestObjectParam
    {
        public QuestParam? getParam(QuestParamType kind)
        {
            for (var i = 0; i < paramList?.Count; i++)
                if (paramList[i].type == (ushort)kind)
                    return paramList[i];
            return null;
        }

        public bool has(QuestParamType kind) => getParam(kind) != null;

        /// <summary>Returns the number of a condition that consists of one, or null if the objective doesn't carry it.</summary>
        public long? getValue(QuestParamType kind) => getParam(kind)?.body is not { } body ? null : kind switch
        {
            QPT_UNIT_ID => body.unitID.value,
            QPT_BATTLEFIELD_TYPE => body.battleType.value,
            QPT_REPLACE => body.replace.value,
            QPT_TEAM => body.team.value,
            QPT_ITEM_LEVEL => body.itemLevel.value,
            QPT_ITEM_QUALITY => body.itemQuality.value,
            QPT_ITEM_FLASH => body.itemFlash.value,
            QPT_ITEM_POSITION => body.itemPosition.value,
            QPT_HERO_LEVEL => body.heroLevel.value,
            QPT_HERO_HP => body.heroHp.value,
            QPT_USE_SP_UNIT => body.unitType.value,
            QPT_SHOP_TYPE => body.shopType.value,
            QPT_FLOOR => body.floor.value,
            QPT_DIFFICULTY => body.difficulty.value,
            QPT_SCORE => body.score.value,
            QPT_ITEM_TYPE => body.itemType.value,
            QPT_MONEY_TYPE => body.moneyType.value,
            QPT_ITEM_ID => body.itemID.value,
            QPT_QUEST_TYPE => body.questType.value,
            QPT_FASHION_TYPE => body.fashionType.value,
            QPT_RAID_RANK => body.raidRank.value,
            QPT_RAID_TITLE => body.raidTitle.value,
            QPT_RAID_TITLE_LEVEL => body.raidTitleLevel.value,
            QPT_GUILD_SIGN => body.guildSign.value,
            QPT_SAME_GUILD => body.sameGuild.value,
            QPT_CHIP_ITEM_COLOR => body.chipItemColor.color,
            _ => throw new ArgumentOutOfRangeException(nameof(kind)),
        };

        /// <summary>Whether a value equals the condition's.</summary>
        public bool allows(QuestParamType kind, long actual) => getValue(kind) is not { } wanted || actual == wanted;

        public bool allows(QuestParamType kind, bool actual) => allows(kind, actual ? 1 : 0);

        /// <summary>For a condition whose value 1 asks for "false" and any other for "true".</summary>
        public bool allowsInverted(QuestParamType kind, bool actual) => getValue(kind) is not { } wanted || actual == (wanted != 1);

        /// <summary>Whether a value is at least the condition's.</summary>
        public bool isReachedBy(QuestParamType kind, long actual) => getValue(kind) is not { } least || actual >= least;

        public bool allowsMode(byte battleFieldType, byte difficulty) =>
            allows(QPT_BATTLEFIELD_TYPE, battleFieldType) && allows(QPT_DIFFICULTY, difficulty);

        public bool allowsMonster(uint id, List<string> tags) =>
            allows(QPT_UNIT_ID, id) && (getParam(QPT_UNIT_TAG) is not { } tag || tags.Contains(tag.body.unitTag.value));

        /// <summary>Without a condition only gold counts.</summary>
        public bool allowsMoney(byte moneyType) => moneyType == (getValue(QPT_MONEY_TYPE) ?? 0);

        /// <summary>The value 1 asks for a hero without a team, 0 for one in a team.</summary>
        public bool allowsTeamOf(BattleUnit hero) => allows(QPT_TEAM, hero.asHero().team.id == 0);

        public bool allowsHealthOf(BattleUnit hero)
        {
            long maxHp = hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP);
            return isReachedBy(QPT_HERO_HP, maxHp == 0 ? 0 : hero.attribute.hp * 100L / maxHp);
        }
    }

    public partial class QuestObjectData
    {
        public bool hasParamData(QuestParamType kind) => find(kind) != null;

        /// <summary>Returns the state kept for a condition, adding it if there is none yet.</summary>
        public QuestParamData getParam(QuestParamType kind)
        {
            if (find(kind) is { } found)
                return found;

            var added = new QuestParamData { type = (ushort)kind };
            if (kind == QPT_HERO_NOHURT)
                added.body.noHurt = new() { targetList = [], ignoreList = [] };
            else
                added.body.dataInit = new();
            paramList.Add(added);
            return added;
        }

        private QuestParamData? find(QuestParamType kind)
        {
            foreach (QuestParamData entry in paramList ??= [])
                if (entry.type == (ushort)kind)
                    return entry;
            return null;
        }
    }
}
