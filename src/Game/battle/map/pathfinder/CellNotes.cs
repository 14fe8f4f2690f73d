using System.Runtime.CompilerServices;

namespace brav.vrk.battle.logic.map.pathfinder;

/// <summary>Maps the cells of a map to the nodes of a search. Clearing it takes constant time.</summary>
internal sealed class CellNotes<T> where T : class
{
    private Note[] m_notes = [];
    private int m_yLimit;

    /// <summary>Entries of earlier searches have lower numbers.</summary>
    private int m_search;

    /// <summary>Sizes the table for a map and clears it.</summary>
    public void begin(Map map)
    {
        m_search++;
        m_yLimit = map.getYLimit();
        if (m_notes.Length < map.getXLimit() * m_yLimit)
            m_notes = new Note[map.getXLimit() * m_yLimit];
    }

    public void Add(Cell cell, T node) => noteOf(cell) = new Note(m_search, node);

    public T? find(Cell cell)
    {
        ref Note note = ref noteOf(cell);
        return note.search == m_search ? note.node : null;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private ref Note noteOf(Cell cell) => ref m_notes[cell.getX() * m_yLimit + cell.getY()];

    private readonly struct Note(int search, T node)
    {
        public readonly int search = search;
        public readonly T node = node;
    }
}
