namespace brav.vrk.battle.logic.debug.command;

/// <summary>Forgets who is signed in.</summary>
public sealed class ClearAccountCommand : Command
{
    public override void start()
    {
        GameDataCenter.getInstance().currentAccount = null;
        finish(true);
    }
}
