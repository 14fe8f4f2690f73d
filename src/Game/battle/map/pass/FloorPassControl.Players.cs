public static partial class ProtoC
{
    // What the floor's results need to know about the players, including those who have left.
    public partial class FloorPassControl : ISaveTail
    {
        private const int MIN_HUNT_GUILD_TEAM = 2;
        private const int MIN_RAID_GUILD_TEAM = 5;

        /// <summary>Enough members of one guild have entered, and nobody else before them. Never reset.</summary>
        public bool guildTeam;

        /// <summary>In the order of entry.</summary>
        private readonly List<InstanceInfo> m_BattlePlayerDataList = [];

        /// <summary>The players whose heroes were present when the floor was passed.</summary>
        private List<int> m_passPlayerIDList = [];

        public override void close() => m_BattlePlayerDataList.Clear();

        public void addBattlePlayer(BattleUnit unit)
        {
            if (!unit.isHero())
                return;
            string guild = unit.asHero().guild.realName.ToString() ?? "";
            m_BattlePlayerDataList.Add(new InstanceInfo
            {
                data = new InstanceUserData { userID = unit.getPlayerID(), nickname = unit.asHero().charDetailData.nickname },
                guildRealName = guild,
            });
            trySetTeamState(guild);
        }

        public bool checkPass(BattleUnit? unit) => checkPassByID(unit?.getPlayerID() ?? 0);

        public bool checkPassByID(int playerID) => m_passPlayerIDList.Contains(playerID);

        /// <summary>Whether the player has entered as a member of any guild.</summary>
        public bool containGuildMember(int playerID) =>
            m_BattlePlayerDataList.Exists(player => player.data.userID == playerID && player.guildRealName != "");

        public List<InstanceUserData> getPassUserData() => m_BattlePlayerDataList.ConvertAll(static player => player.data);

        public void dumpTail(Message message)
        {
            message.pack(guildTeam);
            message.pack(m_BattlePlayerDataList);
            message.pack(m_passPlayerIDList);
        }

        public void loadTail(Message message)
        {
            message.unpack(ref guildTeam);
            message.unpackInto(m_BattlePlayerDataList);
            message.unpack(ref m_passPlayerIDList);
        }

        private void trySetTeamState(string guild)
        {
            FloorControl floor = getOwner().floor;
            int count = m_BattlePlayerDataList.Count;
            bool isLargeEnough = (floor.isHuntingLevel() && count >= MIN_HUNT_GUILD_TEAM)
                || (floor.isTeamRaid() && count >= MIN_RAID_GUILD_TEAM);
            if (isLargeEnough && guild != "" && m_BattlePlayerDataList.TrueForAll(player => player.guildRealName == guild))
                guildTeam = true;
        }

        [Record]
        public partial class InstanceInfo
        {
            public InstanceUserData data;
            public UTF8String guildRealName; // empty for none
        }
    }
}
