using Engine;
using Engine.Widgets;

namespace game.ui.uidata.chat;

/// <summary>The state of a button of the user menu.</summary>
public enum BTN_TYPE
{
    CLOSE,
    DENY,
    ACTIVE,
}

/// <summary>What the user menu offers for a message's speaker.</summary>
public sealed record ChatMenuParams(
    ChatInfo chatInfo, BTN_TYPE add, BTN_TYPE black, BTN_TYPE invite, BTN_TYPE guildForbidSpeak, BTN_TYPE chatPanel)
{
    public static ChatMenuParams buildParams(ChatInfo info, ChatMessageParam options)
    {
        var isKnown = LocalPlayer.account is { } account
            && (account.friendControl.hasFriend(info.speaker.userID) || account.chatControl.inBlackList(info.speaker));
        var forStrangers = isKnown ? BTN_TYPE.DENY : BTN_TYPE.ACTIVE;
        return new(
            info, forStrangers, forStrangers,
            offer(options.inviteEnable), offer(options.guildForbidSpeakEnable), offer(options.chatPanelEnable));
    }

    private static BTN_TYPE offer(bool isOffered) => isOffered ? BTN_TYPE.ACTIVE : BTN_TYPE.CLOSE;
}

/// <summary>The menu that a tap on another player's name opens.</summary>
public sealed class ChatMenuWindow
{
    private readonly Node m_go;
    private readonly Node m_window;
    private readonly Sprite m_bg;
    private readonly Grid m_grid;
    private readonly Label m_label_name;
    private readonly Button m_btn_add;
    private readonly Button m_btn_black;
    private readonly Button m_btn_invite;
    private readonly Button m_btn_guildForbidSpeak;
    private readonly Button m_btn_chat;
    private readonly Button m_btn_report;
    private readonly float m_emptyHeight;
    private ChatInfo m_chatInfo;

    public ChatMenuWindow(Node go)
    {
        m_go = go;
        m_window = go.Need("Window");
        m_bg = m_window.Need<Sprite>();
        m_emptyHeight = m_bg.Height;
        m_grid = m_window.Need<Grid>("Grid");
        m_label_name = m_window.Need<Label>("Name");
        m_btn_add = bind("Add", info => ChatUserActions.addUser(info.speaker));
        m_btn_black = bind("Black", info => ChatUserActions.blackUser(info.speaker));
        m_btn_invite = bind("Invite", info => ChatUserActions.InviteUser(info.speaker));
        m_btn_guildForbidSpeak = bind("Forbid", info => ChatUserActions.guildForbidSpeakUser(info.speaker));
        m_btn_chat = bind("Chat", info => ChatUserActions.chatUser(info.speaker));
        m_btn_report = bind("Report", ChatUserActions.reportUser);
        go.OnClick("Catcher", hide);
    }

    /// <param name="worldY">Where the upper edge goes, unless the menu would leave the screen.</param>
    public void show(ChatMenuParams param, float worldY)
    {
        m_go.Active = true;
        m_chatInfo = param.chatInfo;
        m_label_name.Text = m_chatInfo.speaker.nickname;
        setupButton(m_btn_add, param.add);
        setupButton(m_btn_black, param.black);
        setupButton(m_btn_invite, param.invite);
        setupButton(m_btn_guildForbidSpeak, param.guildForbidSpeak);
        setupButton(m_btn_chat, param.chatPanel);
        setupButton(m_btn_report, param.chatPanel);
        setupPos(worldY);
    }

    public void hide() => m_go.Active = false;

    private static void setupButton(Button button, BTN_TYPE state)
    {
        button.Node.Active = state != BTN_TYPE.CLOSE;
        button.IsEnabled = state == BTN_TYPE.ACTIVE;
    }

    private Button bind(string name, Action<ChatInfo> action) => m_grid.Node.OnClick(name, () =>
    {
        hide();
        action(m_chatInfo);
    }).Need<Button>();

    private void setupPos(float worldY)
    {
        m_grid.Reposition();
        m_bg.Height = m_emptyHeight + (m_grid.CellSize.Y * m_grid.Node.Children.Count(button => button.Active));
        var lowest = Screen.ToWorld(new(0, m_bg.Height - (Screen.Size.Y / 2))).Y;
        m_window.WorldPosition = m_window.WorldPosition with { Y = Math.Max(worldY, lowest) };
    }
}
