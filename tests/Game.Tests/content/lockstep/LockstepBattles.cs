using brav.core;
using brav.vrk.battle.core;
using brav.vrk.battle.logic.record;
using lumo.pyxo;
using static ProtoC;

/// <summary>Ways to look at a battle for the lockstep tests.</summary>
public static class LockstepBattles
{
    public static List<BattleUnit> units(this Battle battle)
    {
        List<BattleUnit> units = [];
        battle.unitPool.forEach((BattleUnit unit) => units.Add(unit));
        return units;
    }

    /// <summary>Draws the unit type first, so that a single altar is picked as often as all monsters together.</summary>
    public static BattleUnit pickUnit(this Battle battle, Random random)
    {
        BattleUnit[][] groups = [.. battle.units().GroupBy(unit => unit.type, (_, units) => units.ToArray())];
        BattleUnit[] group = groups[random.Next(groups.Length)];
        return group[random.Next(group.Length)];
    }

    public static byte[] write(Action<Message> dump)
    {
        var message = new StreamMessage();
        dump(message);
        return message.getCacheData(out int start).AsSpan(start, message.getSize()).ToArray();
    }

    public static T read<T>(byte[] bytes) where T : Packable, new()
    {
        var message = new StreamMessage();
        message.writeData(bytes);
        return message.read<T>();
    }

    /// <summary>Writes what a save holds, and the attributes that a load rebuilds.</summary>
    public static byte[] writeState(this Battle battle) => write(message =>
    {
        foreach (Packable record in battle.controls.ToArray().OfType<Packable>().Where(record => !isPool(record)))
            record.dump(message);
        battle.tail.dump(message);
        foreach (BattleUnit unit in battle.unitPool)
        {
            unit.dump(message);
            unit.attribute?.baseAttribute.dump(message);
        }
        foreach (BattleAction action in battle.actionPool)
            action.dump(message);
        message.pack(battle.unitPool.currentSerial + battle.actionPool.currentSerial + battle.skillPool.currentSerial);
    });

    /// <summary>Kept apart from the rest, because a skill's record also holds the state of its presentation templates.</summary>
    public static byte[] writeSkills(this Battle battle) => write(message => battle.skillPool.forEach((Skill skill) => skill.dump(message)));

    /// <summary>Lists all that <see cref="writeState"/> and <see cref="writeSkills"/> write.</summary>
    public static StateListing describeState(this Battle battle)
    {
        var listing = StateListing.of(battle);
        foreach (BattleUnit unit in battle.unitPool)
        {
            listing.add($"{StateListing.nameOf(unit)} base attributes", unit.attribute?.baseAttribute);
            addTails(listing, StateListing.nameOf(unit), unit);
        }
        addTails(listing, "battle", battle);
        return listing;
    }

    private static bool isPool(Packable record) => record is UnitPool or ActionPool or SkillPool;

    private static void addTails(StateListing listing, string name, ControlOwner owner)
    {
        foreach (ISaveTail tail in ((object?[])[.. owner.controls, owner]).OfType<ISaveTail>())
            listing.add($"{name} {tail.GetType().Name} tail", Convert.ToHexString(write(tail.dumpTail)));
    }
}
