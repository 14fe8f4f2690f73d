namespace brav.vrk.battle.logic.map;

/// <summary>A place for a stage in a floor's layout.</summary>
public sealed class Tile(int x, int y, int size)
{
    public const int SIDES = 4;

    public readonly int x = x;
    public readonly int y = y;

    /// <summary>The side of the stage in cells.</summary>
    public readonly int size = size;

    /// <summary>The connected tiles at +x, -y, -x and +y.</summary>
    public readonly Tile?[] neighbors = new Tile?[SIDES];

    /// <summary>One bit for each open side, the first side being the highest.</summary>
    public int getConnectionCode()
    {
        int code = 0;
        foreach (Tile? neighbor in neighbors)
            code = code << 1 | (neighbor != null ? 1 : 0);
        return code;
    }

    public override string ToString() => $"[x : {x}],[y : {y}]";
}
