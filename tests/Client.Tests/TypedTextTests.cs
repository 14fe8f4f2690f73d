using Engine.Desktop.Input;
using Raylib_cs;

namespace Client.Tests;

public class TypedTextTests
{
    /// <summary>In keys, ^ is Control and ´ an accent; in the result, ^V is the command to paste.</summary>
    [Theory]
    [InlineData("AB", "ab", "ab")]
    [InlineData("^V", "", "^V")]
    [InlineData("^AC", "", "^A^C")]
    [InlineData("^VA", "a", "^Va")]
    [InlineData("A^A", "a", "a^A")]
    [InlineData("^VA^VB", "ab", "^Va^Vb")]
    [InlineData("^V´A", "á", "^Vá")]
    [InlineData("^V1-", "1-", "^V1-")]
    [InlineData("^VAI", "", "^V")] // an input method has taken "ai"
    [InlineData("A", "a", "a", true)]
    [InlineData("VA", "a", "^Va", true)]
    [InlineData("A^V", "a", "a^V", true)]
    [InlineData("C^", "", "^C", true)]
    [InlineData("A", "", "", true, false, true)] // an input method has taken the "a", which is still held
    [InlineData("VA", "", "^V^A", true, true)]
    public void Letters_that_were_pressed_with_Control_become_commands(string keys, string characters, string expected,
        bool hadControl = false, bool hasControl = false, bool hasA = false)
    {
        var typed = new TypedText();
        typed.End(hadControl, hasA: false);
        foreach (var key in keys)
            typed.Press(key switch { '^' => KeyboardKey.LeftControl, '´' => KeyboardKey.Equal, _ => (KeyboardKey)key });
        foreach (var character in characters.EnumerateRunes())
            typed.Type(character);
        typed.End(hasControl, hasA);
        Assert.Equal(expected, string.Concat(typed.Text.ToArray().Select(c => c < ' ' ? $"^{(char)(c + '@')}" : $"{c}")));
    }
}
