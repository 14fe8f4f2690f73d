/*
 * Lets the player pick a number of draws with a slider or buttons and hands it to the callback on
 * commit. Every change goes through setCount, which keeps the count, slider, price text and button
 * in step. show has to run first, since it sets the limit and the price that setCount works with.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.mokuai;

/// <summary>Asks how many draws to make in a row.</summary>
internal sealed class MoreTimeComponent
{
    private readonly Node m_gameObject;
    private readonly Label m_title;
    private readonly Label m_detail;
    private readonly Slider m_slider;
    private readonly Button m_commitBtn;
    private readonly Action<int> m_onCommitExchange;
    private int m_count;
    private int m_maxCnt;
    private int m_perCost;

    public MoreTimeComponent(Node go, Action<int> onCommitExchange)
    {
        m_gameObject = go;
        m_onCommitExchange = onCommitExchange;
        m_title = go.Need<Label>("Title/Label");
        m_detail = go.Need<Label>("Title/Detail");
        m_slider = go.Need<Slider>("Num/Slider");
        // The cast cuts off the fraction: at 0.55 with a limit of 10 the count is 5, and setCount
        // then moves the slider to 0.5.
        m_slider.Changed += slider => setCount((int)(slider.Value * m_maxCnt));
        m_commitBtn = go.OnClick("MoreButton", onCommit).Need<Button>();
        go.OnClick("Num/Inc", () => setCount(m_count + 1));
        go.OnClick("Num/Dec", () => setCount(m_count - 1));
        go.OnClick("Num/Max", () => setCount(m_maxCnt));
        go.OnClick("bg", hide);
        go.OnClick("Close", hide);
    }

    /// <param name="maxCount">At least 1.</param>
    public void show(int maxCount, int perCost)
    {
        m_maxCnt = maxCount;
        m_perCost = perCost;
        m_title.Text = MokuaiStringTable.MoreTimeComponentTitle;
        m_gameObject.Active = true;
        setCount(1);
    }

    public void hide() => m_gameObject.Active = false;

    private void setCount(int count)
    {
        // The clamp lets the buttons pass m_count + 1 or - 1 unchecked. 0 is allowed, but can't be
        // committed.
        m_count = Math.Clamp(count, 0, m_maxCnt);
        m_commitBtn.showEnabled(m_count > 0);
        // The cast prevents integer division, which would give 0 for 3 / 10. A limit of 0 would
        // make this 0 / 0, hence the minimum in show.
        m_slider.Value = (float)m_count / m_maxCnt;
        m_detail.Text = MokuaiStringTable.MoreTimeComponentDetail.format(m_count, m_count * m_perCost);
    }

    private void onCommit()
    {
        if (m_count == 0)
            return;
        hide();
        m_onCommitExchange(m_count);
    }
}
