namespace brav.resource;

public static class ResourceBankConfig
{
    /// <summary>Assets come from the built-in resources; the launcher turns to bundles and data files.</summary>
    public static bool isLoadFromResources = true;
}
