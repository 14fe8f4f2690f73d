using brav.core;
using brav.vrk.battle.core;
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

    /// <summary>The battle's state in named pieces, the most specific ones first.</summary>
    public static List<(string name, byte[] bytes)> describeState(this Battle battle)
    {
        List<(string name, byte[] bytes)> pieces = [];
        foreach (BattleUnit unit in battle.unitPool)
        {
            string name = $"unit {unit.handle} ({(UNIT_TYPE)unit.type} {unit.id})";
            pieces.Add(($"{name} base attributes", write(message => unit.attribute?.baseAttribute.dump(message))));
            describe(name, unit, pieces);
        }
        foreach (Skill skill in battle.skillPool)
            pieces.Add(($"skill {skill.handle} {skill.getInfo()?.getFileName()}", write(skill.dump)));
        foreach (BattleAction action in battle.actionPool)
            pieces.Add(($"action {action.handle} ({(UNIT_ACTION_TYPE)action.type})", write(action.dump)));
        describe("battle", battle, pieces);
        return pieces;
    }

    private static bool isPool(Packable record) => record is UnitPool or ActionPool or SkillPool;

    private static void describe(string name, ControlOwner owner, List<(string name, byte[] bytes)> pieces)
    {
        foreach (object? part in (object?[])[.. owner.controls, owner])
        {
            if (part is Packable record and not Battle && !isPool(record))
                pieces.Add(($"{name} {part.GetType().Name}", write(record.dump)));
            if (part is ISaveTail tail)
                pieces.Add(($"{name} {part.GetType().Name} tail", write(tail.dumpTail)));
        }
    }
}
