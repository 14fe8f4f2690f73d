using brav.vrk.battle.logic.net.command;

namespace brav.vrk.account;

/// <summary>The hunt whose pass reward waits to be taken.</summary>
public sealed class HuntingControl
{
    public const byte MAX_REWARD_TIMES = 3;

    private int m_instanceID;

    public void init() => m_instanceID = 0;

    public void setData(int instanceID) => m_instanceID = instanceID;

    public bool hasReward() => m_instanceID != 0;

    /// <summary>Works in the camp only. The reward stays pending until the server sends a new notice.</summary>
    public void takeReward()
    {
        if (hasReward() && BattleModule.getInstance().getBattle()?.floor.isLobby() == true)
            AssetsCommandModule.getInstance().addCommand(new NoCheckHuntingPassRewardCommand((uint)m_instanceID));
    }
}
