public static partial class ProtoC
{
    public partial class Item
    {
        /// <summary>One attribute from each preset group, then the rest of the rolled count from the random groups.</summary>
        private void generateAttr(RandomGenerator generator)
        {
            // Runs after init_equip has emptied the lists and decided on flash, since both the
            // filter and the values depend on them.
            var rule = getGenerateInfo();
            var groups = ItemGenerateAttrReader.getInstance();
            var count = generator.getNextRandomNumber(rule.attrMinCount, rule.attrMaxCount);
            // A roll below the number of preset groups gives no attributes at all: with three
            // presets and a roll of 2, the method ends before the first preset.
            if (count < rule.presetAttrList.Count)
                return;

            // A preset group without a row is skipped, yet it still counts in the loop below, so
            // no random attribute takes its place.
            foreach (uint id in rule.presetAttrList)
                if (groups.getItem(id) is { } group)
                    generatePresetAttr(group.detailList, generator, 1);

            // The details of all random groups share one pool, so their weights compete across
            // groups. Unlike a preset group, a random group must have a row.
            var pool = new List<ItemGenerateAttrDetail>();
            foreach (uint id in rule.randomAttrList)
                pool.AddRange(demand(groups.getItem(id), id).detailList);
            // Draws one at a time so that each is filtered against what the item has by then. A
            // single draw of several would merely avoid repeating a detail, not two details that
            // make the same attribute. With a roll of 5 and two presets, three draws follow.
            for (var i = rule.presetAttrList.Count; i < count; i++)
                generateRandomAttr(pool, generator, 1);
        }

        /// <summary>
        /// The filter also applies to presets, so an earlier preset can rule out details of a later
        /// group.
        /// </summary>
        private void generatePresetAttr(List<ItemGenerateAttrDetail> details, RandomGenerator generator, int count) =>
            randomAttr(filterAttr(details), generator, count, isPreset: true);

        private void generateRandomAttr(List<ItemGenerateAttrDetail> details, RandomGenerator generator, int count) =>
            randomAttr(filterAttr(details), generator, count, isPreset: false);

        /// <summary>
        /// Expects details that are already filtered, and files each drawn one in the preset or the
        /// random list of its kind. Those lists are what hasDetail checks, so a new kind needs a
        /// case in both places.
        /// </summary>
        private void randomAttr(List<ItemGenerateAttrDetail> details, RandomGenerator generator, int count, bool isPreset)
        {
            var equip = body.equip;
            // Read once for the whole call; it is 0 unless isFlash was set beforehand.
            var flashPercent = getFlashPercent();
            foreach (var detail in pick(details, static detail => detail.weight, count, generator))
            {
                switch ((EQUIP_DETAIL_TYPE)detail.detailType)
                {
                    case EQUIP_DETAIL_TYPE.EDT_ATTR:
                        (isPreset ? equip.presetAttrList : equip.randomAttrList).Add(genItemAttr(detail, generator, flashPercent));
                        break;
                    case EQUIP_DETAIL_TYPE.EDT_ABILITY:
                        // Ability and level come straight from the table: nothing is rolled and
                        // the flash percentage has no effect.
                        var ability = detail.body.ability;
                        (isPreset ? equip.presetAbilitytList : equip.randomAbilitytList).Add(
                            new() { abilityID = (uint)ability.abilityID, level = ability.level });
                        break;
                    case EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH:
                        // The value is rolled by the detail itself, which gets the flash
                        // percentage to work with.
                        var strength = detail.body.skillStrength;
                        (isPreset ? equip.presetSkillStrength : equip.randomSkillStrength).Add(new()
                        {
                            skillID = strength.skillID,
                            strengthType = strength.strengthType,
                            value = strength.random(generator, flashPercent),
                        });
                        break;
                    // A buff is stored as its bare ID, without a value that flash could raise.
                    case EQUIP_DETAIL_TYPE.EDT_BUFF:
                        (isPreset ? equip.presetBuffList : equip.randomBuffList).Add(detail.body.buff.buffID);
                        break;
                }
            }
        }

        /// <summary>Returns an attribute with a rolled value for each of its parts.</summary>
        internal ItemAttr genItemAttr(ItemGenerateAttrDetail detail, RandomGenerator generator, int flashPercent)
        {
            // The spread of the values depends on the item's quality, and one distribution serves
            // all parts of the attribute.
            var distribution = QualityAttrDistributionReader.getInstance().getDistributionByQuality(getQuality());
            var attr = new ItemAttr { type = detail.body.attribute.itemAttrType };
            foreach (var info in detail.body.attribute.infoList)
            {
                // Each part gets its own roll within its own range, and flash is added after the
                // roll, so the result can exceed maxValue: a roll of 50 at 20 percent becomes 60.
                attr.subItemAttr.Add(new()
                {
                    type = info.type,
                    valueType = info.valueType,
                    value = addPercent(distribution.random(generator, info.minValue, info.maxValue), flashPercent),
                });
            }
            return attr;
        }

        /// <summary>
        /// Multiplies before dividing, and the division drops the fraction: 55 at 15 percent is 55
        /// + 825 / 100 = 63, while 4 at 20 percent stays 4. A percentage below 1 changes nothing,
        /// so a negative one can't lower the value. The product has to fit an int.
        /// </summary>
        internal static int addPercent(int value, int percent) => percent < 1 ? value : value + value * percent / 100;

        /// <summary>The details that the item hasn't got yet.</summary>
        private List<ItemGenerateAttrDetail> filterAttr(List<ItemGenerateAttrDetail> details) =>
            details.FindAll(detail => !hasDetail(detail));

        /// <summary>
        /// Curses are checked first, by their own rules, then the preset and random lists for the
        /// detail's type. Affix entries in randomAffixList aren't consulted, so they don't block a
        /// detail. A type without a case counts as not yet present.
        /// </summary>
        private bool hasDetail(ItemGenerateAttrDetail detail)
        {
            var equip = body.equip;
            return hasEquipEntry(detail, equip.curseEquipEntryList) || (EQUIP_DETAIL_TYPE)detail.detailType switch
            {
                EQUIP_DETAIL_TYPE.EDT_ATTR =>
                    hasAttrItem(detail, equip.presetAttrList) || hasAttrItem(detail, equip.randomAttrList),
                EQUIP_DETAIL_TYPE.EDT_ABILITY =>
                    hasAbilityItem(detail, equip.presetAbilitytList) || hasAbilityItem(detail, equip.randomAbilitytList),
                EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH =>
                    hasSkillStrengthItem(detail, equip.presetSkillStrength) || hasSkillStrengthItem(detail, equip.randomSkillStrength),
                EQUIP_DETAIL_TYPE.EDT_BUFF =>
                    hasBuffItem(detail, equip.presetBuffList) || hasBuffItem(detail, equip.randomBuffList),
                _ => false,
            };
        }

        private static bool hasAttrItem(ItemGenerateAttrDetail detail, List<ItemAttr> attributes)
        {
            foreach (var attribute in attributes)
                if (isSameAttr(detail, attribute))
                    return true;
            return false;
        }

        /// <summary>
        /// Compares the ID alone, so the same ability at another level counts as present. The cast
        /// matches the unsigned ID that equipment stores.
        /// </summary>
        private static bool hasAbilityItem(ItemGenerateAttrDetail detail, List<EquipAbility> abilities)
        {
            foreach (var ability in abilities)
                if (ability.abilityID == (uint)detail.body.ability.abilityID)
                    return true;
            return false;
        }

        /// <summary>
        /// Skill and strength type must both match, so one item may have both kinds of bonus for
        /// the same skill, each once. Curse entries follow the opposite rule in excludes.
        /// </summary>
        private static bool hasSkillStrengthItem(ItemGenerateAttrDetail detail, List<SkillStrength> strengths)
        {
            var asked = detail.body.skillStrength;
            foreach (var strength in strengths)
                if (strength.skillID == asked.skillID && strength.strengthType == asked.strengthType)
                    return true;
            return false;
        }

        private static bool hasBuffItem(ItemGenerateAttrDetail detail, List<int> buffs) => buffs.Contains(detail.body.buff.buffID);

        private static bool hasEquipEntry(ItemGenerateAttrDetail detail, List<EquipEntry> entries)
        {
            // The types must be compared first, because excludes uses the detail's type to choose
            // which member of the entry's body to read.
            foreach (var entry in entries)
                if (entry.detailType == detail.detailType && excludes(entry.body, detail))
                    return true;
            return false;
        }

        /// <summary>
        /// Levels and values play no part here, so a curse blocks a matching detail however strong
        /// either is.
        /// </summary>
        private static bool excludes(EquipEntry.BODY entry, ItemGenerateAttrDetail detail) => (EQUIP_DETAIL_TYPE)detail.detailType switch
        {
            EQUIP_DETAIL_TYPE.EDT_ATTR => isSameAttr(detail, entry.attribute.attr),
            EQUIP_DETAIL_TYPE.EDT_ABILITY => entry.ability.abilityID == detail.body.ability.abilityID,
            // A skill's level bonus and its damage bonus exclude each other; the same kind twice is allowed.
            EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH =>
                entry.skillStrength.skillID == detail.body.skillStrength.skillID
                && entry.skillStrength.strengthType != detail.body.skillStrength.strengthType,
            EQUIP_DETAIL_TYPE.EDT_BUFF => entry.buff.buffID == detail.body.buff.buffID,
            _ => false,
        };

        /// <summary>As many pairs of equal type as the detail has parts make the same attribute, values aside.</summary>
        private static bool isSameAttr(ItemGenerateAttrDetail detail, ItemAttr attribute)
        {
            // For a detail with types 1 and 2, parts 1 and 2 give two pairs and match, while parts
            // 1 and 3 give one and don't. Further parts in the attribute don't prevent a match: 1,
            // 2 and 3 match as well. The count relies on types not repeating within a list.
            // Without infos, 0 equals 0 and any attribute matches.
            var infos = detail.body.attribute.infoList;
            var pairs = 0;
            foreach (var info in infos)
                foreach (var part in attribute.subItemAttr)
                    if (part.type == info.type)
                        pairs++;
            return pairs == infos.Count;
        }
    }
}
