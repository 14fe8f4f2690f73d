using Engine;

namespace game.ui.uidata.bag;

/// <summary>A reward before it is owned: goods, the content of a gift, a prize.</summary>
public sealed class RewardItemTips(Node go) : GenerateRuleTips<RewardNameInfo>(go)
{
    protected override void setData(RewardNameInfo reward)
    {
        setName(reward.name, reward.quality);
        if (reward.descType == (byte)REWARD_DESC_TYPE.RDT_EQUIP_CREATE)
        {
            showRule(reward.descEquipGenerateID);
            return;
        }
        if (reward.descType == (byte)REWARD_DESC_TYPE.RDT_SUIT)
            m_suitDetails.setDataBySuitID(reward.suit);
        setLineUnlessEmpty(m_explain, reward.descText);
    }
}
