using System.Text.RegularExpressions;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

/// <summary>Turns what players wrote into text for labels. Their own markup never takes effect.</summary>
public static partial class ChatContentUtils
{
    /// <summary>Returns a text part, or the name of a linked item in brackets; empty for a link that can't be read.</summary>
    /// <param name="bbcode">Wraps the result in its colour.</param>
    public static string getText(ChatContent content, bool bbcode)
    {
        var text = content.type == (byte)CHAT_CONTENT_TYPE.CCT_TEXT
            ? (string?)content.content ?? ""
            : linkText(readItem(content));
        return bbcode && text.Length > 0 ? packColorText(getColorHex(content), Markup.Escape(text)) : text;
    }

    /// <summary>Returns the colour as hex digits; the default chat colour where the content has no valid one.</summary>
    public static string getColorHex(ChatContent content)
    {
        if (readItem(content) is { } item)
            return colorHexOf(item);
        return content.type == (byte)CHAT_CONTENT_TYPE.CCT_TEXT && HexColor.IsMatch(content.contentColor ?? "")
            ? content.contentColor!
            : ItemUIUtils.ColorToHex(GlobalConfigReader.getInstance().default_chat_color);
    }

    public static string packColorText(string colorHex, string text) => $"[{colorHex}]{text}[-]";

    /// <summary>Returns the linked item, or null when the content isn't a link or holds no item that can be shown.</summary>
    public static Item? readItem(ChatContent content)
    {
        if (content.type != (byte)CHAT_CONTENT_TYPE.CCT_ITEM || content.data?.getBuff() is not { } bytes)
            return null;
        var stream = new StreamMessage();
        var item = new Item();
        try
        {
            stream.writeData(bytes);
            item.load(stream);
        }
        catch (Exception error) when (error is not OutOfMemoryException)
        {
            debuger.warning("Skipped an unreadable item link: {0}", error.Message);
            return null;
        }
        return item.isSound() ? item : null;
    }

    /// <summary>Returns the message with only its item links left as markup. A link without an item that can be shown is plain text.</summary>
    public static string toSafeMarkup(FChatContent message) => LinkOrText.Replace((string?)message.content ?? "", part =>
    {
        if (!part.Groups["slot"].Success)
            return Markup.Escape(part.Value);
        var slot = int.Parse(part.Groups["slot"].ValueSpan);
        var name = Markup.Escape(Markup.Strip(part.Groups["name"].Value));
        return findItem(message, slot) is { } item ? $"[item={slot}]{packColorText(colorHexOf(item), name)}[/item]" : name;
    });

    public static Item? findItem(FChatContent message, int slot) =>
        message.attachedItem?.Find(attached => attached.index == slot)?.item is { } item && item.isSound() ? item : null;

    /// <param name="speakerColor">Hex digits, or the one digit of the speaker's season card.</param>
    public static Color getSpeakerColor(string? speakerColor)
    {
        var hex = speakerColor is [>= '0' and <= '9' and var level]
            ? BattleUIUtils.getChatContentColorByCardLevel((byte)(level - '0'))
            : speakerColor ?? "";
        return HexColor.IsMatch(hex) && Color.TryParse("#" + hex[..6], out var color)
            ? color
            : GlobalConfigReader.getInstance().default_chat_color;
    }

    [GeneratedRegex(@"\A[0-9A-Fa-f]{6}([0-9A-Fa-f]{2})?\z")]
    private static partial Regex HexColor { get; }

    [GeneratedRegex(@"\[item=(?<slot>[0-9])\](?<name>.*?)\[/item\]|\[")]
    private static partial Regex LinkOrText { get; }

    private static string linkText(Item? item) => item == null ? "" : $"【{ItemUIUtils.getItemName(item, false)}】";

    private static string colorHexOf(Item item) =>
        ItemUIUtils.ColorToHex(ItemUIUtils.getItemNameColor(item));
}
