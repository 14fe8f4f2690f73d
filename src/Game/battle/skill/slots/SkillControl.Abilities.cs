using brav.vrk.battle.logic.skill.etc;
using static ProtoC.ABILITY_TYPE;

public static partial class ProtoC
{
    // The abilities that react when a skill's mana has been paid. The order of their random draws matters.
    public partial class SkillControl
    {
        private static readonly ABILITY_TYPE[] g_hitAbilities = [AT_NORMAL_SKILL_HIT, AT_SKILL_HIT, AT_BLESSING, AT_QIDING];

        public void triggerAbility(Skill skill, SkillUseContext context)
        {
            BattleUnit owner = getOwner();
            triggerAbility(owner, skill, AT_KNIFE_LIGHT, context);
            triggerAbility(owner, skill, AT_LIGHTNING_CHAIN, context);
            if (owner.ability.findAbilityByType(AT_SHADOW_WIND, autoReduce: true, skill) is { } shadowWind)
                useSelfCombine(shadowWind.getInfo().useSkillCombine, getAbilityScriptLevel());

            int sparkleID = owner.ability.getAbilityValue(AT_SPARKLE, 0, skill, autoReduce: true, context: null);
            if (sparkleID != 0 && !tryAddSparkle(skill, (uint)sparkleID))
                return;

            foreach (ABILITY_TYPE type in g_hitAbilities)
                if (owner.ability.findAbilityByType(type, autoReduce: false, skill)?.getInfo() is { } info && roll(owner, skill, type))
                    useSelfCombine(info.useSkillCombine, level: 1);
        }

        /// <summary>Starts the script of an ability with the chance that is its value.</summary>
        public void triggerAbility(BattleUnit unit, Skill skill, ABILITY_TYPE type, SkillUseContext context)
        {
            if (unit.ability.findAbilityByType(type, autoReduce: false, skill: null)?.getInfo() is { } info && roll(unit, skill, type))
                useSkillCombine(info.useSkillCombine, context, currentSkill: null, unit.skill.getAbilityScriptLevel());
        }

        private static bool roll(BattleUnit unit, Skill skill, ABILITY_TYPE type) =>
            unit.ability.getAbilityValue(type, 0, skill, autoReduce: true, context: null)
            >= unit.getBattle().randomGenerator.getNextRandomNumber(1, 100);

        /// <summary>Adds the buff that a parameter row describes: its first list holds the buff, its second the layers.</summary>
        /// <returns>False if the row or the buff doesn't exist.</returns>
        private bool tryAddSparkle(Skill skill, uint paramID)
        {
            if (SkillParamReader.getInstance().getItem(paramID) is not { } param
                || BuffReader.getInstance().getItem((uint)param.getValue(list: 0, index: 0)) is not { } buff)
                return false;

            using var _ = Pooled.take(out SkillUseContext context);
            context.setSelf(getOwner(), getOwner());
            getOwner().buff.tryAdd((int)buff.id, level: 1, param.endTime, context, SkillReader.getInstance().getSkillInfoByBuff(buff),
                buffLayerCount: param.getValue(list: 1, index: 0), skill.originID, resetTime: true);
            return true;
        }
    }
}
