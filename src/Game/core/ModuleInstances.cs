namespace brav.core;

/// <summary>Tracks which modules have an instance, so that a test can start without any.</summary>
internal static class ModuleInstances
{
    private static readonly List<Action> s_forget = [];

    public static void onCreated(Action forget) => s_forget.Add(forget);

    public static void forgetAll()
    {
        foreach (var forget in s_forget)
            forget();
        s_forget.Clear();
    }
}
