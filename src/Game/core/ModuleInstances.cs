namespace brav.core;

/// <summary>Knows which module classes have an instance, so that a test can begin with none.</summary>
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
