using Assets.Scripts.game.ui.uidata.battle;
using brav.localization;
using brav.vrk.account;
using brav.vrk.battle.logic.net.command;
using Engine;
using game.ui.common;

namespace game.ui.uidata.battle;

// What the screen does in every frame.
public sealed partial class BattleUIdata
{
    private bool m_hasBonusSkillSlot = true;
    private int m_region = LocalizationConfigure.region;

    /// <summary>The lock board is up, and the screen waits for the server.</summary>
    private bool m_isLocked;

    private IEnumerator<Wait> mainLoop()
    {
        m_isLocked = false;
        while (true)
        {
            yield return Wait.NextFrame;
            refresh();
        }
    }

    /// <summary>Runs one frame of the screen.</summary>
    internal void refresh()
    {
        var battle = LocalPlayer.battle;
        if (m_isLocked && !LockBoard.passCheck(battle))
            return;
        if (battle == null || !(battle.frame.isRunning() || LocalPlayer.isWatchingReplay))
            return;
        if (LocalPlayer.account is { shouldAutoLeave: true } account)
        {
            leaveBrokenBattle(battle, account);
            return;
        }
        if (LocalPlayer.hero is not { performActionControl: { } action } hero)
            return;

        if (!m_isUIActive && action.isLanded)
        {
            if (!LockBoard.passCheck(battle))
            {
                m_lockBoard.startLock();
                m_isLocked = true;
                return;
            }

            // After a wait, the board stays until the rewards that come with the unlock have been collected.
            if (!m_isLocked)
                m_lockBoard.releaseLock();
            m_isLocked = false;
            onBattleUIPrepared(battle, hero);
        }

        refreshPanels(battle, hero);
        if (!BattleEnding.tryOpenScreen(battle, hero))
            refreshFight(battle, hero);
    }

    private static void leaveBrokenBattle(Battle battle, Account account)
    {
        battle.frame.setSynchrRunning(false);
        account.shouldAutoLeave = false;
        Toast.middle(BattleStringTable.BattleDataAnomaly);
        BattleModule.getInstance().createBattle(new CreateHomeBattleCommand(battle.floor.getHomeInfo(), "abort2"));
        battle.playerControl.resetLocalUnit();
    }

    /// <summary>Switches the HUD on.</summary>
    private void onBattleUIPrepared(Battle battle, BattleUnit hero)
    {
        setActive(true);
        m_linkFunc.open();
        m_floorNotices.updateTreasureMapInfo();
        showChatOrQuickUse();
        CommonUIModule.getInstance().getUIData<BottomTipInfoUIData>()?.askWhatWaits(hero);
        hero.asHero().team.retryExit();
        m_corner.updateFriendMarkNewInfo();
        openFriends?.refresh();
        setSkillButtonActive(!battle.floor.isGuildBattle() || !hero.isDead());

        CommitTip.resume();
        if (battle.perfromMapControl?.UseTeamVoice == true && battle.teamVoiceControl is { FstChoice: false } voice)
            voice.RequestUserChoice();

        m_guides.showTutorial(battle.floor);
        if (!m_guides.hasSteps)
            m_advertisement.tryShow(battle);
        m_directGiftCom.Init();
        m_directGiftCom.update(battle, true);
        CampPrompts.updateDialogue(hero);
    }

    private void refreshPanels(Battle battle, BattleUnit hero)
    {
        updateRegion(battle);
        m_teamUI.update(hero);
        m_roleInfo.setData(hero);
        m_roleInfo.setCurseInfoActive(CurseInfo.isCursed(hero));
        m_floorInfo.update();
        m_linkFunc.update();
        m_screenWarning.update();
        m_directGiftCom.update(battle, false);
    }

    /// <summary>Sets cached texts again in a new language. Polled, because the language event comes before the change.</summary>
    private void updateRegion(Battle battle)
    {
        if (m_region == LocalizationConfigure.region)
            return;
        m_region = LocalizationConfigure.region;
        m_expressionComponent.updateOptions();
        m_battlePickUI.resetHuds();
        if (battle.floor.isTeamRoom())
            m_fubenReadyComponent.updateData(battle);
    }

    private void refreshFight(Battle battle, BattleUnit hero)
    {
        m_prompts.update(battle);
        if (CampPrompts.hasStrayRewards())
            showRewards();
        if (hero.asHero().taoismCompass is { revertInfo.layer: not byte.MaxValue } compass && compass.checkCanRevert())
            UIModule.getInstance().openOverlay(UIPaths.COMPASS_REVERT, Handle.INVALID);
        if (!shown)
            return;

        m_rightSidebar.update(hero);
        updateButtons(hero);
        m_roleTips.update(hero);
        m_battlePickUI.routine();
        m_battlePickUI.setBossInfo(m_bossInfo);
        m_callBoard.update(battle);
        m_chatComponent.updateUI();
        m_debugLabels.update(battle);
        m_miniMap.updateData(battle, hero);
        m_floorNotices.update(battle);
        m_attention.update(battle, hero.playerID, isQuickChatOpen: shownExpressions != null);
        if (m_damageStatistics.isActive())
            m_damageStatistics.update();
        m_guides.tryShowTutorial(hero);
        if (UITutorial.hasTutorial())
            m_joystickController.stopMove();
    }

    private void updateButtons(BattleUnit hero)
    {
        if (m_hasBonusSkillSlot != hero.skill.isOpen(SkillControl.BONUS_SKILL_SLOT_INDEX))
        {
            m_hasBonusSkillSlot = !m_hasBonusSkillSlot;
            m_joystickController.setBonusSkillSlot(m_hasBonusSkillSlot);
        }

        var isForbidden = hero.ability.getForbidAbility(FORBID_ABILITY_TYPE.FAT_ITEM) != 0;
        for (var i = 0; i < m_itemQuickUseButtons.Length; i++)
            m_itemQuickUseButtons[i].setData(hero.asHero().bag.getItemQuickUseSlot(i)!, isForbidden);
    }
}
