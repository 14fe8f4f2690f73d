namespace Content.Tables;

/// <summary>Something in a table's source that doesn't fit.</summary>
internal sealed class TableFault(int line, string message) : Exception(message)
{
    public int Line => line;

    /// <summary>The field that it is about, with those around it.</summary>
    public string Field { get; private set; } = "";

    public string Describe(string path) => $"{path}:{Line}: {(Field.Length > 0 ? $"{Field}: " : "")}{Message}";

    public TableFault Inside(string field)
    {
        Field = Field.Length == 0 ? field : $"{field}.{Field}";
        return this;
    }
}
