using Xunit.Abstractions;

/// <summary>Runs the test classes in the same order every time, so that a failure caused by leftover state can be repeated.</summary>
public sealed class CollectionsByName : ITestCollectionOrderer
{
    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) =>
        testCollections.OrderBy(collection => collection.DisplayName, StringComparer.Ordinal);
}
