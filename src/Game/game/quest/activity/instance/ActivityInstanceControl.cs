using brav.vrk.battle.logic.net.command;

namespace brav.vrk.account;

/// <summary>The activity battle that was passed last, until its reward is taken.</summary>
public sealed class ActivityInstanceControl
{
    private ushort m_lastActivityID;
    private int m_lastActivityInstanceRank;

    /// <param name="rank">The rank, or 0 for participation only.</param>
    public void passActivityInstance(ushort activityID, int rank) => (m_lastActivityID, m_lastActivityInstanceRank) = (activityID, rank);

    public bool hasReward() => m_lastActivityID != 0;

    /// <summary>Outside the camp the reward stays pending.</summary>
    public void takeReward()
    {
        if (!hasReward() || BattleModule.getInstance().getBattle()?.floor.isLobby() != true)
            return;
        var take = new NoTakeActivityInstanceRewardCommand(m_lastActivityID, m_lastActivityInstanceRank);
        reset();
        AssetsCommandModule.getInstance().addCommand(take);
    }

    /// <summary>Whether a rank would improve the pending reward. Changes nothing.</summary>
    public bool tryUpdateRank(ushort activityID, int newRank) =>
        activityID == m_lastActivityID
        && ActivityInfoReader.getInstance().getItem(activityID)?.body.battle?.rankRewards.Count > 0
        && (m_lastActivityInstanceRank == 0 || newRank < m_lastActivityInstanceRank);

    public void reset() => passActivityInstance(0, 0);
}
