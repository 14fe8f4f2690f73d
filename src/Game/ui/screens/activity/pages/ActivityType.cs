using brav.vrk.battle.logic.activity;
using brav.vrk.item;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.activity;

/// <summary>
/// The base of the activity screen's pages. It shows the pictures, the dates and the countdown, and hides the page at its end.
/// </summary>
public abstract class ActivityType(Node go, ActivityUIData host)
{
    protected readonly Node m_go = go;
    protected readonly ActivityUIData m_activityUIData = host;

    /// <summary>Set before <see cref="showImp"/>.</summary>
    protected ActivityData m_data;

    private readonly AsyncImageDownload m_bg = go.Need<AsyncImageDownload>("Header/Banner");
    private readonly AsyncImageDownload m_text_desc = go.Need<AsyncImageDownload>("Header/Poster");
    private readonly Label m_title = go.Need<Label>("Header/Title");
    private readonly Label m_desc = go.Need<Label>("Header/Desc");
    private readonly Label m_time = go.Need<Label>("Header/Time");
    private readonly CountdownLabel m_deadLine = new(host, go.Need<Label>("Header/DeadLine"));

    public bool shown { get; private set; }

    protected ActivityInfo.BODY body => m_data.m_data.body;

    protected virtual string title => $"{m_data.m_data.showName}";

    public ushort getActivityID() => m_data.getActivityID();

    public void show(ActivityData data)
    {
        m_data = data;
        m_go.Active = true;
        shown = true;
        setupBg(data.m_data);
        showImp();

        // Last, because the countdown hides the page at once if the activity has ended.
        setupTime(data);
    }

    public void hide()
    {
        m_go.Active = false;
        shown = false;
        m_deadLine.stop();
        hideImp();
    }

    /// <summary>The server has changed the hero's items.</summary>
    public virtual void onServerUpdateItem() { }

    public virtual void onMoneyChange() { }

    /// <summary>The reward of a quest or of a fund's objective has been taken.</summary>
    public virtual void onRewardTaken(ServerRewardData rewards) { }

    protected virtual void showImp() { }

    protected virtual void hideImp() { }

    private void setupBg(ActivityInfo row)
    {
        m_bg.remotePath = row.getAnalysisTexturePath();
        m_text_desc.remotePath = row.getAnalysisDescTexturePath();
        m_title.Text = title;
        m_desc.Text = row.desc;
    }

    private void setupTime(ActivityData data)
    {
        string format = ActivityStringTable.TIME!;
        m_time.Text = $"{time.toString(data.getStartTime(), format)}~{time.toString(data.getEndTime(), format)}";
        m_deadLine.start(data.getEndTime(), ActivityStringTable.formatDeadline, endText: null, onEnded: () =>
        {
            hide();
            m_activityUIData.showEnd();
        });
    }
}

/// <summary>Only presents a paid sign-in, which is bought and claimed in <see cref="LoginRewardUIData"/>.</summary>
public sealed class ActivityPagePaySign(Node go, ActivityUIData host) : ActivityType(go, host);
