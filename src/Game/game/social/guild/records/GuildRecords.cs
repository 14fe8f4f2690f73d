public static partial class ProtoC
{
    /// <summary>A guild member or applicant.</summary>
    [Record]
    public partial class GuidUserData
    {
        public int userID;
        public UTF8String nickname;
        public ushort level;
        /// <summary>
        /// May be empty, in which case MemberData.shownName falls back to the nickname.
        /// </summary>
        public UTF8String remarks;
    }

    [Record]
    public partial class MemberData
    {
        public GuidUserData data;
        public byte position; // POSITION_TYPE
        public uint contribution;
        public int joinTime;
        public int donateTime;
        public int dayContribution;
        public int weekContribution;
        public bool online;
        /// <summary>
        /// Means something only while online is true: an offline member with state 0 isn't in the
        /// camp, which is why isInCamp tests both.
        /// </summary>
        public byte state; // 0 in the camp
    }

    [Record]
    public partial class GuildData
    {
        public UTF8String name;
        public UTF8String realName; // as shown
        public UTF8String declaration;
        public ushort level;
        public uint members;
        public int contribution;
        public byte icon;
        public UTF8String ownerName;
        public int dayContribution;
    }

    [Record]
    public partial class GuildDetailData
    {
        /// <summary>
        /// Created empty, without texts; GuildDetailData.reset fills the name, declaration and
        /// owner with empty strings.
        /// </summary>
        public GuildData data = new();
        public UTF8String notice;
        public int gcash;
        /// <summary>
        /// GuildDetailData.reset clears this list in place, but copyfrom puts a new list here, so a
        /// reference kept from before a copy no longer follows the guild.
        /// </summary>
        public List<GuildDevelopmentData> development = [];
        public List<GuildSkillsData> skills = [];
    }

    [Record]
    public partial class GuildDevelopmentData
    {
        public byte type; // DEVELOPMENT_TYPE
        /// <summary>
        /// Already the new level while an upgrade runs. With level 3 and upgradeTime 1000,
        /// getLevelAt gives 2 at time 999 and 3 at time 1000. It never goes below 1 during an
        /// upgrade, so a building on its way to level 1 counts as level 1.
        /// </summary>
        public int level;
        /// <summary>
        /// A time that has passed means that no upgrade is running, so it needn't be reset
        /// afterwards.
        /// </summary>
        public int upgradeTime; // when the running upgrade ends
    }

    [Record]
    public partial class GuildSkill
    {
        /// <summary>
        /// GuildDetailData.skills holds GuildSkillsData, a separate type with the same two values,
        /// so one can't be passed for the other.
        /// </summary>
        public byte index;
        public byte level;
    }

    [Record]
    public partial class GuildSkillsData
    {
        public byte skillIndex;
        public byte level;
    }

    /// <summary>An entry of the guild's news.</summary>
    [Record]
    public partial class DynamicData
    {
        /// <summary>
        /// A DYNAMIC_TYPE value, which also selects the GuildNewsInfo row with the text.
        /// </summary>
        public byte type;
        public UTF8String param;
        public int time;
    }

    [Record]
    public partial class GuildRankData
    {
        public UTF8String guildName;
        public ushort rank;
        public int contribution;
        public UTF8String ownerName;
        public int level;
        public byte icon;
    }

    [Record]
    public partial class GuildScoreData
    {
        public int score;
        public UTF8String guildName;
        public byte icon;
    }

    [Record]
    public partial class PresonScoreData
    {
        public int userID;
        public UTF8String nickname;
        public int score;
        public UTF8String guildName;
    }

    /// <summary>A guild team's pass of a raid.</summary>
    [Record]
    public partial class RaidRankData
    {
        public int raidID;
        public int usedTime;
        public int sendTime;
        public List<InstanceUserData> userList;
        public UTF8String guildName;
        public UTF8String guildRealName;
        public int world;
        public byte guildIcon;
    }
}
