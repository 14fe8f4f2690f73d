public static partial class ProtoC
{
    // Several conversions from the same source are kept as one, whose ratio is the sum of theirs.
    public partial class BattleAttributeChange
    {
        /// <summary>The priority of the conversion that is being calculated; the highest value between calculations.</summary>
        internal byte priorityLimit = byte.MaxValue;

        public BattleAttributeTurnInfo? getInfo(BATTLE_ATTRIBUTE_TYPE type, int maxValue, byte priority)
        {
            foreach (BattleAttributeTurnInfo info in turnInfoList)
                if (info.type == (byte)type && info.maxValue == maxValue && info.priority == priority)
                    return info;
            return null;
        }

        /// <summary>Adds a conversion from another attribute into this one.</summary>
        /// <param name="fromValue">The source amount of the ratio, in thousandths.</param>
        /// <param name="toValue">The resulting amount of the ratio, in thousandths.</param>
        /// <param name="maxValue">The cap of the result, in thousandths; 0 for none.</param>
        public void mergeTurnInfo(BATTLE_ATTRIBUTE_TYPE type, int fromValue, int toValue, int maxValue, byte priority)
        {
            if (fromValue != 0 && toValue != 0)
                add(type, fromValue, toValue, maxValue, priority);
        }

        /// <summary>Removes a conversion that was added.</summary>
        public void reverTurntInfo(BATTLE_ATTRIBUTE_TYPE type, int fromValue, int toValue, int maxValue, byte priority)
        {
            if (fromValue == 0 || toValue == 0)
                return;
            BattleAttributeTurnInfo? info = getInfo(type, maxValue, priority);
            debuger.assert(info != null, $"revert Turn failed, turnAttrType  can not find{type}");
            info.addRatio(fromValue, -toValue);
        }

        /// <summary>Subtracts from this attribute what a conversion turns into another.</summary>
        /// <param name="maxValue">The cap of the conversion's result.</param>
        public void mergeShiftInfo(BATTLE_ATTRIBUTE_TYPE type, int fromValue, int toValue, int maxValue, byte priority)
        {
            if (fromValue != 0 && toValue != 0)
                add(type, fromValue, -fromValue, getShiftLimit(fromValue, toValue, maxValue), priority);
        }

        /// <summary>Reverts a shift.</summary>
        public void revertShiftInfo(BATTLE_ATTRIBUTE_TYPE type, int fromValue, int toValue, int maxValue, byte priority)
        {
            if (fromValue == 0 || toValue == 0)
                return;
            BattleAttributeTurnInfo? info = getInfo(type, getShiftLimit(fromValue, toValue, maxValue), priority);
            debuger.assert(info != null, $"revert Shift failed, shiftAttrType  can not find{type}");
            info.addRatio(fromValue, fromValue);
        }

        private static int getShiftLimit(int fromValue, int toValue, int maxValue) => -(fromValue * maxValue / toValue);

        private void add(BATTLE_ATTRIBUTE_TYPE type, int fromValue, int toValue, int maxValue, byte priority)
        {
            if (getInfo(type, maxValue, priority) is { } info)
            {
                info.addRatio(fromValue, toValue);
                return;
            }

            info = ClassObjectPool<BattleAttributeTurnInfo>.getInstance().get();
            info.type = (byte)type;
            info.fromValue = fromValue;
            info.toValue = toValue;
            info.maxValue = maxValue;
            info.priority = priority;
            turnInfoList.Add(info);
        }
    }

    public partial class BattleAttributeTurnInfo
    {
        /// <summary>Returns the result for an amount of the source, in thousandths.</summary>
        public long calResult(long turnValue)
        {
            long result = (toValue * 1000).over(fromValue) * turnValue;
            return maxValue switch
            {
                > 0 => Math.Min(result, maxValue),
                < 0 => Math.Max(result, maxValue),
                _ => result,
            };
        }

        internal void addRatio(int from, int to)
        {
            if (from == fromValue)
            {
                toValue += to;
                return;
            }

            int commonFrom = from * fromValue;
            int commonTo = to * fromValue + from * toValue;
            int divisor = getCommonDivisor(Math.Max(commonFrom, commonTo), Math.Min(commonFrom, commonTo));
            fromValue = commonFrom.over(divisor);
            toValue = commonTo.over(divisor);
        }

        private static int getCommonDivisor(int larger, int smaller)
        {
            while (smaller != 0)
                (larger, smaller) = (smaller, larger % smaller);
            return larger;
        }
    }
}
