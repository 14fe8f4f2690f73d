/*
 * Fills a fixed group of reward cells, and a money cell where the layout has one, from reward or
 * item data. The constructor looks the cells up once. After that setRewards hides them all and
 * fills as many as it has data for, while the single-cell setters change one cell and leave the
 * others as they were. Each cell remembers the reward it shows, so a press on its icon hands the
 * current one to the callback.
 */
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.achievement;

/// <summary>
/// A group of reward cells (<c>@RewardCell</c>): the single child "Reward_item", or "Reward_item (0)" to "Reward_item (2)".
/// It may also have a money cell, "Reward_cash".
/// </summary>
public sealed class CommonRewardItem
{
    public const int MAX_ITEM_COUNT = 3;

    /// <summary>Called when a reward's icon is pressed.</summary>
    public Action<RewardNameInfo>? onClickRewardNameInfoHandle;

    private readonly Node m_gameObject;
    private readonly Node? m_optionCash;
    private readonly RewardItemInfo[] m_items;

    public CommonRewardItem(Node node)
    {
        m_gameObject = node;
        m_optionCash = node.Find("Reward_cash");
        // The unnumbered cell takes precedence, so m_items holds either 1 or 3 cells, and a higher
        // index throws.
        IEnumerable<Node> cells = node.Find("Reward_item") is { } single
            ? [single]
            : Enumerable.Range(0, MAX_ITEM_COUNT).Select(index => node.Need($"Reward_item ({index})"));
        // The callback field is read at the moment of the press, so it may be assigned after
        // construction, as an object initializer does.
        m_items = [.. cells.Select(cell => new RewardItemInfo(cell, reward => onClickRewardNameInfoHandle?.Invoke(reward)))];
    }

    public enum BRIGHTNESS
    {
        LOW,
        HIGH,
    }

    public void setActive(bool isActive) => m_gameObject.Active = isActive;

    /// <summary>Hides every cell.</summary>
    public void resetRewardInfo()
    {
        m_optionCash?.Active = false;
        foreach (RewardItemInfo cell in m_items)
            cell.hide();
    }

    /// <summary>Shows as many of the rewards as there are cells.</summary>
    public void setRewards(List<RewardNameInfo> rewards)
    {
        // Hiding comes first so that a shorter list leaves nothing of a longer one: after three
        // rewards, a list of two fills cells 0 and 1, and cell 2 stays hidden.
        resetRewardInfo();
        foreach (var (index, reward) in rewards.Take(m_items.Length).Index())
            setRewardInfo(reward, index);
    }

    public void setRewardInfo(RewardNameInfo reward, int index = 0) =>
        m_items[index].setItem(reward.icon, reward.atlasType, reward.quality, reward.count, reward);

    /// <summary>Shows an item that has no tip.</summary>
    public void setItem(ItemInfo item, int count, int index = 0) =>
        m_items[index].setItem(item.icon, item.atlasType, item.quality, count, reward: null);

    public void setDiamond(int count) => setCash("UI_Diamond", count);

    public void setMoney(int count) => setCash("UI_Gold", count);

    public void setToken(int count) => setCash("UI_Moshi", count);

    public void setReviveCash(int count) => setCash("UI_Fuhuobi", count);

    public void setBrightness(BRIGHTNESS brightness)
    {
        foreach (RewardItemInfo cell in m_items)
            cell.setBrightness(brightness == BRIGHTNESS.HIGH ? 1 : 0.5f);
    }

    /// <summary>
    /// The currencies share one cell, so the latest call replaces the sprite and amount of an
    /// earlier one. Without a money cell the call does nothing.
    /// </summary>
    private void setCash(string spriteName, int count)
    {
        if (m_optionCash == null)
            return;
        m_optionCash.Active = true;
        m_optionCash.Get<Sprite>()!.SpriteName = spriteName;
        m_optionCash.Need<Label>("Label").Text = $"{count}";
    }

    /// <summary>One cell. Its template passes drags on the icon to the list around it.</summary>
    private sealed class RewardItemInfo
    {
        private readonly Node m_optionItem;
        private readonly Sprite m_iconSprite;
        private readonly Color m_iconColor;
        private readonly Sprite m_quality;
        private readonly Label m_itemLabel;
        private RewardNameInfo? m_rewardNameInfo;

        public RewardItemInfo(Node node, Action<RewardNameInfo> onPress)
        {
            m_optionItem = node;
            m_iconSprite = node.Need<Sprite>("Icon");
            m_itemLabel = node.Need<Label>("Label");
            m_quality = node.Need<Sprite>("Quality");
            // Brightness is computed from this template colour and not from the current one, so
            // repeated changes do not add up.
            m_iconColor = m_iconSprite.Color;
            Listener.Of(m_iconSprite.Node).Pressed = (_, isDown) =>
            {
                // Reacts to the press and not to the release. An item set without a reward has
                // nothing to report.
                if (isDown && m_rewardNameInfo != null)
                    onPress(m_rewardNameInfo);
            };
        }

        public void hide() => m_optionItem.Active = false;

        public void setItem(string icon, byte atlasType, byte quality, int count, RewardNameInfo? reward)
        {
            m_optionItem.Active = true;
            // Null must overwrite the old reward too, or a press would report what the cell showed
            // before.
            m_rewardNameInfo = reward;
            ItemUIUtils.setIcon(m_iconSprite, icon, (UIATLAS_TYPE)atlasType);
            m_quality.Color = ItemUIUtils.getItemQualityColor(quality);
            // A count of 0 hides the label; 1 is still written out.
            m_itemLabel.Node.Active = count != 0;
            m_itemLabel.Text = $"{count}";
        }

        public void setBrightness(float ratio) => m_iconSprite.Color = UISpriteUtils.setBrightness(m_iconColor, ratio);
    }
}
