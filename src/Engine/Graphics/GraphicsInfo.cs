namespace Engine.Graphics;

/// <summary>The graphics adapter, as its driver describes it.</summary>
public sealed record GraphicsInfo(string Name, string Vendor, string Version, int MaxTextureSize, int MaxCubeSize, int MaxTargets)
{
    public static GraphicsInfo None { get; } = new("none", "none", "none", 0, 0, 0);
}
