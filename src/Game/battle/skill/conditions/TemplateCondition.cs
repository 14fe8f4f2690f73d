/*
 * Evaluates one condition of a skill template. check switches on the type, passes the skill to the
 * matching member of the body, and returns that member's answer; some members also receive the
 * current unit or the template. The tests look up their units through the skill and share the
 * helpers below, which decide how a missing value is treated. A new kind of condition needs a
 * value in the enum, a member with its Case attribute and an arm in check; without the arm it is
 * false for all units.
 */
using static ProtoC.TEMPLATE_CONDITION_TYPE;

public static partial class ProtoC
{
    /// <summary>
    /// A test of a unit, a skill or the battle. Most conditions can be negated with <c>validate</c>,
    /// but fail either way when their unit is missing.
    /// </summary>
    [Record]
    public partial class TemplateCondition
    {
        /// <summary>
        /// Selects both the arm in check and the member of the body, so the two have to be changed
        /// together. A number without an arm makes check return false.
        /// </summary>
        [NamedBy<TEMPLATE_CONDITION_TYPE>] public byte type;
        /// <summary>
        /// The member that the type selects has to be filled before check is called, because the
        /// arms use it without a null test.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        /// <param name="data">The template that the condition belongs to.</param>
        /// <param name="currentUnit">The tested unit, which is also the skill's current unit.</param>
        public bool check(Skill currentSkill, SkillTemplate data, BattleUnit? currentUnit) => (TEMPLATE_CONDITION_TYPE)type switch
        {
            TCT_HP => body.hp.check(currentSkill),
            TCT_DISTANCE => body.distance.check(currentSkill, currentUnit),
            TCT_TARGET_VALIDATE => body.targetValidate.check(currentSkill),
            TCT_HP_PERCENT => body.hpPercent.check(currentSkill),
            TCT_STATE => body.state.check(currentSkill),
            TCT_AI_SKILL => body.aiSkill.check(currentSkill),
            TCT_BUFF => body.buff.check(currentSkill),
            TCT_IN_COLLIDE => body.inCollide.check(currentSkill),
            TCT_INCLINATION => body.inclination.check(currentSkill),
            TCT_ABILITY => body.ability.check(currentSkill),
            TCT_EQUIPTYPE => body.equip.check(currentSkill),
            TCT_BORN_DISTANCE => body.bornDistance.check(currentSkill, currentUnit),
            TCT_UNIT_TYPE => body.unitType.check(currentSkill),
            TCT_CAMP => body.camp.check(currentSkill, currentUnit),
            TCT_DISTANCE_AREA => body.distanceArea.check(currentSkill, currentUnit),
            TCT_DIFFICULTY => body.difficulty.check(currentSkill),
            TCT_HAS_EQUIP => body.hasEquip.check(currentSkill),
            TCT_FINISH_TSTEP => body.finishTutorialStep.check(currentSkill),
            TCT_DISTANCE2 => body.distance2.check(currentSkill),
            TCT_UNIT_TYPE_COUNT => body.unitTypeCount.check(currentSkill),
            TCT_AREA => body.area.check(currentSkill, data),
            TCT_BUFF_LAYER => body.buffLayer.check(currentSkill),
            TCT_DOG_PICK => body.dogPick.check(currentSkill),
            TCT_BUFF_COUNT => body.buffCount.check(currentSkill),
            TCT_HEIGHT => body.height.check(currentSkill),
            TCT_BAG_HAS_ITEM => body.hasItem.check(currentSkill),
            TCT_BATTLE_PHASE => body.phase.check(currentSkill),
            TCT_INCLINATION_2 => body.inclination2.check(currentSkill),
            TCT_SAME_UNIT => body.sameUnit.check(currentSkill),
            TCT_AREA_IN_MAP => body.areaInMap.check(currentSkill),
            TCT_FLOOR_LAYER => body.floorLayer.check(currentSkill, currentUnit),
            TCT_IS_REFER_UNIT => body.isReferUnit.check(currentSkill),
            TCT_CHECK_UNIT_OWNER => body.checkUnitOwner.check(currentSkill),
            TCT_UNIT_SCORE_RANK => body.unitScoreRank.check(currentSkill),
            TCT_MONSTER_RARE => body.monsterRare.check(currentSkill),
            TCT_EVENT_TYPE => body.eventType.check(currentSkill),
            TCT_SAME_HERO_CAMP => body.heroCamp.check(currentSkill),
            TCT_ATTRIBUTE_VALUE => body.attributeValue.check(currentSkill),
            TCT_DAMAGE_CONTEXT_VALUE => body.damageContextValue.check(currentSkill),
            TCT_HAS_EQUIP_AFFIX_COUNT => body.hasEquipAffixCount.check(currentSkill),
            TCT_UNIT_TAG_LAYER => body.unitTagLayer.check(currentSkill),
            TCT_SKILL_HAS_TAG => body.skillHasTag.check(currentSkill),
            TCT_DAMAGE => body.damage.check(currentSkill),
            TCT_SKILL_SLOT_CD => body.skillSlotCD.check(currentSkill),
            TCT_SHIELD => body.shield.check(currentSkill),
            TCT_MAGIC_GAS => body.magicGas.check(currentSkill),
            TCT_SAME_GUILD => body.sameGuild.check(currentSkill),
            TCT_ADD_CURSEBOTTLE => body.addCurseBottle.check(currentSkill),
            _ => false,
        };

        /// <summary>
        /// Null means that the fact couldn't be established. It equals neither true nor false, so
        /// matches(null, false) is false while matches(false, false) is true. This is what makes a
        /// condition fail both ways when its unit is missing.
        /// </summary>
        private static bool matches(bool? fact, bool expected) => fact == expected;

        /// <summary>
        /// Null is outside any interval, so callers can pass the result of a chain of
        /// null-conditional reads directly. The value is narrowed to int and has to fit into one.
        /// </summary>
        private static bool contains(Interval interval, long? value) => value is { } number && interval.check((int)number);

        /// <summary>
        /// For conditions that hold their target as a plain int. The cast doesn't check the number,
        /// and the result can be null, so callers test it before use.
        /// </summary>
        private static BattleUnit? getUnit(Skill skill, int target) => skill.getUnit((SKILL_TARGET)target);

        public partial class BODY
        {
            /// <summary>
            /// Members are tied to their types by the attribute, not by position: hpPercent is
            /// second here, but its type is fourth in the enum. The attribute has to name the same
            /// type as the arm in check that reads the member.
            /// </summary>
            [Case(TEMPLATE_CONDITION_TYPE.TCT_HP)] public HP hp;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_HP_PERCENT)] public HPPercent hpPercent;
            /// <summary>
            /// Tested with the current unit as well as the skill, unlike distance2, which gets the
            /// skill alone.
            /// </summary>
            [Case(TEMPLATE_CONDITION_TYPE.TCT_DISTANCE)] public Distance distance;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_DISTANCE_AREA)] public DistanceArea distanceArea;
            /// <summary>
            /// Can pass for a missing unit, if its validate is false. Use it where the absence of a
            /// unit is what matters.
            /// </summary>
            [Case(TEMPLATE_CONDITION_TYPE.TCT_TARGET_VALIDATE)] public TargetValidate targetValidate;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_STATE)] public State state;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_AI_SKILL)] public AISkill aiSkill;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_BUFF)] public Buff buff;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_BUFF_LAYER)] public BuffLayer buffLayer;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_IN_COLLIDE)] public InCollide inCollide;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_INCLINATION)] public Inclination inclination;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_ABILITY)] public Ability ability;
            /// <summary>
            /// Selected by TCT_EQUIPTYPE. It is separate from hasEquip, which has a type of its
            /// own.
            /// </summary>
            [Case(TEMPLATE_CONDITION_TYPE.TCT_EQUIPTYPE)] public Equip equip;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_BORN_DISTANCE)] public BornDistance bornDistance;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_UNIT_TYPE)] public UnitType unitType;
            /// <summary>
            /// Needs two units: its own target and the current unit that is passed to check.
            /// </summary>
            [Case(TEMPLATE_CONDITION_TYPE.TCT_CAMP)] public Camp camp;
            /// <summary>
            /// Reads the battle's settings and no unit, so it doesn't depend on a target.
            /// </summary>
            [Case(TEMPLATE_CONDITION_TYPE.TCT_DIFFICULTY)] public Difficulty difficulty;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_HAS_EQUIP)] public HasEquip hasEquip;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_FINISH_TSTEP)] public FinishTutorialStep finishTutorialStep;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_DISTANCE2)] public Distance2 distance2;
            /// <summary>
            /// If its target is missing, it passes with validate false, unlike unitType, which then
            /// fails both ways.
            /// </summary>
            [Case(TEMPLATE_CONDITION_TYPE.TCT_UNIT_TYPE_COUNT)] public UnitTypeCount unitTypeCount;
            /// <summary>
            /// The one condition that also receives the template it belongs to.
            /// </summary>
            [Case(TEMPLATE_CONDITION_TYPE.TCT_AREA)] public Area area;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_DOG_PICK)] public DogPick dogPick;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_BUFF_COUNT)] public BuffCount buffCount;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_HEIGHT)] public Height height;
            /// <summary>
            /// Its type is TCT_BAG_HAS_ITEM, although the member's name leaves out the bag.
            /// </summary>
            [Case(TEMPLATE_CONDITION_TYPE.TCT_BAG_HAS_ITEM)] public HasItem hasItem;
            /// <summary>
            /// Compares the phase of the battle, but still requires its target to exist.
            /// </summary>
            [Case(TEMPLATE_CONDITION_TYPE.TCT_BATTLE_PHASE)] public Phase phase;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_INCLINATION_2)] public Inclination2 inclination2;
            /// <summary>
            /// Two missing units count as the same unit.
            /// </summary>
            [Case(TEMPLATE_CONDITION_TYPE.TCT_SAME_UNIT)] public SameUnit sameUnit;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_AREA_IN_MAP)] public AreaInMap areaInMap;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_FLOOR_LAYER)] public FloorLayer floorLayer;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_IS_REFER_UNIT)] public IsReferUnit isReferUnit;
            /// <summary>
            /// Takes two targets, and treats a missing one as not owned instead of failing both
            /// ways.
            /// </summary>
            [Case(TEMPLATE_CONDITION_TYPE.TCT_CHECK_UNIT_OWNER)] public CheckUnitOwner checkUnitOwner;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_UNIT_SCORE_RANK)] public UnitScoreRank unitScoreRank;
            /// <summary>
            /// Can't be negated, as it has an interval and no validate.
            /// </summary>
            [Case(TEMPLATE_CONDITION_TYPE.TCT_MONSTER_RARE)] public MonsterRare monsterRare;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_EVENT_TYPE)] public EventType eventType;
            /// <summary>
            /// Compares players by character ID, not the camps themselves.
            /// </summary>
            [Case(TEMPLATE_CONDITION_TYPE.TCT_SAME_HERO_CAMP)] public HeroCamp heroCamp;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_ATTRIBUTE_VALUE)] public AttributeValue attributeValue;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_DAMAGE_CONTEXT_VALUE)] public DamageContextValue damageContextValue;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_HAS_EQUIP_AFFIX_COUNT)] public HasEquipAffixCount hasEquipAffixCount;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_UNIT_TAG_LAYER)] public UnitTagLayer unitTagLayer;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_SKILL_HAS_TAG)] public SkillHasTag skillHasTag;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_DAMAGE)] public Damage damage;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_SKILL_SLOT_CD)] public SkillSlotCD skillSlotCD;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_SHIELD)] public Shield shield;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_MAGIC_GAS)] public MagicGas magicGas;
            /// <summary>
            /// Lacking a guild counts as a different guild, so this can pass with validate false
            /// for units that aren't heroes.
            /// </summary>
            [Case(TEMPLATE_CONDITION_TYPE.TCT_SAME_GUILD)] public SameGuild sameGuild;
            [Case(TEMPLATE_CONDITION_TYPE.TCT_ADD_CURSEBOTTLE)] public AddCurseBottle addCurseBottle;
        }
    }

    /// <summary>
    /// The numbers follow from the order, from 0 for TCT_HP to 47 for TCT_ADD_CURSEBOTTLE, and
    /// conditions hold them as raw bytes. Inserting or moving a value shifts the ones after it, and
    /// stored numbers would then select other tests. Add new values at the end.
    /// </summary>
    public enum TEMPLATE_CONDITION_TYPE : byte
    {
        /// <summary>
        /// As the value 0, this is also the type of a condition whose type was never set.
        /// </summary>
        TCT_HP,
        TCT_DISTANCE,
        TCT_TARGET_VALIDATE,
        TCT_HP_PERCENT,
        TCT_STATE,
        TCT_AI_SKILL,
        TCT_BUFF,
        TCT_IN_COLLIDE,
        TCT_INCLINATION,
        TCT_ABILITY,
        TCT_EQUIPTYPE,
        TCT_BORN_DISTANCE,
        TCT_UNIT_TYPE,
        TCT_CAMP,
        TCT_DISTANCE_AREA,
        TCT_DIFFICULTY,
        TCT_HAS_EQUIP,
        TCT_FINISH_TSTEP,
        TCT_DISTANCE2,
        TCT_UNIT_TYPE_COUNT,
        TCT_AREA,
        TCT_BUFF_LAYER,
        TCT_DOG_PICK,
        TCT_BUFF_COUNT,
        TCT_HEIGHT,
        TCT_BAG_HAS_ITEM,
        TCT_BATTLE_PHASE,
        TCT_INCLINATION_2,
        TCT_SAME_UNIT,
        TCT_AREA_IN_MAP,
        TCT_FLOOR_LAYER,
        TCT_IS_REFER_UNIT,
        TCT_CHECK_UNIT_OWNER,
        TCT_UNIT_SCORE_RANK,
        TCT_MONSTER_RARE,
        TCT_EVENT_TYPE,
        TCT_SAME_HERO_CAMP,
        TCT_ATTRIBUTE_VALUE,
        TCT_DAMAGE_CONTEXT_VALUE,
        TCT_HAS_EQUIP_AFFIX_COUNT,
        TCT_UNIT_TAG_LAYER,
        TCT_SKILL_HAS_TAG,
        TCT_DAMAGE,
        TCT_SKILL_SLOT_CD,
        TCT_SHIELD,
        TCT_MAGIC_GAS,
        TCT_SAME_GUILD,
        TCT_ADD_CURSEBOTTLE,
    }
}
