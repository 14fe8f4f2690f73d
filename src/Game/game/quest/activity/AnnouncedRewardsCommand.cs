using brav.vrk.item.command;

namespace brav.vrk.battle.logic.net.command;

/// <summary>An item request whose answer announces a number of rewards, which arrive in the notices after it.</summary>
public abstract class AnnouncedRewardsCommand : ItemCommand
{
    /// <summary>The rewards that have arrived so far.</summary>
    protected readonly List<RewardItem> m_rewards = [];

    private int m_reward_count;

    /// <summary>
    /// Call with a successful answer, whose item version is stored already. <see cref="ItemCommand.onSuccessImp"/> runs once all
    /// rewards are there.
    /// </summary>
    protected void expect(int count)
    {
        m_reward_count = count;
        m_rewards.Clear();
        received(0);
    }

    protected void receive(List<RewardItem> rewards)
    {
        m_rewards.AddRange(rewards);
        received(rewards.Count);
    }

    protected void received(int count)
    {
        m_reward_count -= count;
        if (m_reward_count <= 0)
            onSuccess(items.version);
    }
}
