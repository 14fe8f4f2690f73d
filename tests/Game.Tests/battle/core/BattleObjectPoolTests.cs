/*
 * Checks the slot and serial bookkeeping of BattleObjectPool with a minimal object and pool. A
 * handle pairs a slot index with a serial that grows with every spawn, so an old handle stops
 * matching once its slot is reused. Freed slots and released objects are reused separately: slots
 * by position, objects by their class. ThingPool supplies the hooks that connect Thing to the
 * pool.
 */
using brav.vrk.battle.core;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.battle.core;

public class BattleObjectPoolTests : GameFixture
{
    private readonly ThingPool m_pool = new(new Battle("sample"));

    [Fact]
    public void A_handle_is_valid_only_while_its_object_is_in_its_slot()
    {
        Thing[] things = spawn(5);
        Assert.Equal(Enumerable.Range(0, 5).Select(i => new Handle(i, i)), things.Select(thing => thing.handle));

        m_pool.release(things[3]);
        Assert.Null(m_pool.findActiveObject(new Handle(3, 3)));
        // Slot 3 is filled again, but with serial 5, as the first five spawns used 0 to 4.
        Thing next = m_pool.spawnObject(1);
        Assert.Equal(new Handle(3, 5), next.handle);
        Assert.Null(m_pool.findActiveObject(new Handle(3, 3)));
        Assert.Same(next, m_pool.findActiveObject(new Handle(3, 5)));

        // A new serial makes the old handle stale while the object stays in its slot.
        m_pool.changeSerial(next);
        Assert.Null(m_pool.findActiveObject(new Handle(3, 5)));
        Assert.Same(next, m_pool.findActiveObject(new Handle(3, 6)));
        Assert.Equal((5, 7ul), (m_pool.Count, m_pool.currentSerial));
        Assert.Null(m_pool.findActiveObject(Handle.INVALID));
        Assert.Null(m_pool.findActiveObject(new Handle(5, 5)));

        m_pool.Clear();
        // Clearing frees the slots but does not restart the serials, so handles from before stay
        // invalid.
        Assert.Equal(new Handle(0, 7), m_pool.spawnObject(0).handle);
    }

    [Fact]
    public void Released_objects_are_reused_by_class_in_order_of_release()
    {
        Thing[] things = [m_pool.spawnObject(1), m_pool.spawnObject(1), m_pool.spawnObject(2)];
        m_pool.release(things[1]);
        m_pool.release(things[0]);

        // An object of kind 2 must not come from the two released ones of kind 1.
        Assert.DoesNotContain(m_pool.spawnObject(2), things);
        Assert.Same(things[1], m_pool.spawnObject(1));
        Assert.Same(things[0], m_pool.spawnObject(1));
        Assert.DoesNotContain(m_pool.spawnObject(1), things);
    }

    [Fact]
    public void Iteration_visits_objects_added_ahead_of_it_and_skips_released_ones()
    {
        Thing[] things = spawn(128);
        var met = new List<int>();
        foreach (Thing thing in m_pool)
        {
            met.Add(thing.handle.handle);
            if (thing != things[2])
                continue;
            // The loop stands at slot 2. Slot 1 is refilled behind it and is not met again, while
            // slots 3, 4 and 128 are filled ahead of it and are met, which gives 0 to 128 once
            // each.
            m_pool.release(things[1]);
            m_pool.release(things[3]);
            m_pool.spawnObject(0); // slot 1
            m_pool.release(things[4]);
            m_pool.spawnObject(0); // slot 3
            m_pool.spawnObject(0); // slot 4
            m_pool.spawnObject(0); // a new slot at the end
        }
        Assert.Equal(Enumerable.Range(0, 129), met);

        met.Clear();
        m_pool.forEach(thing =>
        {
            met.Add(thing.handle.handle);
            // Returning false ends the walk, here after the third object.
            return met.Count < 3;
        });
        Assert.Equal([0, 1, 2], met);
    }

    [Fact]
    public void A_save_keeps_slots_and_serials()
    {
        Thing[] things = spawn(300);
        m_pool.release(things[7]);
        m_pool.release(things[299]);
        var save = new StreamMessage();
        m_pool.dump(save);

        var copy = new ThingPool(new Battle("copy"));
        // Gives the copy content of its own that the load has to replace.
        copy.spawnObject(0);
        copy.load(save);

        // Count includes freed slots: two of the 300 are empty, yet it stays 300.
        Assert.Equal((300, 300ul), (copy.Count, copy.currentSerial));
        Assert.Null(copy.getObject(7));
        Assert.Equal(things[298].handle, copy.findActiveObject(things[298].handle)!.handle);
        Assert.Equal(new Handle(7, 300), copy.spawnObject(0).handle);
    }

    private Thing[] spawn(int count) => [.. Enumerable.Range(0, count).Select(_ => m_pool.spawnObject(0))];

    private sealed class Thing : Packable
    {
        public byte kind;
        public Handle handle;

        public void dump(Message message) => message.pack(handle);

        public void load(Message message) => message.unpack(ref handle);
    }

    private sealed class ThingPool(Battle owner) : BattleObjectPool<Thing, byte>(owner)
    {
        protected override Thing createObjectByHandle(byte kind, Handle handle) => new() { kind = kind, handle = handle };

        protected override void resetObjectHandle(Thing thing, Handle handle) => thing.handle = handle;

        protected override Handle getObjectHandle(Thing thing) => thing.handle;

        /// <summary>
        /// The spawn parameter is itself the class, so an object is reused only for the kind it was
        /// created with.
        /// </summary>
        protected override byte getClassTypeByParam(byte kind) => kind;

        protected override byte getClassTypeByObject(Thing thing) => thing.kind;
    }
}
