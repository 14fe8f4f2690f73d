/*
 * Decides whether one condition of an ability holds in a given context. check picks the body that
 * belongs to the condition's type, and that body finds its subject through target: a unit, a skill
 * or a damage entry. Tests that can lack a subject either return false early or pass a null fact
 * to matches, which applies validate. Nothing here changes the context, so conditions can be
 * checked in any order.
 */
using brav.vrk.battle.logic.ability;
using brav.vrk.battle.logic.skill;
using static ProtoC.ABILITY_CONDITION_TARGET_TYPE;

public static partial class ProtoC
{
    // Each test can be negated with validate, but fails either way when its unit or skill is missing.
    public partial class AbilityCondition
    {
        public bool check(AbilityContext context)
        {
            switch ((ABILITY_CONDITION_TYPE)type)
            {
                case ABILITY_CONDITION_TYPE.ACT_TAG:
                    return body.tag.check(context);
                case ABILITY_CONDITION_TYPE.ACT_RARE:
                    return body.rare.check(context);
                case ABILITY_CONDITION_TYPE.ACT_TYPE:
                    return body.unitType.check(context);
                case ABILITY_CONDITION_TYPE.ACT_DAMAGE_TYPE:
                    return body.damageType.check(context);
                // An unknown type fails, which blocks an ability that lists it among the
                // conditions that must all hold.
                default:
                    debuger.assert(false, $"unknown ability condition {type}");
                    return false;
            }
        }

        /// <summary>
        /// Targets that aren't units give null, so a test that needs a unit fails for them.
        /// </summary>
        private static BattleUnit? getUnit(byte target, AbilityContext context) => (ABILITY_CONDITION_TARGET_TYPE)target switch
        {
            ACTT_ATTACKER => context.attacker,
            ACTT_DEFENDER => context.defender,
            _ => null,
        };

        /// <summary>
        /// A null fact equals neither true nor false, so it fails for both settings of validate. A
        /// false fact passes when validate is 0.
        /// </summary>
        private static bool matches(bool? fact, byte validate) => fact == (validate != 0);

        public partial class BODY
        {
            public partial class Tag
            {
                /// <summary>
                /// The null-conditional calls keep a missing skill or unit apart from one that
                /// merely lacks the tag: the first gives null, the second false.
                /// </summary>
                internal bool check(AbilityContext context) => matches(
                    (ABILITY_CONDITION_TARGET_TYPE)target switch
                    {
                        ACTT_SKILL => context.skill?.hasTag((ushort)tagID),
                        ACTT_RESULT_SKILLINFO => context.resultSkillInfo is { } info ? hasTag(info) : null,
                        _ => getUnit(target, context)?.buff.hasTag(tagID),
                    },
                    validate);

                /// <summary>
                /// Null means that the tag can't be determined, which fails even a negated test;
                /// false lets a negated test pass.
                /// </summary>
                private bool? hasTag(SkillInfoEx skill)
                {
                    switch (skill.getSkillType())
                    {
                        case SKILL_TYPE.ST_SKILL:
                            return skill.hasTag((ushort)tagID);
                        // A buff's tags come from its buff info. A missing tag list counts as not
                        // having the tag.
                        case SKILL_TYPE.ST_BUFF when skill.getBuffInfo() is { } buff:
                            return buff.skillTagList?.Contains((ushort)tagID) == true;
                        // Reached only if the buff has no buff info, because the case above takes
                        // the others.
                        case SKILL_TYPE.ST_BUFF:
                            return null;
                        default:
                            return false;
                    }
                }
            }

            public partial class Rare
            {
                /// <summary>
                /// Returns before validate is applied if there is no rarity to compare, so a
                /// negated test doesn't hold for a hero.
                /// </summary>
                internal bool check(AbilityContext context)
                {
                    debuger.assert((ABILITY_CONDITION_TARGET_TYPE)target != ACTT_SKILL, "a skill has no rarity");
                    // A monster that a skill has turned into another unit has no rarity.
                    if (getUnit(target, context) is not { } unit || !unit.isMonster() || unit.getMonsterInfo() is not { } monster)
                        return false;
                    return matches(monster.type == rare, validate);
                }
            }

            public partial class UnitType
            {
                /// <summary>
                /// As subType, accepts each unit of the main type.
                /// </summary>
                private const byte ANY = 255;

                internal bool check(AbilityContext context) =>
                    getUnit(target, context) is { } unit && matches(isOfType(unit), validate);

                /// <summary>
                /// validate and subValidate negate separately. For an event unit of the right main
                /// type whose eventType equals subType, subValidate 0 makes this false, and
                /// validate 0 then turns the whole test true.
                /// </summary>
                private bool isOfType(BattleUnit unit)
                {
                    // With another main type the subtype is not looked at, and subValidate has no
                    // influence.
                    if (unit.type != mainType || subType == ANY)
                        return unit.type == mainType;
                    debuger.assert((UNIT_TYPE)unit.type == UNIT_TYPE.HT_EVENT, $"能力检查中, 还未支持的单位类型: {unit.type}");
                    return matches(unit.asEvent().eventType == subType, subValidate);
                }
            }

            public partial class DamageType
            {
                /// <summary>
                /// Without a skill, a damage context or a chosen damage entry the result is false,
                /// whatever validate says.
                /// </summary>
                internal bool check(AbilityContext context) =>
                    context.skill?.getUseContext().damageContext is { } damages
                    && getDamage(damages) is { } damage
                    && matches(damage.type == type, validate);

                /// <summary>
                /// The order of the cases matters. For the skill target, real damage gives no
                /// entry, then the first listed damage is preferred, and currentDamage serves only
                /// when the list is empty. ACTT_CALC_DAMAGE goes straight to currentDamage.
                /// </summary>
                private SkillDamage? getDamage(SkillUseContext.SkillDamageContext context) =>
                    (ABILITY_CONDITION_TARGET_TYPE)target switch
                    {
                        ACTT_SKILL when context.damageLogicType == SkillUseContext.DAMAGE_LOGIC_TYPE.DLT_REAL => null,
                        ACTT_SKILL when context.damages.Count > 0 => context.damages[0],
                        ACTT_SKILL or ACTT_CALC_DAMAGE => context.currentDamage,
                        _ => null,
                    };
            }
        }
    }
}
