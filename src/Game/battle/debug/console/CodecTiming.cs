/*
 * Packs the battle repeatedly into one pooled message, then spends the final pack's size on
 * byte-wise packs, a bulk write and array stores. The steps build on each other: the size must be
 * read before the next reset, and the array made for the bulk write serves the call tests too.
 */
using System.Diagnostics;
using System.Text;

namespace brav.vrk.battle.logic;

/// <summary>Times the serialization of a battle, and compares it with simpler ways of writing the same number of bytes.</summary>
internal static class CodecTiming
{
    public const int MAX_COUNT = 100;

    private const int TIMES_PER_LINE = 10;

    /// <summary>Returns the report; its times are in milliseconds.</summary>
    public static string measure(Battle battle, int count)
    {
        using var _ = Pooled.take(out StreamMessage message);
        var report = new StringBuilder();
        for (var i = 1; i <= count; i++)
        {
            // Without the reset the packs would pile up, and the size read below would cover them
            // all.
            message.reset();
            report.Append($"{time(() => message.pack(battle))} {(i % TIMES_PER_LINE == 0 ? "\n" : "")}");
        }

        var (size, bytes) = (message.getSize(), Array.Empty<byte>());
        report.Append($"pack size:{size}\n");
        message.reset();
        report.Append($"test pack {size} bytes cost:{timeEach(size, _ => message.pack((byte)0))}\n");
        message.reset();
        // The holes run from left to right, so the array exists before it is written.
        report.Append($"test write {size} bytes cost:{time(() => bytes = new byte[size])} + {time(() => message.writeData(bytes))}\n");

        // Both are typed as A, so setDataEx on the second goes through virtual dispatch.
        A direct = new(), derived = new B();
        report.Append($"virtual func test :{timeEach(size, i => direct.setData(bytes, i))} / {timeEach(size, i => derived.setDataEx(bytes, i))}");
        return report.Append($" empty:{timeEach(size, static _ => { })} / {timeEach(size, static _ => { })}\n").ToString();
    }

    private static string time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return $"{Stopwatch.GetElapsedTime(start).TotalMilliseconds:0.000}";
    }

    /// <summary>
    /// The clock is read once around the whole loop, not per call.
    /// </summary>
    private static string timeEach(int count, Action<int> work) => time(() =>
    {
        for (var i = 0; i < count; i++)
            work(i);
    });

    private class A
    {
        public void setData(byte[] bytes, int index) => bytes[index] = 0;

        public virtual void setDataEx(byte[] bytes, int index) => bytes[index] = 0;
    }

    private sealed class B : A
    {
        public override void setDataEx(byte[] bytes, int index) => bytes[index] = 1;
    }
}
