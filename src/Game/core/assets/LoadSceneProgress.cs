namespace brav.resource;

/// <summary>The progress of loading the next scene, for the loading screen.</summary>
public static class LoadSceneProgress
{
    private static float progress;
    private static string scene_name = "";

    public static void SetSceneName(string name) => scene_name = name;

    public static string GetSceneName() => scene_name;

    public static void SetProgress(float p) => progress = p;

    public static float GetProgress() => progress;
}
