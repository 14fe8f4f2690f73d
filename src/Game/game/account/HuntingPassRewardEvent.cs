using brav.vrk.item;

namespace game.ui.uidata.raid.e;

/// <summary>The reward of a passed hunt has been taken.</summary>
public sealed class HuntingPassRewardEvent : EventBase
{
    public ServerRewardData rewardItems;
}
