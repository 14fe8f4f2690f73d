using brav.vrk.item;

namespace brav.vrk.achievement.e;

public sealed class NewAchievementEvent : EventBase
{
    public uint achID;
    public uint isShow;
    public bool isFinished;
}

public sealed class UpdateAchievementEvent : EventBase
{
    public uint achID;
}

/// <summary>The reward of an achievement, a quest or a growth fund has been taken.</summary>
public sealed class TakeAchievementEvent : EventBase
{
    public uint achID;
    public byte objIndex; // only for a growth fund
    public ServerRewardData rewardItems;

    public static void raise(uint id, ServerRewardData rewards, byte objIndex = 0) =>
        EventModule.raise<TakeAchievementEvent>(e => (e.achID, e.objIndex, e.rewardItems) = (id, objIndex, rewards));
}
