using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.team;
using brav.vrk.common.etc;
using static ProtoC;

namespace Game.Tests.battle.team;

public class TeamTests : PartyFixture
{
    private const int TEN_SECONDS = 151; // frames

    [Fact]
    public void A_hero_joins_one_team_only_and_the_floor_can_forbid_teams()
    {
        battle.team.canCreate = false;
        Assert.Equal(BattleTeamControl.ErrorCode.CANNOTCREATE, battle.team.createTeam(hero, friend));
        Assert.False(load(save(battle)).team.canCreate);

        battle.team.canCreate = true;
        Assert.Same(formTeam(), battle.team.findTeamByCharacterID(FRIEND_PLAYER));
        Assert.Equal(BattleTeamControl.ErrorCode.OTHERTEAM, battle.team.createTeam(spawn(HERO), friend));
    }

    [Fact]
    public void The_higher_roll_wins_and_nobody_rolls_twice()
    {
        (Team team, PickItemInfo roll) = startRoll();
        team.choose(roll.itemUnitHandle, hero, giveup: false);
        int first = roll.rollResults[0].point;
        team.choose(roll.itemUnitHandle, hero, giveup: false);
        Assert.Equal(first, roll.rollResults[0].point);
        Assert.True(team.checkHasRolling(hero));

        team.choose(roll.itemUnitHandle, friend, giveup: false);
        step();

        Assert.Equal(first > roll.rollResults[1].point ? (1, 0) : (0, 1), (owned(hero, ORE), owned(friend, ORE)));
        Assert.Null(battle.unitPool.findActiveObject(roll.itemUnitHandle));
    }

    [Fact]
    public void Other_items_go_to_the_picker_at_once()
    {
        formTeam().pickItem(drop(BREAD, 30, 30), friend);

        Assert.Equal((1, 0), (owned(friend, BREAD), drops.Count));
    }

    [Fact]
    public void A_roll_that_times_out_drops_the_item_at_the_picker_also_after_a_load()
    {
        startRoll();
        Battle loaded = load(save(battle));

        step(loaded, TEN_SECONDS);
        Assert.Single(loaded.team.teams[0].pickItemInfos);
        step(loaded);

        BattleUnit dropped = unitsOf(loaded).Single(unit => (UNIT_TYPE)unit.type == UNIT_TYPE.HT_ITEM);
        Assert.True(cell(10, 10).isInNeighbourRange(dropped.location.position));
    }

    [Theory]
    [InlineData(true, 20, 10)]
    [InlineData(false, 30, 30)]
    public void The_item_is_dropped_if_the_winner_has_no_room_or_the_picker_is_gone(bool hasWinner, int x, int z)
    {
        fillBag(friend);
        (Team team, PickItemInfo roll) = startRoll();
        hero.location.leaveMap();
        team.chooseAll(hero, isGiveup: true);
        team.choose(roll.itemUnitHandle, friend, giveup: !hasWinner);

        step();

        Assert.InRange(Utils.getCellDistance(cell(x, z), Assert.Single(drops).location.getCell()!), 0, 3);
    }

    [Theory]
    [InlineData(false, 1, 0)]
    [InlineData(true, 0, 1)]
    public void The_last_member_gets_a_rolled_item_unless_it_has_passed(bool hasPassed, int inBag, int onGround)
    {
        (Team team, PickItemInfo roll) = startRoll();
        team.choose(roll.itemUnitHandle, hero, giveup: false);
        if (hasPassed)
            team.chooseAll(friend, isGiveup: true);

        team.leaveTeam(hero);

        Assert.Equal((0, inBag, onGround), (owned(hero, ORE), owned(friend, ORE), drops.Count));
        Assert.Empty(battle.team.teams);
        Assert.True(hero.asHero().team.canInvite() && friend.asHero().team.canInvite());
    }

    [Fact]
    public void An_invitation_is_made_once_survives_a_load_and_lapses()
    {
        Cmd_Frame.onInvitePlayer(hero, friend, InviteType.Team);
        Cmd_Frame.onInvitePlayer(hero, friend, InviteType.Team);
        Battle loaded = load(save(battle));
        UnitTeamControl invited = loaded.unitPool.findActiveObject(friend.handle)!.asHero().team;

        step(loaded, TEN_SECONDS);
        Assert.Single(invited.invitations);
        step(loaded);
        Assert.Empty(invited.invitations);
    }

    [Theory]
    [InlineData("8000", 1)]
    [InlineData("x", 0)]
    [InlineData("70000", 0)]
    public void An_invite_into_a_battle_needs_a_valid_port(string port, int expected)
    {
        hero.asHero().team.receiveGoNextBattleInvite("ann", 1, "b", "host", port, 0, 10_000);

        Assert.Equal(expected, hero.asHero().team.goNextBattleInvites.Count);
    }

    [Theory]
    [InlineData(false, 1, 1)]
    [InlineData(true, UnitTeamControl.CANNOT_EXIT, 0)]
    public void Going_to_the_exit_invites_the_living_teammates(bool isFriendDead, int expectedCode, int invitations)
    {
        formTeam();
        friend.attribute.hp = isFriendDead ? 0 : 1;
        var code = 0;

        hero.asHero().team.sendInviteToTeammates(ref code);

        Assert.Equal((expectedCode, invitations), (code, friend.asHero().team.invitations.Count));
    }

    [Fact]
    public void The_team_descends_when_its_last_member_is_ready()
    {
        formTeam();
        friend.asHero().exitControl.setPrepareExit();
        Assert.False(hero.asHero().team.haveGoTogetherInviteCache());

        hero.asHero().exitControl.setPrepareExit();
        Assert.Equal((uint)LOCAL_PLAYER, friend.asHero().team.getFirstCache().characterID);
    }

    [Fact]
    public void A_teammate_can_open_the_next_floor_once_the_first_attempt_has_failed()
    {
        GlobalConfigReader.getInstance().wait_inviteNextfloor_timeout = 10;
        formTeam();
        friend.asHero().exitControl.setPrepareExit();
        hero.asHero().exitControl.setPrepareExit();

        step(TEN_SECONDS);
        Assert.Equal(UnitTeamControl.CANNOT_EXIT, askFriend());
        step();
        Assert.Equal(0, askFriend());

        int askFriend()
        {
            var code = 0;
            friend.asHero().team.sendInviteToTeammates(ref code);
            return code;
        }
    }

    [Fact]
    public void A_hero_who_is_left_behind_dead_does_not_wait_for_its_teammate()
    {
        Team team = formTeam();
        friend.asHero().exitControl.setPrepareExit();
        hero.asHero().exitControl.setPrepareExit();
        friend.attribute.dead(attacker: null, skill: null);
        team.leaveTeam(hero, isAtExit: true);

        Assert.False(friend.asHero().team.haveGoTogetherInviteCache());
    }

    private (Team, PickItemInfo) startRoll()
    {
        Team team = formTeam();
        team.pickItem(drop(ORE, 30, 30), hero);
        return (team, team.pickItemInfos[0]);
    }
}
