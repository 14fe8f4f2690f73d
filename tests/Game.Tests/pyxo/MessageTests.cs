/*
 * Tests the message buffer at its limits: header, bounds, strings and list counts. A message
 * starts with two bytes of size and two of ID, and calling ID again starts it anew, which lets one
 * test use the same message several times.
 */
using lumo.pyxo;

namespace Game.Tests.pyxo;

public class MessageTests
{
    private readonly Message message = new();

    [Fact]
    public void A_message_has_a_header_and_can_be_read_in_place()
    {
        message.ID(7).pack(1);
        message.refreshHead();
        // The strange bytes around the frame show that reset respects the offset 2 and the length
        // 8.
        byte[] buffer = [9, 9, .. message.copyData(), 8];
        Assert.Equal("0800070001000000", Convert.ToHexString(buffer.AsSpan(2, 8)));

        var view = new Message();
        view.reset(buffer, 2, 8);
        int value = 0;
        view.unpack(ref value);
        Assert.Equal((7, 8, 1, 0), (view.ID(), view.getSize(), value, view.getRemainingRData()));
    }

    [Fact]
    public void Access_beyond_the_bounds_throws_without_moving_the_position()
    {
        // The header and this data make 65,533 bytes. Four more are refused, but two still fit and
        // give exactly 65,535, which also proves that the failed write took no room.
        message.ID(7).writeData(new byte[65_529]);
        Assert.Equal("[ID:7] Message::WriteData > NETWORK_BUF_SIZE", Assert.Throws<OutOfBoundException>(() => message.pack(1)).Message);
        message.pack((ushort)1);
        Assert.Equal(65_535, message.getSize());

        message.ID(7).writeData([1, 2, 3]);
        int value = 0;
        Assert.Equal("[ID:7] Message::ReadData(4) + readIndex(4) > getSize(7) packetLength:1", Assert.Throws<OutOfBoundException>(() => message.unpack(ref value)).Message);
        string? text = null;
        Assert.Equal("Message ReadString Error:no string find1", Assert.Throws<OutOfBoundException>(() => message.unpack(ref text)).Message);
        // Succeeds because both failed reads left the position at 4, right behind the header. It
        // then stands at 7, the end.
        message.readData(3, out _);
        byte last = 0;
        Assert.Equal("[ID:7] Message::ReadData(1) + readIndex(7) - readBase(0) > getSize(7) packetLength:1", Assert.Throws<OutOfBoundException>(() => message.unpack(ref last)).Message);

        // A header that claims more bytes than the buffer holds.
        message.reset([100, 0, 7, 0, 1], 0, 5);
        // The claimed size of 100 would allow this read, so the length of the buffer has to stop
        // it.
        Assert.Equal("[ID:7] Message::ReadData(4) + readIndex(4) > NETWORK_BUF_SIZE packetLength:1", Assert.Throws<OutOfBoundException>(() => message.unpack(ref value)).Message);
    }

    /// <summary>
    /// The low byte of U+0100 is zero, which ends the text, so the b after it is not written. The
    /// byte 01 packed next must follow that zero directly.
    /// </summary>
    [Theory]
    [InlineData("", "00")]
    [InlineData("abc", "61626300")]
    [InlineData("\u00E9", "E900")]
    [InlineData("a\u0100b", "6100")]
    public void Writes_the_low_byte_of_each_character(string text, string expected)
    {
        message.ID(1).pack(text);
        message.pack((byte)1);
        Assert.Equal(expected + "01", Convert.ToHexString(message.copyData().AsSpan(4)));
    }

    [Fact]
    public void A_list_too_long_for_its_count_field_is_rejected()
    {
        // The count takes one byte, so 256 elements don't fit and 255 do.
        Assert.Throws<OutOfBoundException>(() => message.ID(1).pack(new List<byte>(new byte[256])));
        message.ID(1).pack(new List<byte>(new byte[255]));
        Assert.Equal(4 + 1 + 255, message.getSize());
    }

    [Theory]
    [InlineData("")]
    [InlineData("a\u00E9\u4E2D\U0001F600")]
    public void Converts_utf8(string text)
    {
        var bytes = new byte[32];
        int written = Message.string_dump(bytes, 2, 32, text.ToCharArray(), text.Length);
        // The longer text takes 1 + 2 + 3 + 4 bytes and a final zero, 11 in all. An empty text
        // returns -1, yet loading it consumes the one zero byte that is there.
        Assert.Equal(text == "" ? -1 : System.Text.Encoding.UTF8.GetByteCount(text) + 1, written);
        Assert.Equal(Math.Max(written, 1), Message.string_load(bytes, 2, 32, out int units));
        Assert.Equal(text, new string(Message.utf16_buffer, 0, units));
        // C3 opens a sequence of two bytes, and the second is missing.
        Assert.Equal(-1, Message.string_load([0xC3], 0, 1, out _));
    }
}
