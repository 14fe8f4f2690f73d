/*
 * Requests a curse bottle by its ID and raises FinishEvent with the server's code, whether it was
 * granted or refused.
 */
using brav.vrk.item.command;

namespace brav.vrk.battle.logic.net.command;

public sealed class TakeCurseBottleCommand(uint curseBottleID) : ItemCommand
{
    private const int ALREADY_OWNED = 1;
    private const int BAG_FULL = 2;

    protected override void excute() => session.doTakeCurseBottle(curseBottleID);

    // The answer carries no item version; the item notice has brought it.
    protected override void registerCommand() => onAnswer<P_SC_GetCurseBottle_Ack>(ack =>
    {
        if (ack.code != 0)
            ToastModule.getInstance().show(describe(ack.code), ToastLocation.Low, ToastLength.Short);
        EventModule.raise<FinishEvent>(e => e.code = ack.code);
        // A refusal finishes with true as well, because false would empty the queue behind it.
        finish(true);
    });

    /// <summary>
    /// Any other code, such as 7, is appended to the general failure text.
    /// </summary>
    private static string? describe(ushort code) => code switch
    {
        ALREADY_OWNED => CommonStringTable.HasThisTool,
        BAG_FULL => CommonStringTable.ErrorFullBag,
        _ => CommonStringTable.GetToolFail.getText() + code,
    };

    public sealed class FinishEvent : EventBase
    {
        public ushort code;
    }
}
