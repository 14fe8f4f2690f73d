using brav.vrk.battle.logic.ability;
using brav.vrk.battle.logic.attribute.e;

public static partial class ProtoC
{
    // Enemies can evade the hit scripts of the skill's table row: by two kinds of ability, then by their dodge rate. Each
    // chance is rolled only if the earlier ones failed.
    public partial class UnitFilter
    {
        private const int PERCENT = 100;
        private const int FULL_RATE = 100_000;

        /// <summary>Returns the hit script for a unit, or an empty string if there is none or the unit dodges.</summary>
        public string getConfigPath(Skill currentSkill, BattleUnit originUnit, BattleUnit target, CAMP_RELATION_TYPE relation)
        {
            assertKnown(relation);
            SkillInfo config = currentSkill.getOriginInfo()!.getInfo();
            bool isEnemy = relation is CAMP_RELATION_TYPE.CRT_NEUTRAL or CAMP_RELATION_TYPE.CRT_ENEMY;
            return isEnemy && tryEvade(currentSkill, originUnit, target, config)
                ? ""
                : choose(relation, config.templateOnSelf, config.templateOnAlly, config.templateOnEnemy) ?? "";
        }

        /// <summary>Magic can't be dodged.</summary>
        public bool tryDodgeByAbility(AbilityContext abilityContext) =>
            !abilityContext.skill!.hasTag(SKILL_TAG_TYPE.STT_MGAIC) && tryEscape(abilityContext, ABILITY_TYPE.AT_RATE_DODGE, PERCENT);

        /// <summary>Magic can be avoided.</summary>
        public bool tryAvoidByAbility(AbilityContext abilityContext) => tryEscape(abilityContext, ABILITY_TYPE.AT_AVOID, FULL_RATE);

        private bool tryEvade(Skill skill, BattleUnit attacker, BattleUnit victim, SkillInfo config)
        {
            using var _ = Pooled.take(out AbilityContext context);
            context.skill = skill;
            context.attacker = attacker;
            context.defender = victim;
            return tryDodgeByAbility(context) || tryAvoidByAbility(context)
                || (!skill.hasTag(SKILL_TAG_TYPE.STT_MGAIC) && tryDodgeByRate(skill, attacker, victim, config));
        }

        private static bool tryDodgeByRate(Skill skill, BattleUnit attacker, BattleUnit victim, SkillInfo config)
        {
            int rate = DamageHelper.getDodgeRate(attacker, victim);
            if (!DamageHelper.isHit(victim.getBattle().randomGenerator, rate, FULL_RATE, DamageHelper.TRY_RANDOM_TYPE.TRT_DODGE))
                return false;

            skill.addLog(null, $"{CommonStringTable.Dodge.format(victim.ToString(), config.templatePath)}");
            debuger.log("闪避!!!");
            BattleInfoEvent.dispatch(victim, BattleInfoType.Dodge, 0);
            StatisticsControl.addDodgeInfo(attacker, victim);
            return true;
        }

        private static bool tryEscape(AbilityContext context, ABILITY_TYPE type, int fullRate)
        {
            BattleUnit defender = context.defender!;
            int rate = defender.ability.getAbilityValue(type, 0, context.skill, autoReduce: true, context);
            if (!defender.getBattle().randomGenerator.hit(rate, fullRate))
                return false;
            BattleInfoEvent.dispatch(defender, BattleInfoType.Dodge, 0);
            return true;
        }
    }
}
