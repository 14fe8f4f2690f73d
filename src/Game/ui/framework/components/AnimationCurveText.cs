using System.Numerics;
using Engine;
using Engine.Graphics;
using Engine.Stage;
using Engine.Widgets;

/// <summary>A text that floats up from a world position and fades, such as a damage number.</summary>
public sealed partial class AnimationCurveText : Component, IFrameStep
{
    private const float HEIGHT = 1.5f;

    /// <summary>How far it may float to a side and up, in units of the screen.</summary>
    [Stored] public int xMin, xMax, yMin, yMax;

    [Stored] public float duration = 1;

    /// <summary>Curves over the normalised time: the fraction of the way up, the alpha, and the size.</summary>
    [Stored] public Curve locationCurve = Curve.Linear;
    [Stored] public Curve alphaCurve = Curve.Linear;
    [Stored] public Curve scaleCurve = Curve.Linear;

    [Stored] private Label m_label = null!;

    private float time;
    private float xRange;
    private float yRange;
    private Action? m_finishCallBack;
    private Vector3 m_worldPosition;
    private Camera? m_camera;
    private Panel? m_mainUIPanel;

    public void show(Vector3 worldPosition, ReadOnlySpan<char> text, Action? finishCallBack)
    {
        reset();
        m_worldPosition = worldPosition;
        m_label.SetText(text);
        m_finishCallBack = finishCallBack;
        Node.Active = true;
    }

    /// <summary>Ends it now and runs its callback.</summary>
    public void hide()
    {
        Node.Active = false;
        var finished = m_finishCallBack;
        m_finishCallBack = null;
        finished?.Invoke();
    }

    public void setDepth(int depth) => m_label.Depth = depth;
    public void setColor(Color color) => m_label.Color = color;
    public void setFontSize(float size) => m_label.FontSize = size;
    public Vector3 getWorldPosition() => m_worldPosition;

    /// <summary>Plays a sample, for previewing a template.</summary>
    public void playEffect() => show(Vector3.Zero, "测试", null);

    protected override void OnEnabled()
    {
        m_camera = Camera.Main;
        m_mainUIPanel = Node.GetAbove<Panel>();
        draw(0);
    }

    void IFrameStep.OnFrame()
    {
        if (!m_mainUIPanel.IsAlive() || !m_camera.IsAlive() || time > duration)
        {
            hide();
            return;
        }
        time += World.Delta;
        draw(time / duration);
    }

    private void reset()
    {
        time = 0;
        Node.LocalPosition = Vector3.Zero;
        var side = World.Random.Next(2) * 2 - 1;
        xRange = World.Random.Next(xMin, xMax) * side;
        yRange = World.Random.Next(yMin, yMax);
    }

    private void draw(float t)
    {
        var position = Vector3.Zero;
        var isVisible = m_mainUIPanel != null
            && UIPanelUtils.WorldToPanelPosition(m_camera, m_mainUIPanel, m_worldPosition, HEIGHT, out position);
        Node.LocalPosition = position + new Vector3(xRange * t, locationCurve.At(t) * yRange, 0);
        Node.LocalScale = new Vector3(scaleCurve.At(t));
        m_label.Alpha = isVisible ? alphaCurve.At(t) : 0;
    }
}
