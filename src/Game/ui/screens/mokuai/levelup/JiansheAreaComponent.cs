using brav.vrk.mokuai;
using brav.vrk.mokuai.etc;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.battle;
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
        if (LocalPlayer.character?.extractorControl is not { } extractor || extractor.getInfo() is not { } info || LocalPlayer.hero is not { } hero)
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
            m_levelupTiquComponent.showCommit(MokuaiStringTable.JiansheLevelupTime.format(info.costTime), info.costs[0], m_statusData);
    }

    /// <summary>Runs every frame while the tab is open. When the time is up it asks the server for the new level.</summary>
    public void update(BattleUnit hero, ExtractorControl extractor)
    {
        // While the connection is down, the request would be queued again every frame and hold up the new sign-in.
        if (!extractor.isUpgrading() || LocalPlayer.account is not { isLogin: true })
            return;
        long left = extractor.getFinishTimeStamp() - time.now();
        if (left > 0 && left != m_shownSeconds)
        {
            showCountdown((uint)left, extractor.getInfo()!, hero);
        }
        else if (left <= 0 && !m_isSending.isHeld)
        {
            request(new GetExtractorDataCommand());
            send(new UpdateExtractorCommand());
        }
    }

    protected override void showImp()
    {
        tutorialGuide.hide();
        refresh();
    }

    protected override string getDetailStrImp(uint level)
    {
        ExtractorInfo? info = ExtractorInfoReader.getInstance().getItem(level);
        debuger.assert(info != null, $"error ExtractorInfo, level: {level}");
        return MokuaiStringTable.JiansheAreaDetail.format(info.maxCapacity, info.extractorCount);
    }

    protected override string getNextDetailStrImp(uint level) => LocalPlayer.character?.mokuaiControl.getNextLevelUnLockTimes() is > 0 and var unlocks
        ? $"{MokuaiStringTable.JiansheAreaMopanUnlockTimes.format(unlocks)}\n{getDetailStrImp(level)}"
        : getDetailStrImp(level);

    private static LU_StatusData buildStatusData(ExtractorInfo current, BattleUnit hero)
    {
        if (current.id >= ExtractorInfoReader.getInstance().getMaxLevel())
            return LU_StatusData.max;
        return hero.attribute.getLevel() < current.unlockLevel ? LU_StatusData.locked(current.unlockLevel) : LU_StatusData.forCost(current.costs[0], hero);
    }

    private void showCountdown(uint seconds, ExtractorInfo info, BattleUnit hero)
    {
        m_shownSeconds = seconds;
        CostDetail price = diamonds(ExtractorAccelerateLevelUpCommand.getPrice(seconds));
        m_statusData = LU_StatusData.forCost(price, hero);
        float progress = 1 - (seconds / (info.costTime * SECONDS_PER_MINUTE));
        m_levelupTiquPay2FinishComponent.setData(MokuaiStringTable.JiansheUpgradeProcess.format(time.getTimeStr(seconds)), progress, price, m_statusData.isOK);
    }

    private void onStartLevelup()
    {
        if (checkStatus() && LocalPlayer.character?.extractorControl.getInfo() is { } info)
            confirmCost(info.costs[0], "", () => send(new ExtractorLevelupCommand()));
    }

    private void onPay2Finish()
    {
        if (checkStatus())
            confirm(MokuaiStringTable.JiansheCommit, () => send(new ExtractorAccelerateLevelUpCommand()));
    }
}
