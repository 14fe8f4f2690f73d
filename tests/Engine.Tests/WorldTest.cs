[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Engine.Tests;

/// <summary>Starts with an empty world and fails when an error was logged that the test doesn't name.</summary>
public abstract class WorldTest : IDisposable
{
    protected readonly List<string> Errors = [];

    protected WorldTest()
    {
        World.Reset();
        Log.Written += Note;
    }

    public virtual void Dispose()
    {
        World.Reset();
        Log.Written -= Note;
        Assert.Empty(Errors);
    }

    private void Note(string text, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception)
            Errors.Add(text + "\n" + stack);
    }
}
