/*
 * Holds the wire format of records to exact bytes. Forms pairs sample records with their hex text;
 * one test writes, reads and rewrites each pair, and another cuts the bytes at each length. The
 * remaining tests cover failed, random and deeply nested input, and cloning.
 */
using lumo.math;
using lumo.pyxo;
using static SampleRecords;

namespace Game.Tests.pyxo;

public class RecordTests
{
    /// <summary>
    /// The spaces in the hex text are for the reader and are removed before use. In the first form,
    /// code is 3 and not 0, so the record ends there and flag is not written, although it is set.
    /// </summary>
    public static TheoryData<Packable, string> Forms => new()
    {
        { new P_XX_Sample_Ack { complain = 1, code = 3, flag = true }, "01000000 0300" },
        {
            new P_XX_Sample_Ack
            {
                // The flag brings in whenFlag as 05000000, and a kind other than NONE brings in
                // unlessNone as FFFF. HT_COUNT is written as FF. This handle takes 12 bytes,
                // whereas the forms below with a negative one take 4.
                flag = true, kind = SAMPLE_KIND.OTHER_NUMBER, place = new VInt2 { x = 1 }, unitType = ProtoC.UNIT_TYPE.HT_COUNT,
                @event = "abc", message = "\u4E2D", body = new() { number = 9 }, whenFlag = 5, unlessNone = -1, handle = new Handle(3, 7),
            },
            "00000000 0000 01 03 0000000001000000 0000000000000000 FF 61626300 E4B8AD00 09000000 05000000 FFFF 030000000700000000000000"
        },
        {
            new P_XX_Sample_Ack { kind = SAMPLE_KIND.PART, body = new() { part = new Part { value = 8 } }, handle = Handle.INVALID },
            "00000000 0000 00 01 0000000000000000 0000000000000000 00 00 00 08 0000 FFFFFFFF"
        },
        { new P_XX_Sample_Ack { handle = new Handle(-2, -2) }, "00000000 0000 00 00 0000000000000000 0000000000000000 00 00 00 FEFFFFFF" },
        { new DerivedPart { value = 1, more = 2 }, "01 02" },
        { new ByHand { value = 7 }, "07" },
        { new Containers(), "00 00 00 00 0000 00 0000 00 00 00 00 0000" },
        {
            new Containers
            {
                // Lists have a count of one byte, while PyxoArray and TinyBinary have one of two.
                // A pool marks each slot: 02 is the count, 01 08 a part and 00 the empty slot.
                numbers = [1, 2], flags = [true, false], texts = ["a", ""], linked = new([1, 2]), array = [1, 2],
                parts = [new Part { value = 4 }], partArray = [new Part { value = 5 }], values = [new ValuePart { weight = 6, index = 7 }],
                partList = new() { }, pool = PoolOf(new Part { value = 8 }, null), wrapped = new([new Part { value = 9 }]),
                blob = new TinyBinary { m_buff = [10, 11, 12] },
            },
            "02 01000000 02000000 02 01 00 02 6100 00 02 0100 0200 0200 01000000 02000000 01 04 0100 05 01 0607 00 02 01 08 00 01 09 0300 0A0B0C"
        },
    };

    [Theory]
    [MemberData(nameof(Forms))]
    public void Records_are_written_as_the_expected_bytes_and_read_back(Packable record, string expected)
    {
        var message = new Message();
        record.dump(message.ID(1));
        Assert.Equal(expected.Replace(" ", ""), Convert.ToHexString(message.copyData().AsSpan(Types.NETWORK_MSG_HEADER)));

        // A fresh object of the same type, so that nothing but load can have filled it.
        var copy = (Packable)Activator.CreateInstance(record.GetType())!;
        copy.load(message);
        Assert.Equal(0, message.getRemainingRData());

        // Records are compared through their bytes: if load lost or mixed up a field that is
        // written, the second dump would differ.
        copy.dump(message.ID(1));
        Assert.Equal(expected.Replace(" ", ""), Convert.ToHexString(message.copyData().AsSpan(Types.NETWORK_MSG_HEADER)));
    }

    /// <summary>Every truncation must throw, without reading past the end.</summary>
    [Theory]
    [MemberData(nameof(Forms))]
    public void Truncated_records_throw(Packable record, string expected)
    {
        byte[] whole = Convert.FromHexString(expected.Replace(" ", ""));
        for (int length = 0; length < whole.Length; length++)
        {
            // The expected bytes have no message header, and neither does this stream, so they can
            // be written as they are.
            var stream = new StreamMessage(1);
            stream.writeData(whole, 0, length);
            var copy = (Packable)Activator.CreateInstance(record.GetType())!;
            Assert.Throws<OutOfBoundException>(() => copy.load(stream));
            Assert.InRange(stream.readPos, 0, length);
        }
    }

    [Fact]
    public void Fields_read_before_a_failure_are_kept()
    {
        // The first four bytes give complain the value 5. One byte is left where code needs two,
        // so code keeps its 77 and the position stays at 4. Whoever catches the exception holds a
        // partly loaded record.
        var stream = new StreamMessage(1);
        stream.writeData([5, 0, 0, 0, 1]);
        var record = new P_XX_Sample_Ack { code = 77 };
        Assert.Throws<OutOfBoundException>(() => record.load(stream));
        Assert.Equal((5, 77, 4), (record.complain, record.code, stream.readPos));
    }

    /// <summary>Reading either succeeds or throws the codec's own exception.</summary>
    [Fact]
    public void Random_bytes_cause_no_error_but_the_bounds_exception()
    {
        // The fixed seed makes a failure repeatable.
        var random = new Random(1);
        var bytes = new byte[4096];
        for (int round = 0; round < 2000; round++)
        {
            random.NextBytes(bytes);
            foreach (Packable record in new Packable[] { new P_XX_Sample_Ack(), new Containers(), new Tree() })
            {
                var stream = new StreamMessage(1 + round % 2);
                stream.writeData(bytes);
                Exception? failure = Record.Exception(() => record.load(stream));
                Assert.True(failure is null or OutOfBoundException, failure?.ToString());
            }
        }
    }

    [Fact]
    public void Unbounded_nesting_is_rejected()
    {
        var stream = new StreamMessage(1);
        // Each 01 announces one branch, whose own count is the next 01, so the tree would nest
        // millions of levels deep. Load must throw early, because a stack overflow can't be caught
        // and would end the whole test run.
        stream.writeData(Enumerable.Repeat((byte)1, 10_000_000).ToArray());
        Assert.Throws<OutOfBoundException>(() => new Tree().load(stream));
    }

    [Fact]
    public void A_clone_shares_no_objects_with_its_source()
    {
        // 300 parts are more than a count of one byte can express, so the clone must also cope
        // with longer lists. The values start over at 0 after 255.
        var source = new Containers { parts = [.. Enumerable.Range(0, 300).Select(i => new Part { value = (byte)i })] };
        Containers clone = ProtoC.ProtoTypeClone(source);
        Assert.Equal(source.parts.Select(part => part.value), clone.parts.Select(part => part.value));
        Assert.NotSame(source.parts[0], clone.parts[0]);
    }

    /// <summary>
    /// A null part leaves an empty slot that still counts, as the filled form above needs.
    /// </summary>
    private static Pool<Part> PoolOf(params Part?[] parts)
    {
        var pool = new Pool<Part>();
        for (int i = 0; i < parts.Length; i++)
            pool[i] = parts[i];
        return pool;
    }
}
