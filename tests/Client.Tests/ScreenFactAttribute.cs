namespace Client.Tests;

/// <summary>A test that needs a display. It is skipped without one, except in CI, which must provide one.</summary>
internal sealed class ScreenFactAttribute : FactAttribute
{
    public ScreenFactAttribute()
    {
        if (OperatingSystem.IsLinux()
            && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))
            && Environment.GetEnvironmentVariable("CI") != "true")
            Skip = "No screen is attached.";
    }
}
