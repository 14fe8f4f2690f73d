using System.Numerics;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.chat;

/// <param name="autoScroll">Follows the newest message.</param>
/// <param name="inviteEnable">The user menu offers the invitation to a team.</param>
/// <param name="guildForbidSpeakEnable">The user menu offers to silence the speaker in the guild.</param>
/// <param name="chatPanelEnable">The user menu offers private chat and reports, which open in the battle screen's chat panel.</param>
public record struct ChatMessageParam(
    bool autoScroll, bool inviteEnable, bool guildForbidSpeakEnable, bool chatPanelEnable = true);

/// <summary>
/// The messages of one channel, <c>@ChatMessages</c>. A fixed pool of rows shows a part of them, which moves on when the
/// player pulls past an end of the list.
/// </summary>
public sealed class ChatMessageUI
{
    private const int MOVESIZE = 10;

    /// <summary>How far the rows must reach out of view before an arrow points to them.</summary>
    private const float INDICATOR_MARGIN = 50;

    private readonly Node m_go;
    private readonly Panel m_panel;
    private readonly ChatMessageScrollView m_scrollView;
    private readonly ChatMenuWindow m_menu_window;
    private readonly Sprite m_isNotFirst;
    private readonly Sprite m_isNotLast;
    private readonly List<ChatInfo> m_chatInfoList = [];

    /// <summary>The rows from the top down; the unused ones come last.</summary>
    private readonly List<ChatMessage> m_chatMessageList;

    private int m_chatInfoStartIndex;
    private int m_shownCount;
    private ChatMessageParam m_param;

    public ChatMessageUI(Node go)
    {
        m_go = go;
        m_panel = go.Need<Panel>("MessageScrollView");
        m_scrollView = go.Need<ChatMessageScrollView>("MessageScrollView");
        m_scrollView.onRefreshMessageScrollView = onRefreshMessage;
        var grid = m_panel.Node.Need("Grid");
        grid.LocalPosition = new Vector3(-viewSize.X / 2, viewSize.Y / 2, 0);
        m_chatMessageList = [.. grid.Children.Select(row => new ChatMessage(row, viewSize.X) { onClickMenu = onShowMenu })];
        m_menu_window = new ChatMenuWindow(go.Need("Menu"));
        m_isNotFirst = go.Need<Sprite>("More/Above");
        m_isNotLast = go.Need<Sprite>("More/Below");
    }

    private Vector2 viewSize => m_panel.ViewSize - 2 * m_panel.Softness;

    private float scrollOffset => m_panel.Node.LocalPosition.Y;

    /// <summary>The lower edge of the last row that is in use.</summary>
    private float listBottom => m_shownCount > 0 ? m_chatMessageList[m_shownCount - 1].bottom : 0;

    public void setDragStartListener(Action listener) => m_scrollView.DragStarted += _ => listener();

    /// <summary>Shows the view without messages.</summary>
    public void show(ChatMessageParam param)
    {
        m_go.Active = true;
        m_param = param;
        m_scrollView.HideSpringPanel();
        m_menu_window.hide();
        m_chatInfoList.Clear();
        showNewest();
    }

    public void hide() => m_go.Active = false;

    public void setAutoScrollActive(bool active) => m_param.autoScroll = active;

    public void refreshChatInfoList(IEnumerable<ChatInfo>? infos)
    {
        m_chatInfoList.Clear();
        m_chatInfoList.AddRange(infos ?? []);
        showNewest();
    }

    public void receiveNewChatInfo(ChatInfo? info)
    {
        if (info != null)
            m_chatInfoList.Add(info);
        updateMessageList();
    }

    /// <summary>Shows the newest messages, unless the player has stopped following them.</summary>
    public void updateMessageList()
    {
        if (m_param.autoScroll)
            showNewest();
    }

    /// <summary>Shows an arrow at each end that has more rows. Call it every frame.</summary>
    public void updateFirstAndLast()
    {
        m_isNotFirst.Enabled = m_shownCount > 0 && m_chatMessageList[0].top + scrollOffset > INDICATOR_MARGIN;
        m_isNotLast.Enabled = m_shownCount > 0 && viewSize.Y + scrollOffset + listBottom < -INDICATOR_MARGIN;
    }

    private void showNewest()
    {
        m_chatMessageList.ForEach(row => row.hide());
        m_chatInfoStartIndex = Math.Max(m_chatInfoList.Count - m_chatMessageList.Count, 0);
        m_shownCount = 0;
        while (m_chatInfoStartIndex + m_shownCount < m_chatInfoList.Count)
            appendRow();
        showLastestMessage();
    }

    private void showLastestMessage()
    {
        m_scrollView.HideSpringPanel();
        m_scrollView.ForgetBounds();
        m_scrollView.MoveBy(new Vector2(0, Math.Max(-listBottom - viewSize.Y, 0) - scrollOffset));
    }

    private void onRefreshMessage(bool isTop)
    {
        if (isTop)
            moveBottomToTop();
        else
            moveTopToBottom();
    }

    private void moveBottomToTop()
    {
        if (m_chatInfoStartIndex == 0)
            Toast.low(ChatStringTable.OldestMessage);
        for (var i = 0; i < MOVESIZE && m_chatInfoStartIndex > 0; i++)
        {
            var row = moveRow(from: m_chatMessageList.Count - 1, to: 0);
            m_chatInfoStartIndex--;
            fill(row, m_chatInfoStartIndex);
            row.linkTargetTop(m_chatMessageList[1].top);
        }
    }

    private void moveTopToBottom()
    {
        for (var i = 0; i < MOVESIZE && m_chatInfoStartIndex + m_shownCount < m_chatInfoList.Count; i++)
        {
            if (m_shownCount == m_chatMessageList.Count)
            {
                m_shownCount--;
                moveRow(from: 0, to: m_shownCount);
                m_chatInfoStartIndex++;
            }
            appendRow();
        }
    }

    private void appendRow()
    {
        var row = m_chatMessageList[m_shownCount];
        fill(row, m_chatInfoStartIndex + m_shownCount);
        row.linkTargetBottom(listBottom);
        m_shownCount++;
    }

    private ChatMessage moveRow(int from, int to)
    {
        var row = m_chatMessageList[from];
        m_chatMessageList.RemoveAt(from);
        m_chatMessageList.Insert(to, row);
        return row;
    }

    private void fill(ChatMessage row, int index)
    {
        var info = m_chatInfoList[index];
        row.show(info, localSpeaker: info.speaker.userID == LocalPlayer.account?.userID);
    }

    private void onShowMenu(float worldY, ChatInfo info) => m_menu_window.show(ChatMenuParams.buildParams(info, m_param), worldY);
}
