namespace brav.conf;

/// <summary>Process-wide settings.</summary>
public static class Config
{
    /// <summary>The folder that configuration tables are named under.</summary>
    public const string DatFilePath = "Data/config/";

    /// <summary>Root of every diagnostic log, with a slash at its end.</summary>
    [Pending]
    public static readonly string LogRootDir = Path.GetTempPath();
}
