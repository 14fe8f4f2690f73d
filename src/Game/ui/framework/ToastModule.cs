public enum ToastLocation
{
    Low,
    Mid,
    High,
    Count,
}

public static class ToastLength
{
    public const int Short = 1000;
    public const int Long = 2000;
}

/// <summary>Shows short texts that fade away by themselves.</summary>
[RegisterModule(Load = true)]
public sealed class ToastModule : Module<ToastModule>
{
    /// <summary>Shows a text for a number of milliseconds; does nothing while the toast window isn't open.</summary>
    [Pending]
    public void show(string? content, ToastLocation location, int length) { }
}
