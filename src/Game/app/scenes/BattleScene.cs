using brav.debug.profile;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.net.command;
using brav.vrk.quest;
using game.ui.common;
using game.ui.uidata;
using game.ui.uidata.battle;

namespace game.scenes;

/// <summary>The scene of floors and the camp. It starts the loaded battle and tells the server when it can begin.</summary>
public sealed class BattleScene : SceneRoot
{
    private static BattleSession session => BattleSessionModule.getInstance().getSession();

    public override void onEnter()
    {
        BattleModule.getInstance().switchBattle();
        if (BattleModule.getInstance().getBattle() is not { } battle)
            return;
        if (battle.isBeingRead || battle.frame.getCurrentFrame() > 1)
            resume(battle);
        else if (!tryOpen(battle))
            return;
        battle.frame.setSynchrRunning(true);
        if (!DebugWindowUIData.isDeveloper)
            return;
        ProfileModule.getInstance().profileFlag |= DebugWindowUIData.isDebugStored;
        CommonUIModule.getInstance().open(UIPaths.DEBUG_WINDOW);
    }

    public override void onUpdate()
    {
        if (BattleModule.getInstance().getBattle() is not { requestedReady: false } battle
            || battle.frame.getCurrentFrame() < battle.frame.getReadyFrame()
            || battle.perfromMapControl is not { isResLoaded: true })
            return;

        battle.skillEffectControl?.loadNow();
        var doPut = checkDoPut();
        session.requestReady(doPut);
        if (ProfileModule.getInstance().profileFlag)
            ProfileModule.getInstance().addLog(PROFILE_TYPE.PT_CLIENTLOG, "BattleScene {0} ", $"battle:{battle.id} BattleReady doPut{doPut} ");
        if (!doPut)
            returnTo(battle);
        else if (session.hasExtensions)
            CommandModule.getInstance().addCommand(new AwaitHeroCommand());
        takeDefaults(battle);
        battle.requestedReady = true;
    }

    /// <summary>Whether the server has to put the player's hero into the battle.</summary>
    private static bool checkDoPut()
    {
        if (BattleModule.getInstance().getBattle() is not { } battle)
            return false;
        var players = battle.playerControl;
        players.resetLocalUnit(); // The replay may have kept the hero with which the player left this battle before.
        if (!battle.floor.isLobby() && !battle.floor.isTeamRoom() && players.getLocalPlayerBattleUnit() != null)
            return false;
        // From the camp and from a team's room the hero may be on its way to the next floor.
        if (battle.unitPool.findActiveObject(players.findUnitHandeByUserID(players.localCharacterId)) is not { } hero)
            return true;
        return hero.hasWalkedOut();
    }

    /// <summary>Resumes a battle that was loaded from a save, or is still catching up.</summary>
    private static void resume(Battle battle)
    {
        if (battle.frame.getReadyFrame() != battle.frame.getCurrentFrame())
        {
            debuger.assert(battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_BUILD);
            return;
        }
        debuger.warning("{0} enter battle scene at {1} mode:data", battle.id, time.nowString());
        if (BattleModule.getInstance().startSavedBattle())
            session.requestLoadBattleFinsh();
    }

    private static bool tryOpen(Battle battle)
    {
        if (!BattleModule.getInstance().openBattle())
            return false;
        if (battle.frame.getReadyFrame() == 0)
            return true;
        debuger.assert(battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_BUILD);
        debuger.warning("{0} enter battle scene at {1} mode:build", battle.id, time.nowString());
        return true;
    }

    /// <summary>Shows a battle that has the player's hero already. The hero may have got on while the player was away.</summary>
    private static void returnTo(Battle battle)
    {
        battle.playerControl.getLocalPlayerBattleUnit()?.attribute.saveLevel();
        battle.inputCommandBuilder.takeOverMove();
        CommonUIModule.getInstance().getUIData<LoadingUIData>()?.Hide();
        UITutorial.hide();
        UIModule.getInstance().setUIReady(isFirst: false);
        LowUIModule.getInstance().setUIReady();
        QuestEventModule.getInstance().refresh();
    }

    private static void takeDefaults(Battle battle)
    {
        var defaults = BattleModule.getInstance();
        battle.writeLogFlag = defaults.defaultLogFlag;
        battle.recordFlag = defaults.defaultRecordFlag;
        battle.showStatistices = defaults.defaultStatisticsFlag;
        UIModule.getInstance().getUIData<BattleUIdata>()?.switchStatistics(battle.showStatistices);
    }
}
