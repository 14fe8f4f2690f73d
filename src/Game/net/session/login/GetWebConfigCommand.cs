using brav.conf;

namespace brav.vrk.battle.logic.net.command;

public sealed class GetWebConfigErrorEvent : EventBase;

/// <summary>Reloads the web configuration. The queue goes on even if that fails.</summary>
public sealed class GetWebConfigCommand : Command
{
    private WebRequest m_reply;

    public override bool needRoutine => true;

    public override void start()
    {
        if (GMConfig.Instance.webConfigUrl is not { Length: > 0 } address)
        {
            WebConfig.Instance.hasError = false; // There are no flags to wait for, so the defaults hold.
            finish(true);
            return;
        }
        m_reply = WebRequest.Get(address, GMConfig.PATIENCE_SECONDS, AsyncWebDataRequest.MAX_TEXT_BYTES);
        WebConfig.Instance.reset();
    }

    public override void routine()
    {
        if (!m_reply.IsDone)
            return;
        WebConfig.Instance.load(m_reply.Text);
        if (WebConfig.Instance.hasError)
            EventModule.raise<GetWebConfigErrorEvent>();
        finish(true);
    }
}
