using brav.vrk.battle.logic.data.e;
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.battle.logic.framesynchr.command;

// How a hero enters a battle, and what refreshes it afterwards.
public static partial class Cmd_Frame
{
    private const int RAID_TEAM_CAPACITY = 5;

    public static void onPutUnit(Battle battle, uint frame, ProtoC.Action action)
    {
        var players = battle.playerControl;
        var isForRaids = battle.floor.isTeamRoom() || battle.floor.isTeamRaid();
        if (isForRaids && players.playerList.Count >= RAID_TEAM_CAPACITY && !players.hasPlayerID(action.PlayerID))
            turnAway(battle, action.PlayerID);
        else
            new HeroArrival(battle, action.PlayerID, action.body.putUnit).run();
    }

    public static void onChangeFashion(Battle battle, uint frame, ProtoC.Action action)
    {
        List<EquipFashionData> fashions = action.body.changeFashion.equipFashionDatas;
        if (findHero(battle, action.PlayerID) is not { } hero || fashions.Count != FashionControl.SLOT_COUNT)
            return;
        hero.fashionControl.setupFashions(fashions.ConvertAll(ProtoTypeClone));
        hero.attribute.setDuty();
    }

    public static void onUpdateBattleData(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero)
            return;
        hero.asHero().battleDataControl.updateData(action.body.updateBattleData.battleDataInfoList);
        EventModule.raise<UpdateBattleDataEvent>(e => e.handle = hero.handle);
    }

    /// <summary>Sends the player to the camp. The server can't do it with a leave action, which needs a hero in the battle.</summary>
    private static void turnAway(Battle battle, uint playerID)
    {
        if (!battle.frame.isLive() || GameDataCenter.getInstance().currentAccount?.userID != playerID)
            return;
        showToast("战场人数已满，即将返回主城", SHORT_TOAST);
        BattleTransition.closeScreens();
        var module = BattleModule.getInstance();
        module.leaveBattle(hero: null);
        module.addLeaveBattleCommand(new StartCreateHomeBattleCommand(battle.floor.getHomeInfo(), "enter failed"));
    }
}
