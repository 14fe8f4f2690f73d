using brav.vrk.battle.logic.attribute;

public static partial class ProtoC
{
    public partial class AttributeControl
    {
        /// <summary>Returns the modifiers of an attribute, creating them on first use.</summary>
        public BattleAttributeChange getChangeByType(BATTLE_ATTRIBUTE_TYPE type) =>
            attributeChangeLst[(int)type] ??= BattleAttributeChange.take();

        /// <summary>Adds an amount and a percentage to an attribute. Negated values undo the change.</summary>
        public void setAttrChange(BATTLE_ATTRIBUTE_TYPE type, int value, int percent)
        {
            BattleAttributeChange change = getChangeByType(type);
            change.value += value;
            change.percent += percent;
            if (change is { value: 0, percent: 0, fixedValues.Count: 0, turnInfoList.Count: 0 })
            {
                attributeChangeLst[(int)type] = null;
                change.release();
            }
        }

        /// <summary>Adds a conversion from one attribute into another. All values are in thousandths.</summary>
        /// <param name="maxValue">The cap of the result; 0 for none.</param>
        /// <param name="priority">A conversion sees the results of those with a lower priority.</param>
        /// <param name="isShift">The first attribute loses what is converted.</param>
        public void mergeAttrTurn(
            BATTLE_ATTRIBUTE_TYPE fromType, int fromValue, BATTLE_ATTRIBUTE_TYPE toType, int toValue, int maxValue,
            byte priority, bool isShift)
        {
            getChangeByType(toType).mergeTurnInfo(fromType, fromValue, toValue, maxValue, priority);
            if (isShift)
                getChangeByType(fromType).mergeShiftInfo(fromType, fromValue, toValue, maxValue, priority);
        }

        /// <summary>Removes a conversion that was added with the same values.</summary>
        public void revertAttrTurn(
            BATTLE_ATTRIBUTE_TYPE fromType, int fromValue, BATTLE_ATTRIBUTE_TYPE toType, int toValue, int maxValue,
            byte priority, bool isShift)
        {
            getChangeByType(toType).reverTurntInfo(fromType, fromValue, toValue, maxValue, priority);
            if (isShift)
                getChangeByType(fromType).revertShiftInfo(fromType, fromValue, toValue, maxValue, priority);
        }

        /// <summary>Holds an attribute at a value for as long as the skill runs.</summary>
        public void setAttrFixValue(BATTLE_ATTRIBUTE_TYPE type, int fixedValue, Skill skill)
        {
            BattleAttributeFixValue entry = ClassObjectPool<BattleAttributeFixValue>.getInstance().get();
            entry.handle = skill.handle;
            entry.fixedValue = fixedValue;
            getChangeByType(type).fixedValues.Add(entry);
        }

        /// <param name="fixedValue">Removes only an entry with this value; null for any.</param>
        public void removeAttrFixValue(BATTLE_ATTRIBUTE_TYPE type, Skill skill, int? fixedValue = null)
        {
            if (getOwner().getBattle().routineType == Battle.ROUTINE_TYPE.RT_LOGIC)
                attributeChangeLst[(int)type]?.removeFixedValue(skill.handle, fixedValue);
        }

        /// <summary>Adds to the base value until the next recalculation.</summary>
        public void setBaseAttribute(BATTLE_ATTRIBUTE_TYPE type, ushort value) => baseAttribute.forceAddValue(type, value);

        /// <summary>Attaches another control's updater to the unit's tree.</summary>
        public void addUpdater(BaseAttributeUpdater updater)
        {
            if (updater.getOwner().handle != getOwner().handle)
                return;
            updater.setDuty();
            m_updater.addChild(updater);
            m_duty = true;
        }

        /// <summary>Detaches all updaters.</summary>
        public void removeChilds() => m_updater.close();

        public static ushort ClampUshort(int v) => (ushort)Math.Clamp(v, 0, ushort.MaxValue);
    }
}
