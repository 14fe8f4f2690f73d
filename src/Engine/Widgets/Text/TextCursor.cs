using System.Numerics;
using Engine.Graphics;
using Engine.Input;

namespace Engine.Widgets;

/// <summary>Draws the caret and the selection over the label of a text that is being edited.</summary>
internal sealed class TextCursor : Widget
{
    private const float CaretWidth = 2;
    private const double BlinkTime = 0.5;

    private readonly List<Area> _areas = [];
    private Label? _label;
    private int _from, _to;
    private double _shownAt;
    private bool _isCaretOn = true;

    public Color SelectionColor { get; set; }

    public static TextCursor On(Label label)
    {
        var cursor = new Node("Cursor", label.Node).Add<TextCursor>();
        cursor._label = label;
        cursor.Depth = label.Depth + 1;
        cursor.Size = Vector2.Zero;
        return cursor;
    }

    /// <summary>Shows the caret at the end of a range; both ends count the characters that the label shows.</summary>
    public void Show(int from, int to)
    {
        _shownAt = World.RealTime();
        _isCaretOn = true;
        (_from, _to) = (from, to);
        MarkChanged();
    }

    public void Blink()
    {
        var isOn = (int)((World.RealTime() - _shownAt) / BlinkTime) % 2 == 0;
        Set(ref _isCaretOn, isOn);
    }

    /// <summary>Call it in every frame, because the text can also be scrolled or moved.</summary>
    public void PlaceInputMethod(IInputDevice device)
    {
        if (_label is not { } label)
            return;
        var caret = label.CaretAt(_to).Through(label.Node.WorldMatrix);
        device.PlaceInputMethod(Screen.FromWorld(new Vector3(caret.Min.X, caret.Max.Y, 0)), Screen.FromWorld(new Vector3(caret.Min, 0)));
    }

    protected internal override void Draw(QuadList quads)
    {
        if (_label is not { } label)
            return;
        _areas.Clear();
        label.AreasOf(Math.Min(_from, _to), Math.Max(_from, _to), _areas);
        foreach (var area in _areas)
            quads.Add(Texture.White).Write(area.Min, area.Max, Vector2.Zero, Vector2.One, SelectionColor);
        if (!_isCaretOn)
            return;
        var caret = label.CaretAt(_to);
        quads.Add(Texture.White).Write(caret.Min, caret.Max + new Vector2(CaretWidth, 0), Vector2.Zero, Vector2.One, Color);
    }
}
