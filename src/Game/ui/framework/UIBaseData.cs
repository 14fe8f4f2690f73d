using brav.audio;
using Engine;
using Engine.Widgets;

namespace brav.ui;

/// <summary>
/// The base of every screen: a component on the root of its template, made by the manager that first opens it and kept
/// for the whole run. Override <see cref="Initialize"/> to bind what the template holds, <see cref="ShowImp"/> and
/// <see cref="HideImp"/> for what happens each time.
/// </summary>
public abstract class UIBaseData : Component
{
    /// <summary>The highest depth that one of the window's panels has now.</summary>
    public int maxDepth;

    public bool shown;

    /// <summary>The place in the manager's stack, or -1 outside it.</summary>
    public int stackIndex = -1;

    /// <summary>Hidden together with all others, until the manager shows them again.</summary>
    public bool forceHide;

    /// <summary>While it is visible, it hides the windows below it.</summary>
    public bool isOverlay;

    /// <summary>An overlay covers it. Still true in the <see cref="ShowImp"/> that runs when the overlay closes.</summary>
    public bool isHidden;

    /// <summary>What the window was last opened with.</summary>
    public object? args;

    protected Panel? m_mainPanel;
    protected BaseUIModule m_manager;

    private Panel[]? panels;
    private int[] panelDepthOffsets = [];
    private bool mInitialized;

    /// <summary>Whether a window that is opened while this one is on top goes below it.</summary>
    public virtual bool staysOnTop => false;

    public void Show()
    {
        Node.Active = true;
        if (!mInitialized)
        {
            mInitialized = true;
            Initialize();
            InitTutorial();
        }
        ShowImp();
        shown = true;
        forceHide = false;
        isHidden = false;
    }

    public void Hide()
    {
        Node.Active = false;
        HideImp();
        shown = false;
    }

    /// <summary>Moves all panels to a base depth, keeping their relative order.</summary>
    public void setDepth(int baseDepth)
    {
        panels ??= collectPanels();
        maxDepth = 0;
        for (var i = 0; i < panels.Length; i++)
        {
            panels[i].Depth = baseDepth + panelDepthOffsets[i];
            maxDepth = Math.Max(maxDepth, panels[i].Depth);
        }
    }

    /// <summary>Fades the whole window, once it has been opened.</summary>
    public void setAlpha(float alpha)
    {
        foreach (var panel in panels!)
            panel.Alpha = alpha;
    }

    public void setManager(BaseUIModule manager) => m_manager = manager;

    /// <summary>Called once, when the window has been created.</summary>
    public virtual void onCreated() { }

    /// <summary>Gets everything ready ahead of the first show.</summary>
    public virtual void preload()
    {
        Initialize();
        InitTutorial();
        mInitialized = true;
    }

    /// <summary>Called once. Bind widgets and register for events here.</summary>
    protected virtual void Initialize() { }

    protected virtual void InitTutorial() { }

    protected virtual void ShowImp() { }

    protected virtual void HideImp() => UISfxModule.getInstance().playByName("closeUI");

    /// <summary>Closes the window, if it is one of the ordinary screens.</summary>
    protected void closeSelf() => UIModule.getInstance().close(Node.Name);

    /// <summary>A task for <see cref="ShowImp"/>, during which the window doesn't count as shown yet and can't be closed.</summary>
    protected IEnumerator<Wait> closeNextFrame()
    {
        yield return Wait.NextFrame;
        closeSelf();
    }

    /// <summary>
    /// Offers events of exactly this class to the window while it is shown; a window has one handler per class.
    /// </summary>
    /// <param name="handler">Returns true to keep the event from the windows below.</param>
    public void registerEvent<T>(Func<T, bool> handler) where T : EventBase =>
        m_manager.registerEvent(this, typeof(T), e => handler((T)e));

    /// <summary>Registers a handler that lets the event go on to the windows below.</summary>
    public void registerEvent<T>(Action<T> handler) where T : EventBase => registerEvent<T>(e =>
    {
        handler(e);
        return false;
    });

    /// <summary>Handles an event while the screen is shown, and keeps it from the screens below.</summary>
    public void takeEvent<T>(Action<T> handler) where T : EventBase => registerEvent<T>(e =>
    {
        handler(e);
        return true;
    });

    protected sealed override void OnCreated()
    {
        m_mainPanel = Node.Get<Panel>();
        Node.Active = false;
    }

    private Panel[] collectPanels()
    {
        var found = new List<Panel>();
        Node.GetAllBelow(found);
        panelDepthOffsets = [.. found.Select(panel => panel.Depth)];
        return [.. found];
    }
}
