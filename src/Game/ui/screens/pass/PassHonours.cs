using brav.vrk.account.e;
using brav.vrk.battle.logic;
using game.ui.uidata.mpraid.fubenend;

namespace game.ui.uidata.raid;

/// <summary>
/// Tells the quests what heroes have earned with a pass: their medals in a raid, or the place in an activity. This runs when
/// the pass is recorded, because a player who reconnects sees the screens of the end again.
/// </summary>
[RegisterEvent(typeof(PassInstanceEvent))]
public sealed class PassHonours : EventHandler
{
    public override void onEvent(EventBase e)
    {
        if (LocalPlayer.battle is not { } battle || LocalPlayer.hero is not { } hero)
            return;
        if (battle.floor.isTeamRaid())
            announceMedals(battle);
        else if (battle.floor.isActivityLevel())
            announcePlace(battle, hero);
    }

    private static void announceMedals(Battle battle)
    {
        List<BattleUnit> heroes = battle.unitPool.findUnits(static unit => unit.isHero());
        var evaluation = new TeamPingJiaCalc(heroes);
        foreach (var hero in heroes)
        {
            var medal = evaluation.getMetalInfo(hero.handle);
            EventModule.raise<GetRaidTitleEvent>(title =>
            {
                title.battleFieldType = battle.battleBuildParam.type;
                title.floor = battle.floor.currentFloor;
                title.title = (byte)medal.dimension;
                title.level = medal.level;
                title.handle = hero.handle;
            });
        }
    }

    private static void announcePlace(Battle battle, BattleUnit hero) => EventModule.raise<GetRaidRankEvent>(place =>
    {
        place.battleFieldType = battle.battleBuildParam.type;
        place.rank = (byte)battle.activityBattleScoreBattleControl.getRank(hero.handle);
        place.floor = battle.floor.currentFloor;
    });
}
