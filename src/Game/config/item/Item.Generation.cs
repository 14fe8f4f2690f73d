public static partial class ProtoC
{
    public partial class Item
    {
        private const int PERMILLE = 1000;

        [NotOnWire] private EquipGenerateRuleInfo? m_generateRuleInfo;

        /// <summary>The rule that made this equipment, or a placeholder while the table has none.</summary>
        public EquipGenerateRuleInfo getGenerateInfo()
        {
            var generateID = body.equip.generateID;
            if (m_generateRuleInfo?.id != (uint)generateID)
                m_generateRuleInfo = EquipGeneraterRuleReader.getInstance().getItem((uint)generateID) ?? createErrorRule();
            return m_generateRuleInfo;
        }

        /// <summary>
        /// Rolls what makes this item different from others of its kind. All clients must get the same item, so the
        /// order and the bounds of the rolls are fixed.
        /// </summary>
        /// <param name="flashIncreaseRate">Added to the chance of a flash item, in thousandths.</param>
        public void init(RandomGenerator generator, int flashIncreaseRate)
        {
            if (type == (byte)ITEM_TYPE.IT_EQUIP)
                init_equip(generator, flashIncreaseRate);
            else if (type == (byte)ITEM_TYPE.IT_BAG)
                init_bag();
        }

        private void init_bag() => body.bag.maxCount = getInfo().body.bag.maxCount;

        private void init_equip(RandomGenerator generator, int flashIncreaseRate)
        {
            var rule = getGenerateInfo();
            var equip = body.equip;
            equip.presetAttrList = new();
            equip.randomAttrList = new();
            equip.presetAbilitytList = new();
            equip.randomAbilitytList = new();
            equip.presetSkillStrength = new();
            equip.randomSkillStrength = new();
            equip.skillList = new();
            equip.presetBuffList = new();
            equip.randomBuffList = new();
            equip.randomAffixList = new();

            equip.level = rule.level;
            var flashRate = rule.flashRate < 1 ? rule.flashRate : rule.flashRate + flashIncreaseRate;
            equip.isFlash = generator.getNextRandomNumber(1, PERMILLE) <= flashRate;
            if (rule.attrMinCount != 0)
                generateAttr(generator);
            if (rule.skillCount != 0)
                generateSkill(generator);
            generateAffix(generator);

            if (generator.getNextRandomNumber(1, PERMILLE) > rule.curseRate)
            {
                equip.curseType = (byte)EQUIP_CURSE_TYPE.ECT_NONE;
                return;
            }
            equip.curseType = (byte)EQUIP_CURSE_TYPE.ECT_CURSE;
            if (rule.curseAttrMinCount != 0)
                generateCurseAttrList(generator);
            equip.curseClass = rule.curseClass;
        }

        /// <summary>How much higher a flash item's values are, in percent.</summary>
        private int getFlashPercent() => body.equip.isFlash ? GlobalConfigReader.getInstance().flash_up_attr : 0;

        /// <summary>Draws entries by their weights, without repetition.</summary>
        private static List<T> pick<T>(List<T> entries, Func<T, int> weightOf, int count, RandomGenerator generator)
        {
            var left = new List<RandomItem<T>>(entries.Count);
            foreach (var entry in entries)
                left.Add(new(entry, weightOf(entry)));
            var picked = new List<T>(count);
            RandomHelper.getItemsByWeight(left, count, generator, repeat: false, picked);
            return picked;
        }

        /// <summary>Returns a row that a rule names, and asserts that the table has it.</summary>
        private static T demand<T>(T? row, uint id) where T : class
        {
            debuger.assert(row != null, $"{typeof(T).Name} has no row {id}");
            return row;
        }
    }
}
