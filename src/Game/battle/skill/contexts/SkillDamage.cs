public static partial class ProtoC
{
    /// <summary>One part of a hit: the damage of one type, before the victim's defence.</summary>
    [Record]
    public partial class SkillDamage : IClassObject
    {
        public int attributeValue;
        public int attributePercent;
        public int configValue;
        public int configPercent;
        public byte type; // SKILL_DAMAGE_TYPE
        public int damage; // the last calculated result
        public int blockValue;
        public int extraMagicValue;
        public int damageRatebyLv;
        public int extraAttackRate;
        public int extraDefendRate;
        public int extraCriticalDamage;
        public int resist;
        public int pierce;
    }

    public enum SKILL_DAMAGE_TYPE : byte
    {
        SDT_PHYSICAL,
        SDT_FLAME,
        SDT_FREEZE,
        SDT_FLASH,
        SDT_LIGHT,
        SDT_DARK,
        SDT_COUNT,
    }

    /// <summary>The parts of a damage that templates can change.</summary>
    public enum SKILL_DAMAGE_CONTEXT_TYPE : byte
    {
        SDCT_ATTR,
        SDCT_PER,
        SDCT_CONFATTR,
        SDCT_CONFPER,
        SDCT_EXTRA_ATTACK,
        SDCT_EXTRA_DEFEND,
        SDCT_EXTRA_CRITICAL_DAMAGE,
        SDCT_RESIST,
        SDCT_PIECE,
        SDCT_EXTRA_MAGIC_INCREASE,
    }
}
