using static ProtoC;

namespace Content.Maps;

/// <summary>What a character of a stage's map means for walking, and which piece of the stage's kit shows it.</summary>
internal sealed record Sign(MAP_CELL_TYPE Cell, string? Piece)
{
    public const char Wall = '#';
    public const char Paving = ':';

    private static readonly Dictionary<char, Sign> All = new()
    {
        [Wall] = new(MAP_CELL_TYPE.MCT_WALL, "Wall"),
        ['|'] = new(MAP_CELL_TYPE.MCT_WALL, "Pillar"),
        ['+'] = new(MAP_CELL_TYPE.MCT_WALL, null), // below something that the stage's extras place by hand
        ['='] = new(MAP_CELL_TYPE.MCT_LOW_WALL, "Fence"),
        ['~'] = new(MAP_CELL_TYPE.MCT_LOW_WALL, "Pool"),
        ['*'] = new(MAP_CELL_TYPE.MCT_LOW_WALL, "Fire"),
        ['%'] = new(MAP_CELL_TYPE.MCT_LOW_WALL, "Clutter"),
        [','] = new(MAP_CELL_TYPE.MCT_FREE, "Litter"),
        [Paving] = new(MAP_CELL_TYPE.MCT_FREE, "Paving"),
        ['.'] = new(MAP_CELL_TYPE.MCT_FREE, null),
    };

    /// <summary>Returns null for the letters and digits, which mark places.</summary>
    public static Sign? Find(char sign) => All.GetValueOrDefault(sign);
}
