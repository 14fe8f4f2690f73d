using brav.vrk.guild;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.friend;

/// <summary>A list in which a tap selects a player. The selection survives scrolling.</summary>
public abstract class SelectingList<TRow, TEntry> : SocialList<TRow, TEntry> where TRow : SelectableRow<TEntry>
{
    private const int NONE = -1;

    /// <summary>Gets the user id of the tapped entry.</summary>
    public Action<ulong>? onSelectItem;

    private readonly Action<TRow>? m_onSelected;
    private int m_selectedIndex = NONE;

    /// <param name="onSelected">Gets the tapped row.</param>
    protected SelectingList(Node go, Func<Node, TRow> createRow, Action<TRow>? onSelected) : base(go, createRow)
    {
        m_onSelected = onSelected;
        foreach (var row in m_itemList)
            row.getTransform().OnClick("", () => select(row.RealIndex));
    }

    public Action onScrollViewDragStarted
    {
        set => m_wrapScrollList.scrollView.DragStarted += _ => value();
    }

    public override void setData(IEnumerable<TEntry> entries)
    {
        m_selectedIndex = NONE;
        base.setData(entries);
    }

    protected abstract ulong userIDOf(TEntry entry);

    protected override void fill(TRow row, int realIndex)
    {
        base.fill(row, realIndex);
        row.isSelected = realIndex == m_selectedIndex;
    }

    protected void remove(ulong userID)
    {
        m_selectedIndex = NONE;
        if (m_entries.FindIndex(entry => userIDOf(entry) == userID) is >= 0 and var index)
            removeAt(index);
    }

    private void select(int index)
    {
        m_selectedIndex = index;
        foreach (var row in m_itemList)
        {
            row.isSelected = row.RealIndex == index && row.getTransform().Active;
            if (row.isSelected)
                m_onSelected?.Invoke(row);
        }
        onSelectItem?.Invoke(userIDOf(m_entries[index]));
    }
}

/// <summary>The friends, those who are online first: <c>@FriendList</c>.</summary>
public sealed class FriendListComponent(Node go, Action<FriendItem>? onSelected = null)
    : SelectingList<FriendItem, FriendDesc>(go, row => new FriendItem(row), onSelected)
{
    public override void setData(IEnumerable<FriendDesc> entries) =>
        base.setData(
            entries.OrderBy(friend => (FRIEND_STATE)friend.state is not (FRIEND_STATE.FS_IDLE or FRIEND_STATE.FS_BATTLE)));

    public void onDeleteFriend(ulong userID) => remove(userID);

    protected override ulong userIDOf(FriendDesc entry) => entry.userID;
}

/// <summary>The members of the player's guild: <c>@GuildMemberList</c>.</summary>
public sealed class GuildMemberListComponent(Node go, Action<GuildMemberItem>? onSelected = null)
    : SelectingList<GuildMemberItem, GuildControl.MemberDesc>(go, row => new GuildMemberItem(row), onSelected)
{
    public void onSelfKickedOutGuild() => setData([]);

    protected override ulong userIDOf(GuildControl.MemberDesc entry) => (ulong)entry.userID;
}
