using brav.vrk.account;

namespace game.ui.uidata.mpraid;

/// <summary>One level of an instance, as far as the account has come.</summary>
/// <param name="claimed">Its reward has been taken since the last renewal.</param>
/// <param name="unlocked">The level before it has been passed.</param>
public readonly record struct FubenLevelData(MPRaidLevelInfo info, bool claimed, bool unlocked);

/// <summary>An instance with the account's progress in it.</summary>
public sealed class FubenInfoEntryData
{
    public FubenInfoEntryData(MPRaidInfo raid, Account account)
    {
        var history = account.mpraidControl;
        var passed = account.mpraidControl.getMaxPassedLevel(raid.id);
        raidInfo = raid;
        progress = $"({passed + 1}/{raid.levels.Count})";
        if (account.accountConditionCheckControl.checkConditionGroup(raid.openCondGrpID))
            levelDataSet = [.. raid.levels.Select(describeLevel)];
        else
            lockInfo = ConditionGroupInfoReader.getInstance().getItem(raid.openCondGrpID)!.ToString();

        FubenLevelData describeLevel(MPRaidLevelInfo level, int index) =>
            new(level, claimed: !history.couldClaimReward(raid.id, (byte)index), unlocked: index <= passed + 1);
    }

    public MPRaidInfo raidInfo { get; }

    /// <summary>The passed levels out of all, such as "(1/3)".</summary>
    public string progress { get; }

    /// <summary>What the account still has to do to open the instance; null once it is open.</summary>
    public string? lockInfo { get; }

    public bool locked => lockInfo != null;

    /// <summary>Empty while the instance is locked.</summary>
    public List<FubenLevelData> levelDataSet { get; } = [];
}
