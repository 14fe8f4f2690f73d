namespace brav.vrk.battle.logic.debug;

/// <summary>Exercises the codec on a large stream.</summary>
public static class StreamMessageTest
{
    private const int STREAM_SIZE = 1 << 20;

    /// <summary>Packs a battle until the stream holds a megabyte, and reads it all back.</summary>
    /// <returns>How many battles were read.</returns>
    public static int test(Battle battle)
    {
        using var _ = Pooled.take(out StreamMessage stream);
        stream.reset();
        while (stream.getRemainingRData() < STREAM_SIZE)
            stream.pack(battle);

        var count = 0;
        for (; stream.getRemainingRData() > 0; count++)
            stream.read<Battle>();
        return count;
    }
}
