/*
 * Brings the native side's answers into the game. onAnswer chooses by the operation's name:
 * sign-in, sign-out, quitting and the community have handlers with steps of their own, and the
 * rest go through slotOf straight to their listeners. All of them end in invoke, whose result
 * tells a handler whether anyone listened, so that it can act itself if not. The listeners are the
 * slots of SarvidoSdk.Instance, read when the answer arrives.
 */
using Assets.SarvidoSdk.Bean;
using Engine;
using sdk;

/// <summary>Receives the answers of the publisher's service on its own node, by whose name the native side finds it.</summary>
public sealed class SarvidoSdkCallBack : Component, IPhoneListener
{
    public const string GAMEOBJECT = "SarvidoSdk";

    private static readonly Lock _lock = new();

    /// <summary>Creates the one receiver, which persists across scenes.</summary>
    public static void Init()
    {
        // Finding and creating the node must be one step, or two threads could both find none and
        // create two. Repeated calls reuse the node and its component.
        lock (_lock)
        {
            var node = World.Find(GAMEOBJECT) ?? new Node(GAMEOBJECT);
            node.GetOrAdd<SarvidoSdkCallBack>();
            node.Persistent = true;
        }
    }

    public void onAnswer(string operation, string data)
    {
        // The handlers' names are part of the agreement with the native side: renaming one changes
        // its case label, and its answers would then fall through to the default branch.
        switch (operation)
        {
            case nameof(LoginCallBack):
                LoginCallBack(data);
                break;
            case nameof(LogoutCallBack):
                LogoutCallBack(data);
                break;
            case nameof(QuitCallBack):
                QuitCallBack(data);
                break;
            case nameof(MicroCommunityCallBack):
                MicroCommunityCallBack(data);
                break;
            default:
                // An unknown operation yields no listeners and its own name, so "Foo" is logged as
                // "Foo object is null" and its data is dropped.
                var (listeners, name) = slotOf(operation, SarvidoSdk.Instance);
                invoke(listeners, data, name);
                break;
        }
    }

    /// <summary>The answers that are only passed on to their listeners.</summary>
    private static (Action<string>? listeners, string name) slotOf(string operation, SarvidoEvent slots) => operation switch
    {
        "BindIdCallBack" => (slots.BindIdcardEvent, nameof(slots.BindIdcardEvent)),
        "DisMisGMContractCallBack" => (slots.DismissGMContractEvent, nameof(slots.DismissGMContractEvent)),
        "DidLocateUserCallBack" => (slots.LocateEvent, nameof(slots.LocateEvent)),
        "DeepLink" => (slots.DeepLinkEvent, nameof(slots.DeepLinkEvent)),
        "ShareCallBack" => (slots.ShareEvent, nameof(slots.ShareEvent)),
        "InviteCallBack" => (slots.InviteEvent, nameof(slots.InviteEvent)),
        "ConnectCallBack" => (slots.ConnectEvent, nameof(slots.ConnectEvent)),
        "DisconnectCallBack" => (slots.DisconnectEvent, nameof(slots.DisconnectEvent)),
        "GetChannelExtInfo" => (slots.GetChannelExtInfoEvent, nameof(slots.GetChannelExtInfoEvent)),
        "ObbDownloadCallBack" => (slots.ObbDownloadEvent, nameof(slots.ObbDownloadEvent)),
        "AdCallBack" => (slots.AdEvent, nameof(slots.AdEvent)),
        _ => (null, operation),
    };

    /// <summary>A sign-in during play restarts from the launcher.</summary>
    private static void LoginCallBack(string data)
    {
        // The user and token are stored before the listeners run, so they can already read them. A
        // failed answer skips this but still reaches the listeners, which must check its status
        // themselves.
        if (BaseBean.read<LoginCallbackBean>(data) is { isSuccess: true } answer)
        {
            SarvidoSdkUtils.Instance.signIn(answer);
            returnToLauncher();
        }
        if (invoke(SarvidoSdk.Instance.LoginEvent, data, nameof(SarvidoEvent.LoginEvent)))
            SarvidoSdkManager.reportSDKLogin();
    }

    private static void LogoutCallBack(string data)
    {
        CallbackUtil.showToast(data);
        // Listeners run while the game is still in play; the return to the launcher comes last and
        // depends on the account that is current after they have run.
        invoke(SarvidoSdk.Instance.LogoutEvent, data, nameof(SarvidoEvent.LogoutEvent));
        returnToLauncher();
    }

    private static void QuitCallBack(string data)
    {
        var quitEvent = SarvidoSdk.Instance.QuitEvent;
        // Emptied before the call, so that a listener can register a new one while it runs without
        // losing it.
        SarvidoSdk.Instance.QuitEvent = null;
        if (!invoke(quitEvent, data, nameof(SarvidoEvent.QuitEvent)))
            Platform.IsQuitting = true;
    }

    private static void MicroCommunityCallBack(string data)
    {
        if (!invoke(SarvidoSdk.Instance.MicroCommunityEvent, data, nameof(SarvidoEvent.MicroCommunityEvent)))
            SarvidoSdkManager.changeMicroCommunityRedPoint(data);
    }

    /// <summary>Returns false, and logs, if there is no listener.</summary>
    private static bool invoke(Action<string>? listeners, string data, string name)
    {
        if (listeners == null)
        {
            Log.Info($"{name} object is null");
            return false;
        }
        listeners(data);
        return true;
    }

    private static void returnToLauncher()
    {
        // Without a current account play hasn't begun, so there is nothing to leave.
        if (GameDataCenter.getInstance().currentAccount != null)
            GameCore.returnToLauncher();
    }
}
