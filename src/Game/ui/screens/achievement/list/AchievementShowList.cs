using Engine;

namespace game.ui.uidata.achievement;

/// <summary>A scrolling list of entries with rewards to claim. Its template is the part <c>@AchievementList</c>.</summary>
public sealed class AchievementShowList
{
    public Action<RewardNameInfo>? onClickRewardNameInfoHandle;

    private readonly Node m_gameObject;
    private readonly VRKUIWrapScrollList m_wrapScrollList;
    private readonly List<AchievementUIDataItem> m_uiItemList = [];
    private List<AchievementUIItemData> m_itemList = [];
    private Action<AchievementUIDataItem>? m_onClaimListener;

    public AchievementShowList(Node node)
    {
        m_gameObject = node;
        m_wrapScrollList = node.Get<VRKUIWrapScrollList>()!;
        Node grid = node.Need("ScrollView/Grid");
        for (var index = 0; index < grid.Children.Count; index++)
            m_uiItemList.Add(new(index, grid.Need($"Achi_bg ({index})"), onAchievementUIItemClaim, onClickRewardNameInfo));
        m_wrapScrollList.onWrapItemInitialize = (rowIndex, entryIndex) => m_uiItemList[rowIndex].setData(m_itemList[entryIndex]);
    }

    /// <summary>Shows a list from its top.</summary>
    public void reset(List<AchievementUIItemData>? entries)
    {
        m_itemList = entries ?? [];
        m_wrapScrollList.resetSize(m_itemList.Count);
    }

    public void setActive(bool isActive) => m_gameObject.Active = isActive;

    /// <summary>The listener is called only for an active claim button, and only in the camp.</summary>
    public void setOnClaimListener(Action<AchievementUIDataItem> listener) => m_onClaimListener = listener;

    /// <param name="errorText">The toast that a tap on an inactive button shows.</param>
    public void setGetButtonState(bool isActive, string errorText) =>
        m_uiItemList.ForEach(row => row.setGetButtonState(isActive, errorText));

    public void playClaimVfx(int rowIndex) => m_uiItemList[rowIndex].playVfx();

    private void onAchievementUIItemClaim(AchievementUIDataItem row) => m_onClaimListener?.Invoke(row);

    private void onClickRewardNameInfo(RewardNameInfo reward) => onClickRewardNameInfoHandle?.Invoke(reward);
}
