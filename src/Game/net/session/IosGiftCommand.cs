using brav.vrk.item.command;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Claims the reward of an address that opened the program. The reward arrives by mail.</summary>
public sealed class IosGiftCommand(string id) : ItemCommand
{
    protected override void excute() => session.sendIosReward(id);

    // The server answers as it does for a gift code.
    protected override void registerCommand() => onAnswer<P_SC_UseGiftCode_Ack>(ack =>
    {
        var text = ack.code == 0
            ? StringTable.getText("奖励已通过邮箱发放").getText()
            : $"{StringTable.getText("IOS DEEPLINK奖励获取失败, code：")}{ack.code}";
        ToastModule.getInstance().show(text, ToastLocation.Low, ToastLength.Short);
        EventModule.raise<FinishEvent>(e => e.code = ack.code);
        finish(true);
    });

    public sealed class FinishEvent : EventBase
    {
        public ushort code;
    }
}
