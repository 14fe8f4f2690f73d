using System.Globalization;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.raid;

/// <summary>The three ways into a room: create one, find one by its number and password, or let the server choose.</summary>
public sealed class RoomLobby
{
    private readonly Node m_go;
    private readonly Node m_button_tran;
    private readonly Node m_searchInput_tran;
    private readonly TextInput m_roomNum;
    private readonly TextInput m_roomPassword;

    /// <param name="onJoinRoom">Gets the room's number and the password.</param>
    public RoomLobby(Node go, Action onCreateRoom, Action onQuickJoin, Action<int, string> onJoinRoom)
    {
        m_go = go;
        m_button_tran = go.Need("Add_Button_Grid");
        m_button_tran.OnClick("Create", onCreateRoom);
        m_button_tran.OnClick("QuickJoin", onQuickJoin);
        m_button_tran.OnClick("Search", () => showSearchUI(true));
        m_searchInput_tran = go.Need("SearchInput");
        m_roomNum = m_searchInput_tran.Need<TextInput>("RoomNum");
        m_roomPassword = m_searchInput_tran.Need<TextInput>("RoomPassword");
        m_searchInput_tran.OnClick("Submit", () => startSearch(onJoinRoom));
        m_searchInput_tran.OnClick("Back", () => showSearchUI(false));
    }

    public void show()
    {
        showSearchUI(false);
        m_go.Active = true;
    }

    public void hide() => m_go.Active = false;

    private void showSearchUI(bool active)
    {
        if (active)
            m_roomNum.Value = m_roomPassword.Value = "";
        m_button_tran.Active = !active;
        m_searchInput_tran.Active = active;
    }

    private void startSearch(Action<int, string> onJoinRoom)
    {
        if (int.TryParse(m_roomNum.Value, CultureInfo.InvariantCulture, out var roomID))
            onJoinRoom(roomID, m_roomPassword.Value);
        else
            Toast.low("please input Room Number");
    }
}
