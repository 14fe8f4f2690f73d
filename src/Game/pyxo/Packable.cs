namespace lumo.pyxo;

/// <summary>What the codec can write and read: fields back to back in a fixed order, without tags or padding.</summary>
public interface Packable
{
    void dump(Message message);

    /// <summary>Reads into this object what <see cref="dump"/> wrote.</summary>
    void load(Message message);
}

/// <summary>A message that tells whether a request was accepted. The generator implements it for those with a field "code".</summary>
public interface IAnswer
{
    /// <summary>0 for success.</summary>
    ushort result { get; }
}
