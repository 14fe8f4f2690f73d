/*
 * Fixes the order for its subclasses: enter the camp, open the battle screen, then call openPanel.
 * Before that call screen is not set, so tap cannot be used.
 */
using Engine;
using game.ui.samples;

namespace game.ui.uidata.battle;

/// <summary>The camp with one of the battle screen's panels open.</summary>
public abstract class CampPanelSample : ScreenSample
{
    protected Node screen { get; private set; }

    protected sealed override void open()
    {
        SamplePlayer.inCamp().battle.validate.unlockPlayer(SampleBattle.PLAYER);
        screen = SampleBattle.openScreen().Node;
        openPanel();
    }

    protected abstract void openPanel();

    protected void tap(string path) => tap(screen.Need(path));
}
