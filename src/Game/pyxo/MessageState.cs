namespace lumo.pyxo;

/// <summary>The cursors of a message at one moment, to return to with <see cref="Message.loadState"/>.</summary>
public struct MessageState
{
    public int readPos;
    public int writePos;
    public Message msgObject;
}
