using brav.vrk.battle.logic;

public static partial class ProtoC
{
    // A team goes to the next floor together, once all of its heroes are ready.
    public partial class UnitExitControl : ISaveTail
    {
        /// <summary>The hero's deepest floor by difficulty.</summary>
        private readonly List<MaxFloorData> m_maxFloorDatas = [];

        public override void open() => prepareExit = 0;

        public override void close() => m_maxFloorDatas.Clear();

        public void dumpTail(Message message) => message.pack(m_maxFloorDatas);

        public void loadTail(Message message) => message.unpackInto(m_maxFloorDatas);

        /// <summary>The hero wants to go on to the next floor. It may ask again, because an earlier request may have been lost.</summary>
        public void setPrepareExit()
        {
            prepareExit = 1;
            UnitTeamControl team = getOwner().asHero().team;
            TeamPrepareExitStatus status = team.getTeamPrepareExitStatus();
            debuger.log("{0}", status.ToString());
            if (status.hasUnprepared || status.hasDeadTeammate)
                return;
            team.addGoTogetherInviteToTeammates();
            team.executeGoNextAction();
        }

        public void cancelPrepareExit() => prepareExit = 0;

        public bool isPrepareExit() => prepareExit != 0;

        public void setMaxFloor(List<MaxFloorData> floors)
        {
            m_maxFloorDatas.Clear();
            m_maxFloorDatas.AddRange(floors);
        }

        /// <summary>Whether the hero has been on a floor, on any difficulty.</summary>
        public bool hasReached(int floor)
        {
            foreach (MaxFloorData deepest in m_maxFloorDatas)
                if (deepest.floor >= floor)
                    return true;
            return false;
        }

        /// <summary>Whether the hero has been deeper than a floor.</summary>
        public bool checkMaxFloor(byte difficulty, int floor)
        {
            foreach (MaxFloorData deepest in m_maxFloorDatas)
                if (deepest.type == difficulty)
                    return floor < deepest.floor;
            return false;
        }
    }
}
