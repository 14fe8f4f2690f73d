/*
 * Feeds broken markup, zero sizes, unknown sprites and empty containers to the widgets. Apart from
 * the check that a label keeps its text, there is no result to compare: the point is that nothing
 * throws. RunFrame comes last, so that the widgets made before it also go through a whole frame.
 */
using System.Numerics;
using Engine.Graphics;
using Engine.Widgets;

namespace Engine.Tests.Widgets;

/// <summary>Malformed input from tables, players or templates must not cause errors.</summary>
public class BadInputTests : WidgetTest
{
    [Theory]
    [InlineData("[")]
    [InlineData("[FF0000")]
    [InlineData("[FF0000]open [item=] [url=] [/item][-][-][-]")]
    [InlineData("[item=x]\ud800\u0007\uffff[/url]")]
    public void Malformed_markup_is_laid_out_without_errors(string text)
    {
        foreach (var overflow in Enum.GetValues<TextOverflow>())
            foreach (var size in (float[])[0, 1, 300])
            {
                // Sizes 0 and 1 check line breaking where not even one character may fit.
                var label = Make<Label>(Root, width: size, height: size);
                (label.Overflow, label.Text) = (overflow, text);
                Assert.Equal(text, label.Text);
                // 99 lies past the end of these texts.
                _ = label.CaretAt(99);
                _ = label.ItemAt(Vector3.Zero);
            }
        Platform.RunFrame(0.1f);
    }

    [Fact]
    public void Zero_sizes_and_unknown_sprites_cause_no_errors()
    {
        Atlas.Common.Add("bordered", new AtlasSprite(Texture.White, Vector2.Zero, Vector2.One, new Vector2(4), new Vector4(2)));
        foreach (var kind in Enum.GetValues<SpriteKind>())
            foreach (var name in (string[])["", "nobody", "bordered"])
                Make<Sprite>(Root, width: 0, height: 0).Node.Add(new Sprite { SpriteName = name, Kind = kind, Fill = 0.3f, FillMode = FillMode.Radial });
        var list = new Node("list", Root);
        list.Add(new Panel { Clipping = Clipping.Soft });
        var view = list.Add<ScrollView>();
        // A layout that divided by the row size or advanced by it would fail or never end at 0.
        var grid = new Node("grid", list).Add(new WrapGrid { RowSize = 0 });
        grid.Reset();
        view.ResetPosition();
        view.MoveBy(new Vector2(0, 10));
        // This grid and the table after it have no children to arrange.
        new Node("grid", Root).Add<Grid>().Reposition();
        new Node("table", Root).Add<Table>().Reposition();
        Platform.RunFrame(0.1f);
    }
}
