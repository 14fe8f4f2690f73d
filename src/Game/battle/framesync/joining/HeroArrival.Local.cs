using System.Globalization;
using Assets.Scripts.game;
using brav.vrk.account.e;
using brav.vrk.battle.logic.command;
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.battle.logic.framesynchr.command;

// What the arrival means for the player on this device.
internal sealed partial class HeroArrival
{
    private const int FIRST_FLOOR = 1;
    private const int FLOOR_AFTER_FIRST_BOSS = 4;
    [RowOf<AbilityInfo>] private const int FIRST_COMPASS_ABILITY = 321;

    private static GameDataCenter center => GameDataCenter.getInstance();

    private bool isLocalHero => battle.playerControl.getLocalPlayerBattleUnit() == m_unit;

    private bool isLocalArrival => isLocalHero && battle.frame.getFrameMode() != FrameSynchr.FRAME_MODE.FM_BUILD;

    private void greet()
    {
        // Part of the hero's saved state, so it is set on every peer and in replays.
        if (floor.isLobby())
            hero.tutorialControl.setFlag(TUTORIAL_FLAG.TF_NOVICE);

        if (isLocalArrival)
        {
            battle.frame.setSynchrRunning(true);
            if (m_unit.pgoControl != null)
                queueArrivalCommands();
        }

        // Also while catching up, because the connection may have been lost before the hero arrived.
        if (isLocalHero)
        {
            EventModule.raise<EnterBattleEvent>(e =>
            {
                e.difficulty = floor.difficulty;
                e.floor = floor.currentFloor;
                e.battleFieldType = (byte)floor.getBattleFieldType();
                e.handle = m_unit.handle;
            });
            EventModule.raise<ClearKillUnitDataEvent>();
        }
        EventModule.raise<ComeAcrossEvent>();
    }

    private void queueArrivalCommands()
    {
        if (center.currentCharacter?.item is { } items)
        {
            if (floor.shouldGetReward())
            {
                m_unit.itemVersion = items.version;
                items.clearRewardDatas();
            }
            items.isResting = floor.shouldGetReward();
        }

        var commands = AssetsCommandModule.getInstance();
        if (floor.isLobby())
        {
            if (center.currentAccount?.handbookControl.isValid() == true && !hero.tutorialControl.hasFlag(TUTORIAL_FLAG.TF_TALENT_OPEN))
                TutorialControl.finishTutorialCommand((byte)TUTORIAL_FLAG.TF_TALENT_OPEN);
            if (GameCore.takeGiftCode() is not 0 and var code)
                commands.addCommand(new IosGiftCommand(code.ToString(CultureInfo.InvariantCulture)));
        }
        commands.addCommand(new FinishGetRewardCommand());
    }

    /// <summary>Nothing that the hero arrives with counts as new.</summary>
    private void resetNewMarks()
    {
        if (!isLocalArrival || !m_unit.shouldSaveDB() || center.currentCharacter is not { } character)
            return;

        var teamRoom = center.currentAccount!.teamRoomControl;
        teamRoom.ressetStartBattle();

        // The team room does this too, but a friend who is invited into a running raid skips it.
        teamRoom.resetNextServerBattle();

        character.newItemCtrl.clear();
        character.newSkillCtrl.clear();
        foreach (var skills in m_unit.equip.getEquipSkills().Values)
        {
            if (skills is [var first, ..])
                character.newSkillCtrl.push(first.id, first.level);
        }
    }

    private void reportFirstFloors()
    {
        if (!isLocalArrival || !battle.frame.isLive() || floor.isLobby())
            return;
        var best = center.currentCharacter?.charData.maxFloorData?.Find(entry => entry.type == (byte)DIFFICULTY_TYPE.DT_NORMAL);
        if (best is not { floor: 0 })
            return;

        if (floor.currentFloor == FIRST_FLOOR)
            CommandModule.getInstance().addCommand(ReportDelayDataUtils.FirstEnterBattleReq());
        if (floor.currentFloor != FLOOR_AFTER_FIRST_BOSS)
            return;
        ReportUtils.ReportInfo($"gem sum = {hero.taoismCompass.getGemSum()}");
        if (hero.taoismCompass.getAbilityByPos(TaoismCompassControl.ABILITY_TYPE.AT_LEFT_TOP) == FIRST_COMPASS_ABILITY)
            ReportUtils.ReportInfo("enabel nomal 3 floor taoismCompass ablity");
    }
}
