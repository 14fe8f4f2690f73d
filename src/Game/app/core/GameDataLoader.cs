using Engine;

namespace game;

/// <summary>Keeps one battle in a file, for developers.</summary>
public static class GameDataLoader
{
    private const int HEAD_SIZE = 4;

    private static readonly string dataPath = Path.Combine(Folders.Application, "../battleData.dat");
    private static readonly Message m_msgContainer = new();

    public static void save(Battle data)
    {
        m_msgContainer.ID(0);
        data.dump(m_msgContainer);
        m_msgContainer.refreshHead();
        var bytes = m_msgContainer.getCacheData(out var start);
        using var file = File.Create(dataPath);
        file.Write(bytes, start, m_msgContainer.getSize());
    }

    /// <summary>Throws if the file is missing or incomplete.</summary>
    public static Battle load()
    {
        var battle = new Battle();
        m_msgContainer.ID(0);
        m_msgContainer.writeData(File.ReadAllBytes(dataPath).AsSpan(HEAD_SIZE));
        battle.load(m_msgContainer);
        return battle;
    }
}
