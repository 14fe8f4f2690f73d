/*
 * Times writing and reading one record of 20 fields and a table of 200 rows with three codecs.
 * Setup encodes each data set once per codec, and the read benchmarks decode those results again
 * and again. The write benchmarks go to a message and a buffer of their own, so they leave the
 * input of the readers alone. Each category has its MemoryPack benchmark as the baseline.
 */
using System.Buffers;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Configs;
using lumo.pyxo;
using MemoryPack;
using MessagePack;
using static Benchmarks.CodecRecords;

namespace Benchmarks;

/// <summary>The record codec against MemoryPack, the ratio's base, and MessagePack, on the same data.</summary>
[InProcess]
[MemoryDiagnoser]
[GroupBenchmarksBy(BenchmarkLogicalGroupRule.ByCategory)]
[CategoriesColumn]
[HideColumns("Error", "StdDev", "RatioSD", "Gen0", "Gen1", "Median")]
public class CodecBenchmarks
{
    private readonly Mixed mixed = CreateMixed();
    private readonly MixedOther mixedOther = CreateMixedOther();
    private readonly Table table = CreateTable();
    private readonly List<RowOther> rowsOther = CreateRowsOther();

    private readonly Message message = new();
    /// <summary>
    /// Shared by the MemoryPack and MessagePack writers. It keeps its memory between calls, so the
    /// measurement doesn't include allocating an output buffer each time.
    /// </summary>
    private readonly ArrayBufferWriter<byte> output = new(65_536);

    /// <summary>
    /// These two hold the encoded records for the readers. Writing a benchmark's output into them
    /// would change what ReadMixed and ReadRows decode.
    /// </summary>
    private readonly Message mixedMessage = new();
    private readonly Message tableMessage = new();
    private MessageState mixedStart;
    private MessageState tableStart;
    private byte[] mixedMemoryPack;
    private byte[] mixedMessagePack;
    private byte[] rowsMemoryPack;
    private byte[] rowsMessagePack;

    [GlobalSetup]
    public void Setup()
    {
        mixed.dump(mixedMessage.ID(1));
        // The state is saved right after the dump, so that loading it later lets the same content
        // be read once more.
        mixedMessage.saveState(out mixedStart);
        table.dump(tableMessage.ID(1));
        tableMessage.saveState(out tableStart);
        mixedMemoryPack = MemoryPackSerializer.Serialize(mixedOther);
        mixedMessagePack = MessagePackSerializer.Serialize(mixedOther);
        rowsMemoryPack = MemoryPackSerializer.Serialize(rowsOther);
        rowsMessagePack = MessagePackSerializer.Serialize(rowsOther);
    }

    [Benchmark, BenchmarkCategory("write 20 fields")]
    public void WriteMixed() => mixed.dump(message.ID(1));

    [Benchmark(Baseline = true), BenchmarkCategory("write 20 fields")]
    public void WriteMixedMemoryPack()
    {
        // Only sets the write position back to zero; the old bytes stay and are overwritten.
        // Without it the buffer would grow with each call.
        output.ResetWrittenCount();
        MemoryPackSerializer.Serialize(output, mixedOther);
    }

    [Benchmark, BenchmarkCategory("write 20 fields")]
    public void WriteMixedMessagePack()
    {
        output.ResetWrittenCount();
        MessagePackSerializer.Serialize(output, mixedOther);
    }

    [Benchmark, BenchmarkCategory("read 20 fields")]
    public Mixed ReadMixed()
    {
        // Must come before each load, because the message is reused and the previous call has
        // already read from it.
        mixedMessage.loadState(mixedStart);
        Mixed record = Mixed.create();
        record.load(mixedMessage);
        // Returning the record keeps the work from being optimised away, and its allocations count
        // for every codec alike.
        return record;
    }

    [Benchmark(Baseline = true), BenchmarkCategory("read 20 fields")]
    public MixedOther? ReadMixedMemoryPack() => MemoryPackSerializer.Deserialize<MixedOther>(mixedMemoryPack);

    [Benchmark, BenchmarkCategory("read 20 fields")]
    public MixedOther ReadMixedMessagePack() => MessagePackSerializer.Deserialize<MixedOther>(mixedMessagePack);

    /// <summary>
    /// The rows are the field of a Table record here, while the other two codecs take the bare
    /// list.
    /// </summary>
    [Benchmark, BenchmarkCategory("write 200 records")]
    public void WriteRows() => table.dump(message.ID(1));

    [Benchmark(Baseline = true), BenchmarkCategory("write 200 records")]
    public void WriteRowsMemoryPack()
    {
        output.ResetWrittenCount();
        MemoryPackSerializer.Serialize(output, rowsOther);
    }

    [Benchmark, BenchmarkCategory("write 200 records")]
    public void WriteRowsMessagePack()
    {
        output.ResetWrittenCount();
        MessagePackSerializer.Serialize(output, rowsOther);
    }

    [Benchmark, BenchmarkCategory("read 200 records")]
    public Table ReadRows()
    {
        tableMessage.loadState(tableStart);
        Table record = Table.create();
        record.load(tableMessage);
        return record;
    }

    /// <summary>
    /// Decodes into a new list with new rows on each call, just as ReadRows creates a new Table.
    /// </summary>
    [Benchmark(Baseline = true), BenchmarkCategory("read 200 records")]
    public List<RowOther>? ReadRowsMemoryPack() => MemoryPackSerializer.Deserialize<List<RowOther>>(rowsMemoryPack);

    [Benchmark, BenchmarkCategory("read 200 records")]
    public List<RowOther> ReadRowsMessagePack() => MessagePackSerializer.Deserialize<List<RowOther>>(rowsMessagePack);
}
