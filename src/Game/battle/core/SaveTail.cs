namespace brav.vrk.battle.core;

/// <summary>
/// The last field of a battle's record, which holds what every <see cref="ISaveTail"/> has written: a marker, then one block
/// for each owner that has any (the unit's slot, or -1 for the battle; the length; the bytes), then an end mark.
/// </summary>
public sealed class SaveTail : Packable
{
    private const uint MARKER = 0x4C494154; // "TAIL"
    private const int BATTLE = -1;
    private const int END = -2;

    /// <summary>Within a block, each entry begins with the slot of its control, or with this for the owner itself.</summary>
    private const byte OWNER = byte.MaxValue;

    /// <summary>Blocks that were read and wait for their owner's start.</summary>
    private readonly Dictionary<int, byte[]> m_blocks = [];

    public Battle battle { private get; init; }

    public void dump(Message message)
    {
        message.pack(MARKER);
        dumpBlock(message, BATTLE, battle);
        foreach (BattleUnit unit in battle.unitPool)
            dumpBlock(message, unit.handle.handle, unit);
        message.pack(END);
    }

    public void load(Message message)
    {
        if (message.getRemainingRData() < sizeof(uint) || message.takePrimitive<uint>() != MARKER)
            return;
        for (int owner = message.takePrimitive<int>(); owner != END; owner = message.takePrimitive<int>())
        {
            int length = message.takePrimitive<int>();
            if (length < 0 || length > message.getRemainingRData())
                throw new InvalidDataException($"a save tail announces {length} bytes");
            byte[] bytes = m_blocks[owner] = new byte[length];
            for (var i = 0; i < length; i++)
                bytes[i] = message.takePrimitive<byte>();
        }
    }

    public void restore(BattleUnit unit) => restore(unit.handle.handle, unit);

    public void restoreBattle() => restore(BATTLE, battle);

    private static void dumpBlock(Message message, int key, ControlOwner owner)
    {
        using var _ = Pooled.take(out StreamMessage block);
        block.reset();
        dumpEntry(block, OWNER, owner as ISaveTail);
        for (var slot = 0; slot < owner.controls.Length; slot++)
            dumpEntry(block, (byte)slot, owner.controls[slot] as ISaveTail);
        if (block.getSize() == 0)
            return;
        message.pack(key);
        message.pack(block.getSize());
        message.writeData(block.getCacheData(out int start), start, block.getSize());
    }

    private static void dumpEntry(Message block, byte slot, ISaveTail? tail)
    {
        if (tail == null)
            return;
        block.pack(slot);
        tail.dumpTail(block);
    }

    private void restore(int key, ControlOwner owner)
    {
        if (!m_blocks.Remove(key, out byte[]? bytes))
            return;
        var block = new StreamMessage();
        block.writeData(bytes);
        while (block.getRemainingRData() > 0)
        {
            byte slot = block.takePrimitive<byte>();
            object? reader = slot == OWNER ? owner : slot < owner.controls.Length ? owner.controls[slot] : null;
            if (reader is not ISaveTail tail)
                throw new InvalidDataException($"a save tail names control {slot} of {owner.GetType().Name}, which has none");
            tail.loadTail(block);
        }
    }
}
