using brav.vrk.battle.logic.room;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.raid;

/// <summary>One raid as a row: its number, its name or its conditions, and up to five rewards.</summary>
public sealed class BaseRaid
{
    private const int REWARDITEMSLOT_CNT = 5;

    private static readonly Color UNABLE = new Rgba(255, 126, 126);

    private readonly Node m_go;
    private readonly Sprite m_bg;
    private readonly Label m_level;
    private readonly Label m_name;
    private readonly Label m_condition;
    private readonly Node m_reward_Grid;
    private readonly Node m_label;
    private readonly (Node node, PreRewardItemSlot slot)[] m_rewardItemSlots;
    private List<RewardNameInfo> m_rewardItems = [];
    private int m_guildRewardIndex;
    private bool m_enable;

    /// <param name="onClick">Handles a tap on a raid that is unlocked.</param>
    /// <param name="onShowReward">Handles a tap on a reward.</param>
    public BaseRaid(Node go, Action? onClick = null, Action<RewardNameInfo>? onShowReward = null)
    {
        m_go = go.OnClick("", () => onClickHandle(onClick));
        m_bg = go.Need<Sprite>("Bg");
        m_level = go.Need<Label>("Title/Level");
        m_name = go.Need<Label>("Title/Name");
        m_condition = go.Need<Label>("Title/Condition");
        m_reward_Grid = go.Need("Rewards/Grid");
        m_label = go.Need("Rewards/Label");
        m_rewardItemSlots = [.. Enumerable.Range(0, REWARDITEMSLOT_CNT).Select(index => bindSlot(index, onShowReward))];
    }

    public uint raidID { get; private set; }

    public void setActive(bool active) => m_go.Active = active;

    public void setData(RaidDetailData raid)
    {
        raidID = raid.raidID;
        m_enable = raid.enable;
        var kind = raid.difficulty == DIFFICULTY_TYPE.DT_HUNT ? BaseRaidStringTable.Hunt : BaseRaidStringTable.Challenge;
        m_level.Text = $"{kind}{raid.raidID}";
        m_level.Color = raid.enable ? Color.White : UNABLE;
        m_name.Text = raid.name;
        m_name.Node.Active = raid.enable;
        m_condition.Text = string.Join(StringTable.getText("，").getText(), raid.conditions);
        m_condition.Node.Active = !raid.enable;
        setupReward(raid);
        setSelected(false);
    }

    public void setSelected(bool isSelected) => m_bg.Alpha = isSelected ? 1 : 0;

    /// <summary>Dims the guild's rewards unless the room earns them.</summary>
    public void setGuildRewardHighLight(bool isSameGuild)
    {
        foreach (var (index, (node, _)) in m_rewardItemSlots.Index())
            node.Need("shade").Active = index >= m_guildRewardIndex && !isSameGuild;
    }

    private (Node, PreRewardItemSlot) bindSlot(int index, Action<RewardNameInfo>? onShowReward)
    {
        var node = m_reward_Grid.Need($"Item ({index})");
        var slot = new PreRewardItemSlot(index, node);

        // In a list, a tap on a reward goes through to the row.
        node.OnClick("", () => onShowReward?.Invoke(m_rewardItems[index])).Need<TouchArea>().Enabled = onShowReward != null;
        return (node, slot);
    }

    /// <summary>Rewards that have no slot left aren't shown.</summary>
    private void setupReward(RaidDetailData raid)
    {
        m_rewardItems = [.. raid.firstPassRewardItem.OrderByDescending(static reward => reward.quality)];
        m_guildRewardIndex = m_rewardItems.Count;
        if (LocalPlayer.account?.guildControl.checkHaveMyGuild() == true)
            m_rewardItems.AddRange(raid.guildPassRewardItem);
        foreach (var (index, (node, slot)) in m_rewardItemSlots.Index())
        {
            node.Active = index < m_rewardItems.Count;
            slot.setData(m_rewardItems.ElementAtOrDefault(index));
        }
        setGuildRewardHighLight(false);
        m_reward_Grid.Active = raid.hasReward;
        m_label.Active = !raid.hasReward;
    }

    private void onClickHandle(Action? onClick)
    {
        if (m_enable)
            onClick?.Invoke();
        else
            Toast.middle(BaseRaidStringTable.NotYetOpen);
    }
}
