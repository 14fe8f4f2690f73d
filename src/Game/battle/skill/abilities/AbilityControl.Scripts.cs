using brav.vrk.battle.logic.ability;

public static partial class ProtoC
{
    // Abilities can run a script when something happens to the unit. Several with the same script add up their chances.
    public partial class AbilityControl
    {
        private const int FULL_RATE = 100;
        private const int FRAMES_PER_SECOND = 16;

        /// <summary>The result of the last query: the chance of each script, in the order of the abilities.</summary>
        private static readonly OrderedDictionary<string, int> g_mapResult = [];

        /// <summary>Returns the chance of each script in percent. The next call reuses the map.</summary>
        public OrderedDictionary<string, int> getAbilityGroupByCombine(
            SkillInfo? skillInfo, ABILITY_TYPE type, AbilityContext? abilityContext)
        {
            g_mapResult.Clear();
            for (var i = 0; i < ability.Count; i++)
            {
                Ability.AbilityData data = takeData();
                ability[i].getAbility(skillInfo?.skillTagList, type, data, getOwner().getBattle(), autoReduce: false, abilityContext);
                int rate = release(data, defaultValue: 0);
                if (rate == 0 || ability[i].count == 0)
                    continue;
                string path = ability[i].getInfo().useSkillCombine;
                g_mapResult[path] = g_mapResult.GetValueOrDefault(path) + rate;
            }
            return g_mapResult;
        }

        /// <summary>Rolls the chance of each script of a type and starts those that succeed.</summary>
        public void tryUseSkillCombinByAbility(
            SkillInfo? skillInfo, ABILITY_TYPE ablityType, AbilityContext? abilityContext, SkillUseContext? skillContext)
        {
            if (getAbilityGroupByCombine(skillInfo, ablityType, abilityContext).Count == 0)
                return;

            // Copied, because a script can run another query.
            OrderedDictionary<string, int> rates = ClassObjectPool<OrderedDictionary<string, int>>.getInstance().get();
            rates.Clear();
            foreach ((string path, int rate) in g_mapResult)
                rates.Add(path, rate);
            foreach ((string path, int rate) in rates)
                if (roll(rate + (abilityContext?.rateUpValue ?? 0)))
                    useScript(path, skillInfo, abilityContext, skillContext);
            ClassObjectPool<OrderedDictionary<string, int>>.getInstance().release(rates);
        }

        /// <summary>Spends a use of every ability with the script. A spent one stays at 0, because -1 means unlimited.</summary>
        public void recountByCombine(string templatePath)
        {
            for (int i = ability.Count - 1; i >= 0; i--)
                if (ability[i].getInfo().useSkillCombine == templatePath && ability[i].count > 0)
                    ability[i].count--;
        }

        private bool roll(int rate) => rate >= FULL_RATE || getOwner().getBattle().randomGenerator.hit(rate, FULL_RATE);

        private void useScript(string path, SkillInfo? skillInfo, AbilityContext? abilityContext, SkillUseContext? skillContext)
        {
            BattleUnit owner = getOwner();
            using var _ = Pooled.take(out SkillUseContext context);
            context.setSelf(owner, owner);
            if (skillContext != null)
                copyCause(context, skillContext);
            if (abilityContext != null)
                aim(context, abilityContext);
            if (abilityContext is { lateRountineTime: not 0 })
                useScriptLater(path, context, abilityContext.lateRountineTime * FRAMES_PER_SECOND / 1000);

            Skill? script = owner.skill.useSkillCombine(path, context, null, owner.skill.getAbilityScriptLevel());
            if (skillInfo != null)
                script?.addLog(null, $"called by skill id = {skillInfo.id}");
            recountByCombine(path);
        }

        private static void copyCause(SkillUseContext context, SkillUseContext cause)
        {
            context.trigger = cause.trigger;
            context.damage = cause.damage;
            context.damageContext = cause.damageContext;
            context.damageInfo = cause.damageInfo;
            context.damageRate = cause.damageRate;
            context.breakSheild = cause.breakSheild;
            if ((SKILL_CAST_TYPE)cause.type == SKILL_CAST_TYPE.SCT_POSITION)
                context.type = context.body.setPosition(cause.body.SKillCastPosition.position);
        }

        /// <summary>Aims the script at the owner's opponent.</summary>
        private void aim(SkillUseContext context, AbilityContext situation)
        {
            BattleUnit owner = getOwner();
            BattleUnit? other = situation.attacker == owner ? situation.defender
                : situation.defender == owner ? situation.attacker
                : null;
            if (other != null)
                context.setTarget(owner, other, owner);
        }

        private void useScriptLater(string path, SkillUseContext context, int frames)
        {
            using var _ = Pooled.take(out ActionUseContext request);
            request.setLateUseCombine(getOwner(), path, context, frames);
            getOwner().action.getActionByType(UNIT_ACTION_TYPE.UAT_LATE_USE_COMBINE).storeAction(request);
        }
    }
}
