public static partial class ProtoC
{
    /// <summary>What a hero takes along from battle to battle.</summary>
    [Record]
    public partial class UnitBattleState
    {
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
        public Pool<EquipedSkill> skills = new();
        public Pool<Skill> buffList = new();
        public Pool<SummonInfo> summons = new();
        public MagicGasControl magicGas;
        public TaoismCompassControl taoismCompass;
        public BattleDataControl battleDataControl;
        public Pool<ItemQuickUseSlot> itemQuickUseSlots = new();
        public ReviveControl revive;
        public Pool<Shield> shield = new();
        public FinalSkillControl finalSkill;
        public uint guildBattleFrame;
    }

    /// <summary>The carried state with a length prefix. Without any skills, only a length of 0 is written.</summary>
    [Record]
    public partial class UnitBattleData : UnitBattleState
    {
        [NotOnWire] public ushort length;
        [NotOnWire] public byte reviveCount;

        public override void dump(Message message)
        {
            if (skills.Count == 0)
            {
                length = 0;
                message.pack(length);
                return;
            }

            var pool = ClassObjectPool<Message>.getInstance();
            var body = pool.get().ID(0);
            base.dump(body);
            length = (ushort)(body.getSize() - Types.NETWORK_MSG_HEADER);
            message.pack(length);
            message.writeData(body.getCacheData(out var start), start + Types.NETWORK_MSG_HEADER, length);
            pool.release(body);
        }

        /// <summary>
        /// A state that can't be read counts as none. It is reported by the hero's own player, and must not end the battle
        /// for everybody else on the floor.
        /// </summary>
        public override void load(Message message)
        {
            message.unpack(ref length);
            if (length == 0)
            {
                clear();
                return;
            }

            // Counts in the body always take one byte, whatever the outer message uses.
            var bytes = message.readData(length, out var start);
            var pool = ClassObjectPool<Message>.getInstance();
            var body = pool.get().ID(0);
            body.writeData(bytes, start, length);
            try
            {
                base.load(body);
            }
            catch (Exception failure) when (failure is not OutOfMemoryException)
            {
                debuger.error("A hero's carried state can't be read: {0}", failure.Message);
                clear();
            }
            pool.release(body);
        }

        public void clear()
        {
            length = 0;
            hp = 0;
            mp = 0;
            hpChangedTimes = 0;
            luckyChangedTimes = 0;
            averageHp = 0;
            averageLucky = 0;
            averageMoveSpeed = 0;
            averagePhyMaxDamage = 0;
            averageMagicDamage = 0;
            averageHaste = 0;
            maxDamage = 0;
            averageHurt = 0;
            shadowReviveCount = 0;
            curseCount = 0;
            skills.Clear();
            buffList.Clear();
            summons.Clear();
            itemQuickUseSlots.Clear();
            shield.Clear();
        }
    }
}
