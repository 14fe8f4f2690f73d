public static partial class ProtoC
{
    // Conditions on a unit's attributes. Large values are truncated to 32 bits.
    public partial class TemplateCondition
    {
        public partial class BODY
        {
            [Record]
            public partial class HP
            {
                [NamedBy<SKILL_TARGET>] public int target;
                public Interval interval = new();

                /// <summary>
                /// A missing unit or attribute reaches contains as null and not as 0, which keeps
                /// absence apart from a real value of 0.
                /// </summary>
                internal bool check(Skill skill) => contains(interval, getUnit(skill, target)?.attribute?.getRealHp());
            }

            [Record]
            public partial class HPPercent
            {
                [NamedBy<SKILL_TARGET>] public int target;
                public Interval interval = new();

                internal bool check(Skill skill) => contains(interval, getUnit(skill, target)?.attribute?.getHpPercent());
            }

            [Record]
            public partial class AttributeValue
            {
                public SKILL_TARGET target;
                public BATTLE_ATTRIBUTE_TYPE attribute;
                public Interval interval = new();

                internal bool check(Skill skill) => contains(interval, skill.getUnit(target)?.attribute?.getRunAttribute(attribute));
            }

            [Record]
            public partial class DamageContextValue
            {
                public SKILL_TARGET attatker;
                public SKILL_TARGET victim;
                public DAMAGE_CONTEXT_VALUE_TYPE type;
                public Interval interval = new();

                internal bool check(Skill skill)
                {
                    // Both units are required before type is looked at, so a missing attacker
                    // fails the condition even for a type that would use 0 as its armor.
                    if (skill.getUnit(attatker)?.attribute is not { } attack || skill.getUnit(victim)?.attribute is not { } defence)
                        return false;
                    // Each side is cast to int before the subtraction, so the result can go
                    // negative: armor 300 against DEFENSE_IGNORE 500 gives -200.
                    int armor = type == DAMAGE_CONTEXT_VALUE_TYPE.DCVT_PHYSICAL_SUBDEFEND
                        ? (int)defence.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.ARMOR)
                            - (int)attack.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.DEFENSE_IGNORE)
                        : 0;
                    // The clamp turns that -200 into 0, so an interval has to include 0 to accept
                    // a victim whose armor is wholly ignored.
                    return interval.check(Math.Max(0, armor));
                }
            }

            /// <summary>The damage that the skill was started with, optionally as a percentage of an attribute.</summary>
            [Record]
            public partial class Damage
            {
                [NamedBy<SKILL_TARGET>] public int target;
                public bool percent;
                public Interval interval = new();
                public BATTLE_ATTRIBUTE_TYPE attribute;

                internal bool check(Skill skill)
                {
                    int damage = skill.getUseContext().damage;
                    // The plain amount needs no unit, so target and attribute play no part here,
                    // and a target that can't be found doesn't fail the condition.
                    if (!percent)
                        return interval.check(damage);
                    // Damage 50 against an attribute of 200 is tested as 25. The long factor keeps
                    // the product in 64 bits, as an int product would overflow from a damage of
                    // 21,474,837 on. Without the unit or its attributes the condition fails.
                    return getUnit(skill, target)?.attribute is { } attributes
                        && contains(interval, (damage * 100L).over(attributes.getRunAttribute(attribute)));
                }
            }

            [Record]
            public partial class Shield
            {
                [NamedBy<SKILL_TARGET>] public int target;
                public Interval interval = new();

                internal bool check(Skill skill) => contains(interval, getUnit(skill, target)?.shield?.getTotalValue());
            }

            [Record]
            public partial class MagicGas
            {
                [NamedBy<SKILL_TARGET>] public int target;
                public Interval interval = new();

                /// <summary>
                /// Only the hero may be missing here. Its magicGas is read without a null check, so
                /// a hero that is found must have one.
                /// </summary>
                internal bool check(Skill skill) => contains(interval, getHero(skill, target)?.magicGas.gas);
            }

            /// <summary>A missing tag counts as 0 layers.</summary>
            [Record]
            public partial class UnitTagLayer
            {
                [NamedBy<SKILL_TARGET>] public int target;
                public string name;
                public Interval layer = new();

                /// <summary>
                /// The fallback also covers a missing unit or attribute, not just a missing tag. An
                /// interval that accepts only 0 therefore tests for the absence of the tag, and it
                /// holds as well when the target can't be found.
                /// </summary>
                internal bool check(Skill skill) => layer.check(getUnit(skill, target)?.attribute?.findTag(name)?.layer ?? 0);
            }
        }
    }

    public enum DAMAGE_CONTEXT_VALUE_TYPE : byte
    {
        DCVT_PHYSICAL_SUBDEFEND, // the armor that is left against the attacker
    }
}
