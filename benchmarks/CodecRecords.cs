/*
 * Supplies the data for the codec comparison: a record of 20 fields, and 200 rows of five fields.
 * Each exists in one shape for the record codec and another for MemoryPack and MessagePack, with
 * the same field types in the same order. The factory methods fill both shapes with equal values,
 * so that a difference in time comes from the codec and not from the data.
 */
using lumo.pyxo;
using MemoryPack;
using MessagePack;

namespace Benchmarks;

/// <summary>The same 20 fields for each of the codecs.</summary>
public static partial class CodecRecords
{
    [Record]
    public partial class Mixed
    {
        /// <summary>
        /// A field added or retyped here needs the same change in MixedOther, and its value has to
        /// be copied in CreateMixedOther, or the codecs no longer do equal work.
        /// </summary>
        public int id;
        public ushort code;
        public byte type;
        public bool isBind;
        public long uuid;
        public uint count;
        public int x;
        public int y;
        public float rate;
        public string name;
        public short level;
        public ulong owner;
        public bool isLock;
        public double weight;
        public int exp;
        public List<int> rewards;
        public int floor;
        public byte quality;
        public uint time;
        public string icon;
    }

    [MemoryPackable]
    [MessagePackObject]
    public partial class MixedOther
    {
        /// <summary>
        /// MessagePack writes a record with integer keys as an array indexed by key, without field
        /// names. MemoryPack ignores these keys and goes by the order of declaration, so keys and
        /// order both have to follow Mixed.
        /// </summary>
        [Key(0)] public int id;
        [Key(1)] public ushort code;
        [Key(2)] public byte type;
        [Key(3)] public bool isBind;
        [Key(4)] public long uuid;
        [Key(5)] public uint count;
        [Key(6)] public int x;
        [Key(7)] public int y;
        [Key(8)] public float rate;
        [Key(9)] public string name;
        [Key(10)] public short level;
        [Key(11)] public ulong owner;
        [Key(12)] public bool isLock;
        [Key(13)] public double weight;
        [Key(14)] public int exp;
        [Key(15)] public List<int> rewards;
        [Key(16)] public int floor;
        [Key(17)] public byte quality;
        [Key(18)] public uint time;
        [Key(19)] public string icon;
    }

    [Record]
    public partial class Row
    {
        /// <summary>
        /// Fixed-size fields only, so a row has no string or list of its own to allocate.
        /// </summary>
        public int id;
        public uint count;
        public long uuid;
        public ushort type;
        public bool isBind;
    }

    [MemoryPackable]
    [MessagePackObject]
    public partial class RowOther
    {
        [Key(0)] public int id;
        [Key(1)] public uint count;
        [Key(2)] public long uuid;
        [Key(3)] public ushort type;
        [Key(4)] public bool isBind;
    }

    [Record]
    public partial class Table
    {
        public List<Row> rows;
    }

    /// <summary>
    /// The values differ in size and sign: x is negative, uuid needs 41 bits, owner 63 bits, while
    /// code and type fit in a few. isLock is not set and stays false.
    /// </summary>
    public static Mixed CreateMixed() => new()
    {
        id = 70001,
        code = 3,
        type = 2,
        isBind = true,
        uuid = 1L << 40,
        count = 99,
        x = -5,
        y = 1 << 20,
        rate = 1.5f,
        name = "SS_FaZhang02",
        level = 60,
        owner = ulong.MaxValue / 3,
        weight = 0.25,
        exp = 123456,
        rewards = [1, 2, 3, 4],
        floor = 12,
        quality = 5,
        time = 1_700_000_000,
        icon = "icon_staff_12",
    };

    public static MixedOther CreateMixedOther()
    {
        // Copying from a fresh Mixed keeps the values in one place.
        Mixed from = CreateMixed();
        return new MixedOther
        {
            id = from.id,
            code = from.code,
            type = from.type,
            isBind = from.isBind,
            uuid = from.uuid,
            count = from.count,
            x = from.x,
            y = from.y,
            rate = from.rate,
            name = from.name,
            level = from.level,
            owner = from.owner,
            isLock = from.isLock,
            weight = from.weight,
            exp = from.exp,
            rewards = from.rewards,
            floor = from.floor,
            quality = from.quality,
            time = from.time,
            icon = from.icon,
        };
    }

    /// <summary>
    /// Row 3, for example, has uuid 3000 and isBind false, because only even rows are bound; count
    /// and type are the same in all 200.
    /// </summary>
    public static Table CreateTable() => new()
    {
        rows = [.. Enumerable.Range(0, 200).Select(i => new Row { id = i, count = 5, uuid = i * 1000L, type = 7, isBind = i % 2 == 0 })],
    };

    /// <summary>
    /// Repeats the formulas of CreateTable, so a change to one has to be made in the other as well.
    /// </summary>
    public static List<RowOther> CreateRowsOther() =>
        [.. Enumerable.Range(0, 200).Select(i => new RowOther { id = i, count = 5, uuid = i * 1000L, type = 7, isBind = i % 2 == 0 })];
}
