/*
 * Builds an action of a given kind whose body holds random values, some of them extreme. create
 * reads a blank record, so that the parser makes the body that belongs to the kind; fill then
 * walks this body by reflection and recurses into nested records and lists, down to the single
 * values that draw replaces. The choices come from the Random passed in, and most handles are
 * those of units in the battle.
 */
using brav.vrk.battle.logic.map;
using System.Collections;
using System.Reflection;
using LocalServer.Game;
using lumo.math;
using lumo.pyxo;
using static ProtoC;
using Action = ProtoC.Action;

/// <summary>Fills a player's action with random values: mostly small numbers, some absurd ones, and anybody's handles.</summary>
public sealed class NonsenseAction(Battle battle, Random random)
{
    private const int BLANK_SIZE = 256;
    /// <summary>
    /// Index of the type byte in a written action. It has to match the layout that reading expects,
    /// or the body won't be that of the kind.
    /// </summary>
    private const int TYPE_OFFSET = 8;

    /// <summary>The kinds that the server takes from a client.</summary>
    public static readonly ActionType[] KINDS = [.. Enum.GetValues<ActionType>().Where(ClientActions.IsAllowed)];

    private static readonly string[] TEXTS = ["", "-1", "99999999999", "{0}", "[item=0]a[/item]", "removeSkillItem -1"];

    private static readonly long[] ABSURD = [-1, -2, 255, 1000, short.MaxValue, int.MaxValue, int.MinValue];

    public Action create(ActionType kind)
    {
        // Reading an action creates the body of its type.
        var blank = new byte[BLANK_SIZE];
        blank[TYPE_OFFSET] = (byte)kind;
        Action action = LockstepBattles.read<Action>(blank);
        fill(action.body);
        return action;
    }

    /// <summary>Sets the fields of any record that a client sends.</summary>
    public void fill(object record)
    {
        if (record is FChatItem attached)
        {
            attached.item = Tampering.createItem(battle, random);
            return;
        }
        foreach (FieldInfo field in record.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            // The type of a nested union is drawn too, so any of its members may be needed.
            if (record is not Action.BODY && field.GetValue(record) == null && field.FieldType.IsAssignableTo(typeof(Packable)))
                field.SetValue(record, Activator.CreateInstance(field.FieldType));
            if (field.GetValue(record) is not { } value)
                continue;
            // Arrays have a fixed size and are enumerable, so they pass all three branches
            // unchanged.
            if (value is IList { IsFixedSize: false } list)
                fillList(list, field.FieldType.GetGenericArguments()[0]);
            else if (field.FieldType.IsValueType || value is string)
                field.SetValue(record, draw(value));
            else if (value is not IEnumerable)
                fill(value);
        }
    }

    private void fillList(IList list, Type type)
    {
        for (var i = 0; i < 2; i++)
        {
            // Activator can't create a string, which has no parameterless constructor.
            object element = type == typeof(string) ? "" : Activator.CreateInstance(type)!;
            if (type.IsAssignableTo(typeof(Packable)) && !type.IsValueType)
                fill(element);
            else
                element = draw(element);
            list.Add(element);
        }
    }

    /// <summary>
    /// Returns the type that it was given, as SetValue and the list need it. The casts keep the low
    /// bits, so 1000 becomes 232 in a byte. Types not listed, such as enums, stay as they are.
    /// </summary>
    private object draw(object current) => current switch
    {
        bool => random.Next(2) == 0,
        byte => (byte)drawNumber(),
        short => (short)drawNumber(),
        ushort => (ushort)drawNumber(),
        int => (int)drawNumber(),
        uint => (uint)drawNumber(),
        string => TEXTS[random.Next(TEXTS.Length)],
        Handle => drawHandle(),
        VInt3 => new VInt3((int)drawNumber() - 1, 0, (int)drawNumber() - 1),
        _ => current,
    };

    /// <summary>
    /// One in five is absurd, one in five is 0 to 15, and the others are 0 to 2.
    /// </summary>
    private long drawNumber() => random.Next(5) switch
    {
        0 => ABSURD[random.Next(ABSURD.Length)],
        1 => random.Next(16),
        _ => random.Next(3),
    };

    private Handle drawHandle() => random.Next(12) switch
    {
        0 => Handle.INVALID,
        1 => Wall.Instance.handle,
        _ => battle.pickUnit(random).handle,
    };
}
