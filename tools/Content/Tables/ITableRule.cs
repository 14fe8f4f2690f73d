namespace Content.Tables;

/// <summary>A rule about rows of several tables together.</summary>
internal interface ITableRule
{
    void Add(SourceRow row, object record);

    /// <summary>Call it after the last row.</summary>
    IEnumerable<(SourceRow Row, string Error)> FindErrors();
}
