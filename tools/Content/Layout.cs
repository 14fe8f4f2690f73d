namespace Content;

/// <summary>The folders of the output.</summary>
public static class Layout
{
    /// <summary>The built-in resources, which the engine loads without bundles.</summary>
    public const string Resources = "resources/";

    /// <summary>The files that ship with the program.</summary>
    public const string Packaged = "packaged/";

    /// <summary>What the configuration service offers for download.</summary>
    public const string Patches = "patches/";

    /// <summary>The bundle folder in the package, on the player's disk and in patches.</summary>
    public const string Bundles = "assetbundle/android/";
}
