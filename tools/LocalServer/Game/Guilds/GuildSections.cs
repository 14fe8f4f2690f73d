namespace LocalServer.Game;

/// <summary>The guilds of the world.</summary>
[Record]
public sealed partial class GuildDirectory
{
    public bool hasSamples;
    public List<UTF8String> names = [];
    public List<Probation> probations = [];
    public int rewardedWeek; // the start of the week in which the ranking was last rewarded

    /// <summary>A newcomer who becomes a full member at a set time.</summary>
    [Record]
    public sealed partial class Probation
    {
        public int userID;
        public UTF8String guildName;
        public int endsAt;
    }
}

[Record]
public sealed partial class GuildRecord
{
    public GuildDetailData detail = new();
    public int countedDay; // the start of the day whose donations the detail counts
    public List<MemberData> members = [];
    public List<GuidUserData> applicants = [];
    public List<DynamicData> news = [];
    public List<Contribution> contributions = [];

    /// <summary>What a member contributed on one day.</summary>
    [Record]
    public sealed partial class Contribution
    {
        public int userID;
        public int time; // of the latest on this day
        public int amount;
    }
}

/// <summary>A user's guild membership, shared by all its characters.</summary>
[Record]
public sealed partial class Membership
{
    public UTF8String guildName = ""; // empty for none
    public int leftAt;
    public int silencedUntil;
    public int milestoneDay;
    public List<int> takenMilestones = [];
    public List<UTF8String> invitations = [];
}
