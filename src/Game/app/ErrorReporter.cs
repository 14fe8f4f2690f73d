/// <summary>Notes what goes into the next crash report.</summary>
public sealed class ErrorReporter
{
    private static readonly ErrorReporter g_instance = new();

    [Pending]
    public string ErrorMessage = "";

    public static ErrorReporter getInstance() => g_instance;
}
