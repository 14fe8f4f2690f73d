using System.Diagnostics.CodeAnalysis;
using System.Text;
using System.Text.RegularExpressions;

namespace LocalServer.Game;

/// <summary>The rule for the names by which players know each other. The client's own rule is stricter, but a modified client skips it.</summary>
public static partial class Names
{
    /// <summary>Letters without a shape. Like a space, they would make a second name that looks the same.</summary>
    private static readonly Rune[] Blanks = [new(0x115F), new(0x1160), new(0x3164), new(0xFFA0)];

    public static bool IsValid([NotNullWhen(true)] string? name, int maxLength) =>
        name?.Length > 0 && name.Length <= maxLength
        && name.Split(' ').All(static word => word.Length > 0 && word.EnumerateRunes().All(IsVisible))
        && !Official().IsMatch(string.Concat(name.Where(char.IsLetter)));

    private static bool IsVisible(Rune rune) => (Rune.IsLetterOrDigit(rune) && !Blanks.Contains(rune)) || rune.Value is '-' or '_';

    /// <summary>
    /// Matches the letters of a name that could pass for the game itself: an office, also with a person's name behind it, or the
    /// system and its messages. Inside other names these words are harmless, as in 操作系统, 五官方正 and badminton.
    /// </summary>
    [GeneratedRegex("^(烬灯|烬灯远征|游戏|在线|超级|系统)?(官方|客服|管理员|admin)|^(游戏)?系统(消息|公告|通知|提示|邮件)?$", RegexOptions.IgnoreCase)]
    private static partial Regex Official();
}
