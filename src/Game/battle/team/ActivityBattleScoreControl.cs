public static partial class ProtoC
{
    /// <summary>Ranks the heroes by score while the floor is played, and freezes the ranking when it is passed.</summary>
    [RegisterControl(typeof(Battle), LateRoutine = true)]
    public partial class ActivityBattleScoreControl : BattleControlBase, ISaveTail
    {
        /// <summary>The best first.</summary>
        private readonly List<UnitScoreData> m_unitScoreDataList = [];

        public override void onOwnerDataPrepared() => calcScore();

        public override void lateRoutine(int deltaTime)
        {
            // The kill that passes the floor scores in the frame of the pass.
            if (!getOwner().floor.isPassed || getOwner().floor.passedFrame == getOwner().frame.currentFrame)
                calcScore();
        }

        public override void close() => resetList();

        public int getCount() => m_unitScoreDataList.Count;

        public UnitScoreData getData(int index) => m_unitScoreDataList[index];

        /// <summary>Returns the unit's place, counted from 1, or 0 if it isn't ranked.</summary>
        public int getRank(Handle unit)
        {
            for (var i = 0; i < m_unitScoreDataList.Count; i++)
                if (m_unitScoreDataList[i].handle == unit)
                    return i + 1;
            return 0;
        }

        public void calcScore()
        {
            resetList();
            foreach (BattleUnit unit in getOwner().unitPool)
                if (unit.isHero())
                    m_unitScoreDataList.Add(new UnitScoreData(unit));
            m_unitScoreDataList.Sort(UnitScoreData.compare);
        }

        public void resetList() => m_unitScoreDataList.Clear();

        public void dumpTail(Message message) => message.pack(m_unitScoreDataList);

        public void loadTail(Message message) => message.unpackInto(m_unitScoreDataList);
    }

    /// <summary>A hero's line in the ranking.</summary>
    [Record]
    public partial struct UnitScoreData
    {
        public Handle handle;
        public UTF8String name;
        public int score;
        public int playerID;
        public bool hasLeft;

        public UnitScoreData(BattleUnit hero)
        {
            handle = hero.handle;
            name = hero.asHero().charDetailData.nickname;
            score = hero.statistics.score;
            playerID = hero.getPlayerID();
            hasLeft = hero.getBattle().playerControl.getPlayerDataByHandle(hero.handle) == null;
        }

        /// <summary>
        /// Higher scores first, but those who have left come last, or nobody would get the first prize. Ties go by player id, so that every
        /// peer gets the same order.
        /// </summary>
        public static int compare(UnitScoreData a, UnitScoreData b) =>
            (a.hasLeft, b.score, a.playerID, a.handle.handle).CompareTo((b.hasLeft, a.score, b.playerID, b.handle.handle));
    }
}
