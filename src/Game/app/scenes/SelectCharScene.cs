using brav.audio;
using game.ui.uidata;

namespace game.scenes;

/// <summary>The scene for choosing a character.</summary>
public sealed class SelectCharScene : SceneRoot
{
    public const string PATH = "Scenes/SelectChar";

    private const string MUSIC = "Sound/Env/Camp_bg";

    public override void onEnter()
    {
        BgmModule.getInstance().playIfNew(MUSIC);
        BattleModule.getInstance().closeBattle();
        CommonUIModule.getInstance().getUIData<LoadingUIData>()?.Hide();
        UIModule.getInstance().open(UIPaths.SELECT_ROLE);
    }

    public override void onLeave()
    {
        UIModule.getInstance().close(UIPaths.SELECT_ROLE);
        CommonUIModule.getInstance().getUIData<LoadingUIData>()?.Show();
    }
}
