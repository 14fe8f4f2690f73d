using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;
using static ProtoC.UNIT_ACTION_TYPE;

public static partial class ProtoC
{
    // Whether a slot can be used, and what that costs.
    public partial class SkillControl
    {
        public enum UseSkillErrorCode
        {
            OK,
            NoSkill,
            OutOfMana,
            OnCD,
            HasBRUTEGOD,
            OutOfHp,
            EnergyNotEnough,
        }

        /// <summary>
        /// False for the bonus slot of a hero without the ability for it. The hero's own skill stays there, for later. One that a
        /// template has put there can be used.
        /// </summary>
        public bool isOpen(int slotIndex) => slotIndex != BONUS_SKILL_SLOT_INDEX || hasBonusSkillSlot()
            || (getSlot(slotIndex) is { id: not 0 } slot && slot.id != equipedSlots[slotIndex].id);

        public UseSkillErrorCode canUseSkill(int slotIndex)
        {
            if (getSlot(slotIndex) is not { } slot || !isOpen(slotIndex))
                return UseSkillErrorCode.NoSkill;
            if (slot.cooldown != 0 || (slotIndex != NORMAL_SKILL_SLOT_INDEX && slot.getCurrentSkill() is { isForceStop: false }))
                return UseSkillErrorCode.OnCD;
            if (slot.getInfo() == null)
                return UseSkillErrorCode.NoSkill;
            if (slotIndex == FINAL_SKILL_SLOT_INDEX && getOwner().asHero().finalSkill.count < 1)
                return UseSkillErrorCode.EnergyNotEnough;
            return checkConsume(slotIndex);
        }

        /// <summary>Checks whether the owner can pay for a slot's skill. The normal attack is free.</summary>
        public UseSkillErrorCode checkConsume(int slotIndex)
        {
            if (slotIndex == NORMAL_SKILL_SLOT_INDEX)
                return UseSkillErrorCode.OK;
            if (getSlot(slotIndex) is not { } slot || slot.getInfo()?.getInfo() is not { } info)
                return UseSkillErrorCode.NoSkill;

            uint defaultCost = 0;
            uint cost = getSkillCost(info, slot.getLevel(), getOwner(), autoReduce: false, ref defaultCost);
            switch ((SKILL_COST_TYPE)info.baseCostType)
            {
                case SKILL_COST_TYPE.SCT_HP:
                    return cost >= getOwner().attribute.hp ? UseSkillErrorCode.OutOfHp : UseSkillErrorCode.OK;
                case SKILL_COST_TYPE.SCT_MP:
                    return checkMana(info, cost);
                default:
                    debuger.error("未知消耗");
                    return UseSkillErrorCode.NoSkill;
            }
        }

        /// <summary>Checks whether the unit's current actions allow a cast with this kind of aim.</summary>
        public bool canStartCastingSkill(int slotIndex, byte type)
        {
            ActionControl action = getOwner().action;
            if (action.isLocked(autoRelease: false) || getSlot(slotIndex)?.getInfo()?.getInfo() is not { } info)
                return false;
            if (type != info.skillCastType || (!action.testStopAction(UACT_ALL) && !canBreakCast(info)))
                return false;

            return !isChannelling(info);
        }

        /// <summary>Whether this very skill is being channelled, so that it can't be started again.</summary>
        public bool isChannelling(SkillInfo info) => findChannelledSkill()?.originID == info.id;

        public bool isCastAboutToEnd(int milliseconds) =>
            getOwner().action.getAction(UACT_HAND) is { type: (byte)UAT_CAST_SKILL } cast && cast.getLeftTime() < milliseconds;

        /// <summary>Whether the unit is channelling a spell, which ends with its button. Scrolls and digging go on by themselves.</summary>
        public bool isSpelling() =>
            (SKILL_SPELL_TYPE?)findChannelledSkill()?.getInfo()?.getInfo().spellType == SKILL_SPELL_TYPE.SST_SPELL;

        /// <summary>Returns a skill's cost for checks and tips. Never spends an ability, whatever <c>autoReduce</c> says.</summary>
        /// <param name="defaultCost">Receives the cost before abilities, except for skills that cost items.</param>
        public static uint getSkillCost(SkillInfo info, byte level, BattleUnit owner, bool autoReduce, ref uint defaultCost) =>
            calcCost(info, level, owner, spendAbilities: false, ref defaultCost);

        /// <summary>Returns the cost that is being paid, and spends a use of the abilities that lower it.</summary>
        public static uint getSkillCost2(SkillInfo info, byte level, BattleUnit owner, bool autoReduce, ref uint defaultCost) =>
            calcCost(info, level, owner, spendAbilities: true, ref defaultCost);

        private static uint calcCost(SkillInfo info, byte level, BattleUnit owner, bool spendAbilities, ref uint defaultCost)
        {
            var type = (SKILL_COST_TYPE)info.baseCostType;
            if (type == SKILL_COST_TYPE.SCT_ITEM)
                return info.baseCostValue;

            defaultCost = info.baseCostValue + info.costIncrement * (byte)(level - 1);
            if (type != SKILL_COST_TYPE.SCT_MP)
                return type == SKILL_COST_TYPE.SCT_HP ? defaultCost : 0;

            int cost = owner.ability.getAbilityValueWoLimit(ABILITY_TYPE.AT_MP_COST, (int)defaultCost, info, spendAbilities, null);
            cost = owner.ability.getAbilityValueWoLimit(ABILITY_TYPE.AT_NO_MP_COST, cost, info, autoReduce: false, null);
            return (uint)Math.Max(0, cost); // a discount above the cost must not wrap around
        }

        private UseSkillErrorCode checkMana(SkillInfo info, uint cost)
        {
            if (cost == 0)
                return UseSkillErrorCode.OK;
            if (getOwner().ability.findAbilityByTypeWoLimit(ABILITY_TYPE.AT_BRUTE_GOD, autoReduce: false, info) != null)
                return UseSkillErrorCode.HasBRUTEGOD;
            return cost > getOwner().attribute.mp ? UseSkillErrorCode.OutOfMana : UseSkillErrorCode.OK;
        }

        private bool canBreakCast(SkillInfo info)
        {
            ActionControl action = getOwner().action;
            if (info.breakCurrentSkill == 0
                || action.getAction(UACT_HAND) is { type: (byte)UAT_CAST_SKILL, body.castSkill.immuneBreak: true })
                return false;
            return action.isAction(UACT_HAND, UAT_CAST_SKILL) || action.isAction(UACT_FOOT, UAT_CAST_SKILL);
        }

        /// <summary>Asks the action, because a potion that is drunk meanwhile is the skill started last.</summary>
        private Skill? findChannelledSkill() =>
            getOwner().action.getAction(UACT_HAND) is { type: (byte)UAT_SPELL, isForceStop: false } spell
                ? skillPool.findActiveObject(spell.body.spell.curSkill)
                : null;
    }
}
