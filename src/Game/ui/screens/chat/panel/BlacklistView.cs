using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.chat;

/// <summary>The users whose messages the player doesn't see, each with a button that lifts the ban.</summary>
public sealed class BlacklistView
{
    private readonly Node m_go;
    private readonly ChatUserList<BannedChatUser> m_list;

    public BlacklistView(Node go)
    {
        m_go = go;
        m_list = new(go, "Delete", onClickBlackListItem);
    }

    /// <summary>Leaves out those whose ban is being lifted. Their rows would otherwise move the others when the answer comes.</summary>
    public void show()
    {
        m_go.Active = true;
        m_list.show((LocalPlayer.account?.chatControl.getBlackList() ?? []).Where(static user =>
            !CommandModule.getInstance().hasCommand<RemoveBlackListReqCommand>(command => command.isAbout(user))));
    }

    public void hide() => m_go.Active = false;

    // The text has brackets around the name, which would make a colour of a name like "ABCDEF".
    private void onClickBlackListItem(ChatUser user) =>
        CommitTip.confirm(Markup.Escape(ChatStringTable.CommitRemoveBlack.format((string)user.nickname)), () =>
        {
            Requests.send(new RemoveBlackListReqCommand(user));
            show();
        });

    private sealed class BannedChatUser : ChatUserRow;
}
