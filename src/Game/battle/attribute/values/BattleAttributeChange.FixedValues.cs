public static partial class ProtoC
{
    public partial class BattleAttributeChange
    {
        /// <summary>Applies the percentage and the fixed amount to a value.</summary>
        public int applyTo(int value) => value + this.value + (value * (percent * VInt.EN2)).AsInt();

        /// <summary>Finds the newest pinned value whose skill still runs. A dead unit keeps its pinned values.</summary>
        public bool tryGetFixedValue(BattleUnit unit, out int value)
        {
            Battle battle = unit.getBattle();
            for (int i = fixedValues.Count - 1; i >= 0; i--)
            {
                BattleAttributeFixValue entry = fixedValues[i]!;
                if (battle.skillPool.findActiveObject(entry.handle) is { isForceStop: false } || unit.isDead())
                {
                    value = entry.fixedValue;
                    return true;
                }
                if (battle.routineType == Battle.ROUTINE_TYPE.RT_LOGIC) // the presentation must not change the battle
                    removeFixedValueAt(i);
            }

            value = 0;
            return false;
        }

        /// <summary>Removes the newest value that a skill has pinned.</summary>
        public void removeFixedValue(Handle skill, int? value)
        {
            for (int i = fixedValues.Count - 1; i >= 0; i--)
            {
                if (fixedValues[i]!.handle != skill || (value != null && fixedValues[i]!.fixedValue != value))
                    continue;
                removeFixedValueAt(i);
                return;
            }
        }

        /// <summary>Returns an empty change from the pool.</summary>
        public static BattleAttributeChange take()
        {
            BattleAttributeChange change = ClassObjectPool<BattleAttributeChange>.getInstance().get();
            change.fixedValues ??= new();
            change.turnInfoList ??= [];
            return change;
        }

        /// <summary>Returns the change, its fixed values and its conversions to their pools.</summary>
        public void release()
        {
            value = 0;
            percent = 0;
            for (var i = 0; i < fixedValues.Count; i++)
                ClassObjectPool<BattleAttributeFixValue>.getInstance().release(fixedValues[i]!);
            fixedValues.Clear();
            foreach (BattleAttributeTurnInfo info in turnInfoList)
                ClassObjectPool<BattleAttributeTurnInfo>.getInstance().release(info);
            turnInfoList.Clear();
            ClassObjectPool<BattleAttributeChange>.getInstance().release(this);
        }

        private void removeFixedValueAt(int index)
        {
            ClassObjectPool<BattleAttributeFixValue>.getInstance().release(fixedValues[index]!);
            fixedValues.RemoveAt(index);
        }
    }
}
