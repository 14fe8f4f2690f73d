namespace lumo.pyxo;

/// <summary>A blob of at most 65,535 bytes.</summary>
public class TinyBinary : Packable
{
    public byte[] m_buff;

    public static TinyBinary create() => new();
    public static List<TinyBinary> createList() => [];
    public static PyxoArray<TinyBinary> createPyxoArray() => [];
    public static Pool<TinyBinary> createPool() => new();

    public void dump(Message message)
    {
        message.packArrayLength(m_buff.Length);
        message.writeData(m_buff);
    }

    public void load(Message message)
    {
        ushort size = 0;
        message.unpack(ref size);
        byte[] buffer = message.readData(size, out int index);
        m_buff = buffer.AsSpan(index, size).ToArray();
    }

    public void setData(byte[] bytes, int offset, int size) => m_buff = bytes.AsSpan(offset, size).ToArray();

    public byte[] getBuff() => m_buff;

    /// <summary>Copies another blob's bytes to the start of this one; a longer buffer keeps its length and its rest.</summary>
    public void copyFrom(TinyBinary other)
    {
        debuger.assert(other.m_buff != null, "TinyBinary.copyFrom: no data");
        if (m_buff == null || m_buff.Length < other.m_buff.Length)
            m_buff = new byte[other.m_buff.Length];
        other.m_buff.CopyTo(m_buff, 0);
    }
}
