using Engine.Desktop.Input;
using Raylib_cs;

namespace Client.Tests;

public class TypedTextTests
{
    /// <summary>In keys, ^ is Control, ⇧ is Shift and ´ an accent; in the result, ^V is the command to paste.</summary>
    /// <param name="keysBefore">Those of the frame before, which ended with Control held.</param>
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
    [InlineData("A", "a", "a", "^")]
    [InlineData("VA", "a", "^Va", "^")]
    [InlineData("A^V", "a", "a^V", "^")]
    [InlineData("C^", "", "^C", "^")]
    [InlineData("A", "", "^A", "^")]
    [InlineData("A", "", "", "^V")] // an input method has taken the "a"
    [InlineData("A", "", "", "^⇧")] // both together have switched to that input method
    [InlineData("VA", "", "^V^A", "^V", true)]
    public void Letters_that_were_pressed_with_Control_become_commands(string keys, string characters, string expected,
        string keysBefore = "", bool hasControl = false)
    {
        var typed = new TypedText();
        Press(keysBefore);
        typed.End(hasControl: keysBefore != "");
        Press(keys);
        foreach (var character in characters.EnumerateRunes())
            typed.Type(character);
        typed.End(hasControl);
        Assert.Equal(expected, string.Concat(typed.Text.ToArray().Select(c => c < ' ' ? $"^{(char)(c + '@')}" : $"{c}")));

        void Press(string keys)
        {
            foreach (var key in keys)
                typed.Press(key switch { '^' => KeyboardKey.LeftControl, '⇧' => KeyboardKey.LeftShift, '´' => KeyboardKey.Equal, _ => (KeyboardKey)key });
        }
    }
}
