/*
 * Rolls the random content of chips and amulets. Both entry methods raise the level to at least 1,
 * then draw one affix by weight from the group configured for the item's kind, and stop early if
 * none is found. A chip keeps the attribute types of that affix, while an amulet also gets a value
 * for each attribute, summed over its levels. CaculateAmuletValue must run before those values are
 * rolled, because it sets the shared m_distribution. Results depend on the order of draws from the
 * generator, so moving a roll changes the item that a seed gives.
 */
using System.Globalization;

public static partial class ProtoC
{
    public partial class Item
    {
        /// <summary>The setting with the weights by which an amulet's values spread.</summary>
        private const uint LEVELUP_ATTR_DISTRIBUTION = 199;

        [NotOnWire] private RandomDistribution m_distribution;

        /// <summary>Rolls the attributes that a chip raises; the amount depends on its level.</summary>
        internal void init_chip(RandomGenerator generator, byte level)
        {
            var chip = body.chip;
            chip.level = Math.Max(level, (byte)1);
            if (pickAttrAffix(getInfo().body.chip.attrAffix, generator) is not { } affix)
                return;

            chip.attrAffixID = (int)affix.id;
            // Reached once an affix is found; without one the chip keeps the types it had.
            chip.attrTypes.Clear();
            // The types are read from the first detail, so the affix needs at least one. An affix
            // with any other kind of detail still leaves its ID, but no types.
            if (hasOnlyAttributes(affix))
                foreach (var info in affix.detailList[0].body.attribute.infoList)
                    chip.attrTypes.Add(info.type);
        }

        /// <summary>Rolls an amulet's attributes, a value for each level, and the colours of its chip slots.</summary>
        internal void init_amulet(RandomGenerator generator, byte level)
        {
            var amulet = body.amulet;
            amulet.level = Math.Max(level, (byte)1);
            amulet.attrs.Clear();
            if (pickAttrAffix(getInfo().body.amulet.attrAffix, generator) is not { } affix)
                return;

            amulet.attrAffixID = (int)affix.id;
            if (!hasOnlyAttributes(affix))
                return;

            // Must come before the loop, which draws from the distribution built here.
            CaculateAmuletValue();
            foreach (var info in affix.detailList[0].body.attribute.infoList)
            {
                var value = 0;
                // The value grows by one roll per level, starting at level 1. At level 3, ranges
                // of 5 to 10, 6 to 12 and 7 to 14 add up to between 18 and 36.
                for (var reached = 1u; reached <= amulet.level; reached++)
                {
                    var range = demand(AmuletAttrInfoReader.getInstance().getAttrInfo(reached, info.type), reached);
                    value += m_distribution.random(generator, range.levenUpMinValue, range.levenUpMaxValue);
                }
                amulet.attrs.Add(new() { type = info.type, valueType = info.valueType, value = value });
            }

            var maxColor = ChipColorInfoReader.getInstance().getMaxColor();
            // The early returns above skip these rolls, so an amulet without a usable affix gets
            // no new slot colours.
            amulet.chipSlot1 = generator.getNextRandomNumber(0, maxColor);
            amulet.chipSlot2 = generator.getNextRandomNumber(0, maxColor);
            amulet.chipSlot3 = generator.getNextRandomNumber(0, maxColor);
        }

        private void CaculateAmuletValue()
        {
            var setting = demand(GlobalConfigReader.getInstance().getItem(LEVELUP_ATTR_DISTRIBUTION), LEVELUP_ATTR_DISTRIBUTION);
            m_distribution = new RandomDistribution();
            // The setting is a comma-separated list of whole numbers. The invariant culture keeps
            // parsing independent of the machine's locale; text that isn't a number throws.
            m_distribution.init(Array.ConvertAll(setting.value.Split(','), weight => int.Parse(weight, CultureInfo.InvariantCulture)));
        }

        private static ItemGenerateAttrInfo? pickAttrAffix(int groupID, RandomGenerator generator)
        {
            // A missing group, an empty draw and a missing affix row all come out as null, which
            // callers treat as nothing to roll.
            if (AffixGroupReader.getInstance().getItem((uint)groupID) is not { } group)
                return null;
            var picked = pick(group.items, static choice => choice.weight, 1, generator);
            return picked.Count == 0 ? null : ItemGenerateAttrReader.getInstance().getItem(picked[0].affixID);
        }

        /// <summary>
        /// TrueForAll also holds for an empty list, so true doesn't prove that there is a first
        /// detail.
        /// </summary>
        private static bool hasOnlyAttributes(ItemGenerateAttrInfo affix) =>
            affix.detailList.TrueForAll(static detail => detail.detailType == (byte)EQUIP_DETAIL_TYPE.EDT_ATTR);
    }
}
