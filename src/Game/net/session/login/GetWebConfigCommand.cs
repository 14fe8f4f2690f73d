using brav.conf;

namespace brav.vrk.battle.logic.net.command;

public sealed class GetWebConfigErrorEvent : EventBase;

/// <summary>Reloads the web configuration. The queue goes on even if that fails.</summary>
public sealed class GetWebConfigCommand : Command
{
    private readonly AsyncWebRequest m_asyncRequest = new();

    public override bool needRoutine => true;

    public override void start()
    {
        if (GMConfig.Instance.webConfigUrl is not { Length: > 0 } address)
        {
            end();
            return;
        }
        m_asyncRequest.request(address);
        WebConfig.Instance.reset();
    }

    public override void routine()
    {
        if (!m_asyncRequest.isCompleted)
            return;
        if (!m_asyncRequest.hasError)
            WebConfig.Instance.load(m_asyncRequest.getContent());
        end();
    }

    public override bool handleTimeout()
    {
        end();
        return true;
    }

    private void end()
    {
        if (WebConfig.Instance.hasError)
            EventModule.raise<GetWebConfigErrorEvent>();
        finish(true);
    }
}
