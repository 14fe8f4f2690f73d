using Engine;
using game.ui.uidata;

namespace game.scenes;

/// <summary>The sign-in scene. The first visit creates the game core.</summary>
public sealed class LauncherScene : SceneRoot
{
    private const string BACKGROUND = "Prefab/Scene/LauncherBg";
    private const float DISTANCE = 100;

    private Node m_launcher_bg;

    public override void onEnter() => Run(loadGame());

    public override void onLeave()
    {
        ResourceBank.getInstance().UnloadSafePath(BACKGROUND);
        if (UIModule.getInstance().getUIData<LoginUIData>() is { shown: true })
            UIModule.getInstance().close(UIPaths.LOGIN);
        CommonUIModule.getInstance().getUIData<LoadingUIData>()?.Show();
    }

    private IEnumerator<Wait> loadGame()
    {
        GameCore.getInstance();
        var background = (Node)ResourceBank.getInstance().LoadResource(BACKGROUND, out var path);
        m_launcher_bg = background.Clone();
        m_launcher_bg.WorldPosition += new System.Numerics.Vector3(DISTANCE, 0, 0);
        m_launcher_bg.Name = path;
        tryCloseLoadingUI();
        UIModule.getInstance().open(UIPaths.LOGIN);
        yield return Wait.NextFrame;
    }

    private static void tryCloseLoadingUI()
    {
        if (CommonUIModule.getInstance().getUIData<LoadingUIData>() is { shown: true } loading)
            loading.Hide();
    }
}
