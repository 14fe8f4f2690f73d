using Assets.Scripts.game.ui.uidata.battle;
using brav.audio;
using brav.vrk.achievement.e;
using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.bopi.e;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.mail.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.net.e;
using brav.vrk.battle.logic.player.e;
using brav.vrk.battle.logic.room.e;
using brav.vrk.battle.logic.team.e;
using brav.vrk.battle.perform.action;
using brav.vrk.battle.perform.e;
using brav.vrk.mpraid.e;
using brav.vrk.quest.e;
using game.ui.uidata.activity.e;
using game.ui.uidata.bag;
using game.ui.uidata.dialogue.e;
using game.ui.uidata.raid;

namespace game.ui.uidata.battle;

// The events of the battle, the bag, quests and rooms.
public sealed partial class BattleUIdata
{
    private const int REWARDS_PER_PAGE = 6;
    private const int FEW_FREE_PLACES = 3;
    private const int RESET_LACKS_GOLD = 2;

    private static void showRewards() => RaidRewardUIData.open(REWARDS_PER_PAGE, isOverlay: true);

    private static void onOpenRoom(OpenTeamRoomEvent e)
    {
        if (e.code != 0 || e.difficult == -1)
            Toast.middle(BattleStringTable.JoinRoomFailed);
        else if (FloorInfoReader.getInstance().isAdventure((byte)e.difficult))
            RoomScreen.openFor((byte)e.difficult);
    }

    private static void onSearchRoom(SearchRoomEvent e)
    {
        if (e.code == SearchRoomEvent.NOT_OPEN)
            Toast.middle(BattleStringTable.RoomNotYetOpen, ToastLength.Long);
        else
            Toast.middle(BattleStringTable.RoomInfoError);
    }

    private void registerEvents()
    {
        takeEvent<ChangeBattleRoomStateCommand.FinishEvent>(_ => m_fubenReadyComponent.updateRoomState());
        takeEvent<QueryMpRaidDataCommand.FinishEvent>(e => m_fubenReadyComponent.finishQueryMpRaidData(e.result));
        takeEvent<DamageStatisticsEvent>(m_damageStatistics.handleDamageStatisticsEvent);
        takeEvent<UpdateTreasureMapEvent>(_ => m_floorNotices.updateTreasureMapInfo());
        takeEvent<ExitHasDeadTeammateEvent>(_ => Toast.middle(BattleStringTable.TeamMatesNeedHelp));
        takeEvent<NoticeExitFailedEvent>(e => Toast.middle(e.text));
        takeEvent<BoPiRewardEvent>(_ => showRewards());
        takeEvent<TutorialChangeEvent>(e => m_guides.onTutorialChange(e.ownerHandle));
        takeEvent<GuildBattleHeroDeadEvent>(e => setSkillButtonActive(e.showUI));

        // Switching the HUD on again selects the tutorial steps again.
        takeEvent<PickNoviceEquipEvent>(_ => m_isUIActive = false);
    }

    private void showBattleInfo(BattleInfoEvent e)
    {
        ShowBattleInfoText(e.victim, BattleInfoTextPool.describe(e.value, e.damageLessType), e.type);
        if (e is { value: > 0, type: BattleInfoType.Normal or BattleInfoType.Critical } && LocalPlayer.isHero(e.victim))
            m_screenWarning.play();
    }

    private void showPickResult(PickItemEvent e)
    {
        if (LocalPlayer.hero is not { } hero || e.context.handle != hero.handle)
            return;
        if (e.context.code != 0)
        {
            BagUIUtils.toast(e.context.code);
            return;
        }

        UISfxModule.getInstance().playByName("pickItems");
        m_guides.onPicked();
        var free = hero.asHero().bag.getFreeCount() - (LocalPlayer.isInLobby ? e.context.newItemCountInLobby : 0);
        if (free > FEW_FREE_PLACES)
            return;
        var text = free > 0 ? BattleStringTable.BackPackSpaceRemaining.format(free) : CommonStringTable.ErrorFullBag;
        Toast.low(text);
    }

    private void updateReadyPanel()
    {
        if (LocalPlayer.battle is { } battle)
            m_fubenReadyComponent.updateData(battle);
    }

    public abstract class Handler<E>(Action<BattleUIdata, E> handle) : ShownScreenEventHandler<BattleUIdata, E>(handle)
        where E : EventBase;

    [RegisterEvent(typeof(BattleInfoEvent))]
    public sealed class onBattleInfoEvent() : Handler<BattleInfoEvent>(static (screen, e) => screen.showBattleInfo(e));

    /// <summary>Also runs while another screen covers this one, because a roll can be won there.</summary>
    [RegisterEvent(typeof(PickItemEvent))]
    public sealed class onPickItemEvent()
        : ScreenEventHandler<BattleUIdata, PickItemEvent>(static (screen, e) => screen.showPickResult(e));

    [RegisterEvent(typeof(UseItemEvent))]
    public sealed class onUseItemEvent() : Handler<UseItemEvent>(static (_, e) =>
    {
        if (e.context.code == 0 || LocalPlayer.hero is not { } hero || e.context.handle != hero.handle)
            return;
        var item = hero.asHero().bag.findItem(e.context.bagIndex, e.context.itemPos);
        BagUIUtils.toastUseItemErrorInfo((BagControl.UseItemErrorCode)e.context.code, item);
    });

    [RegisterEvent(typeof(ResetAttrEvent))]
    public sealed class onResetAttr : EventHandler
    {
        public override void onEvent(EventBase e)
        {
            var code = ((ResetAttrEvent)e).code;
            if (code is 0 or RESET_LACKS_GOLD)
                Toast.middle(code == 0 ? BattleStringTable.PropertyPointHasBeenReset : BattleStringTable.GoldNotMeet);
        }
    }

    [RegisterEvent(typeof(UpdateAchievementEvent))]
    public sealed class onUpdateAchievementEvent() : Handler<UpdateAchievementEvent>(static (screen, e) =>
    {
        if (!CornerButtons.hasReward(LocalPlayer.character?.achievement.findAchievement(e.achID)))
            return;
        screen.m_corner.updateRewardMark();
        screen.m_floorInfo.addAchievementAccomplish(e.achID);
    });

    [RegisterEvent(typeof(UpdateQuestEvent))]
    public sealed class onUpdateQuestEvent() : Handler<UpdateQuestEvent>(static (screen, e) =>
    {
        if (!CornerButtons.hasReward(LocalPlayer.character?.quest.findQuest(e.questID)))
            return;
        screen.m_corner.updateRewardMark();
        screen.m_floorInfo.addQuestAccomplish(e.questID);
    });

    [RegisterEvent(typeof(NewAchievementEvent))]
    public sealed class onNewAchievementEvent()
        : Handler<NewAchievementEvent>(static (screen, _) => screen.m_corner.updateRewardMark());

    [RegisterEvent(typeof(NewQuestEvent))]
    public sealed class onNewQuestEvent() : Handler<NewQuestEvent>(static (screen, _) => screen.m_corner.updateRewardMark());

    [RegisterEvent(typeof(BattleRoomChangeStateEvent))]
    public sealed class onBattleRoomChangeStateEvent() : Handler<BattleRoomChangeStateEvent>(static (screen, e) =>
    {
        if (LocalPlayer.hero is { } hero && hero.getBattle().playerControl.getPlayerDataByHandle(hero.handle) is { } player
            && e.characterStates.Exists(state => state.userID == player.characterId))
            screen.updateReadyPanel();
    });

    [RegisterEvent(typeof(TeamRoomOwnerChangedEvent))]
    public sealed class onTeamRoomOwnerChanged()
        : Handler<TeamRoomOwnerChangedEvent>(static (screen, _) => screen.updateReadyPanel());

    /// <summary>Also runs while another screen covers this one: members look into their bags until the owner starts.</summary>
    [RegisterEvent(typeof(MPRaidLevelChangedEvent))]
    public sealed class onMPRaidLevelChangedEvent()
        : ScreenEventHandler<BattleUIdata, MPRaidLevelChangedEvent>(static (screen, _) =>
    {
        if (LocalPlayer.account is not { } account || LocalPlayer.battle is not { } battle)
            return;

        // A new room gets its level in the frame in which its owner arrives. The HUD is still off then.
        if (screen.m_isUIActive && !account.teamRoomControl.isTeamRoomOwner())
            Toast.middle(BattleStringTable.CheckPointAlter);
        screen.m_fubenReadyComponent.updateLevelInfo(battle);
    });

    /// <summary>
    /// Handles the events of an accepted invitation to a room, also while another screen covers this one. An open room screen
    /// handles them itself.
    /// </summary>
    public abstract class JoinHandler<E>(Action<E> handle) : ScreenEventHandler<BattleUIdata, E>((_, e) =>
    {
        if (UIModule.getInstance().getUIData<RoomScreen>() == null)
            handle(e);
    })
        where E : EventBase;

    [RegisterEvent(typeof(OpenTeamRoomEvent))]
    public sealed class onOpenTeamRoomEvent() : JoinHandler<OpenTeamRoomEvent>(onOpenRoom);

    [RegisterEvent(typeof(SearchRoomEvent))]
    public sealed class onSearchRoomEvent() : JoinHandler<SearchRoomEvent>(onSearchRoom);

    [RegisterEvent(typeof(ReceiveInviteEvent))]
    public sealed class onReceiveInviteEvent() : JoinHandler<ReceiveInviteEvent>(static e =>
    {
        // The screen of an adventure room opens with the answer to the join request.
        if (!FloorInfoReader.getInstance().isAdventure(e.instanceType))
            RoomScreen.openFor(e.instanceType, isJoining: true);
    });

    [RegisterEvent(typeof(SpellEvent))]
    public sealed class onSpellEvent() : Handler<SpellEvent>(static (screen, _) => screen.m_guides.showSpellHint());

    /// <summary>The rewards of all mails are shown together, as stray ones, if the mailbox has been closed.</summary>
    [RegisterEvent(typeof(TakeMailRewardEvent))]
    public sealed class onTakeMailRewardEvent() : Handler<TakeMailRewardEvent>(static (_, e) =>
    {
        if (!e.isMultipleTake)
            showRewards();
    });

    [RegisterEvent(typeof(FinishTakeRewardEvent))]
    public sealed class onFinishTakeRewardEvent() : Handler<FinishTakeRewardEvent>(static (screen, _) =>
    {
        screen.m_lockBoard.releaseLock();
        if (CampPrompts.hasRewardsToShow())
            showRewards();
    });

    /// <summary>Also runs while the screen is hidden, which it is during a dialogue.</summary>
    [RegisterEvent(typeof(DialogueStartEvent))]
    public sealed class onDialogueStartEvent()
        : ScreenEventHandler<BattleUIdata, DialogueStartEvent>(static (screen, e) =>
            screen.m_prompts.isDialoguing = e.dialoguing);

    /// <summary>Also runs while a reward popup covers the screen.</summary>
    [RegisterEvent(typeof(OpenSignEvent))]
    public sealed class onOpenSignEvent()
        : ScreenEventHandler<BattleUIdata, OpenSignEvent>(static (screen, _) => screen.m_prompts.isSignInLoaded = true);
}
