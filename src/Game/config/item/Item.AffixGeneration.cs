public static partial class ProtoC
{
    public partial class Item
    {
        /// <summary>Rolls the number of affixes, then which ones, then all their values.</summary>
        private void generateAffix(RandomGenerator generator)
        {
            // For an unknown generateID this is the placeholder rule, not null, so the fields
            // below can be read without a check.
            var rule = getGenerateInfo();
            // An index into affixWeightList is itself the number of affixes: with weights 50, 30
            // and 20 the item gets 0, 1 or 2.
            var count = randomAffixCount(rule.affixWeightList, generator);
            if (count == 0)
                return;

            var choices = demand(AffixGroupReader.getInstance().getItem(rule.affixGroupID), rule.affixGroupID).items;
            // Entries are drawn without repetition, so the group must hold at least as many as
            // were rolled.
            debuger.assert(choices.Count >= count);
            foreach (var choice in pick(choices, static choice => choice.weight, count, generator))
            {
                // A drawn affix without a row is skipped and not replaced, so the item can end up
                // with fewer affixes than rolled.
                if (ItemGenerateAttrReader.getInstance().getItem(choice.affixID) is not { } affix)
                    continue;
                // An affix with three details adds three list entries that share affixID, level
                // and exp.
                foreach (var detail in affix.detailList)
                {
                    var entry = new EquipEntry();
                    entry.gen(this, detail, generator);
                    body.equip.randomAffixList.Add(new()
                    {
                        level = choice.level,
                        exp = AffixLevelUpReader.getInstance().getExpByLevel(choice.level),
                        affixID = choice.affixID,
                        data = entry,
                    });
                }
            }
        }

        /// <summary>
        /// The list needs at least one weight, because [0] reads the single index drawn.
        /// </summary>
        private static int randomAffixCount(List<int> weights, RandomGenerator generator) =>
            pick([.. Enumerable.Range(0, weights.Count)], count => weights[count], 1, generator)[0];

        /// <summary>One entry from each of the rule's curse groups.</summary>
        private void generateCurseAttrList(RandomGenerator generator)
        {
            var rule = getGenerateInfo();
            // No count is rolled for curses: each listed group gives one entry, so both bounds
            // must equal the length of the list.
            debuger.assert(
                rule.curseAttrMinCount == rule.curseAttrMaxCount && rule.curseAttrMaxCount == rule.curseAttrList.Count,
                "curse count error");
            foreach (uint id in rule.curseAttrList)
                if (ItemGenerateAttrReader.getInstance().getItem(id) is { } group)
                    generateCurseAttr(group.detailList, generator, 1);
        }

        private void generateCurseAttr(List<ItemGenerateAttrDetail> details, RandomGenerator generator, int count)
        {
            // filterAttr reads the live lists, so an entry added for one group already rules out
            // matching details in the next.
            foreach (var detail in pick(filterAttr(details), static detail => detail.weight, count, generator))
            {
                var entry = new EquipEntry();
                entry.gen(this, detail, generator, getFlashPercent());
                body.equip.curseEquipEntryList.Add(entry);
            }
        }
    }
}
