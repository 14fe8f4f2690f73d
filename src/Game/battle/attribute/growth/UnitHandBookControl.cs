using brav.vrk.battle.logic.attribute;

public static partial class ProtoC
{
    /// <summary>A hero's handbook level and the attributes that it unlocks.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class UnitHandBookControl : UnitControlBase, ISaveTail
    {
        /// <summary>Rows of the attribute table, level by level.</summary>
        [NotOnWire] public readonly List<uint> unlockAttrList = [];
        [NotOnWire] public uint exp;
        [NotOnWire] public uint curLevel; // 0 until the handbook is loaded

        [NotOnWire] private UnitHandBookControlUpdater? m_unitHandBookUpdater;

        public override bool isEnabled() => getOwner().isHero();

        public override void open()
        {
            m_unitHandBookUpdater ??= new(getOwner());
            m_unitHandBookUpdater.open();
            getOwner().attribute.addUpdater(m_unitHandBookUpdater);
        }

        public override void openFromBuff() => open();

        public override void close() => reset();

        public void dumpTail(Message message)
        {
            message.pack(exp);
            message.pack(curLevel);
        }

        public void loadTail(Message message)
        {
            exp = message.takePrimitive<uint>();
            unlockUpTo(Math.Min(message.takePrimitive<uint>(), HandBookLevelReader.getInstance().getMaxLevel()));
        }

        /// <summary>Installs the server's total when the hero enters a battle.</summary>
        public void load(uint totalExp)
        {
            reset();
            addExp(totalExp);
        }

        /// <summary>The caller marks the unit's attributes dirty.</summary>
        public void addExp(uint amount)
        {
            exp += amount;
            unlockUpTo(HandBookLevelReader.getInstance().getLevelByExp(exp));
        }

        public void reset()
        {
            exp = curLevel = 0;
            unlockAttrList.Clear();
        }

        private void unlockUpTo(uint level)
        {
            while (curLevel < level)
            {
                curLevel++;
                foreach (uint attrID in HandBookLevelReader.getInstance().getItem(curLevel)?.attributes ?? [])
                    if (attrID != 0)
                        unlockAttrList.Add(attrID);
                m_unitHandBookUpdater?.setDuty();
            }
        }
    }
}
