public static partial class ProtoC
{
    /// <summary>A hero's state from battle to battle, as written by UnitBattleData with its length in front.</summary>
    [Record]
    public partial class UnitBattleDataLua
    {
        /// <summary>
        /// Counts only the bytes that follow it. UnitBattleData.dump writes 0 here and stops when
        /// the hero has no skills.
        /// </summary>
        public ushort tinybinarySize;
        /// <summary>
        /// From here on the fields match those of UnitBattleState in order and type, so a change to
        /// one has to be made in the other as well.
        /// </summary>
        public long hp;
        public ushort mp;
        public ushort hpChangedTimes;
        public byte luckyChangedTimes;
        public int averageHp;
        public ushort averageLucky;
        public ushort averageMoveSpeed;
        public ushort averagePhyMaxDamage;
        public ushort averageMagicDamage;
        public ushort averageHaste;
        public ushort maxDamage;
        public ushort averageHurt;
        public byte shadowReviveCount;
        public byte curseCount;
        public Pool<EquipedSkill> skills;
        public Pool<Skill> buffList;
        public Pool<SummonInfo> summons;
        public MagicGasControl magicGas;
        public TaoismCompassControl taoismCompass;
        public BattleDataControl battleDataControl;
        public Pool<ItemQuickUseSlot> itemQuickUseSlots;
        /// <summary>
        /// Named revive in UnitBattleState, as shields is named shield there; the positions agree.
        /// </summary>
        public ReviveControl reviveControl;
        public Pool<Shield> shields;
        public FinalSkillControl finalSkill;
        public uint guildBattleFrame;
    }
}
