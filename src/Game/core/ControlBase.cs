namespace brav.core;

/// <summary>The base of every control; <typeparamref name="T"/> is the owner's class.</summary>
public abstract class ControlBase<T> : AbstractControl where T : ControlOwner
{
    private readonly T m_owner;
    private bool m_started;

    protected ControlBase(T owner) => m_owner = owner;

    /// <summary>
    /// For controls that are created while a record is loaded: they join the owner that is being loaded. Other records carry copies of controls too;
    /// those have no owner.
    /// </summary>
    protected ControlBase()
    {
        if (ControlOwnerRegister.getCurrentOwner(getOwnerType()) is not ControlOwner_Proto { isBeingRead: true } owner)
            return;
        m_owner = (T)(ControlOwner)owner;
        owner.registerControl(this);
    }

    public T getOwner() => m_owner;

    public Type getOwnerType() => typeof(T);

    public override int start()
    {
        var status = doStart();
        if (status == 0)
            m_started = true;
        return status;
    }

    public override bool checkStart() => true;

    public override bool isStarted() => m_started;

    public override void routine(int deltaTime) { }

    public override void lateRoutine(int deltaTime) { }

    public override void routinePerform(int deltaTime) { }

    public override int stop() => 0;

    public override void onOwnerDataPrepared() { }

    public override void onLaterOpen() { }

    public override void openFromBuff() { }

    public override bool isEnabled() => true;

    /// <summary>Starts the control; it counts as started if the result is 0.</summary>
    public virtual int doStart() => 0;
}
