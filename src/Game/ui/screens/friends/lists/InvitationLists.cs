using brav.vrk.battle.logic.net.command;
using brav.vrk.guild;
using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.guild;

namespace game.ui.uidata.friend;

/// <summary>A list whose entries are accepted or refused. Either answer removes the row at once.</summary>
public abstract class InvitationList<TRow, TEntry> : SocialList<TRow, TEntry> where TRow : SocialRow<TEntry>
{
    private EntryGuard m_guard;

    protected InvitationList(Node go, Func<Node, TRow> createRow) : base(go, createRow)
    {
        foreach (var row in m_itemList)
        {
            row.getTransform().OnClick("Accept", () => answer(row, isAccepted: true));
            row.getTransform().OnClick("Refuse", () => answer(row, isAccepted: false));
        }
    }

    /// <summary>Keeps the scroll position, because the player may be answering.</summary>
    public override void setData(IEnumerable<TEntry> entries)
    {
        TEntry[] next = [.. entries];
        m_guard.onChange(m_entries, next);
        m_entries.Clear();
        m_entries.AddRange(next);
        redraw();
    }

    protected abstract void onAnswer(TEntry entry, bool isAccepted);

    private void answer(TRow row, bool isAccepted)
    {
        if (!m_guard.acceptsTaps)
            return;
        var entry = row.DescInfo;
        removeAt(row.RealIndex);
        m_guard.restart();
        onAnswer(entry, isAccepted);
    }
}

/// <summary>The friend requests that the player has received.</summary>
public sealed class InviteListComponent(Node go) : InvitationList<InviteItem, FriendDesc>(go, row => new InviteItem(row))
{
    /// <summary>Leaves out those whose answer is still on its way to the server.</summary>
    public override void setData(IEnumerable<FriendDesc> entries) => base.setData(entries.Where(static entry =>
        !CommandModule.getInstance().hasCommand<ConfirmFriendCommand>(command => command.isAbout(entry.userID))));

    protected override void onAnswer(FriendDesc entry, bool isAccepted)
    {
        if (isAccepted && LocalPlayer.account?.friendControl is { } friends && friends.hasFriend(entry.userID))
        {
            Toast.low(FriendStringTable.AlreadyFriend);
            friends.removeFriendInvitation(entry.userID);
            return;
        }
        Requests.send(new ConfirmFriendCommand((byte)(isAccepted ? 1 : 0), entry.userID));
    }
}

/// <summary>The invitations into guilds that the player has received. Refusing one sends no request.</summary>
public sealed class GuildInviteListComponent(Node go)
    : InvitationList<GuildInviteItem, GuildControl.GuildInviteDesc>(go, row => new GuildInviteItem(row))
{
    public void onHandleGuildInvitationResult(int errorCode)
    {
        if (errorCode == 0)
            return;
        Toast.low(errorCode switch
        {
            3 => FriendStringTable.SelfExitedGuild.format(GuildTexts.rejoinHours),
            4 => FriendStringTable.NotThisGuild,
            6 => FriendStringTable.FullMember,
            _ => FriendStringTable.AcceptInviteFailed.format(errorCode),
        });
    }

    protected override void onAnswer(GuildControl.GuildInviteDesc entry, bool isAccepted)
    {
        if (LocalPlayer.account is not { } account)
            return;
        if (isAccepted && !account.guildControl.checkHaveMyGuild())
        {
            Requests.send(new HandleGuildInvitationCommand(entry.guildName));
            return;
        }

        // No answer will remove it, and the next refresh of the list would bring it back.
        account.friendControl.removeGuildInvitation(entry.guildName);
        if (isAccepted)
            Toast.low(GuildStringTable.SelfHaveGuild);
    }
}
