/*
 * Checks that RingMemoryStream returns bytes in the order written, across the end of its buffer
 * and between two threads. Writes and reads are all or nothing: a block that does not fit throws,
 * and a read of more than is stored returns 0. Callers therefore compare Capacity and Length
 * first, as the random and the threaded test do.
 */
using brav.utils;

namespace Game.Tests.core.collection;

public class RingMemoryStreamTests
{
    [Fact]
    public void Bytes_are_read_back_in_order_across_the_end_of_the_buffer()
    {
        var ring = new RingMemoryStream(16);
        var random = new Random(1);
        // Both counters overflow from 255 to 0 in step, so the comparison holds however many bytes
        // pass.
        byte written = 0;
        byte read = 0;
        for (int i = 0; i < 1000; i++)
        {
            // The upper bound of Next is exclusive, so the added 1 lets a block fill the ring
            // exactly. Empty blocks occur too.
            byte[] block = new byte[random.Next((int)(ring.Capacity - ring.Length) + 1)];
            foreach (ref byte value in block.AsSpan())
                value = written++;
            ring.Write(block, 0, block.Length);

            byte[] taken = new byte[random.Next((int)ring.Length + 1)];
            // Pick copies without removing, so the Read that follows must give the same bytes.
            Assert.Equal(taken.Length, ring.Pick(taken, 0, taken.Length));
            byte[] again = new byte[taken.Length];
            Assert.Equal(again.Length, ring.Read(again, 0, again.Length));
            Assert.Equal(taken, again);
            Assert.All(taken, value => Assert.Equal(read++, value));
        }
    }

    [Fact]
    public void Blocks_are_written_and_read_completely_or_not_at_all()
    {
        var ring = new RingMemoryStream(8);
        ring.Write(new byte[8], 0, 8);
        Assert.Equal("buffer 缓存空间不够", Assert.Throws<ArgumentException>(() => ring.Write(new byte[1], 0, 1)).Message);
        Assert.Equal(8, ring.Length);
        // Nine bytes are asked for and eight are stored, so nothing is copied or removed.
        Assert.Equal(0, ring.Read(new byte[9], 0, 9));
        Assert.Equal(8, ring.Length);
    }

    [Fact]
    public void Bad_arguments_change_nothing()
    {
        var ring = new RingMemoryStream(8);
        // The offset is bad as well, so this also fixes that null is reported first.
        Assert.Throws<ArgumentNullException>("buffer", () => ring.Write(null!, -1, 0));
        Assert.Throws<ArgumentOutOfRangeException>(() => ring.Write(new byte[1], -1, 1));
        // The offset alone is valid, but offset and count together pass the end of the array.
        Assert.Throws<ArgumentException>(() => ring.Write(new byte[1], 1, 1));
        Assert.Throws<ArgumentOutOfRangeException>("capacity", () => new RingMemoryStream(-1));
        Assert.Throws<ArgumentOutOfRangeException>("maxCapacity", () => new RingMemoryStream(8, true, 4));
        Assert.Equal(0, ring.Length);
    }

    [Fact]
    public async Task One_thread_writes_while_another_reads()
    {
        const int TOTAL = 1 << 20;
        var ring = new RingMemoryStream(1024);
        Task writing = Task.Run(() =>
        {
            byte[] block = new byte[100];
            // Whole blocks of 100 pass the total slightly, to 1,048,600 bytes. The reader may
            // leave the last 24 in the ring, which has room for them.
            for (int sent = 0; sent < TOTAL; sent += block.Length)
            {
                for (int i = 0; i < block.Length; i++)
                    block[i] = (byte)((sent + i) * 31);
                // Write throws when space is short, so the writer waits until a whole block fits.
                // Only the reader can change that, by taking bytes out.
                SpinWait.SpinUntil(() => ring.Capacity - ring.Length >= block.Length);
                ring.Write(block, 0, block.Length);
            }
        });

        byte[] buffer = new byte[1024];
        for (int received = 0; received < TOTAL;)
        {
            // Asks for no more than is stored, since a larger request would return 0. An empty
            // ring gives a count of 0, and the loop tries again.
            int count = ring.Read(buffer, 0, (int)ring.Length);
            for (int i = 0; i < count; i++)
                Assert.Equal((byte)((received + i) * 31), buffer[i]);
            received += count;
        }

        await writing;
    }
}
