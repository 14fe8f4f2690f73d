namespace lumo.pyxo;

/// <summary>A connection that carries messages.</summary>
public class Session
{
    /// <summary>Queues a message; false when the send buffer refused it.</summary>
    [Pending]
    public virtual bool sendMessage(Message message) => false;
}
