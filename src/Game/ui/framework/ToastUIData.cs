using Engine;
using Engine.Widgets;

namespace game.ui.uidata;

/// <summary>Has three places in which a text appears and fades away.</summary>
public sealed class ToastUIData : UIBaseData, IFrameStep
{
    /// <summary>In milliseconds. A text that comes up in a longer frame, as after the machine has slept, would be gone before it is drawn.</summary>
    private const int LONGEST_STEP = 100;

    private readonly ToastInfo[] m_toastInfoArr = new ToastInfo[(int)ToastLocation.Count];

    public void show(string content, ToastLocation location, int length) =>
        m_toastInfoArr[(int)location].show(content, length);

    protected override void Initialize()
    {
        m_toastInfoArr[(int)ToastLocation.Low] = new ToastInfo(Node.Need("info_l"));
        m_toastInfoArr[(int)ToastLocation.Mid] = new ToastInfo(Node.Need("info_m"));
        m_toastInfoArr[(int)ToastLocation.High] = new ToastInfo(Node.Need("info_h"));
    }

    protected override void HideImp() { }

    void IFrameStep.OnFrame()
    {
        foreach (var info in m_toastInfoArr)
            info.advance((int)Math.Min(World.Delta * 1000, LONGEST_STEP));
    }

    /// <summary>One location: the text fades in quickly, stays for its time and fades out within a second.</summary>
    private sealed class ToastInfo
    {
        private const int APPEAR_TIME = 200;
        private const int FADE_TIME = 1000;
        private const float FIRST_ALPHA = 0.5f;

        private readonly Node m_go;
        private readonly Label m_label;
        private readonly Widget m_widget;
        private int m_elapsed;
        private int m_length;

        public ToastInfo(Node go)
        {
            m_go = go;
            m_label = go.Need<Label>("text");
            m_widget = go.Need<Widget>();
            setActive(false);
        }

        public void show(string content, int length)
        {
            m_elapsed = 0;
            m_length = length;
            setContent(content);
            setAlpha(FIRST_ALPHA);
            setActive(true);
        }

        public void advance(int deltaTime)
        {
            if (!m_go.Active)
                return;
            var faded = m_elapsed - m_length;
            if (faded >= FADE_TIME)
            {
                setActive(false);
                return;
            }
            m_elapsed += deltaTime;
            setAlpha(faded < 0
                ? Math.Min(1, FIRST_ALPHA + m_elapsed * (1 - FIRST_ALPHA) / APPEAR_TIME)
                : Math.Max(0, 1 - (m_elapsed - m_length) / (float)FADE_TIME));
        }

        private void setContent(string text) => m_label.Text = text;
        private void setAlpha(float alpha) => m_widget.Alpha = alpha;
        private void setActive(bool active) => m_go.Active = active;
    }
}
