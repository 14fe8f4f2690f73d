using brav.setting;
using brav.vrk.battle.logic.net.command;
using brav.vrk.common;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.friend;

/// <summary>Asks for a nickname and sends that player a friend request.</summary>
public sealed class NewFriendComponent
{
    private readonly Node m_gameObject;
    private readonly TextInput m_input;

    public NewFriendComponent(Node go)
    {
        m_gameObject = go;
        m_input = go.Need<TextInput>("Name");
        m_input.Submitted += _ => onNewFriendPressed();
        go.OnClick("Add", onNewFriendPressed);
        go.OnClick("Shade", hide);
    }

    public void show()
    {
        m_gameObject.Active = true;
        m_input.IsSelected = true;
    }

    public void hide()
    {
        m_input.IsSelected = false;
        m_input.Value = "";
        m_gameObject.Active = false;
    }

    private void onNewFriendPressed()
    {
        var nickname = m_input.Value;
        if (nickname.Length == 0)
        {
            Toast.middle(FriendStringTable.NameEmpty);
        }
        else if (ForbidWordInfoReader.getInstance().checkIfForbidden(nickname, out _))
        {
            Toast.middle(FriendStringTable.NameSensitiveWord);
        }
        else if (!BagUIUtils.checkSerachCount(GameSetting.CharacterPref.FRIEND_SERACH_COUNT))
        {
            Toast.middle(FriendStringTable.SearchLimit);
        }
        else
        {
            Requests.send(new AddFriendCommand(nickname, FriendStringTable.HasSendFriendInvite));
            hide();
        }
    }
}
