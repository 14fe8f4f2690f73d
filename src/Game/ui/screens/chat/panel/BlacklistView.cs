using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.chat;

/// <summary>The users whose messages the player doesn't see, each with a button that lifts the ban.</summary>
public sealed class BlacklistView(Node go)
{
    private readonly ChatUserList<BannedChatUser> m_list = new(go, "Delete", onClickBlackListItem);

    public void show()
    {
        go.Active = true;
        m_list.show(LocalPlayer.account?.chatControl.getBlackList() ?? []);
    }

    public void hide() => go.Active = false;

    // The text has brackets around the name, which would make a colour of a name like "ABCDEF".
    private static void onClickBlackListItem(ChatUser user) =>
        CommitTip.confirm(Markup.Escape(ChatStringTable.CommitRemoveBlack.format((string)user.nickname)), () =>
            Requests.send(new RemoveBlackListReqCommand(user)));

    private sealed class BannedChatUser : ChatUserRow;
}
