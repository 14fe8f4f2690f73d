using System.Numerics;
using Engine.Widgets;

namespace Engine.Tests.Widgets;

public class LabelTests : WidgetTest
{
    [Theory]
    [InlineData("[FF0000]红[-]色", "红色")]
    [InlineData("[FF0000FF]a[00FF00]b[-]c", "abc")]
    [InlineData("[nick] [-]x", "[nick] x")]
    [InlineData("看[item=3][FF0000]#剑#[-][/item]", "看#剑#")]
    [InlineData("[url=http://a.b]页[/url][", "页[")]
    public void Markup_tags_are_hidden_and_other_text_is_shown(string text, string plain)
    {
        Assert.Equal(plain, Markup.Strip(text));
        var (marked, bare) = (Make<Label>(Root), Make<Label>(Root));
        (marked.Text, bare.Text) = (text, plain);
        Assert.Equal(bare.Size, marked.Size);
        Assert.Equal(text, marked.Text);
        marked.Text = Markup.Escape(text);
        Assert.Equal(marked.Text, Markup.Strip(marked.Text));
    }

    [Fact]
    public void Lines_break_according_to_the_overflow_mode()
    {
        var label = Make<Label>(Root, width: 100, height: 60);
        label.FontSize = 20;
        label.Text = "一二三四五六七八九十。";
        Assert.True(label.Width > 200);
        var line = label.Height;

        label.MaxWidth = 101;
        Assert.True(label.Width <= 101 && label.Height > 2 * line);

        label.Overflow = TextOverflow.GrowHeight;
        label.Width = 61;
        Assert.Equal(61, label.Width);
        Assert.True(label.Height > 3.5f * line);

        label.Overflow = TextOverflow.Clip;
        label.Size = new Vector2(61, 2 * line);
        Assert.Equal(6, label.CountThatFits(label.Text, label.Height));
    }

    [Theory]
    [InlineData("一二 三四五六", 5)]
    [InlineData("가나 다라마바", 3)]
    [InlineData("to withstand", 3)]
    public void Words_are_not_split_in_languages_that_use_spaces(string text, int firstLine)
    {
        var label = Make<Label>(Root, width: 101, height: 60);
        label.FontSize = 20;
        label.Overflow = TextOverflow.GrowHeight;
        Assert.Equal(firstLine, label.CountThatFits(text, 20));
    }

    [Fact]
    public void Links_and_characters_are_found_by_position()
    {
        var label = Make<Label>(Root);
        label.Pivot = Pivots.TopLeft;
        label.FontSize = 20;
        label.Text = "看[item=7]剑[/item][url=x:y]页[/url]";
        Assert.Equal([-1, 7, -1], new[] { 10, 30, 50 }.Select(x => label.ItemAt(Screen.ToWorld(new Vector2(x, -10)))));
        Assert.Equal("x:y", label.AddressAt(Screen.ToWorld(new Vector2(50, -10))));
        Assert.Null(label.AddressAt(Screen.ToWorld(new Vector2(50, -100))));

        label.Text = "甲乙丙";
        Assert.Equal([0, 1, 3], new[] { 5, 12, 90 }.Select(x => label.IndexAt(Screen.ToWorld(new Vector2(x, -10)))));
        Assert.Equal([0f, 20f, 60f], new[] { 0, 1, 3 }.Select(i => label.CaretAt(i).Min.X));
    }

    [Fact]
    public void Setting_a_text_from_a_span_allocates_nothing()
    {
        var label = Make<Label>(Root);
        Assert.Equal(0, Allocation.Of(Count));

        void Count()
        {
            Span<char> buffer = stackalloc char[4];
            for (var i = 0; i < 300; i++)
                Set(label, buffer, i);
        }

        static void Set(Label label, Span<char> buffer, int value)
        {
            value.TryFormat(buffer, out var length);
            label.SetText(buffer[..length]);
            _ = label.Width;
        }
    }
}
