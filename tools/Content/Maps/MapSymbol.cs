using static ProtoC;

namespace Content.Maps;

/// <summary>A character of a stage's map: how its cell affects movement, and the piece of the kit that is placed there.</summary>
internal sealed record MapSymbol(MAP_CELL_TYPE Cell, string? Piece)
{
    public const char Wall = '#';
    public const char Paving = ':';

    private static readonly Dictionary<char, MapSymbol> All = new()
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
    public static MapSymbol? Find(char symbol) => All.GetValueOrDefault(symbol);
}
