namespace Engine;

/// <summary>The checksum of PNG and ZIP files.</summary>
public static class Crc32
{
    private static readonly uint[] Table = MakeTable();

    public static uint Of(ReadOnlySpan<byte> data) => ~Append(uint.MaxValue, data);

    /// <summary>Continues a checksum. Start with all bits set, and invert the final value.</summary>
    public static uint Append(uint sum, ReadOnlySpan<byte> data)
    {
        foreach (var b in data)
            sum = Table[(sum ^ b) & 0xFF] ^ sum >> 8;
        return sum;
    }

    private static uint[] MakeTable()
    {
        var table = new uint[256];
        for (var i = 0u; i < table.Length; i++)
        {
            var sum = i;
            for (var bit = 0; bit < 8; bit++)
                sum = (sum & 1) != 0 ? 0xEDB88320 ^ sum >> 1 : sum >> 1;
            table[i] = sum;
        }
        return table;
    }
}
