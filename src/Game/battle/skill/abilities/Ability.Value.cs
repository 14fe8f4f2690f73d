/*
 * Adds an ability's modifiers to an AbilityData that the caller supplies. getAbility turns away
 * spent abilities and ended buffs first, then checks conditions and tags, and addRows goes through
 * the rows of the requested type. Each row gives its fixed value plus shares of the attacker's and
 * defender's attributes, which need a context. A use is spent only after a row has been added.
 */
using brav.vrk.battle.logic.ability;

public static partial class ProtoC
{
    public partial class Ability
    {
        // The parameters of a row name three attributes, each followed by the percentage of it that adds to the amount.
        private const int FIRST_OF_ATTACKER = 0;
        private const int SECOND_OF_ATTACKER = 2;
        private const int OF_DEFENDER = 4;
        private const int NO_ATTRIBUTE = 255;

        /// <summary>Adds the ability's modifiers of one type to <paramref name="data"/>.</summary>
        /// <param name="autoReduce">Spends one use if a modifier applies.</param>
        /// <returns>False once the ability is spent.</returns>
        public bool getAbility(
            List<ushort>? tags, ABILITY_TYPE type, AbilityData data, Battle battle, bool autoReduce, AbilityContext? context)
        {
            // Only 0 means spent; the unlimited count of -1 passes.
            if (count == 0 || (isFromBuff && findBuff(battle) == null))
                return false;
            // Not applying now is different from being spent, so the result is true and nothing is
            // added or used up.
            if ((context != null && !checkCondition(context)) || (tags != null && !admitsTags(tags)))
                return true;

            // addRows comes first because the modifiers must be added even when autoReduce is
            // false.
            if (addRows(type, data, context) && autoReduce)
                reduce();
            // Still true when this call took the last use; the next call returns false.
            return true;
        }

        public bool hasType(ABILITY_TYPE type)
        {
            foreach (AbilityDetail row in getInfo().abilityList)
                if (row.attrType == (short)type)
                    return true;
            return false;
        }

        /// <summary>Counts a use, if uses are limited.</summary>
        internal void reduce()
        {
            if (count != NO_LIMIT)
                count--;
        }

        private bool addRows(ABILITY_TYPE type, AbilityData data, AbilityContext? context)
        {
            List<AbilityDetail> rows = getInfo().abilityList;
            var hasAdded = false;
            for (var i = 0; i < rows.Count; i++)
            {
                AbilityDetail row = rows[i];
                if (row.attrType != (short)type)
                    continue;
                // The index counts all rows, so addtion goes to the ability's first row only, and
                // is left out if that row has another type.
                int extra = i == 0 ? addtion : 0;
                data.add((ABILITY_CHANGE_TYPE)row.operateType, extra + getScaled(row, context) + row.value);
                hasAdded = true;
            }
            return hasAdded;
        }

        private static int getScaled(AbilityDetail row, AbilityContext? context) => context == null
            ? 0
            : getShare(context.attacker, row, FIRST_OF_ATTACKER)
                + getShare(context.attacker, row, SECOND_OF_ATTACKER)
                + getShare(context.defender, row, OF_DEFENDER);

        /// <summary>
        /// With first numbers 3 and 50 at place and place + 1, a value of 201 for attribute 3 gives
        /// 100: the fraction is dropped.
        /// </summary>
        private static int getShare(BattleUnit? unit, AbilityDetail row, int place)
        {
            int type = getParam(row, place, NO_ATTRIBUTE);
            return unit == null || type == NO_ATTRIBUTE
                ? 0
                : (int)(unit.attribute.getRunAttribute((BATTLE_ATTRIBUTE_TYPE)type) * getParam(row, place + 1, 0) / 100);
        }

        /// <summary>
        /// Only the first number of each list counts. A missing or empty list gives the fallback,
        /// so an attribute without a percentage adds 0.
        /// </summary>
        private static int getParam(AbilityDetail row, int place, int missing) =>
            place < row.paramList.Count && row.paramList[place].paramListItems is { Count: > 0 } numbers
                ? numbers[0]
                : missing;
    }
}
