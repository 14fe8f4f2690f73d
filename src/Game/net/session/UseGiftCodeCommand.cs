/*
 * Sends a gift code through the same session call as IosGiftCommand and passes the answer's code
 * on as an event.
 */
namespace brav.vrk.battle.logic.net.command;

/// <summary>Redeems a gift code; the gift arrives by mail.</summary>
public sealed class UseGiftCodeCommand(UTF8String code) : SessionCommand
{
    public override void start()
    {
        session.sendIosReward(code);
        onAnswer<P_SC_UseGiftCode_Ack>(answer =>
        {
            // Raised for refusals too, so listeners must check the code.
            EventModule.raise<FinishEvent>(e => e.code = answer.code);
            finish(true);
        });
    }

    public sealed class FinishEvent : EventBase
    {
        public ushort code;
    }
}
