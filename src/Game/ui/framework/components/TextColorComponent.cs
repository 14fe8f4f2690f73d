using Engine;
using Engine.Graphics;
using Engine.Widgets;

/// <summary>Colours the labels of its tabs: one colour for those that are off, one for the one that is on.</summary>
public sealed partial class TextColorComponent : Component
{
    private const int OFF = 0;
    private const int ON = 1;

    [Stored] public string[] colorName = [];
    [Stored] public Color[] colors = [];

    private readonly List<Label> m_labelList = [];
    private readonly List<Toggle> m_toggleList = [];

    public Color getColor(int index) => colors[index];

    protected override void OnCreated()
    {
        foreach (var child in Node.Children)
        {
            m_labelList.Add(child.Need<Label>("Label"));
            m_toggleList.Add(child.Need<Toggle>());
            m_toggleList[^1].Changed += showColor;
        }
    }

    private void showColor(Toggle toggle) =>
        m_labelList[m_toggleList.IndexOf(toggle)].Color = colors[toggle.Value ? ON : OFF];
}
