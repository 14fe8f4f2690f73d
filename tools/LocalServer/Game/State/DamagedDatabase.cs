using System.Buffers.Binary;
using System.Text;

namespace LocalServer.Game;

/// <summary>
/// Finds the rows that are left in a damaged SQLite file. SQLite reaches them only through their table's root, and in a small
/// database a damaged page is often just that, so the pages are read one by one. The format: https://sqlite.org/fileformat2.html
/// </summary>
internal sealed class DamagedDatabase
{
    private const int PageSize = 4096;
    private const byte TableLeaf = 13;
    private const byte IndexLeaf = 10;
    private const byte IndexInterior = 2;

    /// <summary>The longest run of numbers that comes before a row's texts.</summary>
    private const int MaxHead = 27;

    /// <summary>By page number, from 1. Unreadable pages are missing.</summary>
    private readonly Dictionary<int, byte[]> _pages = [];

    /// <param name="log">The write-ahead log, if there is one. Both files are left as they are.</param>
    public DamagedDatabase(string file, string log)
    {
        foreach (var (index, page) in ReadBlocks(file).Index())
        {
            if (page is { Length: PageSize })
                _pages[index + 1] = page;
        }
        if (File.Exists(log))
            Apply([.. ReadBlocks(log).TakeWhile(block => block != null).SelectMany(block => block!)]);
        var free = FindFreePages();
        var used = _pages.Where(entry => entry.Key > 1 && !free.Contains(entry.Key)).Select(entry => entry.Value).ToList();
        var entries = used.Where(page => page[0] is IndexLeaf or IndexInterior)
            .SelectMany(page => CellsOf(page).Select(cell => Parse(page, page[0], cell))).OfType<Cell>().ToList();
        var keys = entries.ToLookup(entry => entry.ID);
        var rows = CorrectKeys(
            [.. used.Where(page => page[0] == TableLeaf).SelectMany(page => CellsOf(page).Select(cell => Parse(page, TableLeaf, cell, keys))).OfType<Cell>()],
            entries);
        foreach (var row in rows.Where(IsIntact).OrderBy(row => row.ID))
            Rows[row.Key] = row.Bytes!;

        var expected = rows.Concat(entries.ExceptBy(rows.Select(row => row.ID), entry => entry.ID));
        foreach (var missing in expected.Where(cell => Store.ClassOf(cell.Key) != null && !Rows.ContainsKey(cell.Key)).ToList())
        {
            var copy = used.SelectMany(page => FindCopies(page, missing)).MaxBy(copy => copy.ID);
            if (copy != null)
                Rows[copy.Key] = copy.Bytes!;
            if (copy?.ID != missing.ID)
                Lost.Add(missing.Key);
        }
    }

    public Dictionary<SectionKey, byte[]> Rows { get; } = [];

    /// <summary>The rows of which the latest version can't be read.</summary>
    public HashSet<SectionKey> Lost { get; } = [];

    private static bool HasCells(byte[] page) => page[0] is TableLeaf or IndexLeaf or IndexInterior;

    private static bool IsIntact(Cell row) => Store.IsIntact(row.Key, row.Bytes!);

    /// <summary>
    /// A row's key is also in the index. Where damage has made the two differ, the one that fits the other rows is right. If neither
    /// fits better, the row is kept under both: nothing looks for the wrong one.
    /// </summary>
    private static List<Cell> CorrectKeys(List<Cell> rows, List<Cell> entries)
    {
        var confirmed = rows.Select(row => row.Key).Intersect(entries.Select(entry => entry.Key)).ToHashSet();
        var (owners, groups) = (confirmed.Select(key => key.Owner).ToHashSet(), confirmed.Select(GroupOf).ToHashSet());
        var others = entries.Where(entry => !confirmed.Contains(entry.Key)).ToLookup(entry => entry.ID);
        return [.. rows.SelectMany(KeepBest)];

        IEnumerable<Cell> KeepBest(Cell row)
        {
            if (confirmed.Contains(row.Key) || others[row.ID].MaxBy(Rate) is not { } entry)
                return [row];
            var corrected = row with { Key = entry.Key };
            return Rate(row).CompareTo(Rate(entry)) switch
            {
                > 0 => [row],
                0 => [row, corrected],
                < 0 => [corrected],
            };
        }

        int Rate(Cell cell)
        {
            var (owner, group) = (cell.Key.Owner, GroupOf(cell.Key));
            if (Store.ClassOf(cell.Key) == null)
                return 0;
            if (owners.Contains(owner))
                return 4;
            if (groups.Contains(group))
                return char.IsAsciiDigit(owner[^1]) ? 3 : 2;
            return IsMentioned(group) ? 2 : 1;
        }

        // A user names its account and its guild, for example.
        bool IsMentioned(string group) =>
            rows.Exists(row => row.Bytes.AsSpan().IndexOf(Encoding.UTF8.GetBytes(group[(group.IndexOf('/') + 1)..])) >= 0);
    }

    /// <summary>Returns "battle/ID" for "battle/ID/5", for example.</summary>
    private static string GroupOf(SectionKey key) => string.Join('/', key.Owner.Split('/').Take(2));

    /// <summary>
    /// Finds a row that its page doesn't list any more. A page with a damaged header can hold rows anywhere, and others still hold
    /// earlier versions of rows that have moved.
    /// </summary>
    private IEnumerable<Cell> FindCopies(byte[] page, Cell wanted)
    {
        var text = Encoding.UTF8.GetBytes(wanted.Key.Owner + wanted.Key.Name);
        for (var start = 0; page.AsSpan(start).IndexOf(text) is >= 0 and var distance; start += distance + 1)
        {
            for (var cell = Math.Max(0, start + distance - MaxHead); cell < start + distance; cell++)
            {
                if (Parse(page, TableLeaf, cell) is { } copy && copy.Key == wanted.Key && (copy.ID == wanted.ID || !HasCells(page)) && IsIntact(copy))
                    yield return copy;
            }
        }
    }

    /// <summary>Reads a file in pieces of a page's size. A piece that the disk can't read is null.</summary>
    private static IEnumerable<byte[]?> ReadBlocks(string file)
    {
        using var handle = File.OpenHandle(file);
        for (long position = 0; position < RandomAccess.GetLength(handle); position += PageSize)
        {
            var block = new byte[Math.Min(PageSize, RandomAccess.GetLength(handle) - position)];
            var isReadable = true;
            try
            {
                RandomAccess.Read(handle, block, position);
            }
            catch (IOException)
            {
                isReadable = false;
            }
            yield return isReadable ? block : null;
        }
    }

    /// <summary>Replaces the pages by their newer versions in the write-ahead log, up to its last complete transaction.</summary>
    private void Apply(ReadOnlySpan<byte> log)
    {
        const int HeaderSize = 32;
        const int FrameHeaderSize = 24;
        if (log.Length < HeaderSize)
            return;

        var salt = log[16..24];
        var sum = Sum(log[..24], (0, 0));
        Dictionary<int, byte[]> transaction = [];
        for (log = log[HeaderSize..]; log.Length >= FrameHeaderSize + PageSize; log = log[(FrameHeaderSize + PageSize)..])
        {
            var page = log.Slice(FrameHeaderSize, PageSize);
            sum = Sum(page, Sum(log[..8], sum));
            if (!log[8..16].SequenceEqual(salt) || (Number(log, 16), Number(log, 20)) != ((int)sum.Item1, (int)sum.Item2))
                return;
            transaction[Number(log, 0)] = page.ToArray();
            if (Number(log, 4) == 0)
                continue;
            foreach (var (number, content) in transaction)
                _pages[number] = content;
            transaction.Clear();
        }
    }

    private static (uint, uint) Sum(ReadOnlySpan<byte> data, (uint, uint) sum)
    {
        for (; data.Length >= 8; data = data[8..])
        {
            sum.Item1 += BinaryPrimitives.ReadUInt32LittleEndian(data) + sum.Item2;
            sum.Item2 += BinaryPrimitives.ReadUInt32LittleEndian(data[4..]) + sum.Item1;
        }
        return sum;
    }

    /// <summary>Free pages still hold old rows.</summary>
    private HashSet<int> FindFreePages()
    {
        HashSet<int> free = [];
        var first = _pages.GetValueOrDefault(1) ?? new byte[PageSize];
        var trunk = Number(first, 32);
        while (_pages.GetValueOrDefault(trunk) is { Length: PageSize } page && free.Add(trunk))
        {
            for (var i = 0; i < Math.Min(Number(page, 4), PageSize / sizeof(int) - 2); i++)
                free.Add(Number(page, 8 + (i * sizeof(int))));
            trunk = Number(page, 0);
        }

        // A damaged list can name pages that are in use.
        return free.Count == Number(first, 36) ? free : [];
    }

    private static IEnumerable<int> CellsOf(byte[] page)
    {
        var first = page[0] == IndexInterior ? 12 : 8;
        var count = Math.Min(BinaryPrimitives.ReadUInt16BigEndian(page.AsSpan(3)), (PageSize - first) / sizeof(ushort));
        return Enumerable.Range(0, count).Select(i => (int)BinaryPrimitives.ReadUInt16BigEndian(page.AsSpan(first + (i * sizeof(ushort)))));
    }

    /// <summary>Returns null if there is no readable cell.</summary>
    /// <param name="keys">The index by row, for a row that its page lists. If the sizes of its columns are damaged, its key shows where the bytes begin.</param>
    private Cell? Parse(byte[] page, byte type, int position, ILookup<long, Cell>? keys = null)
    {
        try
        {
            if (type == IndexInterior)
                position += sizeof(int);
            var size = Integer(page, ref position);
            var id = type == TableLeaf ? Integer(page, ref position) : 0;

            // A record begins with the sizes of its columns. Those of texts are odd.
            var start = position;
            var headerSize = Integer(page, ref position);
            var (owner, name, content) = (Integer(page, ref position), Integer(page, ref position), Integer(page, ref position));
            var end = headerSize + ((owner - 13) / 2) + ((name - 13) / 2);
            var isIntact = position - start == headerSize && long.IsOddInteger(owner & name) && owner >= 13 && name >= 13 && end <= size
                && (type != TableLeaf || (content >= 12 && end + ((content - 12) / 2) == size));
            var entry = isIntact ? null : keys?[id].FirstOrDefault();
            if (!isIntact && entry == null)
                return null;

            var record = Collect(page, start, (int)size, type == TableLeaf ? PageSize - 35 : ((PageSize - 12) * 64 / 255) - 23);
            if (entry != null)
                return ReadAfterKey(record, entry);
            var nameStart = (int)(headerSize + ((owner - 13) / 2));
            var key = new SectionKey(Encoding.UTF8.GetString(record[(int)headerSize..nameStart]), Encoding.UTF8.GetString(record[nameStart..(int)end]));
            return type == TableLeaf ? new(id, key, record[(int)end..]) : new(RowID(record.AsSpan((int)end)), key, Bytes: null);
        }
        catch (Exception damage) when (damage is ArgumentException or IndexOutOfRangeException or OverflowException or KeyNotFoundException)
        {
            return null;
        }
    }

    private static Cell? ReadAfterKey(byte[] record, Cell entry)
    {
        var text = Encoding.UTF8.GetBytes(entry.Key.Owner + entry.Key.Name);
        return record.AsSpan().IndexOf(text) is >= 0 and var start ? entry with { Bytes = record[(start + text.Length)..] } : null;
    }

    /// <summary>Returns the content of a cell, which continues on other pages if it is larger than a page may hold.</summary>
    private byte[] Collect(byte[] page, int position, int size, int largest)
    {
        const int Smallest = ((PageSize - 12) * 32 / 255) - 23;
        const int Continued = PageSize - sizeof(int);
        ArgumentOutOfRangeException.ThrowIfGreaterThan((uint)size, (uint)(_pages.Count * PageSize));
        if (size <= largest)
            return page[position..(position + size)];

        var here = Smallest + ((size - Smallest) % Continued);
        if (here > largest)
            here = Smallest;
        var (record, filled) = (new byte[size], here);
        page.AsSpan(position, here).CopyTo(record);
        for (var next = Number(page, position + here); filled < size; filled += Continued)
        {
            var more = _pages[next];
            more.AsSpan(sizeof(int), Math.Min(Continued, size - filled)).CopyTo(record.AsSpan(filled));
            next = Number(more, 0);
        }
        return record;
    }

    private static int Number(ReadOnlySpan<byte> data, int position) => BinaryPrimitives.ReadInt32BigEndian(data[position..]);

    /// <summary>Reads the last column of an index, which has as many bytes as it needs.</summary>
    private static long RowID(ReadOnlySpan<byte> column)
    {
        long id = 0;
        foreach (var next in column)
            id = (id << 8) | next;
        return id;
    }

    /// <summary>Reads an integer of variable length: seven bits a byte, and eight in the ninth.</summary>
    private static long Integer(byte[] data, ref int position)
    {
        long value = 0;
        for (var i = 0; i < 8; i++)
        {
            var next = data[position++];
            value = (value << 7) | (next & 0x7Fu);
            if (next < 0x80)
                return value;
        }
        return (value << 8) | data[position++];
    }

    /// <summary>A row of the table, or an entry of its index, which has no bytes.</summary>
    private sealed record Cell(long ID, SectionKey Key, byte[]? Bytes);
}
