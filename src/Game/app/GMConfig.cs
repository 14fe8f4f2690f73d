namespace brav.conf;

/// <summary>The configuration that the patch service sends.</summary>
public sealed class GMConfig
{
    public static readonly GMConfig Instance = new();

    /// <summary>Every command queue shows what it is running.</summary>
    [Pending]
    public bool showCommand;
}
