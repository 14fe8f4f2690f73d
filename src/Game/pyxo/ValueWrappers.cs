namespace lumo.pyxo;

// Primitives as records, for containers and records that hold any kind of record.

[SameInMemory(1)]
public struct BYTE(byte value) : Packable
{
    public byte m_value = value;

    public static implicit operator BYTE(byte value) => new(value);
    public static implicit operator BYTE(int value) => new(unchecked((byte)value));
    public static implicit operator byte(BYTE wrapper) => wrapper.m_value;
    public static implicit operator int(BYTE wrapper) => unchecked((int)wrapper.m_value);

    public readonly void dump(Message message) => message.pack(m_value);
    public void load(Message message) => message.unpack(ref m_value);
    public override readonly string ToString() => m_value.ToString();
}

[SameInMemory(2)]
public struct WORD(ushort value) : Packable
{
    public ushort m_value = value;

    public static implicit operator WORD(ushort value) => new(value);
    public static implicit operator WORD(int value) => new(unchecked((ushort)value));
    public static implicit operator ushort(WORD wrapper) => wrapper.m_value;
    public static implicit operator int(WORD wrapper) => unchecked((int)wrapper.m_value);

    public readonly void dump(Message message) => message.pack(m_value);
    public void load(Message message) => message.unpack(ref m_value);
    public override readonly string ToString() => m_value.ToString();
}

[SameInMemory(4)]
public struct DWORD(uint value) : Packable
{
    public uint m_value = value;

    public static implicit operator DWORD(uint value) => new(value);
    public static implicit operator DWORD(int value) => new(unchecked((uint)value));
    public static implicit operator uint(DWORD wrapper) => wrapper.m_value;
    public static implicit operator int(DWORD wrapper) => unchecked((int)wrapper.m_value);

    public readonly void dump(Message message) => message.pack(m_value);
    public void load(Message message) => message.unpack(ref m_value);
    public override readonly string ToString() => m_value.ToString();
}

[SameInMemory(8)]
public struct QWORD(ulong value) : Packable
{
    public ulong m_value = value;

    public static implicit operator QWORD(ulong value) => new(value);
    public static implicit operator QWORD(int value) => new(unchecked((ulong)value));
    public static implicit operator ulong(QWORD wrapper) => wrapper.m_value;
    public static implicit operator int(QWORD wrapper) => unchecked((int)wrapper.m_value);

    public readonly void dump(Message message) => message.pack(m_value);
    public void load(Message message) => message.unpack(ref m_value);
    public override readonly string ToString() => m_value.ToString();
}

[SameInMemory(4)]
public struct SINGLE(float value) : Packable
{
    public float m_value = value;

    public static implicit operator SINGLE(float value) => new(value);
    public static implicit operator float(SINGLE wrapper) => wrapper.m_value;

    public readonly void dump(Message message) => message.pack(m_value);
    public void load(Message message) => message.unpack(ref m_value);
    public override readonly string ToString() => m_value.ToString();
}

[SameInMemory(8)]
public struct DOUBLE(double value) : Packable
{
    public double m_value = value;

    public static implicit operator DOUBLE(double value) => new(value);
    public static implicit operator double(DOUBLE wrapper) => wrapper.m_value;

    public readonly void dump(Message message) => message.pack(m_value);
    public void load(Message message) => message.unpack(ref m_value);
    public override readonly string ToString() => m_value.ToString();
}

public struct STRING(string value) : Packable
{
    public string m_value = value;

    public static implicit operator STRING(string value) => new(value);
    public static implicit operator string(STRING wrapper) => wrapper.m_value;

    public readonly void dump(Message message) => message.pack(m_value);
    public void load(Message message) => message.unpack(ref m_value!);
    public override readonly string ToString() => m_value;
}
