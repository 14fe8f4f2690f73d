/*
 * Gives the text of a guild news type, or an empty string when the row or its text is missing.
 */
namespace brav.vrk.common.etc;

public sealed class GuildNewsInfoReader : DataReader<GuildNewsInfoReader, GuildNewsInfo>
{
    public string getContentByType(byte type) => getItem(type)?.content.getText() ?? "";
}
