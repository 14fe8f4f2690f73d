using System.Globalization;

namespace brav.conf;

/// <summary>A version of the application, such as 1.0.3. Only its first three numbers count when versions are compared.</summary>
public sealed class AppVersion : IComparable<AppVersion>, IEquatable<AppVersion>
{
    private int m_major;
    private int m_minor;
    private int m_revision;
    private string? m_text;

    public AppVersion() { }

    public AppVersion(string text) => load(text);

    public static bool operator ==(AppVersion? left, AppVersion? right) => left?.Equals(right) ?? right is null;

    public static bool operator !=(AppVersion? left, AppVersion? right) => !(left == right);

    public static bool operator >(AppVersion left, AppVersion right) => left.CompareTo(right) > 0;

    public static bool operator <(AppVersion left, AppVersion right) => left.CompareTo(right) < 0;

    public static bool operator >=(AppVersion left, AppVersion right) => left.CompareTo(right) >= 0;

    public static bool operator <=(AppVersion left, AppVersion right) => left.CompareTo(right) <= 0;

    /// <exception cref="FormatException">The text doesn't begin with three numbers.</exception>
    public void load(string text)
    {
        var parts = text.Split('.');
        if (parts.Length < 3)
            throw new FormatException($"'{text}' is no version.");
        var (major, minor, revision) = (parse(parts[0]), parse(parts[1]), parse(parts[2]));
        (m_major, m_minor, m_revision, m_text) = (major, minor, revision, text);
    }

    public int CompareTo(AppVersion? other) => other is null ? 1 : numbers.CompareTo(other.numbers);

    public bool Equals(AppVersion? other) => other is not null && numbers == other.numbers;

    public override bool Equals(object? other) => Equals(other as AppVersion);

    public override int GetHashCode() => numbers.GetHashCode();

    /// <summary>The version as it was written; empty before one was loaded.</summary>
    public override string ToString() => m_text ?? "";

    private (int, int, int) numbers => (m_major, m_minor, m_revision);

    private static int parse(string number) => int.Parse(number, CultureInfo.InvariantCulture);
}
