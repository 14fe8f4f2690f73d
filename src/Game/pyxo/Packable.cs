namespace lumo.pyxo;

/// <summary>What the codec can write and read: fields back to back in a fixed order, without tags or padding.</summary>
public interface Packable
{
    void dump(Message message);

    /// <summary>Reads into this object what <see cref="dump"/> wrote.</summary>
    void load(Message message);
}
