/*
 * Pins the text that xstring.format produces from placeholders and values, and the way xstring.get
 * hands out a fixed ring of instances again.
 */
using brav;

namespace Game.Tests.core;

public class FormatTests
{
    /// <summary>
    /// Rows hold the expected text, the format and the values. An index without a value, such as
    /// {12}, or a name such as {x} gives nothing, and an unclosed brace drops the rest. "{{"
    /// becomes one brace, but "}}" stays two.
    /// </summary>
    public static TheoryData<string, string, FormatValue[]> Texts => new()
    {
        { "5 true", "{0} {1}", [5, true] },
        { "-005", "{0:000}", [-5] },
        { "FF 00FF -FF", "{0:X} {0:X4} {1:X}", [255, -255] },
        { "1.50000 3.25 3", "{0} {1:.00} {2:.}", [1.5f, 3.25f, 3.4f] },
        { "2.50 -0.25", "{0:.0000} {1:.00}", [2.5, -0.25f] },
        { "-9223372036854775808 18446744073709551615", "{0} {1}", [long.MinValue, ulong.MaxValue] },
        { "[L7]\t", "[L{0:D4}]\t", [7] },
        { "ba{0} }}", "{1}{0}{{0} }}", ["a", "b"] },
        { "[] b", "[{x}] {12}", ["a", "b"] },
        { "1 ", "{0} {1}{2}", [DayOfWeek.Monday, (string?)null] },
        { "open ", "open {0", [1] },
        { "open ", "open {", [1] },
    };

    [Theory]
    [MemberData(nameof(Texts))]
    public void Placeholders_are_filled(string expected, string format, FormatValue[] values) =>
        Assert.Equal(expected, xstring.get().format(format, values));

    [Fact]
    public void The_string_ring_is_reused_after_a_hundred_calls()
    {
        var first = xstring.get();
        for (var i = 1; i < 100; i++)
            Assert.NotSame(first, xstring.get());
        // This is call 101, after the first one and 99 in the loop.
        Assert.Same(first, xstring.get());

        first.reset();
        first.append("x");
        first.appendLine("y");
        Assert.Equal("xy\n", first.ToString());
    }
}
