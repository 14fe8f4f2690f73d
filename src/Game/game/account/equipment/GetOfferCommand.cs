using brav.vrk.battle.logic.equip.e;
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.item.command;

/// <summary>Looks for a paid roll whose question the player never answered, because the connection or the game broke off.</summary>
public sealed class GetOfferCommand : SingleAnswerCommand<P_SC_GetOffer_Ack>
{
    protected override void send() => session.getOffer();

    protected override void handle(P_SC_GetOffer_Ack ack)
    {
        if (ack is { code: 0, result: [var item] })
            EventModule.raise<WaitingOfferEvent>(e => (e.kind, e.result) = ((OfferKind)ack.kind, item));
    }
}
