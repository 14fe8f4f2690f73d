namespace Client.Tests;

/// <summary>A test that needs a screen. Without one it is left out, but for CI, which always has to bring one.</summary>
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
