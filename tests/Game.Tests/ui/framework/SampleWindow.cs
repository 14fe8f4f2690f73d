/*
 * Supplies the window and event with which UIModuleTests observes hook order and event routing.
 * Templates there name the window as plain "SampleWindow", so it must stay outside any namespace.
 */
using brav.core;
using brav.ui;
using Engine;

/// <summary>A screen that records its hooks, and optionally consumes events.</summary>
public class SampleWindow : UIBaseData
{
    public readonly List<string> hooks = [];
    public bool takesEvents;

    public override void onCreated() => hooks.Add("created");

    protected override void Initialize()
    {
        hooks.Add("init");
        // The event is marked before the result decides whether lower windows get it.
        registerEvent<SampleEvent>(e =>
        {
            ((SampleEvent)e).seenBy.Add(Node.Name);
            return takesEvents;
        });
    }

    protected override void InitTutorial() => hooks.Add("tutorial");
    protected override void ShowImp() => hooks.Add("show");
    protected override void HideImp() => hooks.Add("hide");
}

public sealed class SampleEvent : EventBase
{
    public readonly List<string> seenBy = [];
}
