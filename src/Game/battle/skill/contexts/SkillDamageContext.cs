public static partial class ProtoC
{
    public partial class SkillUseContext
    {
        /// <summary>The state of one hit while its damage is calculated.</summary>
        public sealed class SkillDamageContext : IClassObject
        {
            private const int NOT_FORCED = -1;

            /// <summary>The part that is being filled.</summary>
            public readonly SkillDamage currentDamage = new();

            /// <summary>The finished parts.</summary>
            public readonly Pool<SkillDamage> damages = new();

            public CRITICALSTATE_TYPE isCritical;
            public bool isResist;
            public int criticalRate;

            /// <summary>The damage factor in 1/100000. It applies to non-critical hits too, as 100%.</summary>
            public int criticalDamage;

            public int subCrticalDmg;
            public bool isBlock;
            public int extDamage1;
            public int extDamage2;
            public int extDamage3;

            /// <summary>Assigned for each hit, so <see cref="clear"/> doesn't reset it.</summary>
            public int skillEnhanceDamage;

            /// <summary>Overrides the sum of the parts, unless it is -1.</summary>
            public int forceDamageValue;

            public int fixedValues;
            public int breakShield;
            public int finalDamagePercent;
            public int finalDamageNumber;
            public DAMAGE_LOGIC_TYPE damageLogicType;

            public SkillDamageContext() => clear();

            void IClassObject.onClassObjectRelease() => clear();

            public void clear()
            {
                currentDamage.clear();
                for (var i = 0; i < damages.Count; i++)
                    if (damages[i] is { } damage)
                        ClassObjectPool<SkillDamage>.getInstance().release(damage);
                damages.Clear();
                isCritical = CRITICALSTATE_TYPE.CST_NOTSET;
                isResist = false;
                criticalRate = 0;
                criticalDamage = 0;
                subCrticalDmg = 0;
                isBlock = false;
                extDamage1 = 0;
                extDamage2 = 0;
                extDamage3 = 0;
                forceDamageValue = NOT_FORCED;
                fixedValues = 0;
                breakShield = 0;
                finalDamagePercent = 0;
                finalDamageNumber = 0;
                damageLogicType = DAMAGE_LOGIC_TYPE.DLT_WEAPON;
            }

            public int getTotalAtkDamage(Skill skill)
            {
                if (forceDamageValue != NOT_FORCED)
                    return forceDamageValue;

                var total = 0;
                for (var i = 0; i < damages.Count; i++)
                    total += damages[i]?.getAtkDamage(this) ?? 0;
                return total;
            }

            public void forceSetDamage(int damage) => forceDamageValue = damage;

            /// <summary>The type of the first part.</summary>
            public int getDamageType() => damages.Count > 0 ? damages[0]?.type ?? 0 : 0;
        }
    }
}
