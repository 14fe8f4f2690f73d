/*
 * Ends the spells and casts of a skill and runs scripts that were put off. Both stop methods get
 * the skill from findSkill and compare getLeftTime with a limit to tell an interruption from a
 * natural end, and breakSkill force-stops an interrupted skill. A skill is stopped even when its
 * unit is gone, but scripts and events need the unit, and tellBreak reports only for heroes.
 */
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.skill.e;

public static partial class ProtoC
{
    // Actions that belong to a skill: the interruptible spell, the cast, and a delayed script.
    public partial class BattleAction
    {
        /// <summary>Reused, so that ending a spell allocates nothing.</summary>
        private static readonly SkillUseContext g_tempContext = new();

        private bool testStop_SpellSkill() => !body.spell.immuneBreak;

        private void doStop_Spelling()
        {
            if (findSkill() is not { } skill)
                return;

            BattleUnit? unit = getUnit();
            // Less than one frame left counts as a natural end: with frames of 50 ms, a spell with
            // 50 ms left is broken, one with 49 ms left is not. The unit may be null here, and the
            // skill is stopped all the same.
            if (getLeftTime() >= frameLength)
                breakSkill(unit, skill, "spellingAction doStop skillHandle:{0}");
            else if (unit != null)
                runMoveSpell(unit, skill);
            if (unit == null)
                return;

            if (!string.IsNullOrEmpty(body.spell.breaktemplatePath))
            {
                g_tempContext.copyFrom(skill.getUseContext());
                // Set after copyFrom, so that the copy can't overwrite it.
                g_tempContext.trigger = unit.handle;
                unit.skill.useSkillCombine(body.spell.breaktemplatePath, g_tempContext, skill, level: 1);
            }
            tellBreak(unit, skill, body.spell.breaktemplatePath);
        }

        /// <summary>A unit that can move while it channels may run a script when the spell ends.</summary>
        private static void runMoveSpell(BattleUnit unit, Skill skill)
        {
            if (unit.ability.findAbilityByType(ABILITY_TYPE.AT_MOVE_SPELL, autoReduce: true, skill) is not { } ability)
                return;
            using var _ = Pooled.take(out SkillUseContext context);
            context.copyFrom(skill.getUseContext());
            unit.skill.useSkillCombine(ability.getInfo().useSkillCombine, context, skill, unit.skill.getAbilityScriptLevel());
        }

        /// <summary>A cast ends with its skill, or when another skill keeps the unit from acting.</summary>
        private bool testStop_CastSkill() =>
            findSkill() is not { isForceStop: false } || getUnit() is not { } unit || unit.action.isLocked(autoRelease: false);

        private void doStop_CastSkill()
        {
            BattleUnit? unit = getUnit();
            // Comes before the early return, so that the local player's filter is reset after a
            // full cast as well as after a broken one.
            tryResetFilter(unit);
            // One millisecond left already makes this a break, where a spell needs a whole frame.
            if (getLeftTime() < 1 || findSkill() is not { } skill)
                return;
            breakSkill(unit, skill, "castSkillAction doStop skillHandle:{0}");
            if (unit != null)
                tellBreak(unit, skill, breaktemplatePath: "");
        }

        /// <summary>Lets the player send the same skill, or use the same mechanism, again.</summary>
        private void tryResetFilter(BattleUnit? unit)
        {
            if (unit != null && isLocalHero(unit))
                FrameCommandUtils.resetFilter();
        }

        private void breakSkill(BattleUnit? unit, Skill skill, string reason)
        {
            if (isLogged)
                unit?.addLog(reason, skill.handle.ToString());
            skill.forceStop();
        }

        private static void tellBreak(BattleUnit unit, Skill skill, string breaktemplatePath)
        {
            if (!unit.isHero())
                return;
            using var _ = Pooled.take(out BreakSkillEvent broken);
            broken.caster = unit;
            broken.breaktemplatePath = breaktemplatePath;
            // Listeners get 0 when the skill has no info.
            broken.skillID = skill.getInfo()?.getInfo().id ?? 0;
            EventModule.getInstance().dispatchEvent(broken);
        }

        /// <summary>
        /// Returns true while the script waits, and false once it has run or the unit is dead or
        /// gone, in which case it doesn't run.
        /// </summary>
        private bool doRoutine_LateUseCombine()
        {
            if (getUnit() is not { } unit || unit.isDead())
                return false;
            BODY.LateUseCombine late = body.lateUseCombine;
            // The interval counts frames, so the start time is turned into a frame number first.
            // With frames of 50 ms, a start at 1000 ms and an interval of 3, the script runs at
            // frame 20 + 3 = 23.
            if (m_battle.frame.currentFrame < late.interval + time / frameLength)
                return true;

            if (isLogged)
                addLog("late use combine: {0}", late.combinePath);
            unit.skill.useSkillCombine(late.combinePath, late.context, currentSkill: null, unit.skill.getAbilityScriptLevel());
            return false;
        }
    }
}
