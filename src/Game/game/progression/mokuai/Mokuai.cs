using System.Diagnostics.CodeAnalysis;
using System.Text;
using brav.vrk.mokuai.etc;

public static partial class ProtoC
{
    public partial class Mokuai
    {
        [NotOnWire] private MokuaiInfo? m_info;

        /// <summary>Generates a block locally, for debugging. Uses the battle's random generator.</summary>
        [SuppressMessage("Determinism", "DET003", Justification = "For debugging only.")]
        public static Mokuai debug_create(uint id, byte level) =>
            generate(id, level, new SubtractiveRandom(Engine.World.Random.Next()), BattleModule.getInstance().getBattle()!.randomGenerator);

        /// <summary>Generates a block without a uuid.</summary>
        /// <param name="groupRandom">Picks the row of each attribute group.</param>
        /// <param name="valueRandom">Rolls the attribute values.</param>
        public static Mokuai generate(uint id, byte level, SubtractiveRandom groupRandom, RandomGenerator valueRandom)
        {
            var block = new Mokuai { id = id, level = level, attrs = [] };
            foreach (MokuaiGenerateAttr group in block.getInfo().generateAttrs)
            {
                MokuaiGenerateInfo row = MokuaiGenerateReader.getInstance().getItem(pickRow(group, groupRandom))!;
                block.attrs.AddRange(row.attrs.ConvertAll(item => new MokuaiAttr
                {
                    generateID = row.id,
                    active = (byte)(row.expCost == 0 ? 1 : 0),
                    attr = genEquipEntry(ItemGenerateAttrReader.getInstance().getItem(item.equipGenerateAttrID)!.detailList[0], valueRandom),
                    grow = item.grow,
                }));
            }

            return block;
        }

        public static EquipEntry genEquipEntry(ItemGenerateAttrDetail detail, RandomGenerator generator)
        {
            var entry = new EquipEntry { detailType = detail.detailType };
            switch ((EQUIP_DETAIL_TYPE)detail.detailType)
            {
                case EQUIP_DETAIL_TYPE.EDT_ATTR:
                    var attr = new ItemAttr { type = detail.body.attribute.itemAttrType };
                    foreach (AttributeGenerateInfo part in detail.body.attribute.infoList)
                        attr.addPart(part.type, part.valueType, generator.getNextRandomNumber(part.minValue, part.maxValue));
                    entry.body.attribute = new() { attr = attr };
                    break;
                case EQUIP_DETAIL_TYPE.EDT_ABILITY:
                    entry.body.ability = new() { abilityID = detail.body.ability.abilityID, level = detail.body.ability.level };
                    break;
                case EQUIP_DETAIL_TYPE.EDT_BUFF:
                    entry.body.buff = new() { buffID = detail.body.buff.buffID };
                    break;
            }

            return entry;
        }

        /// <summary>Returns the row of this kind of block, or a placeholder while the table has none.</summary>
        public MokuaiInfo getInfo()
        {
            if (m_info?.id != id)
                m_info = MokuaiReader.getInstance().getItem(id) ?? createErrorInfo();
            return m_info;
        }

        public MokuaiLevelItem? getLevelItemInfo() => getLevelItemInfo(level);

        /// <summary>Returns the last row for a level beyond the table, and null if the quality has no table.</summary>
        public MokuaiLevelItem? getLevelItemInfo(byte atLevel) =>
            MokuaiLevelReader.getInstance().getItem(getInfo().quality)?.levels is { Count: > 0 } levels
                ? levels[Math.Clamp(atLevel, 1, levels.Count) - 1]
                : null;

        public bool isMaxLevel() => level >= MokuaiLevelReader.getInstance().getMaxLevelByQuality(getInfo().quality);

        /// <summary>Returns the experience that a reset to level 1 gives back.</summary>
        public uint getResetExp() => (getLevelItemInfo()?.returnExp ?? 0) - (getLevelItemInfo(1)?.returnExp ?? 0);

        /// <summary>Returns the icon of the highest level reached, else the first one. Null if the row lists none.</summary>
        public string? getIcon() => getInfo().iconList is { Count: > 0 } icons
            ? icons.Aggregate((chosen, next) => next.level > chosen.level && next.level <= level ? next : chosen).icon
            : null;

        /// <summary>Makes a deep copy.</summary>
        public void copyFrom(Mokuai source) => ProtoTypeCopy(source, this);

        public override string ToString()
        {
            var text = new StringBuilder($"{uuid}:{getInfo().name} level:{level}");
            foreach (var (index, entry) in attrs.Index())
                text.Append($"\t[{index + 1}]:{describe(entry.attr)} grow:{entry.grow} active:{(entry.active == 1 ? "true" : "false")}");
            return text.ToString();
        }

        /// <summary>Covers only its centre on the board, and can't be levelled up.</summary>
        private MokuaiInfo createErrorInfo()
        {
            Engine.Log.WarningOnce($"There is no magic block {id}.");
            ItemInfo look = Item.getErrorItemInfo();
            return new() { id = id, name = look.name, iconList = [new() { icon = look.icon }], shapeNodes = [], generateAttrs = [] };
        }

        private static uint pickRow(MokuaiGenerateAttr group, SubtractiveRandom random)
        {
            if (group.generateWeights is [var only])
                return only.generateID;
            List<uint> picked = [];
            var choices = group.generateWeights.ConvertAll(static choice => new RandomItem<uint>(choice.generateID, (int)choice.weight));
            RandomHelper.getItemsByWeight_Random(choices, count: 1, random, repeat: true, picked);
            return picked[0];
        }

        private static string describe(EquipEntry entry) => (EQUIP_DETAIL_TYPE)entry.detailType switch
        {
            EQUIP_DETAIL_TYPE.EDT_ATTR => entry.body.attribute.attr.ToString(),
            EQUIP_DETAIL_TYPE.EDT_ABILITY => $"ability {entry.body.ability.abilityID}",
            EQUIP_DETAIL_TYPE.EDT_BUFF => $"buff {entry.body.buff.buffID}",
            var other => other.ToString(),
        };
    }

    public partial class MokuaiAttr
    {
        /// <summary>Returns a pooled copy of the entry's attribute with its values at a block level.</summary>
        public ItemAttr takeGrownAttr(byte level)
        {
            ItemAttr grown = attr.body.attribute.attr.takeCopy();
            foreach (SubItemAttr part in grown.subItemAttr)
                part.value += (int)grow * (level - 1);
            return grown;
        }
    }
}
