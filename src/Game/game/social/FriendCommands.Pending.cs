namespace brav.vrk.battle.logic.net.command;

[Pending]
public sealed class UpdateFriendCommand : SessionCommand
{
    public override void start() => finish(true);

    public sealed class FinishEvent : EventBase;
}

[Pending]
public sealed class AddFriendCommand(UTF8String nickname) : SessionCommand
{
    public UTF8String nickname { get; } = nickname;

    public override void start() => finish(true);
}

[Pending]
public sealed class ConfirmFriendCommand : SessionCommand
{
    public override void start() => finish(true);

    public sealed class FinishEvent : EventBase
    {
        public ushort code;
    }
}
