namespace game;

/// <summary>Reports the exception that ends the program.</summary>
public sealed class ErrorReporter : Reporter<ErrorReporter>
{
    /// <summary>Reports with another first line come from another version and are discarded.</summary>
    public const string DATA_VERSION = "data version 2.0";

    /// <summary>Notes from other code, for the next report.</summary>
    public string ErrorMessage = "";

    public override string getReportName() => "crash";

    /// <param name="prefixInfo">The character and its location.</param>
    /// <param name="info">The exception with its stack trace.</param>
    public void dumpException(string prefixInfo, string version, string info)
    {
        writeLine(DATA_VERSION);
        writeLine(createMD5(info));
        writeLine("<=================================Exception=================================>");
        writeLine("version : " + version);
        writeLine("time : " + time.nowString());
        writeLine(prefixInfo);
        writeLine("ErrorMessage : " + (ErrorMessage.Length > 0 ? ErrorMessage : "null"));
        writeLine(info);
        ErrorMessage = "";
    }

    /// <summary>A hash that identifies recurrences of the same exception.</summary>
    public string createMD5(string info) => HashUtils.md5hash(info);
}
