using brav.vrk.account;
using game.ui.uidata.bag;

namespace brav.vrk.mokuai;

/// <summary>The character's extractor, which fills with magic gas over time. The gas buys blocks.</summary>
public sealed class ExtractorControl(Character owner)
{
    private readonly ExtractorData m_data = new();

    /// <summary>Returns the row of the current level, or null before the data has been loaded.</summary>
    public ExtractorInfo? getInfo() => m_data.getInfo();

    public int getCapacity(uint atTime) => m_data.getCapacity(atTime);

    public int getCurrentCapacity() => getCapacity((uint)time.now());

    public uint getMaxCapacity() => getInfo()?.maxCapacity ?? 0;

    public uint getMaxInjectTimes() => getInfo()?.injectCount ?? 0;

    public uint getCurrentLevel() => m_data.level;

    public uint getUpdateTime() => m_data.lastUpdateTime;

    public uint getFinishTimeStamp() => m_data.upgradeTime;

    public bool isUpgrading() => m_data.upgradeTime != 0;

    /// <summary>Takes the server's data, in which an upgrade may have ended.</summary>
    public void copyData(ExtractorData data)
    {
        bool wasUpgrading = isUpgrading();
        ProtoTypeCopy(data, m_data);
        if (wasUpgrading && !isUpgrading())
            finishUpgrade();
    }

    public void startUpgrade(uint finishTime) => m_data.upgradeTime = finishTime;

    /// <summary>Adds the gain to the reward popup of the running item request. Doesn't change the stock.</summary>
    public void addExtractor(uint amount)
    {
        if (owner.item.isServerUpdateItem)
            owner.item.serverRewardData.add(UIRewardType.MAGEXP, amount);
    }

    /// <summary>Adds the cell unlocks that come with the new level, and announces it.</summary>
    private void finishUpgrade()
    {
        owner.mokuaiControl.addUnlockTimes(MokuaiControl.UNLOCKS_PER_LEVEL);
        CommandModule.getInstance().addCommand(new UpdateExtractorCommand(CommonStringTable.FinishLeveUp));
    }
}
