namespace brav.core;

/// <summary>
/// The controls that an owner class gets, in their fixed order. A control's slot is its place in this order. One table
/// a class is written by the generator from the markers and the order list.
/// </summary>
public abstract class ControlTable
{
    public static readonly ControlTable Empty = new NoControls();

    public abstract int count { get; }

    public abstract bool needRoutine(int slot);

    public abstract bool needLateRoutine(int slot);

    /// <summary>The slot of a control class, or -1.</summary>
    public abstract int slotOf(Type control);

    public abstract AbstractControl create(int slot, ControlOwner owner);

    /// <summary>Puts the owner's controls into the fields of its record that are meant for them.</summary>
    public abstract void bindFields(ControlOwner owner);

    private sealed class NoControls : ControlTable
    {
        public override int count => 0;
        public override bool needRoutine(int slot) => false;
        public override bool needLateRoutine(int slot) => false;
        public override int slotOf(Type control) => -1;
        public override AbstractControl create(int slot, ControlOwner owner) => throw new NotSupportedException();
        public override void bindFields(ControlOwner owner) { }
    }
}

/// <summary>The slot of a control class in its owner's table; set once by that table.</summary>
public static class ControlSlot<T> where T : AbstractControl
{
    public static int slot = -1;
}
