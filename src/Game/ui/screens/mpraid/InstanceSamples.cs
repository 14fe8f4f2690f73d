using Engine;
using game.ui.samples;
using game.ui.uidata.battle;

namespace game.ui.uidata.mpraid;

/// <summary>A player who has passed two levels of the first instance.</summary>
public abstract class InstanceSample : ScreenSample
{
    protected const int RAID = 1;

    private const int LEVEL = 24;
    private const int NOW = 1_780_000_000;

    protected static void addProgress()
    {
        time.reset(NOW, time.timeZone);
        SamplePlayer.account.userData.maxLevel = LEVEL;
        SamplePlayer.account.mpraidControl.updateMPRaidRecord(RAID, level: 0, time.now());
        SamplePlayer.account.mpraidControl.updateMPRaidRecord(RAID, level: 1, takeTime: 0);
    }

    /// <summary>Returns the heroes of a full team, the sample player's first.</summary>
    protected static List<BattleUnit> gatherTeam(BattleBuildParam param)
    {
        var sample = SamplePlayer.outfit(new SampleBattle(param));
        addProgress();
        string[] mates = ["夜行的白鸦", "不肯熄灭的最后一盏灯", "Wren", "石阶上的猫"];

        // In a row from left to right on the screen, so that no name lies behind the room's title.
        List<BattleUnit> heroes = [sample.hero, .. mates.Select((nickname, index) => sample.addPlayer(nickname, 2 * index - 3, 3 - 2 * index))];
        sample.battle.team.createTeam(heroes[0], heroes[1]);
        heroes[2..].ForEach(mate => sample.hero.asHero().team.getTeam()!.join(mate));
        return heroes;
    }
}

[SampleOf(UIPaths.FUBEN_INFO)]
public sealed class InstanceListSample : InstanceSample
{
    protected override void open()
    {
        SamplePlayer.inCamp();
        addProgress();
        UIModule.getInstance().openOverlay(UIPaths.FUBEN_INFO);
    }
}

[SampleOf(UIPaths.FUBEN_INFO + " locked")]
public sealed class LockedInstanceSample : ScreenSample
{
    protected override void open()
    {
        SamplePlayer.inCamp();
        UIModule.getInstance().openOverlay(UIPaths.FUBEN_INFO);
    }
}

[SampleOf(UIPaths.FUBEN_MAP)]
public sealed class WaitRoomSample : InstanceSample
{
    protected override void open()
    {
        var heroes = gatherTeam(new BattleBuildParam
        {
            type = (byte)BATTLEFIELD_TYPE.BFT_TEAMROOM,
            difficulty = (byte)DIFFICULTY_TYPE.DT_TEAMROOM,
            body = { teamRoom = new() { raidID = RAID } },
        });
        var room = SamplePlayer.account.teamRoomControl;
        room.updateCharacterStateData([.. heroes.Select((hero, index) => new CharacterState { userID = hero.playerID, state = index < 3 })]);
        room.updateQueryMPRaidResult([.. heroes.Select((hero, index) => new QueryResult { userID = hero.playerID, maxLevel = index < 4 ? 1 : 0 })]);
        room.setOwnerID(SamplePlayer.USER_ID);
        heroes[0].getBattle().mplayerRaidControl.selectLevel(2);
        UIModule.getInstance().openOverlay(UIPaths.FUBEN_MAP);
    }
}

[SampleOf(UIPaths.FUBEN_END)]
public sealed class InstanceEndSample : InstanceSample
{
    protected override void open()
    {
        var heroes = gatherTeam(new BattleBuildParam
        {
            type = (byte)BATTLEFIELD_TYPE.BFT_TEAMRAID,
            difficulty = (byte)DIFFICULTY_TYPE.DT_TEAMRAID,
            floor = 1,
            body = { raid = new() { raidID = RAID } },
        });
        foreach (var (index, hero) in heroes.Index())
            (hero.asHero().charDetailData.preData.hair, hero.asHero().charDetailData.preData.hairColor) = ((byte)(2 * index), (byte)(3 * index));
        heroes[0].statistics.damage = 9_400;
        heroes[1].statistics.hurt = 3_100;
        heroes[2].statistics.heal = 1_800;
        heroes[3].statistics.killCount = 31;
        UIModule.getInstance().openOverlay(UIPaths.FUBEN_END);
    }
}

[SampleOf(UIPaths.BATTLE + " wait room")]
public sealed class WaitRoomHudSample() : FollowUpSample(UIPaths.FUBEN_MAP)
{
    protected override void finish(Node screen)
    {
        UIModule.getInstance().close(UIPaths.FUBEN_MAP);
        SampleBattle.openScreen();
    }
}
