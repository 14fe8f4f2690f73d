namespace Engine;

/// <summary>
/// Behaviour or appearance attached to a <see cref="Node"/>. Callbacks run inside the call that causes them:
/// created once at the first activation, then enabled and disabled on every change of the effective state.
/// </summary>
public abstract class Component
{
    private bool _enabled = true;
    private List<TaskRun>? _tasks;

    public Node Node { get; internal set; } = null!;

    /// <summary>False once the component or its node was destroyed.</summary>
    internal bool Alive = true;
    internal bool Created;
    internal bool IsOn;
    internal bool HadFirstFrame;
    internal readonly long Serial = World.NextSerial();

    /// <summary>Only set while the subtree of this component is being copied.</summary>
    internal Component? CopyInMaking;

    /// <summary>The component's own flag, independent of whether its node is active.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            if (Alive && Node != null)
                UpdateState();
        }
    }

    /// <summary>Enabled, alive and on a node that is active in the tree.</summary>
    public bool IsActiveAndEnabled => _enabled && Alive && Node.ActiveInTree;

    protected virtual void OnCreated() { }
    protected virtual void OnEnabled() { }
    protected virtual void OnDisabled() { }
    protected virtual void OnDestroyed() { }

    /// <summary>The node or one of its ancestors was reparented.</summary>
    protected virtual void OnReparented() { }

    /// <summary>The program is about to end.</summary>
    protected virtual void OnQuit() { }

    /// <summary>Copies the stored fields from a component of the same class; generated.</summary>
    protected virtual void CopyStored(Component source) { }

    /// <summary>Copies whatever else a clone needs from a component of the same class.</summary>
    protected virtual void OnCopied(Component source) { }

    /// <summary>Sets a stored field from a template's text, and returns false if there is no such field; generated.</summary>
    protected virtual bool ReadStored(string field, FieldText text) => false;

    /// <summary>
    /// Starts a coroutine: its first step runs now, the next ones in later frames.
    /// It ends with its component and when the node is deactivated.
    /// </summary>
    public TaskRun Run(IEnumerator<Wait> steps)
    {
        var run = new TaskRun(this, steps);
        if (!Alive)
        {
            run.Stop();
            return run;
        }
        (_tasks ??= []).Add(run);
        Tasks.Start(run);
        return run;
    }

    public void StopTasks()
    {
        if (_tasks == null)
            return;
        while (_tasks.Count > 0)
            _tasks[^1].Stop();
    }

    public void Destroy()
    {
        if (!Alive)
            return;
        Node.RemoveComponent(this);
        Retire();
    }

    internal Component? MakeAnother()
    {
        var another = ComponentKind.Of(GetType())?.Make();
        if (another == null)
            Log.Error($"{GetType().Name} on {Node} can't be copied: the class needs to be visible and to have a constructor without arguments.");
        return another;
    }

    internal void TakeOver(Component source)
    {
        _enabled = source._enabled;
        CopyStored(source);
        OnCopied(source);
    }

    internal bool Read(string field, FieldText text) => ReadStored(field, text);

    internal void TellReparented()
    {
        if (Created)
            Guard.Call(this, static c => c.OnReparented());
    }

    internal void TellQuit()
    {
        if (Created && Alive)
            Guard.Call(this, static c => c.OnQuit());
    }

    internal void Forget(TaskRun run) => _tasks?.Remove(run);

    internal void Retire()
    {
        if (!Alive)
            return;
        Alive = false;
        TurnOff();
        StopTasks();
        if (Created)
            Guard.Call(this, static c => c.OnDestroyed());
    }

    internal void Create()
    {
        if (Created || !Alive || !Node.ActiveInTree)
            return;
        Created = true;
        Guard.Call(this, static c => c.OnCreated());
    }

    /// <summary>Runs the callbacks that the current enabled and active state calls for.</summary>
    internal void UpdateState()
    {
        if (!IsActiveAndEnabled)
        {
            TurnOff();
            return;
        }
        Create();
        if (IsOn || !IsActiveAndEnabled)
            return;
        IsOn = true;
        Frames.Add(this);
        Guard.Call(this, static c => c.OnEnabled());
    }

    private void TurnOff()
    {
        if (!IsOn)
            return;
        IsOn = false;
        Frames.Remove(this);
        Guard.Call(this, static c => c.OnDisabled());
    }
}

/// <summary>Runs once, before the component's first frame step.</summary>
public interface IFirstFrame
{
    void OnFirstFrame();
}

/// <summary>Runs every frame, in the order in which the components were created.</summary>
public interface IFrameStep
{
    void OnFrame();
}

/// <summary>Runs every frame after all frame steps, tasks and animation.</summary>
public interface ILateFrameStep
{
    void OnLateFrame();
}

/// <summary>Lays out the nodes of a template, once, when the template is complete.</summary>
public interface IArranged
{
    void Arrange();
}
