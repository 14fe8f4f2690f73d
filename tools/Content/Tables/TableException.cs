namespace Content.Tables;

/// <summary>An error in a table's source.</summary>
internal sealed class TableException(int line, string message) : Exception(message)
{
    public int Line => line;

    /// <summary>The path of the field that it concerns.</summary>
    public string Field { get; private set; } = "";

    public string Describe(string path) => $"{path}:{Line}: {(Field.Length > 0 ? $"{Field}: " : "")}{Message}";

    public TableException Inside(string field)
    {
        Field = Field.Length == 0 ? field : $"{field}.{Field}";
        return this;
    }
}
