namespace brav.vrk.battle.logic.net.command;

/// <summary>Loads what the player has bought in a shop.</summary>
[Pending]
public sealed class GetShopBuyDataCommand : Command
{
    public GetShopBuyDataCommand(uint shopID, bool showToast) { }
}
