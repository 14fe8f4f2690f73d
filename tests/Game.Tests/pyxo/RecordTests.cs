namespace Game.Tests.pyxo;

public class RecordTests
{
    [Fact]
    public void ReadsBackWhatItWrote()
    {
        var sent = new P_XX_Everything_Ack
        {
            id = 7, kind = UNION_KIND.SECOND, name = "abc", numbers = [1, 2], parts = [new Part { value = 5 }], body = new() { second = new Part { value = 6 } },
        };
        var message = new lumo.pyxo.Message();
        sent.dump(message.ID(XX_EVERYTHING_ACK));
        var read = P_XX_Everything_Ack.create();
        read.load(message);

        Assert.Equal(7, read.id);
        Assert.Equal("abc", read.name);
        Assert.Equal([1, 2], read.numbers);
        Assert.Equal(5, read.parts[0].value);
        Assert.Equal(6, read.body.second.value);
        Assert.Equal(0, message.getRemainingRData());
    }
}
