using System.Text;

namespace LocalServer.Game;

/// <summary>Everything needed to rebuild a battle: its build parameters and the actions of each frame, as the client's two files.</summary>
public sealed class BattleRecord(BattleBuildParam param)
{
    internal const int ChunkSize = 32 * 1024;

    private const int CorpsePieceLength = 2048;

    private readonly MemoryStream _actionFile = new();
    private readonly StreamMessage _entry = new(packetLength: 1);

    public BattleBuildParam Param => param;

    /// <summary>The number of the latest frame.</summary>
    public uint Frame { get; private set; }

    public int Length => (int)_actionFile.Length;

    public ReadOnlySpan<byte> ActionFile => _actionFile.GetBuffer().AsSpan(0, Length);

    /// <summary>The messages with the floor's corpse, which follow the build parameters.</summary>
    public IEnumerable<P_BC_CorpseData_Ntf> CorpsePieces => param.corpse.EnumerateRunes().Chunk(CorpsePieceLength)
        .Select(piece => new P_BC_CorpseData_Ntf { corpse = string.Concat<Rune>(piece) });

    public byte[] InitFile
    {
        get
        {
            using var file = new MemoryStream();
            _entry.reset();
            param.dump(_entry);
            _entry.save(file, BC_BATTLEBUILDPARAM_NTF);
            foreach (var piece in CorpsePieces)
            {
                _entry.reset();
                piece.dump(_entry);
                _entry.save(file, BC_CORPSEDATA_NTF);
            }
            return file.ToArray();
        }
    }

    public void Add(uint frame, IReadOnlyList<FrameAction> actions)
    {
        Frame = frame;
        if (actions.Count == 0)
            return;
        _entry.reset();
        _entry.pack(frame);
        FrameAction.WriteAll(_entry, actions);
        _entry.save(_actionFile, CB_TESTACTIONDATA_NTF);
    }

    /// <summary>Removes what was added since the record ended at the given frame and length.</summary>
    public void CutBack(uint frame, int length)
    {
        Frame = frame;
        _actionFile.SetLength(length);
    }

    /// <summary>Appends stored action data that ends at the given frame.</summary>
    public void Restore(uint frame, ReadOnlySpan<byte> actionFile)
    {
        Frame = frame;
        _actionFile.Write(actionFile);
    }

    public void SendTo(Connection connection)
    {
        var initFile = InitFile;
        connection.Send(new P_BC_BattleSaveFile_Ntf { frame = Frame, initSize = initFile.Length, actionSize = Length });
        foreach (var chunk in initFile.Chunk(ChunkSize))
            connection.Send(new P_BC_BattleInitFile_Ntf { data = new TinyBinary { m_buff = chunk } });
        foreach (var chunk in ActionFile.ToArray().Chunk(ChunkSize))
            connection.Send(new P_BC_BattleActionFile_Ntf { data = new TinyBinary { m_buff = chunk } });
    }
}
