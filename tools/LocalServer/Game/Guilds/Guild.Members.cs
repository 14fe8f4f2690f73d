using static ProtoC.POSITION_TYPE;

namespace LocalServer.Game;

public sealed partial record Guild
{
    /// <summary>Seconds until a newcomer becomes a full member. Short, so that all guild features can be tried at once.</summary>
    public const int ProbationTime = 60;

    private const int CoinsLostOnLeaving = 60; // percent

    public List<MemberData> Members => Record.members;

    /// <summary>The members that are real users and not samples.</summary>
    public IEnumerable<User> Users => Members.Select(member => Game.FindUser(member.data.userID)).OfType<User>();

    public MemberData President => Members.Find(member => member.position == (byte)PT_PRESIDENT)!;

    public bool IsFull => Members.Count >= LevelInfo.maxMembers;

    public MemberData? FindMember(int userID) => Members.Find(member => member.data.userID == userID);

    public POSITION_TYPE PositionOf(Player member) => (POSITION_TYPE)FindMember(member.ID)!.position;

    public bool Allows(Player member, AUTHORITY_TYPE right) => GuildAuthorityInfoReader.getInstance().checkRoot((int)PositionOf(member), right);

    /// <summary>Newcomers on probation can't donate and earn no contribution.</summary>
    public bool IsNewcomer(Player member) => PositionOf(member) == PT_MEMBER;

    public bool Outranks(Player member, MemberData other) => (byte)PositionOf(member) < other.position;

    /// <summary>Brings a member's name, level, presence and periodic figures up to date, and returns it.</summary>
    public MemberData Refresh(MemberData member)
    {
        SumContributions(member);
        if (Game.FindUser(member.data.userID) is not { LastPlayer: { } player } user)
            return member;

        var playing = user.Connection?.Player;
        (member.data.nickname, member.data.level) = (player.Nickname, (ushort)player.Detail.level);
        (member.online, member.state) = (playing != null, (byte)(playing?.IsAway() == true ? 1 : 0));
        return member;
    }

    /// <summary>Adds a member without sending notices.</summary>
    public MemberData Enrol(GuidUserData data, POSITION_TYPE position)
    {
        var member = new MemberData { data = data, position = (byte)position, joinTime = Game.Clock.Now };
        Members.Add(member);
        Record.applicants.RemoveAll(applicant => applicant.userID == data.userID);
        if (Game.FindUser(data.userID)?.Section<Membership>() is { } membership)
            (membership.guildName, membership.invitations) = (Name, []);
        return member;
    }

    /// <summary>Adds a newcomer on probation and notifies the guild.</summary>
    public void Admit(GuidUserData data)
    {
        var member = Refresh(Enrol(data, PT_MEMBER));
        Game.Section<GuildDirectory>().probations.Add(new() { userID = data.userID, guildName = Name, endsAt = Game.Clock.Now + ProbationTime });
        AddNews(DYNAMIC_TYPE.DYT_JOIN, member.data.nickname);
        if (Game.FindUser(data.userID) is { } user)
        {
            user.Send(new P_SC_JoinGuild_Ntf { guild = Name });
            Detail.skills.ForEach(skill => Teach(user, skill));
        }
        Broadcast(new P_SC_NewUserJoinGuild_Ntf { member = member });
    }

    /// <summary>Removes a member, who loses part of their guild coins, and notifies the others.</summary>
    public void Remove(MemberData member)
    {
        var userID = member.data.userID;
        Members.Remove(member);
        Record.contributions.RemoveAll(day => day.userID == userID);
        Game.Section<GuildDirectory>().probations.RemoveAll(probation => probation.userID == userID && probation.guildName == Name);
        Broadcast(new P_SC_LeaveGuild_Ntf { userID = userID });
        if (Game.FindUser(userID) is not { } user)
            return;

        var membership = user.Section<Membership>();
        (membership.guildName, membership.leftAt) = ("", Game.Clock.Now);
        user.LastPlayer?.Wallet.Spend(CHARACTER_CASH_TYPE.CCT_GUILDCASH, (long)user.Record.guildCash * CoinsLostOnLeaving / 100);
        Detail.skills.ForEach(skill => Teach(user, new() { skillIndex = skill.skillIndex, level = 0 }));
    }

    /// <summary>Sets the level at which a user's hero has a guild skill. Guild battles are fought without these.</summary>
    public static void Teach(User user, GuildSkillsData skill)
    {
        if (user.Connection?.Player is { } player && !player.IsChampion())
            player.Act(ActionType.AT_GUILD_SKILL_LVUP, new ProtoC.Action.BODY.ServerGuildSkillLevelUp { data = skill });
    }

    public void Appoint(MemberData member, POSITION_TYPE position, int appointerID)
    {
        member.position = (byte)position;
        Broadcast(new P_SC_GuildChangePosition_Ntf { userID = appointerID, targetID = member.data.userID, position = (byte)position });
    }

    /// <summary>Credits contribution to a member and to the guild.</summary>
    public void Credit(Player player, int contribution)
    {
        var member = Refresh(FindMember(player.ID)!);
        member.contribution += (uint)contribution;
        Data.contribution += contribution;
        var today = Record.contributions.FindOrAdd(
            day => day.userID == player.ID && Game.Clock.IsToday(day.time),
            () => new() { userID = player.ID });
        (today.time, today.amount) = (player.Now, today.amount + contribution);
        SumContributions(member);
    }

    /// <summary>Computes a member's figures of the day and the week. All days are kept: the machine's date may be wrong now.</summary>
    private void SumContributions(MemberData member)
    {
        var days = Record.contributions.FindAll(day => day.userID == member.data.userID);
        if (days.Count == 0 && member.donateTime != 0)
        {
            // Earlier versions stored only the sums.
            int[] amounts = [member.dayContribution, member.weekContribution - member.dayContribution];
            days.AddRange(amounts.Select(amount => new GuildRecord.Contribution { userID = member.data.userID, time = member.donateTime, amount = amount }));
            Record.contributions.AddRange(days);
        }

        var (today, week) = (days.Find(day => Game.Clock.IsToday(day.time)), days.FindAll(day => Game.Clock.IsThisWeek(day.time)));
        (member.dayContribution, member.weekContribution) = (today?.amount ?? 0, week.Sum(day => day.amount));
        member.donateTime = (today ?? week.LastOrDefault())?.time ?? member.donateTime;
    }
}
