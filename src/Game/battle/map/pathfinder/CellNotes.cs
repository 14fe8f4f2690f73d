using System.Runtime.CompilerServices;

namespace brav.vrk.battle.logic.map.pathfinder;

/// <summary>What a search has noted about the cells of a map. To forget it all takes no time.</summary>
internal sealed class CellNotes<T>
{
    private Note[] m_notes = [];
    private int m_yLimit;

    /// <summary>Notes of earlier searches have lower numbers.</summary>
    private int m_search;

    public int Count { get; private set; }

    /// <summary>Makes room for a map's cells and forgets what was noted.</summary>
    public void begin(Map map)
    {
        Clear();
        m_yLimit = map.getYLimit();
        if (m_notes.Length < map.getXLimit() * m_yLimit)
            m_notes = new Note[map.getXLimit() * m_yLimit];
    }

    public void Clear()
    {
        m_search++;
        Count = 0;
    }

    public void Add(Cell cell, T value)
    {
        noteOf(cell) = new Note(m_search, value);
        Count++;
    }

    public void Remove(Cell cell)
    {
        noteOf(cell) = default;
        Count--;
    }

    /// <summary>What stands about a cell, or the type's default.</summary>
    public T? find(Cell cell)
    {
        ref Note note = ref noteOf(cell);
        return note.search == m_search ? note.value : default;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private ref Note noteOf(Cell cell) => ref m_notes[cell.getX() * m_yLimit + cell.getY()];

    private readonly struct Note(int search, T value)
    {
        public readonly int search = search;
        public readonly T value = value;
    }
}
