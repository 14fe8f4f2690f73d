namespace brav.conf;

/// <summary>Process-wide settings.</summary>
public static class Config
{
    /// <summary>Root of every diagnostic log, with a slash at its end.</summary>
    [Pending]
    public static readonly string LogRootDir = Path.GetTempPath();
}
