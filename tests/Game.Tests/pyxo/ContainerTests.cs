/*
 * Pins down how the containers and type helpers behave: the slots of a pool, the byte order of a
 * map, the choice of a create function and readable class names. The pool cases start from the
 * same four slots, apply one change and compare all slots as text.
 */
using lumo.pyxo;

namespace Game.Tests.pyxo;

public class ContainerTests
{
    /// <summary>
    /// Assigns by index instead of calling Add, so a null stays as an empty slot between the
    /// others.
    /// </summary>
    private static Pool<string> PoolOf(params string?[] items)
    {
        var pool = new Pool<string>();
        for (int i = 0; i < items.Length; i++)
            pool[i] = items[i];
        return pool;
    }

    /// <summary>
    /// The start is "a b - c". Inserting at 1 pushes b into the hole at 2 and leaves c in place,
    /// while inserting at 3 fills the hole before it. Add puts y into slot 3, not into the earlier
    /// hole.
    /// </summary>
    public static TheoryData<Action<Pool<string>>, string> Changes => new()
    {
        { pool => pool.InsertAt(1, "x"), "a x b c" },
        { pool => pool.InsertAt(3, "x"), "a b x c" },
        { pool => pool.InsertAt(-1, "x"), "x a b c" },
        { pool => pool.InsertAt(4, "x"), "a b - c x" },
        { pool => pool.RemoveAt(0), "b - c" },
        { pool => pool.Remove("b"), "a - c" },
        { pool => pool.Remove("z"), "a b - c" },
        { pool => { pool[3] = null; pool.Add("y"); }, "a b - y" },
        { pool => pool[25] = "x", "a b - c" + string.Concat(Enumerable.Repeat(" -", 21)) + " x" },
        { pool => pool.Clear(), "" },
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void Pools_keep_their_slots(Action<Pool<string>> change, string expected)
    {
        Pool<string> pool = PoolOf("a", "b", null, "c");
        change(pool);
        Assert.Equal(expected, string.Join(" ", Enumerable.Range(0, pool.Count).Select(i => pool[i] ?? "-")));
        // Reading far past the end gives null instead of throwing, even from a cleared pool.
        Assert.Null(pool[1000]);
    }

    [Fact]
    public void Maps_are_written_value_first()
    {
        // The four header bytes are skipped. What follows is the count 01, the value 0200 with its
        // low byte first, and the key 01.
        var map = new DICTIONARY<BYTE, WORD>(new() { [1] = 2 });
        var message = new Message();
        map.dump(message.ID(1));
        Assert.Equal("01020001", Convert.ToHexString(message.copyData().AsSpan(4)));
        DICTIONARY<BYTE, WORD> copy = default;
        copy.load(message);
        Assert.Equal(2, (int)copy.m_value![1]);
    }

    [Fact]
    public void The_factory_uses_the_create_function_of_a_type_or_else_its_constructor()
    {
        // Part offers createList, which is used for its list. Handle yields its default value.
        Assert.Empty(SpaceShip<List<SampleRecords.Part>>.create());
        Assert.Equal(nameof(SampleRecords.Part.createList), SpaceShip<List<SampleRecords.Part>>.create.Method!.Name);
        Assert.Equal(default, SpaceShip<Handle>.create());
        Assert.IsType<ProtoC.P_CS_LoginToken_Req>(SpaceShipX.create("ProtoC+P_CS_LoginToken_Req"));
    }

    [Theory]
    [InlineData("ProtoC+Item", "ProtoC.Item")]
    [InlineData("System.Collections.Generic.List`1[[ProtoC+Item, Game, Version=1.0.0.0]]", "System.Collections.Generic.List<ProtoC.Item>")]
    public void Names_are_readable(string fullName, string expected) => Assert.Equal(expected, sss.getClassName(fullName));
}
