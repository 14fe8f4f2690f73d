using System.Runtime.CompilerServices;
using brav.debug.profile;

namespace brav.core;

/// <summary>
/// An object whose behaviour lies in its controls: it creates, starts, runs and stops them together, always in the
/// order of its <see cref="ControlTable"/>. Peers that compute the same battle depend on that order.
/// </summary>
public abstract class ControlOwner
{
    /// <summary>One slot for every control of the table; null where the owner lacks it.</summary>
    protected readonly AbstractControl?[] m_controls;

    protected bool m_loadFromBuff;

    private readonly List<AbstractControl> m_routineCtrls = [];
    private readonly List<AbstractControl> m_lateRoutineCtrls = [];

    protected ControlOwner() => m_controls = new AbstractControl?[controlTable.count];

    /// <summary>The controls by their slots in the table.</summary>
    public ReadOnlySpan<AbstractControl?> controls => m_controls;

    /// <summary>Generated for every owner class that a control names.</summary>
    protected virtual ControlTable controlTable => ControlTable.Empty;

    /// <summary>Returns the owner's control of exactly this class, or null.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public T? getControl<T>() where T : AbstractControl
    {
        var slot = ControlSlot<T>.slot;
        var controls = m_controls;
        return (uint)slot < (uint)controls.Length ? controls[slot] as T : null;
    }

    public virtual void initControls()
    {
        for (var slot = 0; slot < m_controls.Length; slot++)
            addControl(slot);
    }

    public virtual int start()
    {
        initControls();
        return startControls();
    }

    public virtual void routine(int deltaTime)
    {
        var monitor = RuntimeMonitor.tryStart(RuntimeMonitor.MontiorType.MT_ROUTINE);
        foreach (var control in m_routineCtrls)
            control.routine(deltaTime);
        monitor?.stop("cost:{0} {1} {2}", GetType().Name, "routine");

        monitor = RuntimeMonitor.tryStart(RuntimeMonitor.MontiorType.MT_ROUTINE);
        foreach (var control in m_lateRoutineCtrls)
            control.lateRoutine(deltaTime);
        monitor?.stop("cost:{0} {1} {2}", GetType().Name, "lateroutine");
    }

    public virtual void routinePerform(int deltaTime)
    {
        foreach (var control in m_routineCtrls)
            control.routinePerform(deltaTime);
    }

    /// <summary>Stops the controls. The first failure aborts this, and no control is removed.</summary>
    public virtual int stop()
    {
        foreach (var control in m_controls)
        {
            var status = control?.stop() ?? 0;
            if (status != 0)
                return status;
        }

        Array.Clear(m_controls);
        m_routineCtrls.Clear();
        m_lateRoutineCtrls.Clear();
        return 0;
    }

    protected void addControl(int slot)
    {
        var control = controlTable.create(slot, this);
        if (control.isEnabled())
            m_controls[slot] = control;
    }

    /// <summary>
    /// Starts the controls in passes: one that can't start yet is retried, as long as every pass starts at least one.
    /// </summary>
    protected int startControls()
    {
        var waiting = 0;
        foreach (var control in m_controls)
            waiting += control == null ? 0 : 1;

        while (waiting > 0)
        {
            var started = 0;
            for (var slot = 0; slot < m_controls.Length; slot++)
            {
                var control = m_controls[slot];
                if (control == null || !control.checkStart() || control.isStarted())
                    continue;

                var status = control.start();
                if (status != 0)
                    return status;
                started++;
                if (controlTable.needRoutine(slot))
                    m_routineCtrls.Add(control);
                if (controlTable.needLateRoutine(slot))
                    m_lateRoutineCtrls.Add(control);
            }

            if (started == 0)
                return -1;
            waiting -= started;
        }
        return 0;
    }
}
