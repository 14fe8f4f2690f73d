using Microsoft.CodeAnalysis;

namespace Generators.Tests;

internal static class References
{
    /// <summary>The framework and everything else that this process has been given.</summary>
    public static readonly MetadataReference[] All =
    [
        .. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Select(path => MetadataReference.CreateFromFile(path)),
    ];
}
