public static partial class ProtoC
{
    /// <summary>A value for each attribute that is stored, in the order of their types.</summary>
    [Record]
    public partial class BattleAttribute
    {
        /// <summary>
        /// Each value is reached by type through g_getFuncs. For a type without an entry there,
        /// getValue returns 0 and forceSetValue does nothing.
        /// </summary>
        public int strength;
        public int legerity;
        public int intellect;
        public int physique;
        public int physicalMinDmg;
        public int physicalMaxDmg;
        public int flameMinDmg;
        public int flameMaxDmg;
        public int freezeMinDmg;
        public int freezeMaxDmg;
        public int flashMinDmg;
        public int flashMaxDmg;
        public int lightMinDmg;
        public int lightMaxDmg;
        public int darkMinDmg;
        public int darkMaxDmg;
        /// <summary>
        /// The computed value may stay below zero, as listed in BattleAttributeAllowNegative. The
        /// same holds for magicDmg, the five elemental increases, visionRange, extraHp and lucky.
        /// </summary>
        public int attackSpeedIncrease;
        public int attackSpeed;
        public int critValue;
        public int critRate;
        public int critDmage;
        public int areaDmg;
        public int defenseIgnore;
        public int magicDmg;
        public int flameDmgIncrease;
        public int freezeDmgIncrease;
        public int flashDmgIncrease;
        public int lightDmgIncrease;
        public int darkDmgIncrease;
        public int skillCastSpeedIncrease;
        public int flamePierce;
        public int freezePierce;
        public int flashPierce;
        public int lightPierce;
        public int darkPierce;
        public int armor;
        public int resistRate;
        public int resistValue;
        /// <summary>
        /// refreshDodgeRate multiplies its new value by the run value of DODGE_VALUE and divides by
        /// 100 in whole numbers: 50 with 30 gives 15, and 5 with 30 gives 1.
        /// </summary>
        public int dodgeValue;
        public int dodgeRate;
        /// <summary>
        /// The resists put flash last, after dark, while the damage, increase and pierce groups put
        /// it third. An offset within one group therefore doesn't carry over to this one.
        /// </summary>
        public int flameResist;
        public int freezeResist;
        public int lightResist;
        public int darkResist;
        public int flashResist;
        public int critResist;
        public int controlResist;
        public int shortRangeDmgResist;
        public int longRangeDmgResist;
        public int eliteRangeDmgResist;
        public int damageResist;
        public int moveSpeed;
        public int visionRange;
        public int extraHp;
        public int extraMp;
        public int extraMoney;
        public int extraExp;
        public int lucky;
        public int cooldownDecrease;
        /// <summary>
        /// The only long among these values, so change it through the long overloads. The int
        /// overload of forceAddValue casts the current value to int before it adds.
        /// </summary>
        public long maxHp;
        public int maxMp;
        public int physicalMinDmg2;
        public int physicalMaxDmg2;
        public int attackSpeed2;
        public int rigidTime;
        public int resistAngle;
        public int manaShield;
        public int manaShieldRatio;
        public int lowestHp;
        public int gainExp;
        public int gainGCash;
        public int haste;
        public int rotateSpeed;
        public int stealth;
        public int toughValue;
        public int toughRate;
        public int minHpPer;
        public int lifeSteal;
        public int lifeStealTransRate;
        public int faith;
    }
}
