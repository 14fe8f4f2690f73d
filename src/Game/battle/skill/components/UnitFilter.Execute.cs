/*
 * Applies a filter's effects to one target: the script from the skill's table row if useConfig is
 * set, and the filter's own template or combine script, chosen by type. excute prepares a separate
 * use context, then branches to the wall or the unit path. Both effects may run for one target,
 * and the result is true if either did. Templates run inside the current skill, while scripts are
 * started through the caster with the prepared context.
 */
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.skill.templates;

public static partial class ProtoC
{
    public partial class UnitFilter
    {
        /// <summary>Applies the filter's template or script to a unit or a wall.</summary>
        /// <param name="originalUnit">The unit whose camp relation to the target counts. It is the scripts' originator.</param>
        /// <param name="caster">Starts the scripts, and stands in for a missing target.</param>
        /// <returns>Whether a template or a script was run.</returns>
        public bool excute(BattleUnit originalUnit, BattleUnit caster, BattleUnit? target, Skill currentSkill, SkillTemplate data)
        {
            if (target == null)
            {
                currentSkill.addLog(data, $"{CommonStringTable.Fill}");
                target = caster;
            }

            // The target is set on a pooled copy, so the skill's own context keeps its target for
            // the next call. The trigger is assigned after setTarget, so the skill's trigger is
            // the one that scripts see.
            SkillUseContext used = currentSkill.getUseContext();
            using var _ = Pooled.take(out SkillUseContext context);
            context.copyFrom(used);
            context.setTarget(originalUnit, target, null);
            context.trigger = used.trigger;
            // A negative handle marks a wall.
            return target.handle.handle < 0
                ? executeOnWall(originalUnit, caster, currentSkill, context)
                : executeOnUnit(originalUnit, caster, target, currentSkill, data, context);
        }

        private bool executeOnWall(BattleUnit originalUnit, BattleUnit caster, Skill skill, SkillUseContext context)
        {
            SkillInfo config = skill.getOriginInfo()!.getInfo();
            // With this ability, its script takes the place of both the filter's own effect and
            // the row's wall script, and the result is false whatever the ability does.
            if (skill.getUnit(SKILL_TARGET.ST_SELF)?.ability is { } ability
                && ability.hasAbility(ABILITY_TYPE.AT_HITWALL_RATGE_USE_COMBINE))
            {
                context.setSelf(caster, originalUnit);
                ability.tryUseSkillCombinByAbility(config, ABILITY_TYPE.AT_HITWALL_RATGE_USE_COMBINE, null, context);
                return false;
            }

            bool isDone = type switch
            {
                TEMPLATE => runTemplate(skill, body.template.templateOnWall, (int)skill.getBattle().frame.m_frameDelta),
                COMBINE => useScript(caster, body.combine.templateOnWall, context, skill),
                _ => false,
            };
            // The filter's own effect has already run above. useScript stands before isDone
            // because the short circuit would otherwise skip the row's script.
            return (useConfig && useScript(caster, config.templateOnWall, context, skill)) || isDone;
        }

        private bool executeOnUnit(
            BattleUnit originalUnit, BattleUnit caster, BattleUnit target, Skill skill, SkillTemplate data, SkillUseContext context)
        {
            // Measured from originalUnit, while resisting and dodging below are worked out against
            // the caster.
            CAMP_RELATION_TYPE relation = originalUnit.camp.getCampRelation(target);
            var isDone = false;
            if (useConfig)
            {
                // Must be set before useScript, which passes the context on.
                context.isResist = isResisting(target, caster);
                // This may roll the target's dodge and draw random numbers, so call it once per
                // target. A dodge gives an empty path, which stops only the row's script; the
                // filter's own effect below still runs.
                string path = getConfigPath(skill, caster, target, relation);
                if (path != "")
                    skill.addLog(data, $"call config skill:{path}");
                isDone = useScript(caster, path, context, skill);
            }

            switch (type)
            {
                case TEMPLATE:
                    // The call stands left of isDone so that it runs even when the row's script
                    // already did.
                    return runTemplateOn(target, getTemplate(relation), skill, data) || isDone;
                case COMBINE:
                    string path = getCombinPath(relation);
                    if (path != "")
                        skill.addLog(data, $"\tcall skill combine:{path}");
                    return useScript(caster, path, context, skill) || isDone;
                default:
                    return isDone;
            }
        }

        /// <summary>Runs a template with the unit as the skill's current unit.</summary>
        private static bool runTemplateOn(BattleUnit unit, int index, Skill skill, SkillTemplate data)
        {
            if (index == BODY.Template.NONE)
                return false;

            skill.addLog(data, $"\tcall template:{index} cuurent unit:{unit.handle}  start");
            // Templates read their target from the skill's current unit. The previous one is put
            // back afterwards, so that nested runs don't disturb the outer one.
            BattleUnit? before = skill.swapCurrentUnit(unit);
            bool isDone = runTemplate(skill, index, SkillTemplateBase.FRAME);
            skill.swapCurrentUnit(before);
            skill.addLog(data, $"\tcall template:{index} cuurent unit:{unit.handle}  end");
            return isDone;
        }

        private static bool runTemplate(Skill skill, int index, int deltaTime)
        {
            // An index without a template counts as nothing done.
            if (skill.getTemplate(index) is not { } template)
                return false;
            template.runOnce(deltaTime);
            return true;
        }

        private static bool useScript(BattleUnit caster, string? path, SkillUseContext context, Skill skill)
        {
            if (string.IsNullOrEmpty(path))
                return false;
            caster.skill.useSkillCombine(path, context, skill, level: 1);
            return true;
        }

        /// <summary>Returns whether the attack comes from within the target's resist angle.</summary>
        private static bool isResisting(BattleUnit target, BattleUnit caster)
        {
            long angle = target.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.RESIST_ANGLE);
            VInt3 direction = caster.location.position - target.location.position;
            // The direction points from the target to the caster. Units closer than EN3 never
            // resist, as their direction is hardly defined. A resist angle of 60 covers an
            // inclination of 60 but not 61, and 0 turns resisting off.
            return angle > 0 && direction.magnitude > VInt.EN3
                && angle >= MathUtils.getInclination(target.location.forward, direction.normalized).AsInt();
        }
    }
}
