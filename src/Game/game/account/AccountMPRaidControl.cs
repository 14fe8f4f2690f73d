namespace brav.vrk.account;

/// <summary>The records of multi-player raids.</summary>
[Pending]
public sealed class AccountMPRaidControl
{

    public int getMaxPassedLevel(uint raidID) => -1;

    public bool hasReward() => false;

    /// <summary>Queues the pending reward as a team raid popup that is titled with its level's name and can't be drawn again.</summary>
    public void queueRewardPopup(item.ItemControl items) { }
}
