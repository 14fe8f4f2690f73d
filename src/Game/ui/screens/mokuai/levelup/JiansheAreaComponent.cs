using brav.vrk.mokuai;
using brav.vrk.mokuai.etc;
using Engine;
using Engine.Widgets;
using game.ui.common;
using static game.ui.uidata.mokuai.MokuaiUIUtils;

namespace game.ui.uidata.mokuai;

/// <summary>The tab that upgrades the extractor. An upgrade takes time, which diamonds can skip.</summary>
internal sealed class JiansheAreaComponent : LevelUpComponent
{
    private const float SECONDS_PER_MINUTE = 60;

    private readonly Label m_title;
    private readonly LevelupTiquComponent m_levelupTiquComponent;
    private readonly LevelupTiquPay2FinishComponent m_levelupTiquPay2FinishComponent;

    /// <summary>What the countdown shows, so that it is formatted once a second.</summary>
    private long m_shownSeconds;

    /// <summary>The end that the server has been asked about. It may report the upgrade for a while longer.</summary>
    private uint m_askedFinishTime;

    public JiansheAreaComponent(Node go) : base(go, GuideFlag.EXTRACTOR_GUIDE_LEVELUP)
    {
        m_title = go.Need<Label>("Titles/Default");
        m_levelupTiquComponent = new(go.Need("Info/Castbg"), onStartLevelup);
        m_levelupTiquPay2FinishComponent = new(go.Need("Info/Timebg"), onPay2Finish);
        tutorialGuide = new(go.Need("TutorialGuide"));
    }

    public TutorialNote tutorialGuide { get; }

    public void refresh()
    {
        m_isSending.release();
        var extractor = LocalPlayer.character?.extractorControl;
        if (extractor?.getInfo() is not { } info || LocalPlayer.hero is not { } hero)
            return;
        m_statusData = buildStatusData(info, hero);
        m_title.Text = MokuaiStringTable.ExtractorComponentTitle.format(info.id);
        setLevelInfo(info.id);
        m_levelupTiquComponent.setActive(!extractor.isUpgrading());
        m_levelupTiquPay2FinishComponent.setActive(extractor.isUpgrading());
        m_shownSeconds = 0;

        if (m_statusData.status == LU_Status.MAX)
            m_levelupTiquComponent.showLock("", m_statusData);
        else if (m_statusData.status == LU_Status.LOCK)
            m_levelupTiquComponent.showLock(MokuaiStringTable.MopanLock.format(info.unlockLevel), m_statusData);
        else
            m_levelupTiquComponent.showCommit(
                MokuaiStringTable.JiansheLevelupTime.format(info.costTime), info.costs[0], m_statusData);
    }

    /// <summary>Runs every frame while the tab is open. When the time is up it asks the server for the new level.</summary>
    public void update(BattleUnit hero, ExtractorControl extractor)
    {
        // While the connection is down, the request would be queued again every frame and hold up the new sign-in.
        if (!extractor.isUpgrading() || LocalPlayer.account is not { isLogin: true })
            return;
        uint finishTime = extractor.getFinishTimeStamp();
        long left = finishTime - time.now();
        if (left > 0 && left != m_shownSeconds)
        {
            showCountdown((uint)left, extractor.getInfo()!, hero);
        }
        else if (left < 0 && finishTime != m_askedFinishTime)
        {
            // Not yet at 0: both clocks count whole seconds, and the server's can change up to a second later.
            m_askedFinishTime = finishTime;
            Requests.send(new GetExtractorDataCommand());
            m_isSending.send(new UpdateExtractorCommand());
        }
    }

    protected override void showImp()
    {
        tutorialGuide.hide();
        m_askedFinishTime = 0;
        refresh();
    }

    protected override string getDetailStrImp(uint level)
    {
        ExtractorInfo? info = ExtractorInfoReader.getInstance().getItem(level);
        debuger.assert(info != null, $"error ExtractorInfo, level: {level}");
        return MokuaiStringTable.JiansheAreaDetail.format(info.maxCapacity, info.extractorCount);
    }

    protected override string getNextDetailStrImp(uint level)
    {
        var unlocks = LocalPlayer.character?.mokuaiControl.getNextLevelUnLockTimes() ?? 0;
        var detail = getDetailStrImp(level);
        return unlocks > 0 ? $"{MokuaiStringTable.JiansheAreaMopanUnlockTimes.format(unlocks)}\n{detail}" : detail;
    }

    private static LU_StatusData buildStatusData(ExtractorInfo current, BattleUnit hero)
    {
        if (current.id >= ExtractorInfoReader.getInstance().getMaxLevel())
            return LU_StatusData.max;
        return hero.attribute.getLevel() < current.unlockLevel
            ? LU_StatusData.locked(current.unlockLevel)
            : LU_StatusData.forCost(current.costs[0], hero);
    }

    private void showCountdown(uint seconds, ExtractorInfo info, BattleUnit hero)
    {
        m_shownSeconds = seconds;
        CostDetail price = diamonds(ExtractorAccelerateLevelUpCommand.getPrice(seconds));
        m_statusData = LU_StatusData.forCost(price, hero);
        float progress = 1 - (seconds / (info.costTime * SECONDS_PER_MINUTE));
        string timeLeft = MokuaiStringTable.JiansheUpgradeProcess.format(time.getTimeStr(seconds));
        m_levelupTiquPay2FinishComponent.setData(timeLeft, progress, price, m_statusData.isOK);
    }

    private void onStartLevelup()
    {
        if (checkStatus() && LocalPlayer.character?.extractorControl.getInfo() is { } info)
            confirmCost(info.costs[0], "", () => m_isSending.send(new ExtractorLevelupCommand()));
    }

    private void onPay2Finish()
    {
        if (checkStatus())
            CommitTip.confirm(MokuaiStringTable.JiansheCommit, () => m_isSending.send(new ExtractorAccelerateLevelUpCommand()));
    }
}
