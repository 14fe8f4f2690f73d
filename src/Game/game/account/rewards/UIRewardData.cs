namespace brav.vrk.item;

/// <summary>A reward popup that waits to be shown. Pooled.</summary>
public sealed class UIRewardData : IClassObject
{
    public readonly ServerRewardData rewardData = new();
    public DIFFICULTY_TYPE type;
    public string name = "";

    /// <summary>False while the player may still re-roll a team raid's reward.</summary>
    public bool refresh;

    public void setData(DIFFICULTY_TYPE type, ServerRewardData rewards, string name, bool refresh)
    {
        rewardData.clear();
        addData(type, rewards, name, refresh);
    }

    public void setData(DIFFICULTY_TYPE type, List<RewardItem> rewards, string name, bool refresh)
    {
        (this.type, this.name, this.refresh) = (type, name, refresh);
        rewardData.clear();
        rewardData.add(rewards);
    }

    public void addData(DIFFICULTY_TYPE type, ServerRewardData rewards, string name, bool refresh)
    {
        (this.type, this.name, this.refresh) = (type, name, refresh);
        rewardData.add(rewards);
    }

    public void onClassObjectRelease() => rewardData.clear();
}
