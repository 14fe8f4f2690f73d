public static partial class ProtoC
{
    public partial class BattleAttributeChange
    {
        /// <summary>Applies the percentage and the fixed amount to a value.</summary>
        public int applyTo(int value) => value + this.value + (value * (percent * VInt.EN2)).AsInt();

        /// <summary>Finds the newest pinned value whose skill still runs. A dead unit keeps its pinned values.</summary>
        // Removes nothing: the presentation reads attributes too, even during a logic frame, and must not change the battle.
        public bool tryGetFixedValue(BattleUnit unit, out int value)
        {
            for (int i = fixedValues.Count - 1; i >= 0; i--)
            {
                BattleAttributeFixValue entry = fixedValues[i]!;
                if (!isHeld(entry, unit.getBattle()) && !unit.isDead())
                    continue;
                value = entry.fixedValue;
                return true;
            }

            value = 0;
            return false;
        }

        /// <summary>Removes the pinned values whose skills have ended.</summary>
        public void removeEndedFixedValues(Battle battle)
        {
            for (int i = fixedValues.Count - 1; i >= 0; i--)
                if (!isHeld(fixedValues[i]!, battle))
                    removeFixedValueAt(i);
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

        private static bool isHeld(BattleAttributeFixValue entry, Battle battle) =>
            battle.skillPool.findActiveObject(entry.handle) is { isForceStop: false };

        private void removeFixedValueAt(int index)
        {
            ClassObjectPool<BattleAttributeFixValue>.getInstance().release(fixedValues[index]!);
            fixedValues.RemoveAt(index);
        }
    }
}
