namespace lumo.pyxo;

/// <summary>Identifies an object in a pool by its slot and its serial number, so that a reused slot isn't mistaken for it.</summary>
public struct Handle(int handle, long serial) : Packable, IEquatable<Handle>
{
    public static readonly Handle INVALID = new(-1, -1);

    /// <summary>The slot in the pool; negative for no object.</summary>
    public int handle = handle;

    public long serial = serial;

    public static bool operator ==(Handle left, Handle right) => left.equals(right);
    public static bool operator !=(Handle left, Handle right) => !left.equals(right);

    public readonly bool equals(Handle other) => handle == other.handle && serial == other.serial;
    readonly bool IEquatable<Handle>.Equals(Handle other) => equals(other);
    public override readonly bool Equals(object? other) => other is Handle reference && equals(reference);
    public override readonly int GetHashCode() => unchecked(handle + ((int)serial ^ (int)(serial >> 32)));
    public override readonly string ToString() => $"[{handle},{serial}]";

    /// <summary>An invalid handle takes four bytes: the serial is left out.</summary>
    public readonly void dump(Message message)
    {
        message.pack(handle);
        if (handle >= 0)
            message.pack(serial);
    }

    public void load(Message message)
    {
        message.unpack(ref handle);
        if (handle >= 0)
            message.unpack(ref serial);
        else
            serial = handle;
    }
}
