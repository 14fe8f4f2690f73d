using System.Text.Json;
using brav.vrk.mpraid.etc;

namespace game.ui.common;

/// <summary>A server broadcast that waits to be shown.</summary>
/// <param name="count">How often it is still to be shown.</param>
/// <param name="interval">How many seconds pass before the next one.</param>
/// <param name="id">The row whose text the content is filled into; with any other id the content is the text itself.</param>
public readonly record struct BroadCastRequest(int count, int interval, string content, uint id)
{
    private const uint RAID = 1;
    private const uint GUILD = 2;

    /// <summary>The text to show and the seconds to wait after it; null if the content is malformed.</summary>
    public (string text, int interval)? read()
    {
        if (id is not (RAID or GUILD))
            return (content, interval);
        if (GuildMpRaidBroadCastReader.getInstance().getItem(id) is not { } info)
            return null;
        var format = StringTable.getText(info.content);
        var text = id == GUILD ? format.format(content) : readRaid(format);
        return text == null ? null : (text, info.interval);
    }

    /// <summary>The content is a list: six texts, a number and the floor.</summary>
    private string? readRaid(LangText format)
    {
        try
        {
            using var json = JsonDocument.Parse(content);
            var values = json.RootElement;
            var level = MPRaidInfoReader.getInstance().getLevelInfoByFloor(values[7].GetUInt32());
            return format.format(
                values[0].ToString(), values[1].ToString(), values[2].ToString(),
                values[3].ToString(), values[4].ToString(), values[5].ToString(),
                values[6].GetInt32(), level?.name.getText());
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or IndexOutOfRangeException or FormatException)
        {
            return null;
        }
    }
}
