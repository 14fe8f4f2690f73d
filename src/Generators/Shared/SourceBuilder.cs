/*
 * Collects lines that end in a bare line feed on any platform. Open indents after its brace and
 * Close steps back before its own, so both braces align with the header.
 */
using System.Text;

namespace Generators;

/// <summary>Source text with its blocks indented.</summary>
internal sealed class SourceBuilder
{
    private readonly StringBuilder text = new();
    private int depth;

    /// <summary>
    /// Empty lines get no trailing spaces.
    /// </summary>
    public void Line(string line = "") => text.Append(' ', line == "" ? 0 : 4 * depth).Append(line).Append('\n');

    public void Open(string header)
    {
        Line(header);
        Line("{");
        depth++;
    }

    public void Close(string end = "")
    {
        depth--;
        Line("}" + end);
    }

    public void CloseAll()
    {
        while (depth > 0)
            Close();
    }

    public override string ToString() => text.ToString();
}
