using brav.vrk.battle.logic.map;
using System.Collections;
using System.Reflection;
using lumo.math;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.ActionType;
using Action = ProtoC.Action;

/// <summary>Fills a player's action with random values: mostly small numbers, some absurd ones, and anybody's handles.</summary>
public sealed class NonsenseAction(Battle battle, Random random)
{
    private const int BLANK_SIZE = 256;
    private const int TYPE_OFFSET = 8;

    /// <summary>The actions of players, without those that take a hero out of the battle.</summary>
    private static readonly ActionType[] TYPES =
    [
        AT_MOVE, AT_STOP_MOVE, AT_USE_SKILL, AT_CACHE_SKILL, AT_SET_DIRECTION, AT_BREAK_SPELL, AT_ADD_ATTRIBUTE,
        AT_WEAR_EQUIP, AT_TAKEOFF_EQUIP, AT_EXCHANGE_EQUIP, AT_DISCARD_EQUIP, AT_EQUIP_SKILL, AT_EXCHANGE_SKILL,
        AT_EQUIP_BAG, AT_EXCHANGE_BAG, AT_EXCHANGE_ITEM, AT_ITEM_CHANGEBAG, AT_USE_ITEM, AT_DISCARD_ITEM, AT_THROW_ITEM,
        AT_EQUIP_SKILLITEM, AT_EXCHANGE_SKILLITEM, AT_PICK_ITEM, AT_PICK_CHOOSE, AT_CHANGE_DEMANDQUALITY,
        AT_TURN_COMPASS, AT_SELECT_GEMPLAN, AT_GEM_REVERT, AT_SOUL_BIND, AT_SELECT_CURSE, AT_BOPI,
        AT_TRIGGER_EVENT, AT_SELECT_NPC, AT_DIALOGUE_OP, AT_STOP_DIALOGUE, AT_WARNING, AT_BUY_RANDOMGOODS, AT_FINISH_TUTORIAL,
        AT_TEAM_INVITE_ACK, AT_LEAVE_TEAM, AT_REVIVE, AT_REVIVE_FRIEND,
    ];

    private static readonly long[] ABSURD = [-1, -2, 255, 1000, short.MaxValue, int.MaxValue, int.MinValue];

    public Action create()
    {
        // Reading an action creates the body of its type.
        var blank = new byte[BLANK_SIZE];
        blank[TYPE_OFFSET] = (byte)TYPES[random.Next(TYPES.Length)];
        Action action = LockstepBattles.read<Action>(blank);
        fill(action.body);
        return action;
    }

    private void fill(object record)
    {
        foreach (FieldInfo field in record.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            // The type of a nested union is drawn too, so any of its members may be needed.
            if (record is not Action.BODY && field.GetValue(record) == null && field.FieldType.IsAssignableTo(typeof(Packable)))
                field.SetValue(record, Activator.CreateInstance(field.FieldType));
            if (field.GetValue(record) is not { } value)
                continue;
            if (value is List<Handle> handles)
                handles.AddRange([drawHandle(), drawHandle()]);
            else if (field.FieldType.IsValueType)
                field.SetValue(record, draw(value));
            else if (value is not (string or IEnumerable))
                fill(value);
        }
    }

    private object draw(object current) => current switch
    {
        bool => random.Next(2) == 0,
        byte => (byte)drawNumber(),
        short => (short)drawNumber(),
        ushort => (ushort)drawNumber(),
        int => (int)drawNumber(),
        uint => (uint)drawNumber(),
        Handle => drawHandle(),
        VInt3 => new VInt3((int)drawNumber() - 1, 0, (int)drawNumber() - 1),
        _ => current,
    };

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
