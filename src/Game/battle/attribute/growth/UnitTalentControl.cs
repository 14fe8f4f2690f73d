using brav.vrk.battle.logic.attribute;

public static partial class ProtoC
{
    /// <summary>The talents that a hero has learned, and its active tree.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class UnitTalentControl : UnitControlBase, ISaveTail
    {
        [NotOnWire] private uint m_curTreeID; // 0 for none

        /// <summary>The red and blue talents of the active tree.</summary>
        [NotOnWire] private readonly List<TalentData> m_normalTalentDataList = [];

        /// <summary>The yellow talents of every tree, which always apply.</summary>
        [NotOnWire] private readonly List<TalentData> m_globalTalentDataList = [];

        [NotOnWire] private UnitTalentControlUpdater? m_unitTalentControlUpdater;

        public override bool isEnabled() => getOwner().isHero();

        public override void open()
        {
            m_unitTalentControlUpdater ??= new(getOwner());
            m_unitTalentControlUpdater.open();
            getOwner().attribute.addUpdater(m_unitTalentControlUpdater);
        }

        public override void openFromBuff() => open();

        public override void close() => reset();

        public void dumpTail(Message message)
        {
            message.pack(m_curTreeID);
            message.pack(m_normalTalentDataList);
            message.pack(m_globalTalentDataList);
        }

        public void loadTail(Message message)
        {
            message.unpack(ref m_curTreeID);
            message.unpackInto(m_normalTalentDataList);
            message.unpackInto(m_globalTalentDataList);
        }

        /// <summary>Installs the server's data when the hero enters a battle.</summary>
        /// <param name="otherGlobalList">The yellow talents of the trees that aren't active.</param>
        public void load(uint treeID, List<TalentData> currentList, List<TalentData> otherGlobalList)
        {
            m_globalTalentDataList.Clear();
            addTalentData(currentList, TALENT_TYPE.TT_YELLOW);
            addTalentData(otherGlobalList, TALENT_TYPE.TT_YELLOW);
            doUseTalentTree(treeID, currentList);
            m_unitTalentControlUpdater?.setupAllTree();
        }

        public void useTalentTree(uint treeID, List<TalentData> talentDataList)
        {
            doUseTalentTree(treeID, talentDataList);
            setAllDuty();
        }

        /// <summary>The caller marks the unit's attributes dirty.</summary>
        public void levelup(TalentData talentData)
        {
            setupTalentData(talentData);
            m_unitTalentControlUpdater?.setupAllTree();
        }

        /// <summary>Forgets all talents. The caller marks the unit's attributes dirty.</summary>
        public void reset()
        {
            m_curTreeID = 0;
            m_normalTalentDataList.Clear();
            m_globalTalentDataList.Clear();
            m_unitTalentControlUpdater?.setupAllTree();
        }

        public void setAllDuty()
        {
            getOwner().attribute.setDuty();
            m_unitTalentControlUpdater?.setupAllTree();
        }

        public uint getActiveTreeID() => m_curTreeID;

        /// <summary>Returns 0 for a talent that isn't learned, and the highest level for one above it.</summary>
        public byte getTalentLevel(uint treeID, uint talentID) =>
            Math.Min(getTalentData(treeID, talentID)?.level ?? 0, TalentInfoReader.getInstance().getMaxLevel(talentID));

        public List<TalentData> getAttrListByTalentType(TALENT_TYPE talentType) =>
            talentType == TALENT_TYPE.TT_YELLOW ? m_globalTalentDataList : m_normalTalentDataList;

        public TalentData? getTalentData(uint treeID, uint talentID)
        {
            if (getTalentType(talentID) is { } type)
                foreach (TalentData talent in getAttrListByTalentType(type))
                    if (talent.treeID == treeID && talent.talentID == talentID)
                        return talent;
            return null;
        }

        private static TALENT_TYPE? getTalentType(uint talentID) =>
            (TALENT_TYPE?)TalentInfoReader.getInstance().getItem(talentID)?.type;

        private void doUseTalentTree(uint treeID, List<TalentData> talentDataList)
        {
            m_curTreeID = treeID;
            m_normalTalentDataList.Clear();
            addTalentData(talentDataList, TALENT_TYPE.TT_BLUE);
            addTalentData(talentDataList, TALENT_TYPE.TT_RED);
        }

        private void addTalentData(List<TalentData> talentDataList, TALENT_TYPE talentType)
        {
            foreach (TalentData talent in talentDataList)
                if (getTalentType(talent.talentID) == talentType)
                    setupTalentData(talent);
        }

        /// <summary>Ignores a talent that the table doesn't have.</summary>
        private void setupTalentData(TalentData talent)
        {
            if (getTalentData(talent.treeID, talent.talentID) is { } learned)
                learned.level = talent.level;
            else if (getTalentType(talent.talentID) is { } type)
                getAttrListByTalentType(type).Add(ProtoTypeClone(talent));
        }
    }
}
