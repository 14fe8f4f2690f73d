using game.ui.uidata.tutorial;

namespace game.ui.common;

/// <summary>Shows and hides tutorial steps from any screen.</summary>
public static class UITutorial
{
    private static TutorialUIData? screen => TipInfoModule.getInstance().getUIData<TutorialUIData>();

    public static void show(TutorialUIData.TutorialUIDataParams step) => screen?.showTutorial(step);

    public static void hide() => screen?.hideTutorial();

    public static bool hasTutorial() => screen?.hasTutorial() ?? false;
}
