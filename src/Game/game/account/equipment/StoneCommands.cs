/*
 * Runs the two stone exchanges, each a command that spends the stone on an item and a second one
 * that sends the player's answer. The offer arrives in a notice of its own, apart from the ack, so
 * the first command listens for both and turns the notice into a DoubleCheck event. The
 * confirmations carry only the yes or no, so they depend on the stone command having gone before.
 */
using brav.vrk.battle.logic.equip.e;

namespace brav.vrk.item.command;

/// <summary>Spends an affix stone. The server offers a new affix, which <see cref="ReplaceAffixConfirm"/> takes or declines.</summary>
public sealed class AffixStoneCommand(ChosenItem stone, ChosenItem equip, byte affixIndex) : ItemCommand(stone, equip)
{
    protected override void excute() => session.AffixStoneReq(
        stone.bagType, stone.bagIndex, stone.pos, stone.uuid,
        equip.bagType, equip.bagIndex, equip.pos, affixIndex, equip.uuid);

    protected override void registerCommand()
    {
        onAnswer<P_SC_ReplaceAffix_Ntf>(static offer =>
            EventModule.raise<DoubleCheckReplaceAffixEvent>(e => (e.affixID, e.data) = (offer.affixID, offer.data)));
        onAnswer<P_SC_ReplaceAffix_Ack>(ack =>
        {
            onResult(ack.code, ack.itemVersion);
            // The code and the success flag are separate: a roll can be answered with code 0 and
            // still have success false.
            EventModule.raise<FinishAffixStoneEvent>(e => (e.code, e.success, e.checkRandom) = (ack.code, ack.isSuccess, true));
        });
    }
}

public sealed class ReplaceAffixConfirm(bool isReplace) : ItemCommand
{
    protected override void excute() => session.ReplaceAffixConfirmReq(isReplace);

    protected override void registerCommand() => onAnswer<P_SC_ReplaceAffixConfirm_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        // Here success is a constant, so only the code tells a refused confirmation; checkRandom
        // false sets this event apart from the roll's.
        EventModule.raise<FinishAffixStoneEvent>(e => (e.code, e.success, e.checkRandom) = (ack.code, true, false));
    });
}

/// <summary>Spends a curse stone. The server offers new entries, which <see cref="ReplaceCurseConfirm"/> takes or declines.</summary>
public sealed class CurseStoneCommand(ChosenItem stone, ChosenItem equip) : ItemCommand(stone, equip)
{
    protected override void excute() => session.CurseStoneReq(
        stone.bagType, stone.bagIndex, stone.pos, stone.uuid,
        equip.bagType, equip.bagIndex, equip.pos, equip.uuid);

    protected override void registerCommand()
    {
        onAnswer<P_SC_ReplaceCurseAttr_Ntf>(static offer =>
            EventModule.raise<DoubleCheckReplaceCurseEvent>(e => e.attrList = offer.entries));
        // With code 0 nothing is raised here, because the exchange stays open until
        // ReplaceCurseConfirm is answered.
        onAnswer<P_SC_ReplaceCurseAttr_Ack>(ack =>
        {
            onResult(ack.code, ack.itemVersion);

            // No offer follows a refusal, so the panel would wait for ever.
            if (ack.code != 0)
                EventModule.raise<FinishCurseStoneEvent>(e => e.errCode = ack.code);
        });
    }
}

public sealed class ReplaceCurseConfirm(bool isReplace) : ItemCommand
{
    protected override void excute() => session.ReplaceCurseConfirmReq(isReplace);

    protected override void registerCommand() => onAnswer<P_SC_ReplaceCurseAttrConfirm_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        // Raised for every code, whether the entries were taken or declined.
        EventModule.raise<FinishCurseStoneEvent>(e => e.errCode = ack.code);
    });
}
