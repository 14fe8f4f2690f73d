using Engine;

namespace brav.ui;

/// <summary>
/// Opens windows by their path onto a stack, one above the other, and offers them the events that they registered for.
/// A window that was loaded once is kept and used again.
/// </summary>
public abstract class BaseUIModule
{
    public enum DEBUG_MODE
    {
        OFF,
        REPLAY, // only what a recorded battle needs
        VALIDATE, // nothing opens or closes
    }

    private const string TEMPLATE_FOLDER = "UI/";

    private readonly List<UIBaseData> m_uiStack = []; // the top is the last one
    private readonly Dictionary<string, UIBaseData> m_uiCache = [];
    private readonly Dictionary<Type, Dictionary<UIBaseData, UIEventHandler>> m_ui_event_map = [];

    /// <summary>The windows that are being offered an event. A nested event appends its own windows after them.</summary>
    private readonly List<UIBaseData> m_evt_stack = [];

    public DEBUG_MODE debugMode;

    protected BaseUIModule() => EventModule.getInstance().dispatchCenter += onEvent;

    /// <summary>Where the panels of this layer begin.</summary>
    public virtual int StackBaseDepth => 0;

    /// <summary>Opens a window above the others, which stay visible. Opening an open window does nothing.</summary>
    public void open(string name, object? args = null) => doOpen(name, args, isOverlay: false);

    /// <summary>Opens a window that hides all below it for as long as it is visible.</summary>
    public void openOverlay(string name, object? args = null) => doOpen(name, args, isOverlay: true);

    /// <summary>Closes a window, unless an overlay covers it.</summary>
    public void close(string name)
    {
        if (getUIDataByName(name) is { } window && (window.shown || window.forceHide))
            withdraw(name);
    }

    /// <summary>Closes a window, also below an overlay: for one whose reason to be open has ended.</summary>
    public void withdraw(string name)
    {
        if (!passDebugCheck(name) || getUIDataByName(name) is not { } window || !m_uiStack.Contains(window))
            return;

        if (window.shown)
            window.Hide();
        window.forceHide = false;
        popStack(window);
        arrangeVisiblity();
    }

    public void closeAll()
    {
        while (getTop() is { } top)
        {
            if (top.shown)
                top.Hide();
            top.forceHide = false;
            m_uiStack.Remove(top);
            setStack(top, -1);
        }
    }

    /// <summary>Hides every visible window until <see cref="deHide"/>.</summary>
    public void hide()
    {
        for (var i = 0; i < m_uiStack.Count; i++)
        {
            var window = m_uiStack[i];
            if (!window.shown || window.forceHide)
                continue;
            window.Hide();
            window.forceHide = true;
        }
    }

    public void deHide()
    {
        for (var i = 0; i < m_uiStack.Count; i++)
        {
            var window = m_uiStack[i];
            if (!window.shown && window.forceHide)
                window.Show();
        }
    }

    /// <summary>Loads a window ahead of its first opening.</summary>
    public void preload(string name)
    {
        if (!m_uiCache.ContainsKey(name))
            load(name)?.preload();
    }

    /// <summary>The lowest open window of a class.</summary>
    public T? getUIData<T>() where T : UIBaseData
    {
        foreach (var window in m_uiStack)
            if (window is T found)
                return found;
        return null;
    }

    /// <summary>The window of a name, open or not, once it has been loaded.</summary>
    public UIBaseData? getUIDataByName(string name) => m_uiCache.GetValueOrDefault(name);

    public UIBaseData? getTop() => m_uiStack.Count == 0 ? null : m_uiStack[^1];

    public int getMaxDepth() => getTop()?.maxDepth ?? 0;

    public void registerEvent(UIBaseData window, Type eventType, UIEventHandler handler)
    {
        if (!m_ui_event_map.TryGetValue(eventType, out var handlers))
            m_ui_event_map[eventType] = handlers = [];
        handlers[window] = handler;
    }

    private bool passDebugCheck(string name) => debugMode switch
    {
        DEBUG_MODE.REPLAY => name is UIPaths.BATTLE or UIPaths.BAG,
        DEBUG_MODE.VALIDATE => false,
        _ => true,
    };

    private void doOpen(string name, object? args, bool isOverlay)
    {
        if (!passDebugCheck(name))
            return;
        var window = getUIDataByName(name);
        if (window != null && m_uiStack.Contains(window))
            return;
        window ??= load(name);
        if (window == null)
            return;

        // A question is answered before what the server or another player opens meanwhile.
        var index = m_uiStack.Count - (getTop() is { staysOnTop: true } ? 1 : 0);
        m_uiStack.Insert(index, window);
        for (var i = index; i < m_uiStack.Count; i++)
            setStack(m_uiStack[i], i);
        window.isHidden = false; // It may have been closed below an overlay.
        window.args = args;
        window.Show();
        window.isOverlay = isOverlay;
        arrangeVisiblity();
    }

    /// <summary>Creates a window from its template; returns null if there is no such template.</summary>
    private UIBaseData? load(string name)
    {
        var instance = (ResourceBank.getInstance().LoadResource(TEMPLATE_FOLDER + name) as Node)?.Clone();
        var window = instance?.Get<UIDataLoader>()?.loadUIData();
        if (window == null)
        {
            instance?.Destroy();
            Log.Error($"There is no screen \"{name}\".");
            return null;
        }

        window.Node.Name = name;
        window.Node.Persistent = true;
        window.Node.Attach(UIRootManager.getInstance().getUIRoot().Node);
        window.Node.SetLayerBelow(Layers.Widgets);
        window.onCreated();
        window.setManager(this);
        m_uiCache[name] = window;
        return window;
    }

    private void setStack(UIBaseData window, int index)
    {
        window.stackIndex = index;
        var below = index > 0 ? m_uiStack[index - 1].maxDepth : 0;
        window.setDepth(StackBaseDepth + below + 1);
    }

    private void popStack(UIBaseData window)
    {
        m_uiStack.Remove(window);
        setStack(window, -1);
        for (var i = 0; i < m_uiStack.Count; i++)
            setStack(m_uiStack[i], i);
    }

    /// <summary>Shows the windows down to the first overlay, and hides those below it.</summary>
    private void arrangeVisiblity()
    {
        var covered = false;
        // Hooks may close windows on the way.
        for (var i = m_uiStack.Count - 1; i >= 0; i = Math.Min(i, m_uiStack.Count) - 1)
        {
            var window = m_uiStack[i];
            if (!covered)
            {
                covered = window.isOverlay;
                if (window.isHidden)
                    window.Show();
            }
            else if (window.shown)
            {
                window.Hide();
                window.isHidden = true;
            }
        }
    }

    private void onEvent(EventBase e)
    {
        if (!m_ui_event_map.TryGetValue(e.GetType(), out var handlers))
            return;

        var first = m_evt_stack.Count;
        for (var i = m_uiStack.Count - 1; i >= 0; i--)
            m_evt_stack.Add(m_uiStack[i]);
        var end = m_evt_stack.Count;
        try
        {
            for (var i = first; i < end; i++)
            {
                var window = m_evt_stack[i];
                if (window.shown && handlers.TryGetValue(window, out var handler) && handler(e))
                    break;
            }
        }
        finally
        {
            m_evt_stack.RemoveRange(first, m_evt_stack.Count - first);
        }
    }
}
