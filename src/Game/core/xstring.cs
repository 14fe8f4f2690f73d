using System.Text;

namespace brav;

/// <summary>
/// A reusable text buffer. For a single text take the next one from the ring and format with it; to
/// assemble a longer text keep one of your own.
/// </summary>
public sealed class xstring
{
    private const int RING_SIZE = 100;

    private static readonly xstring[] g_stringArray = createRing();
    private static uint g_index = uint.MaxValue;

    private readonly StringBuilder m_stringBuilder = new(50);

    /// <summary>Returns the next formatter of the ring, which is valid until a hundred more have been taken.</summary>
    public static xstring get() => g_stringArray[Interlocked.Increment(ref g_index) % RING_SIZE];

    /// <summary>Returns the formatted text as a new string.</summary>
    public string format(string format, params ReadOnlySpan<FormatValue> values)
    {
        m_stringBuilder.Clear();
        m_stringBuilder.ConcatFormat(format, values);
        return m_stringBuilder.ToString();
    }

    public void reset() => m_stringBuilder.Clear();

    public void append(string info) => m_stringBuilder.Append(info);

    public void appendLine(string info) => m_stringBuilder.Append(info).Append('\n');

    public override string ToString() => m_stringBuilder.ToString();

    private static xstring[] createRing()
    {
        var ring = new xstring[RING_SIZE];
        for (var i = 0; i < RING_SIZE; i++)
            ring[i] = new xstring();
        return ring;
    }
}
