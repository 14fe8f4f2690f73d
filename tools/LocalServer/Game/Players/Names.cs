using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace LocalServer.Game;

/// <summary>The rule for the names by which players know each other. The client's own rule is stricter, but a modified client skips it.</summary>
public static class Names
{
    /// <summary>Nobody may speak in the game's name, not with gaps between its letters either.</summary>
    private static readonly string[] Reserved = ["系统", "官方", "客服", "管理员", "admin"];

    /// <summary>Letters without a shape. Like a space, they would make a second name that looks the same.</summary>
    private static readonly Rune[] Blanks = [new(0x115F), new(0x1160), new(0x3164), new(0xFFA0)];

    public static bool IsValid([NotNullWhen(true)] string? name, int maxLength) =>
        name?.Length > 0 && name.Length <= maxLength
        && name.Split(' ').All(static word => word.Length > 0 && word.EnumerateRunes().All(IsVisible))
        && !Reserved.Any(word => string.Concat(name.Where(char.IsLetterOrDigit)).Contains(word, StringComparison.OrdinalIgnoreCase));

    private static bool IsVisible(Rune rune) => (Rune.IsLetterOrDigit(rune) && !Blanks.Contains(rune)) || rune.Value is '-' or '_';
}
