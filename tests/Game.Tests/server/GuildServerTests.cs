/*
 * Checks the rules of guilds by sending requests as scripted players and comparing the answer
 * codes, the notifications and the stored guild. Found makes ann the president of a guild and has
 * to run before Join or the Guild property, which look that guild up by name. Join enrols a player
 * directly at a position, while Ready only makes one eligible. Tests that depend on time move the
 * game's clock instead of waiting.
 */
using brav.vrk.guild;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.POSITION_TYPE;

namespace Game.Tests.server;

public sealed class GuildServerTests : ServerFixture
{
    private const string Name = "试灯会";

    /// <summary>
    /// Set by Found, and null in the tests that don't call it.
    /// </summary>
    private ScriptedPeer _president;

    /// <summary>
    /// Looked up at each use, so it shows the present state; it is null once the guild is
    /// dissolved.
    /// </summary>
    private Guild Guild => Game.FindGuild(Name)!;

    /// <summary>
    /// The rows lie on both sides of the limits: an admin can kick a recruiter but not another
    /// admin, and an acting president can appoint an admin but nobody to the own position or above.
    /// </summary>
    public static TheoryData<POSITION_TYPE, POSITION_TYPE, POSITION_TYPE?, bool> Orders => new()
    {
        // The sender's position, the target's, and the target's new one; null is a kick.
        { PT_ELITE, PT_PRESIDENT, null, false },
        { PT_ACTING_PRESIDENT, PT_PRESIDENT, null, false },
        { PT_ADMIN, PT_ADMIN, null, false },
        { PT_RECRUITER, PT_ELITE, null, false },
        { PT_ADMIN, PT_RECRUITER, null, true },
        { PT_ADMIN, PT_ELITE, PT_RECRUITER, true },
        { PT_ACTING_PRESIDENT, PT_ELITE, PT_PRESIDENT, false },
        { PT_ACTING_PRESIDENT, PT_ELITE, PT_ACTING_PRESIDENT, false },
        { PT_ACTING_PRESIDENT, PT_MEMBER, PT_ELITE, false },
        { PT_ACTING_PRESIDENT, PT_ELITE, PT_ADMIN, true },
    };

    [Theory]
    [MemberData(nameof(Orders))]
    public void Kicks_and_appointments_need_the_right_and_a_higher_rank(POSITION_TYPE own, POSITION_TYPE other, POSITION_TYPE? order, bool isAllowed)
    {
        Found();
        var sender = Join("bob", own);
        // Ann already holds the presidency, so she is the target for that position; for the others
        // cat joins.
        var userID = (other == PT_PRESIDENT ? _president : Join("cat", other)).UserID;

        // A null order doesn't match the pattern and falls through to the kick.
        var code = order is { } position
            ? sender.Ask<P_SC_GuildChangePosition_Ack>(new P_CS_GuildChangePosition_Req { userID = userID, position = (byte)position }).code
            : sender.Ask<P_SC_GuildKickUser_Ack>(new P_CS_GuildKickUser_Req { userID = userID }).code;

        Assert.Equal(isAllowed, code == 0);
        // A kicked member is no longer found, which gives null and so equals the order. After a
        // refusal the old position must still be there.
        Assert.Equal(isAllowed ? order : other, Game.Transact(() => (POSITION_TYPE?)Guild.FindMember(userID)?.position));
    }

    [Fact]
    public void An_ordinary_member_can_neither_spend_the_funds_nor_edit_nor_admit()
    {
        Found();
        var bob = Join("bob", PT_ELITE);
        // With ample funds and contribution, a refusal can't come from a lack of either.
        Game.Transact(() => (Guild.Detail.gcash, Guild.Data.contribution) = (100_000, 100_000));
        var applicantID = SampleGuilds.Applicants().First().userID;

        Assert.DoesNotContain(0, (int[])
        [
            bob.Ask<P_SC_GuildLevelUp_Ack>(new P_CS_GuildLevelUp_Req()).code,
            bob.Ask<P_SC_GuildDevelopment_Ack>(new P_CS_GuildDevelopment_Req()).code,
            bob.Ask<P_SC_GuildSkillLevelUp_Ack>(new P_CS_GuildSkillLevelUp_Req { skillIndex = 1 }).code,
            bob.Ask<P_SC_GuildNotice_Ack>(new P_CS_GuildNotice_Req { content = "x" }).code,
            bob.Ask<P_SC_ChangeIcon_Ack>(new P_CS_ChangeIcon_Req()).code,
            bob.Ask<P_SC_HandleInitiationList_Ack>(new P_CS_HandleInitiationList_Req { userID = applicantID, approval = true }).code,
            bob.Ask<P_SC_GuildInvitation_Ack>(new P_CS_GuildInvitation_Req { userID = Ready("cat").UserID }).code,
        ]);
    }

    [Fact]
    public void A_president_hands_over_before_leaving_and_the_last_member_dissolves()
    {
        Found();
        var bob = Join("bob", PT_ELITE);
        // As long as bob is a member, the president can neither leave nor dissolve.
        Assert.NotEqual(0, _president.Ask<P_SC_LeaveGuild_Ack>(new P_CS_LeaveGuild_Req()).code);
        Assert.NotEqual(0, _president.Ask<P_SC_DissolveGuild_Ack>(new P_CS_DissolveGuild_Req()).code);

        // Hands the presidency to bob, as his right to dissolve the guild shows below.
        _president.Ask<P_SC_GuildChangePosition_Ack>(new P_CS_GuildChangePosition_Req { userID = bob.UserID });
        // Gives leaving something to take from: 40 of the guild cash remain afterwards.
        Game.Transact(() => _president.Player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GUILDCASH, 100));
        Assert.Equal(0, _president.Ask<P_SC_LeaveGuild_Ack>(new P_CS_LeaveGuild_Req()).code);
        Assert.Equal(40, _president.Ask<P_SC_GetSelfGuildData_Ack>(new P_CS_GetSelfGuildData_Req()).guildCash);
        // Somebody who has just left is refused with code 1.
        Assert.Equal(1, _president.Ask<P_SC_JoinGuild_Ack>(new P_CS_JoinGuild_Req { guildName = Name }).code);

        Assert.Equal(0, bob.Ask<P_SC_DissolveGuild_Ack>(new P_CS_DissolveGuild_Req()).code);
        // A query by name fails after the guild is gone.
        Assert.NotEqual(0, bob.Ask<P_SC_QueryGuild_Ack>(new P_CS_QueryGuild_Req { guildName = Name }).code);
    }

    [Fact]
    public void A_newcomer_to_a_sample_guild_donates_after_the_probation()
    {
        var bob = Ready("bob");
        bob.Ask<P_SC_GetGuildList_Ack>(new P_CS_GetGuildList_Req());
        // Takes a guild from the server's list instead of calling Found, so bob joins as an
        // ordinary newcomer and not through Enrol.
        var name = bob.Await<P_SC_GetGuildList_Ntf>().datas[0].realName;
        bob.Ask<P_SC_JoinGuild_Ack>(new P_CS_JoinGuild_Req { guildName = name });
        bob.Await<P_SC_JoinGuild_Ntf>();
        Assert.NotEqual(0, Donate());

        Game.Clock.Date += TimeSpan.FromSeconds(Guild.ProbationTime);

        // The end of the probation shows as a promotion to elite. Awaiting it makes sure that the
        // donations below come after it.
        Assert.Equal((byte)PT_ELITE, bob.Await<P_SC_GuildChangePosition_Ntf>().position);
        // The elements are evaluated from left to right: the first donation is accepted, the
        // second is refused with code 2.
        Assert.Equal([0, 2], [Donate(), Donate()]);

        int Donate() => bob.Ask<P_SC_GuildDonate_Ack>(new P_CS_GuildDonate_Req()).code;
    }

    [Fact]
    public void Only_members_hear_the_guild_chat_and_a_silenced_one_cannot_speak()
    {
        Found();
        var (bob, outsider) = (Join("bob", PT_ELITE), Ready("cat"));
        Assert.Equal(0, Speak());
        // The president's copy is awaited first, so the broadcast has gone out by the time the
        // outsider's messages are checked.
        Assert.Equal("hello", _president.Await<P_SC_Chat_Brd>().info.content.content);
        Assert.Empty(outsider.TakeAll<P_SC_Chat_Brd>());

        _president.Ask<P_SC_GuildForbiddenSpeak_Ack>(new P_CS_GuildForbiddenSpeak_Req { userID = bob.UserID });

        // Waits until the silence has reached bob, and its end must lie in the future, before he
        // tries to speak again.
        Assert.True(bob.Await<P_SC_GuildForbiddenSpeak_Ntf>().forbiddenSpeakTime > Game.Clock.Now);
        Assert.NotEqual(0, Speak());

        int Speak() => bob.Ask<P_SC_Chat_Ack>(new P_CS_Chat_Req
        {
            type = (byte)CHAT_CHANNEL_TYPE.CCT_GUILD,
            contents = new() { content = "hello" },
            target = new(),
        }).code;
    }

    [Fact]
    public void A_raid_ranks_the_first_pass_by_date_and_the_best_one_by_speed()
    {
        Found();
        // The order of the events is the order by date. The first pass is the slowest, so the two
        // rankings can't give the same result by chance.
        foreach (var seconds in (int[])[500, 100, 300])
            Game.Raise(new RaidPassed(_president.Player, new() { data = new() { guildRealName = Name, raidID = 1, usedTime = seconds } }));

        Assert.Equal([500, 100], [TimeBy(type: 0), TimeBy(type: 1)]);

        // Single also fails if the guild appears twice in one ranking.
        int TimeBy(byte type) => _president.Ask<P_SC_GetGuildRaidRank_Ack>(new P_CS_GetGuildRaidRank_Req { type = type, raidID = 1 })
            .datas.Single(pass => pass.guildRealName == Name).usedTime;
    }

    [Fact]
    public void The_members_of_a_ranked_guild_get_a_mail_in_the_next_week()
    {
        Found();
        var before = CountMails();
        Game.Clock.Date += TimeSpan.FromDays(7);
        // Two more players sign in after the week has turned, and this must not send a second
        // mail.
        Play("bob");
        Play("cat");

        Assert.Equal(before + 1, CountMails());

        int CountMails() =>
            Game.Transact(() => _president.Player.Mailbox.All.Count(mail => mail.type == MultilingualMailData.TYPE_WITH_TEXT));
    }

    /// <summary>
    /// Counted from Saturday noon, 10.5 hours is 22:30 on the same day and 163 hours is 7:00 on the
    /// next Saturday. The start is included, the end is not.
    /// </summary>
    [Theory]
    [InlineData(10.4, false)]
    [InlineData(10.5, true)]
    [InlineData(162.9, true)]
    [InlineData(163, false)]
    public void A_battle_reward_is_paid_once_between_the_settlement_and_the_next_round(double hoursAfterNoon, bool isPaid)
    {
        Game.Clock.Date = GuildFixture.SATURDAY_NOON;
        Found();
        _president.GoTo(ScriptedPeer.Camp());
        Game.Raise(new GuildBattleFinished(_president.Player, new() { nickname = "ann", realName = Name, score = 50 }));
        Game.Clock.Date = GuildFixture.SATURDAY_NOON.AddHours(hoursAfterNoon);

        // The second claim is refused in each case, also when the first one was paid.
        Assert.Equal([isPaid, false], [Claim(), Claim()]);

        bool Claim() => _president.Ask<P_SC_TakeGuildBattleReward_Ack>(new P_CS_TakeGuildBattleReward_Req()).code == 0;
    }

    [Fact]
    public void Only_those_who_joined_before_the_settlement_share_the_battle_reward_of_their_guild()
    {
        Game.Clock.Date = GuildFixture.SATURDAY_NOON;
        Found();
        Game.Raise(new GuildBattleFinished(_president.Player, new() { nickname = "ann", realName = Name, score = 50 }));
        var early = Join("bob", PT_ELITE).GoTo(ScriptedPeer.Camp());
        // 23:00, half an hour after the settlement, so cat joins too late for this round.
        Game.Clock.Date = GuildFixture.SATURDAY_NOON.AddHours(11);
        var late = Join("cat", PT_ELITE).GoTo(ScriptedPeer.Camp());

        // For the late member isTake is true although nothing was claimed, which is how the answer
        // says that there is nothing to take.
        Assert.Equal([false, true], [HasNothingToClaim(early), HasNothingToClaim(late)]);
        Assert.Equal([true, false], [Claim(early), Claim(late)]);

        bool HasNothingToClaim(ScriptedPeer peer) => peer.Ask<P_SC_GetGuildScore_Ack>(new P_CS_GetGuildScore_Req()).isTake;
        bool Claim(ScriptedPeer peer) => peer.Ask<P_SC_TakeGuildBattleReward_Ack>(new P_CS_TakeGuildBattleReward_Req()).code == 0;
    }

    [Fact]
    public void Those_who_enter_the_guild_battle_together_meet_until_it_is_full()
    {
        Game.Clock.Date = GuildFixture.SATURDAY_NOON;
        Found();
        var entry = new P_CB_CreateBattle_Req { floor = 1, instanceType = (byte)DIFFICULTY_TYPE.DT_GUILDBATTLE };

        var first = _president.Enter(_president.Create(entry)).BattleID;

        // Bob is given the president's battle and doesn't enter it, yet his place counts: cat is
        // led to another one.
        Assert.Equal(first, Join("bob", PT_ELITE).Create(entry));
        Assert.NotEqual(first, Join("cat", PT_ELITE).Create(entry));
    }

    [Fact]
    public void News_parameters_survive_quotes_and_bad_ones_are_empty()
    {
        Assert.Equal("[ \"甲\", \"B\", 2 ]\n", GuildNewsParam.format("甲", "B", 2));
        Assert.Equal(["a\"b"], GuildNewsParam.parse(GuildNewsParam.format("a\"b")));
        // Null, broken text and values that aren't a list give an empty result instead of an
        // exception.
        Assert.All((string?[])[null, "[", "{}", "3"], param => Assert.Empty(GuildNewsParam.parse(param)));
    }

    /// <summary>
    /// Connects a player who meets the conditions for guilds but belongs to none.
    /// </summary>
    private ScriptedPeer Ready(string name)
    {
        var peer = Play(name);
        Game.Transact(() => peer.Player.QualifyForGuilds());
        return peer;
    }

    private void Found()
    {
        _president = Ready("ann");
        Assert.Equal(0, _president.Ask<P_SC_CreateGuild_Ack>(new P_CS_CreateGuild_Req { name = Name, declaration = "" }).code);
    }

    /// <summary>
    /// Skips the application and the probation, so the position holds at once. The guild must have
    /// been founded.
    /// </summary>
    private ScriptedPeer Join(string name, POSITION_TYPE position)
    {
        var peer = Ready(name);
        Game.Transact(() => Guild.Enrol(peer.Player.ToGuildUser(), position));
        return peer;
    }
}
