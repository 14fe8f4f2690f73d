namespace brav.vrk.common.etc;

/// <summary>The link abilities of pairs of chip colours.</summary>
public sealed class ChipComboInfoReader : DataReader<ChipComboInfoReader, ChipComboInfo>
{
    private const int SLOTS = 6;
    private const int NO_COLOR = -1;

    public ChipComboInfo? getInfoByColors(int a, int b) => findFirst((a, b), static (row, asked) =>
        (row.color1, row.color2) == asked || (row.color2, row.color1) == asked);

    /// <summary>Returns the combination of six worn chips, three of one colour in each amulet, or null.</summary>
    public ChipComboInfo? getInfoByChipItems(Pool<Item> chips)
    {
        Span<int> colors = stackalloc int[SLOTS];
        for (var i = 0; i < SLOTS; i++)
            if (!tryGetColor(chips[i], out colors[i]))
                return null;
        return getInfoBySlotColors(colors);
    }

    public ChipComboInfo? getInfoByChipItems(Item?[] chips)
    {
        Span<int> colors = stackalloc int[SLOTS];
        for (var i = 0; i < SLOTS; i++)
            if (!tryGetColor(i < chips.Length ? chips[i] : null, out colors[i]))
                return null;
        return getInfoBySlotColors(colors);
    }

    private ChipComboInfo? getInfoBySlotColors(ReadOnlySpan<int> colors) =>
        colors[..3].ContainsAnyExcept(colors[0]) || colors[3..].ContainsAnyExcept(colors[3])
            ? getInfoByColors(NO_COLOR, NO_COLOR)
            : getInfoByColors(colors[0], colors[3]);

    private static bool tryGetColor(Item? chip, out int color)
    {
        var isChip = chip?.type == (byte)ITEM_TYPE.IT_CHIP;
        color = isChip ? chip!.getInfo().body.chip.chipColor : NO_COLOR;
        return isChip;
    }
}
