using brav.localization;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.mail;

/// <summary>One row of the mail list.</summary>
public sealed class MailBoxInfo
{
    private const string UNREAD = "mail_unread";
    private const string READ = "mail_read";
    private const string TIME_FORMAT = "MM/dd HH:mm";
    private const int MAX_TITLE_LENGTH = 9;
    private const int MAX_LATIN_TITLE_LENGTH = 22;
    private const float CLAIMED_ALPHA = 0.5f;

    private readonly Node m_go;
    private readonly Sprite m_bg;
    private readonly Label m_title;
    private readonly Label m_time;
    private readonly Sprite m_icon;
    private readonly Sprite m_selected;
    private readonly Node m_claimButton;
    private readonly Node m_overDueLabel;

    public MailBoxInfo(Node go, Action<MailBoxInfo> onClickMail, Action<MultilingualMailData?> onClickClaim)
    {
        m_go = go.OnClick("", () => onClickMail(this));
        m_claimButton = go.OnClick("Claim", () => onClickClaim(mail));
        m_bg = go.Need<Sprite>("Bg");
        m_title = go.Need<Label>("Title");
        m_time = go.Need<Label>("Time");
        m_icon = go.Need<Sprite>("Icon");
        m_selected = go.Need<Sprite>("Selected");
        m_overDueLabel = go.Need("OverDue");
    }

    /// <summary>Null while the row is hidden.</summary>
    public MultilingualMailData? mail { get; private set; }

    public void setData(MultilingualMailData? data)
    {
        mail = data;
        m_go.Active = data != null;
        if (data == null)
            return;
        m_title.Text = shorten(data.getTitle());
        var sent = time.toString(data.time, TIME_FORMAT);
        m_time.Text = data.isEverlasting
            ? MailStringTable.SentTimeFormat.format(sent)
            : MailStringTable.TimeInfoStateFormat.format(sent, time.toString(data.deadLine, TIME_FORMAT));
        m_icon.SpriteName = data.isRead ? READ : UNREAD;
        m_bg.Alpha = data.isClaimable ? 1 : CLAIMED_ALPHA;
        m_claimButton.Active = data.isClaimable;
        m_overDueLabel.Active = data.isOverDue;
    }

    /// <summary>Latin letters take less than half the room of Chinese characters.</summary>
    private static string shorten(string title)
    {
        var isLatin = LocalizationConfigure.region == (int)LANG_TYPE.EN && title.All(char.IsAscii);
        var length = isLatin ? MAX_LATIN_TITLE_LENGTH : MAX_TITLE_LENGTH;
        return title.Length > length ? title[..length] + "..." : title;
    }

    public void onSelected(bool isSelected) => m_selected.Enabled = isSelected;
}
