using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Graphics;

namespace brav.vrk.common.etc;

/// <summary>The game's single settings: a table of names and values, each value read once into a field of its name.</summary>
public sealed partial class GlobalConfigReader : DataReader<GlobalConfigReader, GlobalConfigInfo>
{
    private readonly Dictionary<string, string> m_map = [];

    /// <summary>The setting that couldn't be read, so that it and all later ones keep their default values; null if there is none.</summary>
    public string? refused { get; private set; }

    public string? this[string key] => m_map.GetValueOrDefault(key);

    protected override void onLoaded()
    {
        fillData2Map();
        initFields();
    }

    private void fillData2Map()
    {
        foreach (var setting in getAllItem().Values)
            if (!m_map.TryAdd(setting.key, setting.value))
                debuger.error("重复 global info key {0}", setting.key);
    }

    private bool read<T>(ref T field, [CallerArgumentExpression(nameof(field))] string key = "") where T : IBinaryInteger<T>
    {
        if (!tryParse(this[key], out T value))
            return refuse(key);
        field = value;
        return true;
    }

    /// <summary>Fractions are stored as thousandths.</summary>
    private bool read(ref float field, [CallerArgumentExpression(nameof(field))] string key = "")
    {
        if (!tryParse(this[key], out int thousandths))
            return refuse(key);
        field = thousandths / 1000f;
        return true;
    }

    private bool read(ref string field, [CallerArgumentExpression(nameof(field))] string key = "")
    {
        field = this[key] ?? "";
        return true;
    }

    /// <summary>Red, green, blue and alpha, two hex digits each; any other character counts as F.</summary>
    private bool read(ref Color field, [CallerArgumentExpression(nameof(field))] string key = "")
    {
        if (this[key] is not { Length: >= 8 } digits)
            return refuse(key);
        field = new Color(channel(0), channel(2), channel(4), channel(6));
        return true;

        float channel(int at) => (16 * digit(digits[at]) + digit(digits[at + 1])) * (1f / 255);
        static int digit(char c) => char.IsAsciiHexDigit(c) ? "0123456789abcdef".IndexOf(char.ToLowerInvariant(c)) : 15;
    }

    private bool read<T>(List<T> field, char separator, [CallerArgumentExpression(nameof(field))] string key = "")
        where T : IBinaryInteger<T>
    {
        if (this[key] is not { } values)
            return true;
        foreach (var piece in values.Split(separator))
        {
            if (!tryParse(piece, out T value))
                return refuse(key);
            field.Add(value);
        }
        return true;
    }

    /// <summary>Reports a value that can't be parsed; a missing one is usual in small tables.</summary>
    private bool refuse(string key)
    {
        refused = key;
        if (this[key] is { } value)
            debuger.error("invalid global info {0}: {1}", key, value);
        return false;
    }

    private static bool tryParse<T>(string? text, out T value) where T : IBinaryInteger<T> =>
        T.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value!);
}
