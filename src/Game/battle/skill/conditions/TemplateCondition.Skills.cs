public static partial class ProtoC
{
    // Conditions on skills, buffs and abilities.
    public partial class TemplateCondition
    {
        public partial class BODY
        {
            /// <summary>Whether the unit's AI runs a script.</summary>
            [Record]
            public partial class AISkill
            {
                [NamedBy<SKILL_TARGET>] public int target;
                public string path;
                public bool validate;

                /// <summary>
                /// Null if the unit or its ai is missing, so matches can tell that from an ai that
                /// doesn't run the script.
                /// </summary>
                internal bool check(Skill skill) => matches(getUnit(skill, target)?.ai?.hasAICombine(path), validate);
            }

            [Record]
            public partial class Buff
            {
                [NamedBy<SKILL_TARGET>] public int target;
                [RowOf<BuffInfo>] public int buffID;
                public bool checkOwner; // only a buff from this owner counts
                [NamedBy<SKILL_TARGET>] public int owner;
                public bool validate;

                internal bool check(Skill skill)
                {
                    // INVALID is used both when the owner doesn't matter and when it can't be
                    // found. That is why checkOwner is passed to hasBuff as well: with it set, an
                    // owner that wasn't found still restricts the search and doesn't let a buff
                    // from just anyone count.
                    Handle from = checkOwner && getUnit(skill, owner) is { } unit ? unit.handle : Handle.INVALID;
                    return matches(getUnit(skill, target)?.buff?.hasBuff((uint)buffID, from, checkOwner), validate);
                }
            }

            /// <summary>A missing buff counts as 0 layers.</summary>
            [Record]
            public partial class BuffLayer
            {
                [NamedBy<SKILL_TARGET>] public int target;
                [RowOf<BuffInfo>] public int buffID;
                public Interval layer = new();

                /// <summary>
                /// A missing unit or buff component ends as 0 too, so an interval that includes 0
                /// also holds when the target can't be found.
                /// </summary>
                internal bool check(Skill skill) =>
                    layer.check(getUnit(skill, target)?.buff?.findBuff((uint)buffID)?.getLayer() ?? 0);
            }

            /// <summary>How many buffs with a tag the unit has.</summary>
            [Record]
            public partial class BuffCount
            {
                [NamedBy<SKILL_TARGET>] public int target;
                [RowOf<SkillTagInfo>] public uint tagID;
                public Interval interval = new();

                /// <summary>
                /// Despite its name, hasTagCount supplies the number that is tested. Without a unit
                /// or buff component it is null and not 0, unlike the layers above.
                /// </summary>
                internal bool check(Skill skill) => contains(interval, getUnit(skill, target)?.buff?.hasTagCount(tagID));
            }

            [Record]
            public partial class Ability
            {
                [NamedBy<SKILL_TARGET>] public int target;
                [NamedBy<ABILITY_TYPE>] public int abilityType;
                public bool validate;

                internal bool check(Skill skill) =>
                    matches(getUnit(skill, target)?.ability?.hasAbility((ABILITY_TYPE)abilityType), validate);
            }

            [Record]
            public partial class SkillHasTag
            {
                [RowOf<SkillTagInfo>] public ushort tagID;
                public bool validate;

                /// <summary>
                /// Asks the running skill itself, so no unit can be missing and a plain comparison
                /// with validate is enough.
                /// </summary>
                internal bool check(Skill skill) => skill.hasTag2(tagID) == validate;
            }

            /// <summary>The milliseconds until a slot is ready.</summary>
            [Record]
            public partial class SkillSlotCD
            {
                [NamedBy<SKILL_TARGET>] public int target;
                public byte slotID;
                public Interval interval = new();

                /// <summary>
                /// A missing unit, skill component or slot gives null. A fallback to 0 would make a
                /// slot that doesn't exist look ready.
                /// </summary>
                internal bool check(Skill skill) => contains(interval, getUnit(skill, target)?.skill?.getSlot(slotID)?.getSkillCD());
            }
        }
    }
}
