using brav.vrk.battle.logic;
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.etc;
using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;

public static partial class ProtoC
{
    // Starting skills and combine scripts.
    public partial class SkillControl
    {
        /// <summary>A skill that is pressed this many milliseconds before the running cast ends waits for the end.</summary>
        public const int CACHE_TIME = 150;

        private const int LEVELS_PER_SCRIPT_LEVEL = 5;

        private SkillPool skillPool => getOwner().getBattle().skillPool;

        /// <summary>Uses the skill that the hero's cached request names, as soon as the cast that is about to end has ended.</summary>
        public static void tryCastCachedSkill(BattleUnit unit)
        {
            CacheSkillInfo request = unit.asHero().cacheSkillInfo;
            if (request.frame == 0 || unit.skill.isCastAboutToEnd(CACHE_TIME))
                return;
            bool isTap = request.frame == CacheSkillInfo.LET_GO;
            request.frame = 0;
            unit.skill.useSkill((byte)request.skillId, request.context);
            if (isTap)
                unit.skill.endSpell();
        }

        /// <summary>Uses the skill in a slot. The cooldown starts later, from a template of that skill.</summary>
        /// <returns>Whether the checks passed, even if no skill is running afterwards.</returns>
        public bool useSkill(byte index, SkillCastContext castContext)
        {
            if (canUseSkill(index) != UseSkillErrorCode.OK || !canStartCastingSkill(index, castContext.type))
                return false;

            BattleUnit owner = getOwner();
            if (!owner.action.testStopAction(UACT_ALL))
                owner.action.forceIdle();
            curSkill = Handle.INVALID;

            using var _ = Pooled.take(out SkillUseContext context);
            context.originator = owner.handle;
            context.copyFrom(castContext);
            if (slots[index].useSkill(context) is not { } skill)
                return true;

            curSkill = skill.handle;
            owner.statistics.addUseSkillInfo(slots[index].id, skill.handle);
            if (owner.getBattle().writeLogFlag)
                owner.addLog("useSkill index:{0} skillHandle:{1}", index, skill.handle.ToString());
            return true;
        }

        /// <summary>Uses a skill without a slot, cooldown or cost check, as AI scripts and items do.</summary>
        /// <returns>False if the unit is busy.</returns>
        public bool useSkill(SkillInfoEx skillInfo, byte level, SkillUseContext context)
        {
            BattleUnit owner = getOwner();
            if (owner.action.isLocked(autoRelease: false))
                return false;
            if (owner.action.getAction(UACT_HAND) is { } busy && !busy.testStop())
            {
                if ((UNIT_ACTION_TYPE)busy.type != UNIT_ACTION_TYPE.UAT_CAST_SKILL || skillInfo.getInfo().breakCurrentSkill != 1)
                    return false;
                busy.forceStop();
            }

            if (skillPool.addSkillBySkillSlot(skillInfo, context, level) is not { } skill)
                return true;
            // A potion doesn't end another spell, whose button still has to turn and stop it.
            if (!isSpelling() || findChannelledSkill() == skill)
                curSkill = skill.handle;
            if (owner.getBattle().writeLogFlag)
                owner.addLog("set skillControl.currentSkill = {0}", skill.handle.ToString());
            return true;
        }

        /// <summary>Ends the spell that the unit is channelling, if any. What its first frame does has happened by then.</summary>
        public void endSpell()
        {
            if (!isSpelling())
                return;
            using var _ = Pooled.take(out ActionUseContext idle);
            idle.setIdle();
            getOwner().action.forceSetAction(UACT_HAND, idle, byTemplate: false, originator: null);
        }

        /// <summary>Starts a skill without any checks. It doesn't become the current skill.</summary>
        public Skill? useSkillBySkillID(ushort skillID, byte level, SkillUseContext context) =>
            SkillReader.getInstance().getItem(skillID) is { } info ? skillPool.addSkillBySkillSlot(info, context, level) : null;

        /// <summary>Starts a combine script. The context is copied.</summary>
        /// <param name="currentSkill">The parent skill, whose level and origin the script inherits.</param>
        /// <returns>Null if the script ended in its first frame.</returns>
        public Skill? useSkillCombine(string templatePath, SkillUseContext context, Skill? currentSkill, byte level)
        {
            SkillInfoEx info = SkillReader.getInstance().getSkillInfoByPath(templatePath, SKILL_TYPE.ST_COMBINE);
            if (getOwner().getBattle().writeLogFlag)
                getOwner().addLog("use skillcombine:{0}", templatePath);
            return skillPool.addSkillCombine(info, context, currentSkill, level);
        }

        /// <summary>Starts a combine script without a parent, with the owner as user, target and trigger.</summary>
        public Skill? useSelfCombine(string templatePath, byte level)
        {
            using var _ = Pooled.take(out SkillUseContext context);
            context.setSelf(getOwner(), getOwner());
            return useSkillCombine(templatePath, context, currentSkill: null, level);
        }

        /// <summary>The level of the scripts that the owner's abilities start.</summary>
        public byte getAbilityScriptLevel() => (byte)(getOwner().attribute.getLevel() / LEVELS_PER_SCRIPT_LEVEL + 1);

        /// <summary>Returns a skill's cooldown in milliseconds, shortened by the owner's attributes and abilities.</summary>
        public int getCooldown(SkillInfo info, bool autoReduce)
        {
            long percent = 100 - getOwner().attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.COOLDOWN_DECREASE);
            int cooldown = ((VInt)(percent * info.coolDown) * VInt.EN2).AsInt();
            cooldown = getOwner().ability.getAbilityValueWoLimit(ABILITY_TYPE.AT_REDUCE_SKILL_CD, cooldown, info, autoReduce, null);
            return Math.Max(0, cooldown); // a negative cooldown would never count down
        }
    }
}
