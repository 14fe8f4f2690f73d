namespace brav.core;

/// <summary>
/// The controls of one owner class, in their fixed order; a control's slot is its index. The
/// generator writes one table per class, from the attributes on the controls and the list controls.OWNER.txt.
/// </summary>
public abstract class ControlTable(int count)
{
    public static readonly ControlTable Empty = new NoControls();

    private readonly bool[] m_needRoutine = new bool[count];
    private readonly bool[] m_needLateRoutine = new bool[count];
    private readonly Dictionary<Type, int> m_slots = new(count);

    public int count => m_needRoutine.Length;

    public bool needRoutine(int slot) => m_needRoutine[slot];

    public bool needLateRoutine(int slot) => m_needLateRoutine[slot];

    /// <summary>The slot of a control class, or -1.</summary>
    public int slotOf(Type control) => m_slots.GetValueOrDefault(control, -1);

    public abstract AbstractControl create(int slot, ControlOwner owner);

    /// <summary>Puts a new owner's controls into the fields of its record that are meant for them.</summary>
    public virtual void bindFields(ControlOwner owner) { }

    protected void add<T>(int slot, bool routine, bool lateRoutine) where T : AbstractControl
    {
        ControlSlot<T>.slot = slot;
        m_slots.Add(typeof(T), slot);
        m_needRoutine[slot] = routine;
        m_needLateRoutine[slot] = lateRoutine;
    }

    protected static T attached<T>(ControlOwner owner) where T : AbstractControl => owner.getControl<T>()
        ?? throw new InvalidOperationException($"{owner.GetType()} has a field for {typeof(T)}, but that control isn't attached");

    private sealed class NoControls() : ControlTable(0)
    {
        public override AbstractControl create(int slot, ControlOwner owner) => throw new NotSupportedException();
    }
}

/// <summary>Caches the slot of one control class; set by the table that contains it.</summary>
internal static class ControlSlot<T> where T : AbstractControl
{
    public static int slot = -1;
}
