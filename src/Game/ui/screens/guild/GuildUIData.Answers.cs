using brav.vrk.account.e;
using brav.vrk.guild.command;
using brav.vrk.guild.e;
using game.ui.uidata.raid;
using static game.ui.uidata.guild.GuildStringTable;

namespace game.ui.uidata.guild;

// The answers to the pages' requests, and what other members change while the screen is open.
public sealed partial class GuildUIData
{
    private const int NAME_TAKEN = 2;
    private const int ALREADY_DONATED = 2;
    private const int ALREADY_CLAIMED = 6;
    private const int REWARDS_PER_PAGE = 5;

    private static void showRewards() => RaidRewardUIData.open(REWARDS_PER_PAGE, isOverlay: false);

    private void registerAnswers()
    {
        registerLoads();
        registerMembership();
        registerAdministration();
        registerDevelopment();
        registerRewards();
    }

    private void registerLoads()
    {
        takeEvent<FinishLoadGuildEvent>(onGuildLoaded);
        takeEvent<FinishLoasInitiationEvent>(_ => updateApplicants());
        takeEvent<FinishLoadGuildNewsEvent>(_ => m_main_component.updateGuildNews());
        registerEvent<CheckDailyRecordEvent>(_ => onDailyRecord());
        unlockOn<FinishLoadGuildListEvent>(_ => showTabs());
        unlockOn<OpenMyGuildEvent>(_ => showTabs());
        unlockOn<FinishLoadGuildRankListEvent>(_ => m_rank_component.updateUI());
        unlockOn<FinishGetScoreEvent>(e =>
        {
            m_battle_component.refreshPanel(e.rankType, e.weekType);
            updateNotice();
        });
    }

    private void registerMembership()
    {
        takeEvent<FinishCreateGuildEvent>(onFounded);
        takeEvent<FinishSerachGuildEvent>(onSearched);
        unlockOn<FinishJoinGuildEvent>(onApplied);
        takeEvent<FinishLeaveGuildEvent>(e => conclude(e.errCode, LeaveSuccess, LeaveFailed, closeSelf));
        takeEvent<FinishDissolveGuildEvent>(e => conclude(e.errCode, DissolveGuildSuccess, DissolveGuildFailed, closeSelf));

        // Admitted while looking at the list of guilds. The notice has queued the guild's load already.
        registerEvent<JoinGuildNotifyEvent>(static _ =>
        {
            Requests.send(new LoadGuildNewsCommand());
            Requests.send(new OpenMyGuildCommand());
        });
    }

    private void registerAdministration()
    {
        var main = m_main_component;
        var members = m_member_component;
        takeEvent<GuildDeclarationEvent>(e => concludeEdit(e.errCode, () => main.finishEditDeclaration(e.content), e.unlock));
        takeEvent<FinishChangeGuildIconEvent>(e => concludeEdit(e.errCode, () => main.finishChangeGuildIcon(e.icon), e.unlock));
        takeEvent<FinishGuildNoticeEvent>(e => concludeEdit(e.errCode, () => main.finishEditNotice(e.content)));
        takeEvent<FinishReMarkEvent>(e => concludeEdit(e.errCode, () => storeRemark(e.name)));
        takeEvent<FinishGuildKickUserEvent>(e =>
        {
            Toast.low(e.errCode == 0 ? KickSuccess : KickFailed);
            members.finishKick(e.userID);
        });
        takeEvent<FinishGuildChangePositionEvent>(e => conclude(e.errCode, PromotionSuccess, PromotionFailed, members.closeCard));
        takeEvent<FinishHandleInitiationListEvent>(onApplicantHandled);
        takeEvent<InitiationEvent>(_ => updateApplicants());
        takeEvent<UpdateGuildMainInfoEvent>(_ =>
        {
            main.updateGuildNews();
            main.updateGuildInfo();
        });
        takeEvent<UpdateMembersEvent>(_ =>
        {
            main.updateGuildNews();
            members.updateUI();
            updateNotice();
        });
    }

    private void registerDevelopment()
    {
        takeEvent<FinishGuildLevelUpEvent>(e =>
            conclude(e.errorCode, GuildLevelUpSuccess, GuildLevelUpFailed, m_func_component.updateUI));
        takeEvent<GuildGcashChangeNotifyEvent>(_ => m_func_component.updateUI());

        // When these two succeed, the page is updated by the notice that all members get.
        takeEvent<FinishGuildDevelopmentEvent>(e => reportFailure(e.errCode, LevelUpFailed));
        takeEvent<FinishGuildSkillLevelUpEvent>(e => reportFailure(e.errCode, SkillLeveUpFailed));
        unlockOn<GuildDevelopmentNotifyEvent>(_ => m_func_component.updateUI());
        unlockOn<GuildSkillLevelUpNotifyEvent>(_ => m_reward_component.finishedSkillLevelUp());
    }

    private void registerRewards()
    {
        takeEvent<DonateNotifyEvent>(_ => updateDonations());
        unlockOn<FinishGuildDonateEvent>(static e =>
        {
            if (e.errCode is 0 or ALREADY_DONATED)
                Toast.low(e.errCode == 0 ? DonateSuccess : DonateTypeLimit);
        });
        takeEvent<FinishTakeDonateRewardEvent>(e => concludeClaim(e.errCode, TakeRewardFailed, updateDonations));
        takeEvent<FinishGuildSignEvent>(e => concludeClaim(e.errCode, SignFailed, () =>
        {
            m_reward_component.updateUI();

            // No notice tells that the sign-in has raised the guild's contribution.
            Requests.send(new LoadMyGuildInfoCommand(openTab: false));
        }));
        takeEvent<FinishTakeGuildBattleRewardEvent>(e =>
        {
            var failure = e.errCode == ALREADY_CLAIMED ? RewardWeekLimit : TakeRewardFailed;
            concludeClaim(e.errCode, failure, m_battle_component.updateGetRewardButton);
        });
    }

    private void unlockOn<T>(Action<T> handler) where T : EventBase => takeEvent<T>(e =>
    {
        setLock(false);
        handler(e);
    });

    private void conclude(int code, LangText success, LangText failure, Action onSuccess, bool unlock = true)
    {
        setLock(!unlock);
        Toast.low(code == 0 ? success : failure);
        if (code == 0)
            onSuccess();
    }

    private void concludeEdit(int code, Action onSuccess, bool unlock = true) =>
        conclude(code, EditSuccess, EditFailed, onSuccess, unlock);

    private void concludeClaim(int code, LangText failure, Action updatePage)
    {
        setLock(false);
        if (code != 0)
        {
            Toast.low(failure);
            return;
        }
        updatePage();
        updateNotice();
        showRewards();
    }

    private void reportFailure(int code, LangText text)
    {
        if (code == 0)
            return;
        setLock(false);
        Toast.low(text);
    }

    private void onGuildLoaded(FinishLoadGuildEvent e)
    {
        if (e.errCode != 0)
        {
            Requests.send(new LoadGuildListCommand());
            return;
        }

        if (GuildAuthorityInfoReader.getInstance().checkHaveRoot(AUTHORITY_TYPE.AUT_APPOINTMENT))
            Requests.send(new LoadInitiationListCommand());
        setLock(false);
        guild?.initCountRewardDatas();
        guild?.updateRewardState();
        if (e.openTab)
        {
            showTabs();
            return;
        }
        updateDonations();
        m_func_component.updateUI();
    }

    /// <summary>Shows on a new day that the sign-in and the donations have started over.</summary>
    private void onDailyRecord()
    {
        m_reward_component.updateUI();
        updateNotice();
        if (!m_lock.isHeld)
            m_main_component.renewDonations();
    }

    private void onFounded(FinishCreateGuildEvent e)
    {
        reportFailure(e.errCode, e.errCode == NAME_TAKEN ? SameName : CreateFailed);
        if (e.errCode != 0)
            return;
        Requests.send(new LoadMyGuildInfoCommand(openTab: false));
        Requests.send(new OpenMyGuildCommand());
    }

    private void onSearched(FinishSerachGuildEvent e)
    {
        if (e.data == null)
            m_guildJoin.failedSerach(e.serachName);
        else
            m_guildJoin.showSerachPanel(e.data);
    }

    private void onApplied(FinishJoinGuildEvent e)
    {
        Toast.low(e.errCode switch
        {
            0 => FinishJoinGuild,
            JoinGuildCommand.STILL_WAITING => JoinTimeLimit.format(GuildTexts.rejoinHours),
            JoinGuildCommand.ALREADY_APPLIED => JoinRepeat,
            JoinGuildCommand.LEVEL_TOO_LOW =>
                LevelLimitJoin.format(GlobalConfigReader.getInstance().guild_system_level_condition),
            _ => JoinFailed,
        });
        m_guildJoin.updateJoinFlag();
        if (e.errCode == 0)
            m_guildJoin.hideSearchPanel();
    }

    private void onApplicantHandled(FinishHandleInitiationListEvent e)
    {
        setLock(!e.unLock);
        if (!HandleInitationList.isSettled(e.errCode))
        {
            // Another officer may have decided already.
            Toast.low(HandleInitiationListFailed);
            Requests.send(new LoadInitiationListCommand());
            return;
        }
        if (e.approval && e.errCode != 0)
            Toast.low(e.errCode == HandleInitationList.HAS_GUILD ? HaveGuild : LeaveCannotJoinGuild);
        updateApplicants();
    }

    private void updateApplicants()
    {
        m_member_component.updateJoinList();
        updateNotice();
    }

    private void updateDonations()
    {
        m_main_component.updateDonateUI();
        m_main_component.updateDetailUI();
    }

    private void storeRemark(string name)
    {
        guild?.getSelf()?.data.remarks = name;
        m_main_component.updateGuildInfo();
    }

    /// <summary>Also runs while another screen covers this one, such as the guild's shop.</summary>
    [RegisterEvent(typeof(SelfKickedOutGuildEvent))]
    public sealed class onSelfKickedOutGuildEvent()
        : ScreenEventHandler<GuildUIData, SelfKickedOutGuildEvent>(static (screen, _) =>
    {
        Toast.low(SelfKickedOutGuild);
        UIModule.getInstance().withdraw(screen.Node.Name);
    });
}
