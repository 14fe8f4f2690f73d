using System.Globalization;
using System.Numerics;
using Engine.Graphics;

namespace Engine.Widgets;

/// <summary>Where a tool lies, in units of the screen from its upper left corner.</summary>
public readonly record struct ToolPlace(float Left, float Top, float Width, float Height)
{
    public ToolPlace Below(float gap = 8) => this with { Top = Top + Height + gap };
    public ToolPlace Beside(float gap = 8) => this with { Left = Left + Width + gap };
}

/// <summary>
/// Immediate-mode labels, buttons and fields for developers. In every frame a function declares the controls,
/// and each call returns what the user did with its control.
/// <code>if (tools.Button("Stop", place)) battle.Stop();</code>
/// </summary>
public sealed class ToolPanel : Component, ILateFrameStep
{
    private readonly Shelf _labels = new(null, TextAlignment.Left);
    private readonly Shelf _buttons = new(new Color(0.2f, 0.22f, 0.28f, 0.9f), TextAlignment.Center);
    private readonly Shelf _fields = new(new Color(0.05f, 0.05f, 0.08f, 0.9f), TextAlignment.Left);
    private Action<ToolPanel>? _tell;

    /// <summary>These two apply to the controls that are declared next.</summary>
    public float FontSize { get; set; } = 36;
    public Color TextColor { get; set; } = Color.White;

    /// <summary>Shows tools above all screens until the panel's node is destroyed.</summary>
    public static ToolPanel Open(Action<ToolPanel> tell)
    {
        var root = Screen.CreateRoot("Tools");
        root.Add<Panel>().Depth = int.MaxValue - 1;
        var tools = root.Add<ToolPanel>();
        tools._tell = tell;
        return tools;
    }

    public void Label(string text, ToolPlace place) => Take(_labels, place).Text.Text = text;

    /// <summary>True once for each click.</summary>
    public bool Button(string text, ToolPlace place)
    {
        var button = Take(_buttons, place);
        button.Text.Text = text;
        var wasClicked = button.WasClicked;
        button.WasClicked = false;
        return wasClicked;
    }

    /// <summary>Returns the value, inverted if it was clicked.</summary>
    public bool Toggle(string text, bool value, ToolPlace place) => Button((value ? "● " : "○ ") + text, place) ? !value : value;

    /// <summary>Returns the edited text.</summary>
    public string Field(string text, ToolPlace place) => Edit(Take(_fields, place), text);

    /// <summary>Returns the edited number, or 0 if the text isn't one.</summary>
    public T Field<T>(T value, ToolPlace place) where T : struct, INumber<T>
    {
        var field = Take(_fields, place);
        // A number that is being typed, such as "1.", stays as it is.
        return Read<T>(Edit(field, Read<T>(field.Known) == value ? field.Known : value.ToString(null, CultureInfo.InvariantCulture)));
    }

    void ILateFrameStep.OnLateFrame()
    {
        _labels.Begin();
        _buttons.Begin();
        _fields.Begin();
        _tell?.Invoke(this);
        _labels.End();
        _buttons.End();
        _fields.End();
    }

    private static string Edit(Tool field, string text)
    {
        field.Input ??= field.Node.Add(new TextInput { Label = field.Text });
        if (field.Known != text)
            field.Input.Value = text;
        return field.Known = field.Input.Value;
    }

    private static T Read<T>(string text) where T : struct, INumber<T> =>
        T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : T.Zero;

    private Tool Take(Shelf shelf, ToolPlace place)
    {
        var tool = shelf.Take(Node);
        var size = new Vector2(place.Width, place.Height);
        tool.Node.LocalPosition = new Vector3(place.Left + (size.X - Screen.Width) / 2, (Screen.Height - size.Y) / 2 - place.Top, 0);
        tool.Back.Size = size;
        tool.Text.Size = size - new Vector2(Tool.Margin, 0);
        tool.Text.FontSize = FontSize;
        if (tool.Input == null)
            tool.Text.Color = TextColor;
        return tool;
    }

    private sealed class Tool
    {
        public const float Margin = 16;

        public readonly Node Node;
        public readonly Picture Back;
        public readonly Label Text;
        public TextInput? Input;
        public bool WasClicked;

        /// <summary>A field's text when it was last declared.</summary>
        public string Known = "";

        public Tool(Node parent, Color? back, TextAlignment alignment)
        {
            Node = new Node("Tool", parent);
            Back = Node.Add(new Picture());
            Text = new Node("Text", Node).Add(new Label { Depth = 1, HasTags = false, Overflow = TextOverflow.Clip, Alignment = alignment });
            if (back is not { } color)
                return;
            (Back.Texture, Back.Color) = (Texture.White, color);
            Node.Add<TouchArea>();
            Listener.Of(Node).Clicked = _ => WasClicked = true;
        }
    }

    /// <summary>The controls of one kind. They are reused in the order in which they are declared.</summary>
    private sealed class Shelf(Color? back, TextAlignment alignment)
    {
        private readonly List<Tool> _tools = [];
        private int _used;

        public void Begin() => _used = 0;

        public Tool Take(Node parent)
        {
            if (_used == _tools.Count)
                _tools.Add(new Tool(parent, back, alignment));
            var tool = _tools[_used++];
            tool.Node.Active = true;
            return tool;
        }

        public void End()
        {
            for (var i = _used; i < _tools.Count; i++)
                _tools[i].Node.Active = false;
        }
    }
}
