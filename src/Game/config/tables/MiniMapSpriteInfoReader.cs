/*
 * Finds a minimap row by its exact sprite name, case included, or returns null.
 */
namespace brav.vrk.common.etc;

public sealed class MiniMapSpriteInfoReader : DataReader_8<MiniMapSpriteInfoReader, MiniMapSpriteInfo>
{
    public MiniMapSpriteInfo? findItem(string spriteName) =>
        findFirst(spriteName, static (row, name) => row.spritename == name);
}
