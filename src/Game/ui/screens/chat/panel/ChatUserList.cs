using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.chat;

/// <summary>A row with a chat user's nickname.</summary>
public abstract class ChatUserRow : UIListItem<ChatUser>
{
    private Label m_label;

    public ChatUser user => getData()!;

    protected override void onInitialize(Node trans) => m_label = trans.Need<Label>("Name");

    protected override void onSetData(ChatUser? data) => m_label.Text = data?.nickname;
}

/// <summary>A scrolling list of chat users, with a note in place of its rows while it is empty.</summary>
/// <param name="touchPath">The part of a row that takes the taps.</param>
public sealed class ChatUserList<TRow>(Node go, string touchPath, Action<ChatUser> onClick) where TRow : ChatUserRow, new()
{
    private readonly UIList<TRow, ChatUser> m_list = new(go.Need("List"));
    private readonly ScrollView m_scrollView = go.Need<ScrollView>("List");
    private readonly Node m_empty = go.Need("Empty");

    public IEnumerable<TRow> rows => Enumerable.Range(0, m_list.Count).Select(index => m_list[index]);

    public void show(IEnumerable<ChatUser> users)
    {
        m_list.clear();
        foreach (var user in users)
            m_list.add(user).getTransform().OnClick(touchPath, () => onClick(user));
        m_list.reposition();
        m_scrollView.ResetPosition();
        m_empty.Active = m_list.Count == 0;
    }
}
