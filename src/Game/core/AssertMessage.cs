using System.Runtime.CompilerServices;

namespace brav.core;

/// <summary>The text of an assertion; it is only formatted if the assertion fails.</summary>
[InterpolatedStringHandler]
public ref struct AssertMessage
{
    /// <summary>
    /// Stays at its default when the condition holds.
    /// </summary>
    private DefaultInterpolatedStringHandler m_text;

    public AssertMessage(int literalLength, int formattedCount, bool condition, out bool isFailed)
    {
        // The compiler skips the Append calls when this is false, so expressions inside the text
        // aren't evaluated for a passing assertion and must not have needed side effects.
        isFailed = !condition;
        m_text = isFailed ? new DefaultInterpolatedStringHandler(literalLength, formattedCount) : default;
    }

    public void AppendLiteral(string text) => m_text.AppendLiteral(text);

    public void AppendFormatted<T>(T value) => m_text.AppendFormatted(value);

    public string toText() => m_text.ToStringAndClear();
}
