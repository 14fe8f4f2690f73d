public static partial class ProtoC
{
    // Conditions on what units wear and carry.
    public partial class TemplateCondition
    {
        public partial class BODY
        {
            [Record]
            public partial class Equip
            {
                [NamedBy<SKILL_TARGET>] public int target;
                [NamedBy<EQUIP_SLOT_TYPE>] public byte slotType;
                [NamedBy<EQUIP_TYPE>] public byte equipType; // ET_COUNT for an empty slot
                public bool validate;

                /// <summary>
                /// A missing unit or equip gives matches a null, which is neither a yes nor a no
                /// about the slot.
                /// </summary>
                internal bool check(Skill skill) => matches(
                    getUnit(skill, target)?.equip?.checkEquipTypeBySlotType((EQUIP_SLOT_TYPE)slotType, (EQUIP_TYPE)equipType),
                    validate);
            }

            [Record]
            public partial class HasEquip
            {
                public SKILL_TARGET target;
                public EQUIP_SLOT_TYPE slot;
                public bool validate;

                /// <summary>
                /// Requiring equip first keeps a missing unit apart from an empty slot. In a single
                /// null-conditional chain both would end as null, and a missing unit would count as
                /// a unit with nothing in the slot. As written, it fails whatever validate is.
                /// </summary>
                internal bool check(Skill skill) =>
                    skill.getUnit(target)?.equip is { } equip && matches(equip.getEquip(slot) != null, validate);
            }

            /// <summary>The number of worn items with an affix of at least a given level.</summary>
            [Record]
            public partial class HasEquipAffixCount
            {
                public SKILL_TARGET target;
                public byte affixLevel;
                public Interval count = new();

                /// <summary>
                /// Without a unit or equip the count is null and not 0.
                /// </summary>
                internal bool check(Skill skill) => contains(count, skill.getUnit(target)?.equip?.getEquipAffixCount(affixLevel));
            }

            /// <summary>Whether the hero has an item and could use it now.</summary>
            [Record]
            public partial class HasItem
            {
                [NamedBy<SKILL_TARGET>] public int target;
                [RowOf<ItemInfo>] public uint itemID;
                public bool validate;

                /// <summary>
                /// The bag has to exist, or the condition fails for both values of validate. After
                /// that, each result other than IsReady counts as a no, so validate false also
                /// accepts an item that is there but can't be used now.
                /// </summary>
                internal bool check(Skill skill) =>
                    getHero(skill, target)?.bag is { } bag
                    && matches(bag.findItem(out _, out _, itemID) == BagControl.UseItemErrorCode.IsReady, validate);
            }

            /// <summary>Whether the hero has a curse bottle that isn't full.</summary>
            [Record]
            public partial class AddCurseBottle
            {
                [NamedBy<SKILL_TARGET>] public int target;
                [RowOf<ItemInfo>] public uint curseBottleID;

                /// <summary>
                /// Looks at the first item with the ID and fails if there is none or if it has no
                /// curseBottle data. The comparison is strict: 3 of 5 holds, 5 of 5 doesn't.
                /// </summary>
                internal bool check(Skill skill) =>
                    getHero(skill, target)?.bag.findFirstItemByID(curseBottleID)?.body.curseBottle is { } bottle
                    && (uint)bottle.count < (uint)bottle.maxCount;
            }

            /// <summary>Whether pets can pick the unit up.</summary>
            [Record]
            public partial class DogPick
            {
                [NamedBy<SKILL_TARGET>] public int target;
                public bool pickable;

                internal bool check(Skill skill) => matches(getUnit(skill, target)?.petCanPick(), pickable);
            }
        }
    }
}
