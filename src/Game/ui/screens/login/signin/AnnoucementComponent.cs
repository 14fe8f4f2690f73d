using brav.conf;
using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata;

/// <summary>The publisher's announcements: their titles on the left, the chosen one on the right.</summary>
public sealed class AnnoucementComponent
{
    private readonly Node m_root;
    private readonly ChoiceList m_list;
    private readonly Label m_title;
    private readonly Label m_time;
    private readonly Label m_detail;
    private readonly ScrollView m_detailView;
    private readonly Action m_onClose;
    private bool m_manualOpen;

    /// <param name="onClose">Called when the panel closes or can't be shown, unless the player opened it.</param>
    public AnnoucementComponent(Node root, Action onClose)
    {
        m_root = root;
        m_onClose = onClose;
        m_list = new ChoiceList(root.Need("list"));
        m_title = root.Need<Label>("content/title/Label");
        m_time = root.Need<Label>("content/title/Time");
        m_detail = root.Need<Label>("content/scrollview/label");
        m_detailView = root.Need<ScrollView>("content/scrollview");
        root.OnClick("close", () =>
        {
            root.Active = false;
            if (!m_manualOpen)
                onClose();
        });
    }

    /// <summary>
    /// A task that downloads the announcements and shows them. The sign-in doesn't depend on them, so it goes on without them if they
    /// don't come soon.
    /// </summary>
    public IEnumerator<Wait> fetchAnnoucement(bool manualOpen)
    {
        if (GMConfig.Instance.noticeUrl is not { Length: > 0 } address)
            yield break;

        UIModule.getInstance().open(UIPaths.WEB_REQUEST_TIP);
        using var request = WebRequest.Get(address, GMConfig.PATIENCE_SECONDS, AsyncWebDataRequest.MAX_TEXT_BYTES);
        yield return Wait.For(request);
        UIModule.getInstance().close(UIPaths.WEB_REQUEST_TIP);

        if (request.Error is { } error)
        {
            Log.Warning($"The announcements can't be fetched: {error}");
            if (manualOpen)
                Toast.middle(ConnectCommand.unreachableText);
            else
                m_onClose();
            yield break;
        }
        m_manualOpen = manualOpen;
        show(request.Text);
    }

    public void show(string json)
    {
        m_root.Active = true;
        var entries = Announcement.parse(json);
        m_list.show((entries ?? []).Select((entry, row) => new Choice(entry.title, "", row == 0, () =>
        {
            m_list.highlight(row);
            showDetail(entry);
        })));

        string? placeholder = entries == null ? "error annoucement format" : LoginStringTable.NotInfo;
        showDetail(entries?.FirstOrDefault() ?? new Announcement("", placeholder ?? "", time.now(), 0));
    }

    private void showDetail(Announcement entry)
    {
        m_title.Text = entry.title;
        m_time.Text = time.toString(entry.time, LoginStringTable.TIME_FORMAT);
        m_detail.Text = entry.detail;
        m_detailView.ResetPosition();
    }
}
