using brav.vrk.battle.logic.net.command;
using brav.vrk.swapName.e;

namespace brav.vrk.swapName.command;

/// <summary>Asks the server to rename the selected character. The event's handler applies the new name.</summary>
public sealed class SwapNameCommand(string newName) : SingleAnswerCommand<P_SC_Rename_Ack>
{
    protected override void send() => session.doSwapName(newName);

    protected override void handle(P_SC_Rename_Ack ack) =>
        EventModule.raise<FinishSwapNameEvent>(e => (e.code, e.name) = (ack.code, newName));
}
