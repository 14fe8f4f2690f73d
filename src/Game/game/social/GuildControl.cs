using brav.vrk.account;

namespace brav.vrk.guild;

/// <summary>What the account knows of guilds.</summary>
[Pending]
public sealed class GuildControl(Account owner)
{
    public Account owner { get; } = owner;

    public int guildCash;

    public GuildDevelopmentData getDevelopment(DEVELOPMENT_TYPE type) => new() { type = (byte)type, level = 1 };

    public int getDevelopmentLevel(GuildDevelopmentData data) => data.level;

    public int getPosition() => 0;

    public readonly SelfGuildData selfInfo = new();

    public readonly List<GuidUserData> initiationList = [];

    public readonly List<int> donateTakenList = [];

    public string? hostName;

    public string? getMemberNickName(int userID) => null;

    public void addSingleMemberInfo(MemberData member) { }

    public void removeMember(int userID) { }

    public void sortMemberList() { }

    public void changePosition(byte position, int userID, bool isMine) { }

    public void addGuildNews(byte type, string? name1, string? name2, int position, int time) { }

    public void tryResetDonateInfo() { }

    public void addContribute(int contribution, int userID) { }

    public void updateRewardState() { }

    public void setDevelopment(byte type, int level, int time) { }

    public void finishSkillLevelUp(int skillIndex, int level) { }

    public bool checkHaveMyGuild() => false;

    public int getGuildForbidTime() => -1;

    public void refreshGuildForbidTime(int time) { }

    public bool hasInviteAuthority() => false;

    public bool hasForbidSpeakAuthority() => false;

    public sealed class GuildInviteDesc
    {
        public string guildName = "";
        public int guildLevel;
        public string presidentName = "";
        public int presidentLevel;
    }

    public sealed class MemberDesc
    {
        public string guildName = "";
        public int guildLevel;
        public string name = "";
        public int level;
        public int userID;
        public string state = "";
    }

    public bool checkLevelCondition() => false;

    public bool checkDonateNotice() => false;

    public bool checkCanGuildSign() => false;

    public bool checkGuildBattleNotice() => false;

    public int getSkillLevel(GuildSkillDetailInfo info) => selfInfo.mainInfo.skills.Find(skill => skill.skillIndex == info.id)?.level ?? 0;
}
