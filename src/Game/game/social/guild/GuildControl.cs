using brav.conf;
using brav.vrk.account;
using static ProtoC.POSITION_TYPE;

namespace brav.vrk.guild;

/// <summary>The account's copy of the server's guild state. Only answers and notices of the server change it.</summary>
public sealed partial class GuildControl(Account account)
{
    public const int NO_POSITION = -1;
    public const int NO_LIMIT = -1;

    /// <summary>The guilds that are offered for joining.</summary>
    public readonly List<GuildData> guildInfoList = [];

    /// <summary>Sorted by position, the president first.</summary>
    public readonly List<MemberData> memberInfoList = [];

    public readonly SelfGuildData selfInfo = new();

    /// <summary>The applicants to the player's guild.</summary>
    public readonly List<GuidUserData> initiationList = [];

    /// <summary>Newest first.</summary>
    public readonly List<DynamicData> newsList = [];

    /// <summary>The president's nickname; null until the members have been loaded.</summary>
    public string? hostName;

    /// <summary>The player's own guild coins.</summary>
    public int guildCash;

    /// <summary>When the player last left a guild; 0 for never.</summary>
    public int leaveGuildTime;

    private readonly HashSet<string> m_joinList = [];
    private int m_guildForbidSpeakTime = -1;

    private GuildDetailData mainInfo => selfInfo.mainInfo;

    /// <summary>Returns how many members can hold a position, or <see cref="NO_LIMIT"/>.</summary>
    public static int getPositionLimitCount(int position) => position switch
    {
        (int)PT_PRESIDENT => 1,
        (int)PT_ACTING_PRESIDENT => 2,
        (int)PT_ADMIN => 3,
        (int)PT_RECRUITER => 5,
        _ => NO_LIMIT,
    };

    public bool checkHaveMyGuild() => GMConfig.Instance.showGuilde() && mainInfo.getGuildRealName() != "";

    public bool checkLevelCondition() => account.getHighestLevel() >= GlobalConfigReader.getInstance().guild_system_level_condition;

    public int getPosition() => selfInfo.getPosition();

    public bool isPresident() => getPosition() == (int)PT_PRESIDENT;

    public bool isNewcomer() => getPosition() == (int)PT_MEMBER;

    public bool hasInviteAuthority() => getPosition() is >= (int)PT_PRESIDENT and <= (int)PT_RECRUITER;

    public bool hasForbidSpeakAuthority() => getPosition() is >= (int)PT_PRESIDENT and <= (int)PT_ADMIN;

    public bool checkCanDissolve() => isPresident() && memberInfoList.Count == 1;

    public bool checkCanGuildSign() => account.dailyRecordControl.getTimesToday(DAILY_TYPE.DT_SIGN) == 0;

    /// <summary>Returns the seconds until the player may join or found a guild again; 0 or less if there is no wait.</summary>
    public int getRejoinWait() =>
        leaveGuildTime == 0 ? 0 : leaveGuildTime + GlobalConfigReader.getInstance().leave_guild_cooldown_time - time.now();

    public int getCountByPosition(int position) => memberInfoList.Count(member => member.position == position);

    public MemberData? getSelf() => findMember(account.userID);

    public string? getMemberNickName(int userID) => findMember(userID)?.data.nickname.ToString();

    /// <summary>Whether the player has applied to the guild since signing in.</summary>
    public bool checkJoined(string guildName) => m_joinList.Contains(guildName);

    public void addJoinList(string guildName) => m_joinList.Add(guildName);

    /// <summary>Returns when the player's ban from the guild chat ends.</summary>
    public int getGuildForbidTime() => m_guildForbidSpeakTime;

    public void refreshGuildForbidTime(int time) => m_guildForbidSpeakTime = time;

    public void loadGuildDatas(List<GuildData> guilds) => guildInfoList.AddRange(guilds);

    public void clearGuildList() => guildInfoList.Clear();

    public void loadInitiationList(List<GuidUserData> applicants) => initiationList.AddRange(applicants);

    public void clearInitiationList() => initiationList.Clear();

    public void loadMyGuildInfo(GuildDetailData detail)
    {
        mainInfo.copyfrom(detail);
        m_recordContributeTime = time.now();
    }

    /// <summary>Forgets the membership, with the guild's chat: it would show up in the next guild's channel.</summary>
    public void leave()
    {
        selfInfo.reset();
        donateTakenList.Clear();
        account.chatControl.clearRecord(CHAT_CHANNEL_TYPE.CCT_GUILD);
    }

    public void clearMemberInfoList() => memberInfoList.Clear();

    public void addMembersInfo(List<MemberData> members)
    {
        foreach (var member in members)
        {
            addSingleMemberInfo(member);
            if (member.data.userID == account.userID)
                selfInfo.setPosition(member.position);
            noteHost(member);
        }
        sortMemberList();
    }

    public void addSingleMemberInfo(MemberData member) => memberInfoList.Add(member);

    public void sortMemberList() => memberInfoList.Sort(static (a, b) => (a.position, a.joinTime).CompareTo((b.position, b.joinTime)));

    public void removeMember(int userID) => memberInfoList.RemoveAll(member => member.data.userID == userID);

    /// <param name="isMine">Also changes the player's own rights, even if he isn't listed.</param>
    public void changePosition(byte position, int userID, bool isMine)
    {
        // The members aren't loaded before the guild screen opens, but the rights count in the chat and friends panels too.
        if (isMine)
            selfInfo.setPosition(position);
        if (findMember(userID) is not { } member)
            return;
        member.position = position;
        noteHost(member);
    }

    public void loadNewsList(List<DynamicData> news)
    {
        newsList.AddRange(news);
        newsList.Sort(static (a, b) => b.time.CompareTo(a.time));
    }

    public void clearNewsList() => newsList.Clear();

    public void addGuildNews(byte type, string? name1, string? name2, int position, int time) =>
        loadNewsList([new() { type = type, param = GuildNewsParam.format(name1, name2, position), time = time }]);

    private MemberData? findMember(int userID) => memberInfoList.Find(member => member.data.userID == userID);

    private void noteHost(MemberData member)
    {
        if (member.position == (byte)PT_PRESIDENT)
            hostName = mainInfo.data.ownerName = member.data.nickname;
    }

    /// <summary>The player's own guild membership.</summary>
    public sealed class SelfGuildData
    {
        public readonly GuildDetailData mainInfo = new();

        private int m_myPosition;

        public SelfGuildData() => reset();

        /// <summary>The guild's icon. Sign-in loads it before the other details.</summary>
        public byte icon
        {
            get => mainInfo.data.icon;
            set => mainInfo.data.icon = value;
        }

        public int getPosition() => m_myPosition;

        public void setPosition(int position) => m_myPosition = position;

        public void reset()
        {
            m_myPosition = NO_POSITION;
            mainInfo.reset();
        }
    }

    /// <summary>An invitation that waits for the player's answer.</summary>
    public sealed class GuildInviteDesc
    {
        public string guildName = "";
        public int guildLevel;
        public string presidentName = "";
        public int presidentLevel;
    }

    /// <summary>A member's entry in the lists for picking players.</summary>
    public sealed class MemberDesc
    {
        public string guildName = "";
        public int guildLevel;
        public string name = "";
        public int level;
        public int userID;
        public string state = "";
    }
}
