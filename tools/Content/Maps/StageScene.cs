using System.Text;
using static System.FormattableString;

namespace Content.Maps;

/// <summary>
/// Generates a stage's scene from its character map, so that scenery and collision can't differ. The pieces of a
/// kit are the models below Models/Stage/KIT/, which are merged into a few meshes, and the templates below
/// Prefab/Stage/Kits/KIT/ for lights and animation. Variants of a piece end in a digit.
/// </summary>
internal sealed class StageScene(ContentBuild build, string kit, string layout, IReadOnlyList<string> picture)
{
    /// <summary>The side of one mesh in cells: small enough for 16-bit indices and for culling.</summary>
    private const int ChunkSize = 8;

    /// <summary>The side of a ground or solid rock tile, in cells.</summary>
    private const int TileSize = 2;

    private readonly List<string> _models = build.SourcesBelow($"Models/Stage/{kit}/");
    private readonly List<string> _templates = build.SourcesBelow($"Prefab/Stage/Kits/{kit}/");
    private readonly SortedDictionary<string, StringBuilder> _meshes = new(StringComparer.Ordinal);
    private readonly StringBuilder _nodes = new();

    private int Size => picture.Count;

    /// <summary>Returns the texts of the scene's template and of its models, by resource path.</summary>
    public Dictionary<string, string> Write()
    {
        for (var z = 0; z < Size; z++)
        {
            for (var x = 0; x < Size; x++)
                PlaceCell(x, z);
        }

        var files = new Dictionary<string, string>();
        var scene = new StringBuilder();
        var extras = $"Prefab/Stage/Extras/{layout}";
        scene.Append(File.Exists(Path.Combine(build.Source, $"{extras}.tree")) ? $"Root: @{extras}\n" : "Root\n");
        foreach (var (name, shapes) in _meshes)
        {
            var model = $"Models/Stage/Merged/{kit}/{layout}/{name}";
            files[$"{model}.model"] = shapes.ToString();
            var isGround = name.StartsWith("Ground", StringComparison.Ordinal);
            scene.Append($"  {name}: layer={(isGround ? "Floor" : "Scenery")} mesh \"{model}\" castsshadow={(isGround ? 0 : 1)}\n");
        }
        files[$"Prefab/Stage/{kit}/{layout}.tree"] = scene.Append(_nodes).ToString();
        return files;
    }

    private void PlaceCell(int x, int z)
    {
        if (x % TileSize == 0 && z % TileSize == 0)
        {
            var isSolid = IsBuried(x, z) && IsBuried(x + 1, z) && IsBuried(x, z + 1) && IsBuried(x + 1, z + 1);
            Place(isSolid ? "Rock" : "Ground", x, z, TileSize, isSolid ? "Scenery" : "Ground");
        }

        var isCovered = IsBuried(x, z) && IsBuried(x ^ 1, z) && IsBuried(x, z ^ 1) && IsBuried(x ^ 1, z ^ 1);
        if (!isCovered && FindPiece(x, z) is { } piece)
            Place(IsBuried(x, z) ? "Backing" : piece, x, z, 1, piece is "Paving" or "Pool" ? "Ground" : "Scenery");
    }

    /// <summary>A marker between two paved cells is paved too.</summary>
    private string? FindPiece(int x, int z)
    {
        if (MapSymbol.Find(SymbolAt(x, z)) is { } symbol)
            return symbol.Piece;
        return SymbolAt(x - 1, z) == MapSymbol.Paving && SymbolAt(x + 1, z) == MapSymbol.Paving ? MapSymbol.Find(MapSymbol.Paving)!.Piece : null;
    }

    private void Place(string piece, int x, int z, int size, string mesh)
    {
        var noise = Noise(x, z);
        var offset = (size - Size) / 2f;
        var line = Invariant($"{piece} {x} {z}: at={x + offset},0,{z + offset} angles=0,{noise % 4 * 90} @");
        if (Pick(_models, piece, noise / 4) is { } model)
        {
            var name = $"{mesh}{x / ChunkSize}{z / ChunkSize}";
            _meshes.TryAdd(name, new StringBuilder());
            _meshes[name].Append($"{line}{model}\n");
        }
        if (Pick(_templates, piece, noise / 4) is { } template)
            _nodes.Append($"  {line}{template}\n");
    }

    private static string? Pick(List<string> files, string piece, int noise)
    {
        var variants = files.FindAll(file => Path.GetFileNameWithoutExtension(file).TrimEnd("0123456789".ToCharArray()) == piece);
        return variants.Count > 0 ? Path.ChangeExtension(variants[noise % variants.Count], null) : null;
    }

    /// <summary>A wall that has only walls around it.</summary>
    private bool IsBuried(int x, int z) =>
        Enumerable.Range(0, 9).All(place => SymbolAt(x - 1 + place % 3, z - 1 + place / 3) == MapSymbol.Wall);

    private char SymbolAt(int x, int z) => x < 0 || z < 0 || x >= Size || z >= Size ? MapSymbol.Wall : picture[Size - 1 - z][x];

    /// <summary>A non-negative number that looks random, but is the same in every build.</summary>
    private int Noise(int x, int z)
    {
        var hash = unchecked((uint)(x * 73856093 ^ z * 19349663 ^ layout.Length * 83492791) * 2654435761u);
        return (int)(hash >> 12);
    }
}
