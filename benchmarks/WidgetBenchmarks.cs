using System.Numerics;
using BenchmarkDotNet.Attributes;
using Engine;
using Engine.Graphics;
using Engine.Widgets;

/// <summary>
/// What the widgets cost: a frame of 1,500 visible ones of which 50 change should stay below 2 ms and allocate nothing,
/// showing a prepared screen of 500 below 5 ms.
/// </summary>
[MemoryDiagnoser]
public class WidgetBenchmarks
{
    private const int Changing = 25;

    private readonly List<Label> labels = [];
    private readonly List<Sprite> sprites = [];
    private Node screen = null!;
    private int frame;

    [GlobalSetup]
    public void SetUp()
    {
        World.Reset();
        var texture = new Texture(256, 256);
        for (var i = 0; i < 8; i++)
            Atlas.Common.Add($"{i}", new AtlasSprite(texture, new Vector2(i / 8f, 0), new Vector2((i + 1) / 8f, 1), new Vector2(32, 256), new Vector4(8)));
        var root = Screen.CreateRoot("UI");
        root.Add<Panel>();
        for (var i = 0; i < 3; i++)
            Fill(new Node($"{i}", root));
        screen = root.Children[0];
        for (var i = 0; i < 100; i++)
            Frame();
    }

    /// <summary>500 widgets: 125 slots with a frame, an icon, a mark and a number.</summary>
    private void Fill(Node window)
    {
        window.Add<Panel>();
        for (var i = 0; i < 125; i++)
        {
            var slot = new Node($"Slot ({i})", window) { LocalPosition = new Vector3(i % 15 * 100 - 700, i / 15 * 100 - 400, 0) };
            slot.Add(new Sprite { SpriteName = "0", Size = new Vector2(96) });
            sprites.Add(new Node("icon", slot).Add(new Sprite { SpriteName = "1", Size = new Vector2(80), Kind = SpriteKind.Simple }));
            new Node("mark", slot).Add(new Sprite { SpriteName = "2", Size = new Vector2(20), Kind = SpriteKind.Simple });
            labels.Add(new Node("number", slot).Add(new Label { Text = $"{i * 1000}", FontSize = 20 }));
        }
    }

    [Benchmark]
    public void Frame()
    {
        frame++;
        Span<char> text = stackalloc char[12];
        for (var i = 0; i < Changing; i++)
        {
            var index = (frame * Changing + i) % labels.Count;
            (frame % 1000 * 1000 + i).TryFormat(text, out var length);
            labels[index].SetText(text[..length]);
            sprites[index].Fill = frame % 100 / 100f;
        }
        Platform.RunFrame(1 / 60f);
    }

    [Benchmark]
    public void ShowScreen()
    {
        screen.Active = false;
        screen.Active = true;
        Platform.RunFrame(1 / 60f);
    }
}
