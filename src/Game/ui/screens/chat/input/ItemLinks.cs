using System.Text;
using System.Text.RegularExpressions;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.chat;

/// <summary>The markup of an item link in a chat text: <c>[item=0][FFAA00]#name#[-][/item]</c>.</summary>
public static partial class ItemLinks
{
    /// <summary>The number of characters of a link that aren't shown.</summary>
    public const int MARKUP_LENGTH = 26;

    public static string create(int slot, Item item)
    {
        var color = ItemUIUtils.ColorToHex(ItemUIUtils.getItemNameColor(item))[..6];
        return $"[item={slot}][{color}]#{ItemUIUtils.getItemName(item, showAffix: false)}#[-][/item]";
    }

    public static bool contains(string text, int slot) => text.Contains($"[item={slot}]");

    /// <summary>
    /// Gives the markup back to each link whose visible text has survived the editing. Equal names are restored in order.
    /// </summary>
    /// <param name="source">The text with its markup, before it was edited.</param>
    public static string restore(string source, string edited)
    {
        var links = Link.Matches(source).Select(link => link.Value).ToList();
        var result = new StringBuilder();
        for (var i = 0; i < edited.Length;)
        {
            var end = edited[i] == '#' ? edited.IndexOf('#', i + 1) + 1 : 0;
            var candidate = end > 0 ? edited[i..end] : null;
            if (links.Find(link => Markup.Strip(link) == candidate) is not { } restored)
            {
                result.Append(edited[i++]);
                continue;
            }
            result.Append(restored);
            links.Remove(restored);
            i = end;
        }
        return result.ToString();
    }

    [GeneratedRegex(@"\[item=[0-9]\]\[[0-9A-F]{6}\]#[^#]*#\[-\]\[/item\]")]
    private static partial Regex Link { get; }
}
