using brav.vrk.common.etc;
using brav.vrk.item;
using lumo.pyxo;
using static ProtoC;

/// <summary>Overwrites some bytes of real records with absurd values, as a modified client could.</summary>
public static class Tampering
{
    private static readonly int[] ABSURD = [-1, 0, 1, 7, 99, 255, 1000, short.MaxValue, int.MaxValue, int.MinValue];

    /// <param name="start">The bytes before this stay.</param>
    public static void alter(byte[] bytes, Random random, int start = 0)
    {
        Span<byte> absurd = BitConverter.GetBytes(ABSURD[random.Next(ABSURD.Length)]);
        int size = 1 << random.Next(3);
        absurd[..size].CopyTo(bytes.AsSpan(random.Next(start, bytes.Length - size)));
    }

    /// <summary>Makes an item of a random kind and alters it.</summary>
    public static Item createItem(Battle battle, Random random)
    {
        uint[] kinds = [.. ItemReader.getInstance().getAllItem().Keys];
        while (true)
        {
            uint kind = kinds[random.Next(kinds.Length)];
            if (ItemManager.createItem((int)kind, RandomCharacter.createGenerator(battle, random.Next())) is not { } item)
                continue;
            byte[] bytes = LockstepBattles.write(item.dump);
            alter(bytes, random);
            if (tryRead(bytes) is { } altered)
                return altered;
        }
    }

    /// <summary>Returns null if the bytes aren't an item any more.</summary>
    private static Item? tryRead(byte[] bytes)
    {
        try
        {
            return LockstepBattles.read<Item>(bytes);
        }
        catch (OutOfBoundException)
        {
            return null;
        }
    }
}
