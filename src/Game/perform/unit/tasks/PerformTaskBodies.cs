/*
 * Holds the base of all task bodies and the kinds that do their work at once. PerformTask sets the
 * task and unit, then init stores the inputs and returns the task, so that a setter can pass it
 * on. Starting an immediate body calls run, which applies the change through the unit's controls,
 * and then finishes the task with true.
 */
namespace brav.vrk.battle.perform.common.task;

/// <summary>The work of one kind of <see cref="PerformTask"/>.</summary>
public abstract class PerformTaskBody
{
    internal PerformTask m_task;
    internal BattleUnit m_unit;

    public abstract void start();

    /// <summary>Runs when the task goes back to its pool, finished or not.</summary>
    public virtual void stop() { }
}

/// <summary>A task that finishes inside its start.</summary>
public abstract class ImmediateTaskBody : PerformTaskBody
{
    /// <summary>
    /// The listener is called before start returns, so it must be set beforehand. The result is
    /// true even where run found no avatar control and changed nothing.
    /// </summary>
    public sealed override void start()
    {
        run();
        m_task.finish(true);
    }

    protected abstract void run();
}

public sealed class ChangeModelVisible : ImmediateTaskBody
{
    private bool m_visible;

    public PerformTask init(bool visible)
    {
        m_visible = visible;
        return m_task;
    }

    /// <summary>
    /// A unit with an avatar is shown or hidden through it; only a unit without one has its whole
    /// game object switched.
    /// </summary>
    protected override void run()
    {
        if (m_unit.avatarControl is { } avatar)
            avatar.setVisible(m_visible);
        else
            m_unit.pgoControl?.setGameObjectActive(m_visible);
    }
}

public sealed class ChangePartVisible : ImmediateTaskBody
{
    private string m_partName;
    private bool m_visible;

    public PerformTask init(string partName, bool visible)
    {
        (m_partName, m_visible) = (partName, visible);
        return m_task;
    }

    protected override void run() => m_unit.avatarControl?.setPartVisible(m_partName, m_visible);
}

public sealed class ChangeSlotVisible : ImmediateTaskBody
{
    private byte m_slot;
    private bool m_visible;

    public PerformTask init(byte slot, bool visible)
    {
        (m_slot, m_visible) = (slot, visible);
        return m_task;
    }

    /// <summary>
    /// Acts on the base layer only; the overlay layer isn't touched here.
    /// </summary>
    protected override void run() => m_unit.avatarControl?.setSlotVisible(Perform_AvatarControl.BASE_LAYER, m_slot, m_visible);
}

public sealed class ChangePartScale : ImmediateTaskBody
{
    private string m_partName;
    /// <summary>
    /// Handed on in ten-thousandths, so 15000 stands for one and a half times the size.
    /// </summary>
    private int m_scale;

    public PerformTask init(string partName, int scale)
    {
        (m_partName, m_scale) = (partName, scale);
        return m_task;
    }

    protected override void run() => m_unit.avatarControl?.setPartScale(m_partName, m_scale);
}

public sealed class UnloadAvatarPart : ImmediateTaskBody
{
    private byte m_slotType;
    private byte m_renderLayer;

    public PerformTask init(byte slot, byte layer)
    {
        (m_slotType, m_renderLayer) = (slot, layer);
        return m_task;
    }

    /// <summary>
    /// The unit must have an avatar control here, whereas the visibility and scale tasks do nothing
    /// without one.
    /// </summary>
    protected override void run() => m_unit.avatarControl!.detach(m_slotType, m_renderLayer);
}

/// <summary>
/// Has no inputs beyond the unit, hence no init; the setter takes the task from the body directly.
/// </summary>
public sealed class UpdateConfigColor : ImmediateTaskBody
{
    protected override void run() => m_unit.avatarControl!.updateConfigColor();
}
