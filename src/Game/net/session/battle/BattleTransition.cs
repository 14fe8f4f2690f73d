using game.ui.common;
using game.ui.uidata;

namespace brav.vrk.battle.logic.net.command;

/// <summary>What the player sees between two battles.</summary>
public static class BattleTransition
{
    private static LoadingUIData? loadingScreen => CommonUIModule.getInstance().getUIData<LoadingUIData>();

    public static bool isLoading => loadingScreen is { shown: true };

    public static void showLoading()
    {
        if (loadingScreen is { shown: false } screen)
            screen.Show();
    }

    public static void hideLoading()
    {
        if (loadingScreen is not { shown: true } screen)
            return;
        BattleModule.getInstance().getBattle()?.skillEffectControl?.loadNow(); // the player's hero has come since the last time
        screen.Hide();
    }

    /// <summary>Closes a battle that can't go on, with all its screens, without leaving it on the server.</summary>
    public static void abandonBattle()
    {
        closeScreens();
        BattleModule.getInstance().reset();
    }

    /// <summary>Closes the screens of the battle that is being left and shows the loading screen.</summary>
    public static void closeScreens()
    {
        CommitTip.clear();
        UIModule.getInstance().closeAll();
        LowUIModule.getInstance().closeAll();
        showLoading();
    }
}
