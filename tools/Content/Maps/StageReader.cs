using Content.Tables;
using lumo.math;
using static ProtoC;

namespace Content.Maps;

/// <summary>Parses a stage: a character map of its ground, north at the top, and what the letters and digits in it stand for.</summary>
internal sealed class StageReader(TableSet tables)
{
    private const char Comment = '#';
    private const string KitsRow = "kits";

    private static readonly SourceFields ItemColumns =
        Columns(nameof(MapConfigObject.unitID), nameof(MapConfigObject.randomGrpID), nameof(MapConfigObject.rotateOffset));
    private static readonly SourceFields AreaColumns = Columns(nameof(MapConfigArea.width), nameof(MapConfigArea.height));

    private readonly MapConfigInfo _stage = new() { cellData = [], mapItems = [], mapAreas = [] };

    /// <summary>The positions of each letter and digit, in reading order.</summary>
    private readonly Dictionary<char, List<VInt3>> _places = [];

    /// <summary>The map without the digits in its outer wall.</summary>
    public List<string> Picture { get; private set; } = [];

    /// <summary>The kits that the stage is built in. Without any, its scene is a template written by hand.</summary>
    public List<string> Kits { get; } = [];

    public MapConfigInfo Read(string text)
    {
        var lines = text.Split('\n');
        var first = Array.FindIndex(lines, line => line.Length > 0 && !line.StartsWith($"{Comment} "));
        var picture = lines.Skip(first).TakeWhile(line => line.Trim().Length > 0).Select(line => line.TrimEnd()).ToList();
        ReadPicture(picture, first + 1);

        // The lines above are kept as empty ones, so that line numbers stay correct.
        var legendStart = first + picture.Count;
        var legend = new SourceText(new string('\n', legendStart) + string.Join('\n', lines.Skip(legendStart)));
        foreach (var row in legend.ReadRows())
        {
            if (row.Head is [KitsRow])
                Kits.AddRange(row.Fields.Items.Select(item => item.Value).OfType<SourceWord>().Select(word => word.Text));
            else
                Place(row);
        }
        if (_places.Count > 0)
            throw new TableException(first + 1, $"nothing says what {string.Join(" and ", _places.Keys)} stands for");
        return _stage;
    }

    private void ReadPicture(List<string> picture, int line)
    {
        var size = picture.Count;
        var uneven = picture.FindIndex(row => row.Length != size);
        if (uneven >= 0)
            throw new TableException(line + uneven, $"a stage is a square: {size} lines of {size} cells");

        _stage.width = _stage.height = (ushort)size;
        _stage.cellData.AddRange(new byte[size * size]);
        Picture = [.. picture.Select((line, row) => row == size - 1 ? CloseWall(line, size) : CloseWall(line, 1))];
        for (var row = 0; row < size; row++)
            for (var x = 0; x < size; x++)
                ReadCell(picture[row][x], Picture[row][x], x, size - 1 - row);
    }

    private static string CloseWall(string line, int length) =>
        string.Concat(line.Select((symbol, x) => x < length && char.IsDigit(symbol) ? MapSymbol.Wall : symbol));

    private void ReadCell(char symbol, char shown, int x, int y)
    {
        if (MapSymbol.Find(shown) is { } ground)
            _stage.cellData[x * _stage.width + y] = (byte)ground.Cell;
        if (MapSymbol.Find(symbol) != null)
            return;
        if (!_places.TryGetValue(symbol, out var places))
            _places[symbol] = places = [];
        places.Add(new VInt3(x, 0, y));
    }

    private void Place(SourceRow row)
    {
        if (row.Head is not [[var symbol], ..] || !_places.Remove(symbol, out var places))
            throw new TableException(row.Line, $"the picture has no {string.Join(' ', row.Head)}");

        for (var i = 0; i < places.Count; i++)
        {
            if (char.IsDigit(symbol))
            {
                var area = Make<MapConfigArea>(row, AreaColumns);
                (area.areaID, area.centerPos) = ((byte)(symbol - '0'), places[i]);
                _stage.mapAreas.Add(area);
                continue;
            }
            var item = Make<MapConfigObject>(row, ItemColumns);
            (item.tag, item.centerPos) = (places.Count == 1 ? row.Head[^1] : $"{row.Head[^1]}{i + 1}", places[i]);
            _stage.mapItems.Add(item);
        }
    }

    private T Make<T>(SourceRow row, SourceFields columns) =>
        (T)new RecordMaker(new Table(typeof(T), typeof(byte)), tables, new TextBook()).Make(row, columns, defaults: null);

    private static SourceFields Columns(params string[] names) =>
        new(0, [.. names.Select(name => ((string?)null, (SourceValue)new SourceWord(0, name)))]);
}
