using brav.vrk.battle.logic.attribute;

public static partial class ProtoC
{
    public partial class BattleAttribute
    {
        /// <summary>By type; null for what isn't stored.</summary>
        public static readonly AttributeTraner?[] g_getFuncs = createTraners();

        /// <summary>By type; null where the stored value is the base value.</summary>
        public static readonly AttributeRefresher?[] g_refreshFuncs = createRefreshers();

        public static void registerRrfreshFunc(BATTLE_ATTRIBUTE_TYPE type, AttributeRefresher func) =>
            g_refreshFuncs[(int)type] = func;

        public static void refreshDodgeRate(AttributeControl owner, ref ushort current, ushort newValue) =>
            current = (ushort)(newValue * (ushort)owner.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.DODGE_VALUE) / 100);

        public static void refreshResist(AttributeControl owner, ref ushort current, ushort newValue) =>
            current = (ushort)owner.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.STRENGTH)
                .over(GlobalConfigReader.getInstance().hero_strangth_blockvalue);

        /// <summary>Returns 0 for an attribute that isn't stored.</summary>
        public long getValue(BATTLE_ATTRIBUTE_TYPE type) => findTraner(type)?.getValue(this) ?? 0;

        /// <summary>Has an effect on <see cref="maxHp"/> only.</summary>
        public void forceSetValue(BATTLE_ATTRIBUTE_TYPE type, long value) => findTraner(type)?.setValue(this, value);

        /// <summary>Does nothing for an attribute that isn't stored.</summary>
        public void forceSetValue(BATTLE_ATTRIBUTE_TYPE type, int value) => findTraner(type)?.setValue(this, value);

        public void forceAddValue(BATTLE_ATTRIBUTE_TYPE type, int value) =>
            forceSetValue(type, (int)getValue(type) + value);

        public void forceAddValue(BATTLE_ATTRIBUTE_TYPE type, ushort value) => forceAddValue(type, (int)value);

        /// <summary>Has an effect on <see cref="maxHp"/> only.</summary>
        public void forceAddValue(BATTLE_ATTRIBUTE_TYPE type, long value) => forceSetValue(type, getValue(type) + value);

        /// <summary>Returns the current base value. Only call it on a unit's base attributes.</summary>
        public long refresh(AttributeControl owner, BATTLE_ATTRIBUTE_TYPE type) =>
            g_refreshFuncs[(int)type]?.refresh(owner) ?? getValue(type);

        private static AttributeTraner? findTraner(BATTLE_ATTRIBUTE_TYPE type) =>
            (uint)type < (uint)g_getFuncs.Length ? g_getFuncs[(int)type] : null;

        private static AttributeTraner?[] createTraners()
        {
            var traners = new AttributeTraner?[(int)BATTLE_ATTRIBUTE_TYPE.END];
            foreach (var (marker, create) in Registrations.attributeTraners)
                traners[(int)marker.type] = create();
            return traners;
        }

        private static AttributeRefresher?[] createRefreshers()
        {
            var refreshers = new AttributeRefresher?[(int)BATTLE_ATTRIBUTE_TYPE.END];
            foreach (var (marker, create) in Registrations.attributeRefreshers)
                refreshers[(int)marker.type] = create();
            return refreshers;
        }
    }
}
