public static partial class ProtoC
{
    public partial class SkillDamage
    {
        /// <summary>The rate that stands for 100%.</summary>
        public const int FULL_RATE = 100_000;

        /// <summary>
        /// Resets the part on release, so that its next user doesn't inherit old values.
        /// </summary>
        void IClassObject.onClassObjectRelease() => clear();

        public void clear()
        {
            // The rates below go back to 100%, the amounts to 0. A new field has to be added here
            // and in copyfrom.
            attributeValue = 0;
            attributePercent = 0;
            configValue = 0;
            configPercent = 0;
            type = 0;
            damage = 0;
            blockValue = 0;
            extraMagicValue = 0;
            damageRatebyLv = 0;
            extraAttackRate = FULL_RATE;
            extraDefendRate = FULL_RATE;
            extraCriticalDamage = FULL_RATE;
            resist = 0;
            pierce = 0;
        }

        public void copyfrom(SkillDamage o)
        {
            attributeValue = o.attributeValue;
            attributePercent = o.attributePercent;
            configValue = o.configValue;
            configPercent = o.configPercent;
            type = o.type;
            // The last result is copied too, without being recalculated.
            damage = o.damage;
            blockValue = o.blockValue;
            extraMagicValue = o.extraMagicValue;
            damageRatebyLv = o.damageRatebyLv;
            extraAttackRate = o.extraAttackRate;
            extraDefendRate = o.extraDefendRate;
            extraCriticalDamage = o.extraCriticalDamage;
            resist = o.resist;
            pierce = o.pierce;
        }

        /// <summary>Calculates and stores this part's damage before defence, at least 0.</summary>
        public int getAtkDamage(SkillUseContext.SkillDamageContext damageContext)
        {
            // Values of 200 + 50 at rates of 100000 + 20000 give 250 * 120000 / 100000 = 300. The
            // casts to long keep the product from overflowing.
            long attack = ((long)attributeValue + configValue) * ((long)attributePercent + configPercent) / FULL_RATE;
            attack = attack * (extraMagicValue + FULL_RATE) / FULL_RATE;
            // These flat amounts escape the percentages above, but not the critical factor.
            long sum = attack + damageRatebyLv + damageContext.extDamage1 + damageContext.extDamage2 + damageContext.extDamage3
                + damageContext.skillEnhanceDamage;
            // A sum of 350 at 150000 gives 525, and a block of 25 leaves 500. A factor of 0, as
            // after clear, leaves no damage.
            long total = sum * damageContext.criticalDamage / FULL_RATE - blockValue;
            return damage = (int)Math.Clamp(total, 0, int.MaxValue);
        }
    }
}
