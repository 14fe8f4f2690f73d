namespace brav.resource;

public static class ResourceBankConfig
{
    /// <summary>True loads from the built-in resources; the launcher switches to bundles and data files.</summary>
    public static bool isLoadFromResources = true;
}
