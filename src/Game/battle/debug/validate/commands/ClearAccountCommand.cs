/*
 * Sets the current account in GameDataCenter to null and finishes at once.
 */
namespace brav.vrk.battle.logic.debug.command;

/// <summary>Clears the current account.</summary>
public sealed class ClearAccountCommand : Command
{
    public override void start()
    {
        GameDataCenter.getInstance().currentAccount = null;
        finish(true);
    }
}
