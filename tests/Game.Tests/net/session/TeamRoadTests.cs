/*
 * Puts the client's hero and a scripted peer, bob, on floor 1 of the same battle, and tests how
 * teams form, travel and break up. The constructor does the joining, and most tests then call
 * formTeam. Actions of the peer go out through act with m_bob, while the client's own go through
 * act or Cmd_Frame. A call to travel wraps whatever should start the journey; after it, battle and
 * hero stand for the floor that was reached, so values needed for comparison are taken beforehand.
 */
using brav.core;
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.team;
using static ProtoC;
using static ProtoC.ActionType;

namespace Game.Tests.net.session;

/// <summary>The real client on a floor with a scripted second player.</summary>
public sealed class TeamRoadTests : ClientFixture
{
    private readonly ScriptedPeer m_bob;

    public TeamRoadTests()
    {
        enterCamp();
        goToFloor(1);
        m_bob = addPeer("bob").Join(battle.id);
        settle();
    }

    /// <summary>
    /// Looked up at each use, because bob gets another unit when he changes battles. Don't keep the
    /// result across a journey.
    /// </summary>
    private BattleUnit bobsHero => heroOf(m_bob);

    /// <summary>
    /// Gives 0 when the hero has no team.
    /// </summary>
    private static int teamSize => hero.asHero().team.getTeam()?.getTeamSize() ?? 0;

    [Fact]
    public void A_team_forms_only_when_the_invited_player_answers_for_its_own_hero()
    {
        // No invitation has been sent yet, so this answer must have no effect.
        acceptInvitation(inviter: hero, invitee: bobsHero);
        Assert.Equal(0, teamSize);

        Cmd_Frame.onInvitePlayer(bobsHero, hero, InviteType.Team);
        // Here the invitation exists, but bob answers in place of the hero he invited.
        acceptInvitation(inviter: bobsHero, invitee: hero);
        Assert.Equal(0, teamSize);

        formTeam();
        // Bob names the hero's handle in his request to leave. He can't remove someone else, so
        // the size stays 2.
        act(m_bob, AT_LEAVE_TEAM, new() { leaveTeam = new() { unitHandle = hero.handle, teamID = hero.asHero().team.id } });
        Assert.Equal(2, teamSize);
    }

    [Fact]
    public void A_player_whose_carried_state_is_unreadable_harms_nobody()
    {
        m_bob.GoTo(ScriptedPeer.Camp());
        m_bob.Follow(battle.id);
        m_bob.Leave(m_bob.Totals());
        // The bytes are replaced after bob has left and before he enters again, so that his entry
        // has to cope with them.
        server.Transact(() => m_bob.Player.Journey.carriedState.m_buff = [1, 2, 3]);
        m_bob.Enter(battle.id);
        settle();
        // Full health shows that bob's hero came in usable, without the unreadable state.
        Assert.Equal(bobsHero.attribute.getTotalHp(), bobsHero.attribute.hp);
    }

    [Fact]
    public void The_last_hero_at_the_exit_opens_the_next_floor_for_the_team()
    {
        formTeam();
        // Bob waits at the exit first, which makes the hero the last one and its own request the
        // one that opens the floor.
        act(m_bob, AT_PREPARE_EXIT, new() { unitPrepareExit = new() });
        travel(Cmd_Frame.sendUnitPrepareExit);
        // By now battle is the new floor, so bob joins the team there.
        m_bob.Join(battle.id, reason: "gonext");
        settle();

        Assert.Equal((2, 2), (battle.floor.currentFloor, teamSize));
    }

    [Fact]
    public void A_hero_that_waits_at_the_exit_follows_its_teammate()
    {
        formTeam();
        act(AT_PREPARE_EXIT, new() { unitPrepareExit = new() });
        var request = ScriptedPeer.Floor(2);
        request.teamInfo = [m_bob.UserID, account.userID];
        // Six refusals make the client try several times to follow, which gives the gaps that
        // hasPaused looks for.
        refuse(CB_SETLOADINGBATTLE_REQ, times: 6);
        var hasPaused = false;
        // True once there was a step in which the client was following but had no command queued,
        // so other requests could go out between two tries.
        onServerStepped = () => hasPaused |= BattleModule.getInstance().isFollowing() && !CommandModule.getInstance().hasCommand();
        travel(() => m_bob.GoTo(request));

        Assert.Equal((m_bob.BattleID, 2), (battle.id, teamSize));
        Assert.True(hasPaused, "No other request had its turn.");
    }

    [Fact]
    public void A_hero_that_waits_at_the_exit_follows_a_teammate_who_settles_on_the_way()
    {
        formTeam();
        act(AT_PREPARE_EXIT, new() { unitPrepareExit = new() });
        act(m_bob, AT_PREPARE_EXIT, new() { unitPrepareExit = new() });
        // Bob settles after he has reported at the exit and before he moves on, so the hero has to
        // follow a teammate whose run on this floor is already closed.
        act(m_bob, AT_ENTER_SUMMATION, new() { enterSummation = new() { unitHandle = bobsHero.handle } });
        var request = ScriptedPeer.Floor(2);
        (request.teamInfo, request.reason) = ([m_bob.UserID, account.userID], "gonext");
        travel(() => m_bob.GoTo(request));

        Assert.Equal((m_bob.BattleID, 2), (battle.id, teamSize));
    }

    [Fact]
    public void A_teammate_who_goes_home_leaves_the_team_and_takes_nobody_along()
    {
        formTeam();
        act(AT_PREPARE_EXIT, new() { unitPrepareExit = new() });
        m_bob.GoTo(ScriptedPeer.Camp());
        settle();

        // Still on floor 1, with one hero left and no team. The hero's own wait at the exit is
        // cancelled too.
        Assert.Equal((1, 1, 0), (battle.floor.currentFloor, battle.unitPool.getHeroCount(), teamSize));
        Assert.False(hero.asHero().exitControl.isPrepareExit());
    }

    [Fact]
    public void A_hero_who_waits_for_a_teammate_that_settles_has_fought_in_a_team_and_can_go_on_alone()
    {
        formTeam();
        act(AT_PREPARE_EXIT, new() { unitPrepareExit = new() });
        act(m_bob, AT_ENTER_SUMMATION, new() { enterSummation = new() { unitHandle = bobsHero.handle } });
        // The hero was waiting already, but bob's settling doesn't carry it along. It asks once
        // more and goes alone.
        travel(Cmd_Frame.sendUnitPrepareExit);

        Assert.Equal((2, 1), (battle.floor.currentFloor, hero.asHero().battleDataControl.getSummationInfo(SUMMATION_DETAIL_TYPE.SDT_TEAM)));
    }

    [Fact]
    public void A_request_for_the_next_floor_that_was_lost_can_be_repeated()
    {
        Cmd_Frame.sendUnitPrepareExit();
        runUntil(() => hero.isLeaving());
        // Closing the session while the hero is leaving loses the request. After the reconnect the
        // hero must be back on floor 1 and no longer leaving, or the second try would be blocked.
        session.close();
        awaitArrival();
        Assert.Equal((1, false), (battle.floor.currentFloor, hero.isLeaving()));

        travel(Cmd_Frame.sendUnitPrepareExit);
        Assert.Equal(2, battle.floor.currentFloor);
    }

    [Fact]
    public void A_hero_who_dies_on_the_way_to_the_next_floor_arrives_alive()
    {
        travel(() =>
        {
            Cmd_Frame.sendUnitPrepareExit();
            runUntil(() => hero.isLeaving());
            // Death comes after isLeaving has turned true, so it falls between the request and the
            // arrival.
            kill(hero);
        });

        Assert.Equal((2, false), (battle.floor.currentFloor, hero.isDead()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hero_who_settles_on_the_way_to_the_next_floor_goes_on_without_the_bonus(bool isDead)
    {
        var gold = hero.asHero().charDetailData.gcash;
        // Gives the settlement a score to pay for, so that there is a bonus to lose.
        hero.asHero().battleDataControl.floorScore = 10_000;
        travel(() =>
        {
            Cmd_Frame.sendUnitPrepareExit();
            runUntil(() => hero.isLeaving());
            if (isDead)
                kill(hero);
            Cmd_Frame.enterSummation(hero);
            runUntil(() => hero.isEnterSummation());
            // The gold has risen on the old floor, yet the check after the journey expects the
            // starting amount. Without this line the test could pass although no bonus was ever
            // paid.
            Assert.True(hero.asHero().charDetailData.gcash > gold);
        });

        Assert.Equal((2, false, gold), (battle.floor.currentFloor, hero.isDead(), hero.asHero().charDetailData.gcash));
    }

    [Fact]
    public void A_hound_leaves_with_its_hero()
    {
        const uint HOUND = 1103;
        BattleUnit hound = spawn(HOUND);
        hound.camp.setCreater(bobsHero);
        // The hound is bound to bob twice, through its creator and through his user id in the
        // camp, and has to vanish when he goes.
        hound.camp.join(CAMP_TYPE.CT_PLAYER, (uint)m_bob.UserID, notChangeMaterial: true);
        m_bob.GoTo(ScriptedPeer.Camp());
        settle();
        Assert.DoesNotContain(units, unit => unit.id == HOUND);
    }

    private void formTeam()
    {
        Cmd_Frame.onInvitePlayer(hero, bobsHero, InviteType.Team);
        // Bob accepts for his own hero. The size check stops a test here if no team came about.
        acceptInvitation(inviter: hero, invitee: bobsHero);
        Assert.Equal(2, teamSize);
    }

    /// <summary>
    /// The sender is bob whoever the invitee is, which lets a test make him answer for a hero that
    /// isn't his.
    /// </summary>
    private void acceptInvitation(BattleUnit inviter, BattleUnit invitee) =>
        act(m_bob, AT_TEAM_INVITE_ACK, new() { teamInviteAck = new() { unitHandle = inviter.handle, targetHandle = invitee.handle } });
}
