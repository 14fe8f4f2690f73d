/*
 * Tests how units see each other: as self, ally, enemy or neutral. The enlist helper ties a unit
 * to a player number, and fire makes a bullet that shares its creator's number and remembers its
 * creator. The tests compare relations before and after a team is formed, and follow the chain of
 * creators after one link has left.
 */
using static ProtoC;
using static ProtoC.CAMP_RELATION_TYPE;

namespace Game.Tests.battle.team;

public sealed class CampTests : BattleFixture
{
    private const uint BULLET = 5;
    private const uint RIVAL = 8;

    public CampTests() => enlist(hero, LOCAL_PLAYER);

    protected override UnitInfo[] unitRows() => [.. base.unitRows(), unitRow(BULLET, UNIT_TYPE.HT_BULLET)];

    [Fact]
    public void Units_other_than_monsters_and_players_start_neutral()
    {
        Assert.Equal(CRT_SELF, hero.camp.getCampRelation(hero));
        Assert.Equal(CRT_ENEMY, hero.camp.getCampRelation(monster));
        Assert.Equal(CRT_ALLY, monster.camp.getCampRelation(spawn(MONSTER)));
        Assert.Equal(CRT_NEUTRAL, spawn(BULLET).camp.getCampRelation(monster));
    }

    [Fact]
    public void Bullets_follow_their_player_into_a_team()
    {
        BattleUnit rival = enlist(spawn(HERO), RIVAL), bullet = fire(hero);
        Assert.Equal((CRT_SELF, CRT_ENEMY), (bullet.camp.getCampRelation(hero), bullet.camp.getCampRelation(rival)));

        // Only the heroes get a team number. The bullet is not touched, yet its relation to the
        // rival changes too, so it depends on the player's current team.
        hero.asHero().team.id = rival.asHero().team.id = 1;

        Assert.Equal((CRT_ALLY, CRT_ALLY), (hero.camp.getCampRelation(rival), bullet.camp.getCampRelation(rival)));
    }

    [Fact]
    public void The_chain_of_creators_breaks_where_a_unit_has_left()
    {
        BattleUnit first = fire(hero), second = fire(first);
        Assert.Same(hero, second.camp.getCreater(recursively: true));

        remove(first);

        // The hero is still in the battle but can only be reached through the first bullet, so the
        // search gives null.
        Assert.Null(second.camp.getCreater(recursively: true));
    }

    private BattleUnit enlist(BattleUnit unit, uint player)
    {
        // Any old entry for the number goes first, and the new one is added before the camp opens,
        // so that it can be found then.
        battle.playerControl.removePlayerData(player);
        battle.playerControl.addPlayer(new BattlePlayer { characterId = player, handle = unit.handle });
        unit.camp.open();
        return unit;
    }

    private BattleUnit fire(BattleUnit creator)
    {
        BattleUnit bullet = spawn(BULLET);
        // The camp comes from the player number and the chain from setCreater, so a bullet fired
        // by a bullet still belongs to the first player.
        bullet.camp.join(CAMP_TYPE.CT_PLAYER, creator.camp.getCharacterID(), notChangeMaterial: false);
        bullet.camp.setCreater(creator);
        return bullet;
    }
}
