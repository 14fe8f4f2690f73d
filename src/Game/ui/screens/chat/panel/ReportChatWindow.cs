using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.chat;

/// <summary>Reports another player's message, with at least one reason and an optional comment.</summary>
public sealed class ReportChatWindow
{
    private const int CHAR_LIMIT = 100;

    private readonly Node m_go;
    private readonly Label m_label;
    private readonly TextInput m_input;
    private readonly Label m_chat_count;

    /// <summary>Reason i is bit i of the report's mask.</summary>
    private readonly List<Toggle> m_check_boxes;

    private ChatUser m_reportTarget = new();
    private string m_chatContent = "";
    private int m_time = -1;

    public ReportChatWindow(Node go)
    {
        m_go = go;
        m_label = go.Need<Label>("Name");
        m_chat_count = go.Need<Label>("Count");
        m_input = go.Need<TextInput>("Comment");
        m_input.CharacterLimit = CHAR_LIMIT;
        m_input.Changed += _ => onInputValueChange();
        m_check_boxes = [.. go.Need("Reasons").Children.Select(reason => reason.Need<Toggle>())];
        go.OnClick("Submit", onClickSubmit);
        go.OnClick("Cancel", hide);
        go.OnClick("Shade", hide);
        onInputValueChange();
    }

    private int report_mask => m_check_boxes.Select((reason, index) => reason.Value ? 1 << index : 0).Sum();

    /// <summary>Opens the window with the comment of the last report, but without its reasons.</summary>
    /// <param name="user">Null keeps the user of the last report.</param>
    public void show(ChatUser? user, string content, int chatTime)
    {
        m_go.Active = true;
        m_reportTarget = user ?? m_reportTarget;
        m_chatContent = content;
        m_time = chatTime;
        m_label.Text = m_reportTarget.nickname;
        m_check_boxes.ForEach(reason => reason.Value = false);
    }

    public void hide() => m_go.Active = false;

    private void onInputValueChange() => m_chat_count.Text = $"{m_input.Value.Length}/{CHAR_LIMIT}";

    private void onClickSubmit()
    {
        if (report_mask == 0)
        {
            Toast.middle(ChatStringTable.SelectReportType);
            return;
        }
        Requests.send(new ReportChatCommand(m_time, m_reportTarget, m_chatContent, report_mask, m_input.Value));
        hide();
    }
}
