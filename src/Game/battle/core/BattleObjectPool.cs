namespace brav.vrk.battle.core;

/// <summary>The objects of one kind in a battle, each in a slot of its own.</summary>
public abstract class BattleObjectPool<T> : BattleControlBase, Packable where T : class, Packable
{
    private Pool<T> m_activeObjects = new();

    /// <summary>The serial of the next object; none is ever given twice.</summary>
    public ulong currentSerial;

    protected BattleObjectPool(Battle owner) : base(owner) { }

    protected BattleObjectPool() { }

    public virtual void dump(Message message)
    {
        message.pack(m_activeObjects);
        message.pack(currentSerial);
    }

    public virtual void load(Message message)
    {
        message.unpack(ref m_activeObjects!);
        message.unpack(ref currentSerial);
    }
}
