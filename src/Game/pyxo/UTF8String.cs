using System.Text;

namespace lumo.pyxo;

/// <summary>A text that goes over the wire as UTF-8.</summary>
public struct UTF8String(string text) : Packable
{
    internal string m_value = text;

    /// <summary>The text's UTF-8 bytes without a terminator; of a text that was read, the bytes as they came.</summary>
    internal byte[] m_buff = Encoding.UTF8.GetBytes(text);

    public static implicit operator UTF8String(string text) => new(text);
    public static implicit operator string(UTF8String text) => text.ToString();

    /// <summary>Empty for a field that was never filled.</summary>
    public override readonly string ToString() => m_value ?? "";

    public readonly void dump(Message message) => message.pack(this);

    public void load(Message message)
    {
        byte[] buffer = message.readString(out int index, out int length);
        m_buff = buffer.AsSpan(index, length).ToArray();
        m_value = Message.decode(m_buff);
    }
}
