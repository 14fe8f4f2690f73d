namespace brav.vrk.battle.logic.record;

/// <summary>The snapshot of a battle after one frame, as read from a snapshot file.</summary>
public sealed class BattleFrameData
{
    private static readonly NetLog g_reader = new();

    private readonly StreamMessage m_data = new();
    private Battle? m_battle;
    private uint m_index;

    /// <summary>Reads the next snapshot of a file. Returns false at the end of the file or if the record is truncated or damaged.</summary>
    public bool init(Stream file)
    {
        try
        {
            if (!g_reader.init(file))
                return false;
            m_data.writeData(g_reader.body);
            m_data.unpack(ref m_index);
            return true;
        }
        catch (Exception failure) when (failure is InvalidDataException or OutOfBoundException)
        {
            return false;
        }
    }

    /// <summary>Decodes the battle on first use; it hasn't been started.</summary>
    public Battle getBattle()
    {
        m_data.resetReadPos();
        return m_battle ??= m_data.read<P_CB_TestBattleData_Ntf>().battle;
    }

    public StreamMessage getData() => m_data;

    public uint getFrameIndex() => m_index;
}
