/*
 * Tests the growing stream in its three uses: record files, data sent in chunks, and plain packing
 * beyond the size of a message. RecordingSession takes the place of a connection, so that the
 * chunks can be examined and put together again.
 */
using lumo.pyxo;
using static SampleRecords;

namespace Game.Tests.pyxo;

public class StreamMessageTests
{
    [Fact]
    public void Saves_and_loads_record_files()
    {
        var file = new MemoryStream();
        var stream = new StreamMessage();
        stream.writeData([1, 2, 3]);
        stream.save(file, 6);
        // Nine zero bytes come first, then the size 7 in four bytes, the size again in two, the ID
        // 6 and the data. The size counts the four bytes of the second size and the ID along with
        // the three of data.
        Assert.Equal("000000000000000000 07000000 0700 0600 010203".Replace(" ", ""), Convert.ToHexString(file.ToArray()));

        stream.reset();
        stream.writeData(new byte[70_000]);
        stream.save(file, 6);
        byte[] whole = file.ToArray();
        // The size is 70,004, or 0x11174. The field of four bytes holds it whole, while the one of
        // two keeps just 0x1174, so a long record depends on the first.
        Assert.Equal("7411010074110600", Convert.ToHexString(whole.AsSpan(20 + 9, 8)));

        List<Part> records = [];
        stream.load(new MemoryStream(whole), records);
        stream.load(whole, records);
        // Both overloads append to the list. A Part takes one byte of its record, and the rest is
        // passed over.
        Assert.Equal([1, 0, 1, 0], records.Select(record => (int)record.value));

        byte[] cut = whole[..^1];
        records.Clear();
        stream.load(new MemoryStream(cut), records);
        // From a stream, the complete first record is kept and the cut one is dropped. The
        // overload for arrays throws instead.
        Assert.Single(records);
        Assert.ThrowsAny<ArgumentException>(() => stream.load(cut, records));
    }

    /// <summary>The size in a file's header can't be trusted.</summary>
    [Theory]
    [InlineData(int.MaxValue)]
    [InlineData(-5)]
    public void A_header_with_a_false_size_loads_nothing(int size)
    {
        var bytes = new byte[30];
        // The size field starts behind the nine leading bytes. One value goes far beyond the 30
        // bytes, and the other is negative.
        BitConverter.TryWriteBytes(bytes.AsSpan(9), size);
        List<Part> records = [];
        var stream = new StreamMessage();
        stream.load(new MemoryStream(bytes), records);
        Assert.Empty(records);
        Assert.ThrowsAny<ArgumentException>(() => stream.load(bytes, records));
    }

    [Fact]
    public void Data_is_sent_in_chunks_that_end_with_the_same_suffix()
    {
        var session = new RecordingSession();
        var stream = new StreamMessage();
        stream.writeData(Enumerable.Range(0, 12_000).Select(i => (byte)i).ToArray());
        Assert.True(stream.sendData(session, 9, 5120, BitConverterEx.GetBytes(77L)));
        // The suffix of 8 bytes counts towards the limit of 5120, which leaves 5112 for data. Two
        // such chunks carry 10,224 bytes and the third the other 1,776. The 14 is the suffix and 6
        // more bytes in each message.
        Assert.Equal([5112 + 14, 5112 + 14, 1776 + 14], session.Sent.Select(message => message.Length));

        Assert.All(session.Sent, sent => Assert.Equal(77, BitConverter.ToInt64(sent, sent.Length - 8)));

        session.Sent.Clear();
        Assert.True(stream.sendData(session, 9, 5120));
        var joined = new StreamMessage();
        var received = new Message();
        foreach (byte[] sent in session.Sent)
        {
            received.reset(sent, 0, sent.Length);
            joined.addData(received);
        }
        Assert.True(joined.equals(stream));

        session.Refuses = true;
        Assert.False(stream.sendData(session, 9, 5120));
    }

    [Fact]
    public void Grows_and_keeps_its_content()
    {
        var stream = new StreamMessage();
        for (int i = 0; i < 100_000; i++)
            stream.pack((byte)i);
        // 131,072 is 2 to the power of 17, the first power of two that holds 100,000 bytes.
        Assert.Equal((100_000, 131_072), (stream.getSize(), stream.getCacheData(out _).Length));
        // Leaves three bytes, one too few for an int. The failed read must not move the position.
        stream.readPos = 99_997;
        Assert.Equal("Message::readData:4 > size:3", Assert.Throws<OutOfBoundException>(() => { int value = 0; stream.unpack(ref value); }).Message);
        Assert.Equal(99_997, stream.readPos);
    }

    /// <summary>
    /// Keeps the bytes of each message in the order of sending. When it refuses, it keeps nothing
    /// and returns false, which sendData must pass on.
    /// </summary>
    private sealed class RecordingSession : Session
    {
        public readonly List<byte[]> Sent = [];
        public bool Refuses;

        public override bool sendMessage(Message message)
        {
            if (!Refuses)
                Sent.Add(message.copyData());
            return !Refuses;
        }
    }
}
