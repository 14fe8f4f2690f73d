using brav.core;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

/// <summary>
/// The base of the tests that touch what a process has only once. Each test begins as a fresh process would; tests run
/// one at a time.
/// </summary>
public abstract class GameFixture
{
    protected GameFixture() => ModuleInstances.forgetAll();
}
