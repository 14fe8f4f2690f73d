using brav.vrk.battle.logic.net.e;

namespace game.ui.uidata;

public sealed partial class NetworkTipUIData
{
    public abstract class Handler<E>(Action<NetworkTipUIData, E> handle) : ScreenEventHandler<NetworkTipUIData, E>(handle)
        where E : EventBase
    {
        protected override BaseUIModule manager => CommonUIModule.getInstance();
    }

    [RegisterEvent(typeof(BroadCastEvent))]
    public sealed class onBroadCastEvent()
        : Handler<BroadCastEvent>(static (tip, e) => tip.addBroadCastReq(e.count, e.interval, e.content, e.id));

    [RegisterEvent(typeof(CheckVersionErrorEvent))]
    public sealed class onCheckVersionErrorEvent()
        : Handler<CheckVersionErrorEvent>(static (tip, _) => tip.showLoginCheckVersionError());

    [RegisterEvent(typeof(DisConnectEvent))]
    public sealed class onDisConnectEvent() : Handler<DisConnectEvent>(static (tip, _) =>
    {
        if (!tip.m_checkVersionError && !GameDataCenter.getInstance().isDisconnectQuiet)
            tip.showDisconnect();
    });

    [RegisterEvent(typeof(LoginCompleteEvent))]
    public sealed class onLoginCompleteEvent() : Handler<LoginCompleteEvent>(static (tip, _) =>
    {
        if (tip.m_info.Active)
            tip.hideDisconnect();
    });

    [RegisterEvent(typeof(VersionCheckError))]
    public sealed class onLoginVersionEvent() : Handler<VersionCheckError>(static (tip, _) => tip.showVersionCheckError());

    [RegisterEvent(typeof(RepeatLoginEvent))]
    public sealed class onRepeatLogin() : Handler<RepeatLoginEvent>(static (tip, _) => tip.showRepeatLogin());

    [RegisterEvent(typeof(ServerKickUserEvent))]
    public sealed class onServerKickUserEvent() : Handler<ServerKickUserEvent>(static (tip, _) => tip.showBeKicked());
}
