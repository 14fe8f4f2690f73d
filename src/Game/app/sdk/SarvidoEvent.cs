/// <summary>
/// The listeners of the publisher's answers, which are JSON texts. Each kind of answer has a slot: listeners can be added and removed,
/// and its property replaces all of them at once.
/// </summary>
public abstract class SarvidoEvent
{
    /// <summary>
    /// Listeners added here with += keep the ones already in the slot, while assigning LoginEvent
    /// drops them: after two additions, LoginEvent = x leaves just x, and LoginEvent = null empties
    /// the slot.
    /// </summary>
    public event Action<string>? loginEvent;
    public event Action<string>? logoutEvent;
    public event Action<string>? quitEvent;
    public event Action<string>? adEvent;
    public event Action<string>? bindIdcardEvent;
    public event Action<string>? dismissGMContractEvent;
    public event Action<string>? locateEvent;
    public event Action<string>? deepLinkEvent;
    public event Action<string>? shareEvent;
    public event Action<string>? inviteEvent;
    public event Action<string>? connectEvent;
    public event Action<string>? disconnectEvent;
    public event Action<string>? getChannelExtInfoEvent;
    public event Action<string>? obbDownloadEvent;
    public event Action<string>? microCommunityEvent;

    /// <summary>
    /// C# lets an event be invoked only inside the class that declares it, so the getter hands out
    /// the delegate itself; SarvidoSdkCallBack reads it when an answer arrives. It is null while
    /// nobody listens.
    /// </summary>
    public Action<string>? LoginEvent { get => loginEvent; set => loginEvent = value; }

    public Action<string>? LogoutEvent { get => logoutEvent; set => logoutEvent = value; }

    /// <summary>
    /// SarvidoSdkCallBack empties this slot before it runs the listeners, so a listener has to be
    /// set again for the next quit.
    /// </summary>
    public Action<string>? QuitEvent { get => quitEvent; set => quitEvent = value; }

    public Action<string>? AdEvent { get => adEvent; set => adEvent = value; }

    public Action<string>? BindIdcardEvent { get => bindIdcardEvent; set => bindIdcardEvent = value; }

    public Action<string>? DismissGMContractEvent { get => dismissGMContractEvent; set => dismissGMContractEvent = value; }

    public Action<string>? LocateEvent { get => locateEvent; set => locateEvent = value; }

    /// <summary>
    /// SarvidoSdk.DeepLink fills this slot by assignment, which also removes listeners added to
    /// deepLinkEvent.
    /// </summary>
    public Action<string>? DeepLinkEvent { get => deepLinkEvent; set => deepLinkEvent = value; }

    public Action<string>? ShareEvent { get => shareEvent; set => shareEvent = value; }

    public Action<string>? InviteEvent { get => inviteEvent; set => inviteEvent = value; }

    public Action<string>? ConnectEvent { get => connectEvent; set => connectEvent = value; }

    public Action<string>? DisconnectEvent { get => disconnectEvent; set => disconnectEvent = value; }

    public Action<string>? GetChannelExtInfoEvent { get => getChannelExtInfoEvent; set => getChannelExtInfoEvent = value; }

    public Action<string>? ObbDownloadEvent { get => obbDownloadEvent; set => obbDownloadEvent = value; }

    /// <summary>
    /// A listener here takes the community's answers over: SarvidoSdkCallBack then no longer passes
    /// them to SarvidoSdkManager, whose red point stays as it was.
    /// </summary>
    public Action<string>? MicroCommunityEvent { get => microCommunityEvent; set => microCommunityEvent = value; }
}
