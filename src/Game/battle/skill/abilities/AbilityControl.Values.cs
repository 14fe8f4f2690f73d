using brav.vrk.battle.logic.ability;

public static partial class ProtoC
{
    // Applies all abilities to a value. They are applied by descending priority, so a forced value of the lowest
    // priority wins.
    public partial class AbilityControl
    {
        /// <summary>False for queries from the presentation, which must not change the battle.</summary>
        private bool canChange => getOwner().getBattle().routineType == Battle.ROUTINE_TYPE.RT_LOGIC;

        /// <param name="skill">Only abilities that work for this skill count.</param>
        /// <param name="autoReduce">Spends one use of each limited ability that applies.</param>
        public int getAbilityValue(ABILITY_TYPE type, int defaultValue, Skill? skill, bool autoReduce, AbilityContext? context)
        {
            Ability.AbilityData data = takeData();
            gather(type, data, skill, getOriginTags(skill), autoReduce, context);
            return release(data, defaultValue);
        }

        /// <summary>The variant for a skill that isn't running, which ignores skill limits.</summary>
        public int getAbilityValueWoLimit(
            ABILITY_TYPE type, int defaultValue, SkillInfo? skillInfo, bool autoReduce, AbilityContext? context)
        {
            Ability.AbilityData data = takeData();
            gather(type, data, skill: null, skillInfo?.skillTagList, autoReduce, context);
            return release(data, defaultValue);
        }

        /// <summary>Adds the modifiers to those already collected for the same damage.</summary>
        public void getAbilityValueForDamage(
            ABILITY_TYPE type, Ability.AbilityData data, Skill? skill, bool autoReduce, AbilityContext? context)
        {
            Ability.AbilityData own = takeData();
            gather(type, own, skill, getOriginTags(skill), autoReduce, context);
            if (own.isForce)
            {
                data.isForce = true;
                data.force = own.force;
            }
            else
            {
                data.percent += own.percent;
                data.number += own.number;
            }
            ClassObjectPool<Ability.AbilityData>.getInstance().release(own);
        }

        private void gather(
            ABILITY_TYPE type, Ability.AbilityData data, Skill? skill, List<ushort>? tags, bool autoReduce, AbilityContext? context)
        {
            Battle battle = getOwner().getBattle();
            for (var i = 0; i < ability.Count; i++)
            {
                if (!ability[i].checkSkillLimit(skill)
                    || ability[i].getAbility(tags, type, data, battle, autoReduce && canChange, context))
                    continue;
                if (canChange)
                    removeAt(i--);
            }
        }

        private static List<ushort>? getOriginTags(Skill? skill) => skill?.getOriginInfo()?.getInfo().skillTagList;

        private static Ability.AbilityData takeData()
        {
            Ability.AbilityData data = ClassObjectPool<Ability.AbilityData>.getInstance().get();
            data.reset();
            return data;
        }

        private static int release(Ability.AbilityData data, int defaultValue)
        {
            int value = data.getValue(defaultValue);
            ClassObjectPool<Ability.AbilityData>.getInstance().release(data);
            return value;
        }
    }
}
