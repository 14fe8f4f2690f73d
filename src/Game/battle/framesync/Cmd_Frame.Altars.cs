using brav.vrk.item;
using brav.vrk.battle.logic.equip.e;
using brav.vrk.battle.logic.soulAtar.e;
using brav.vrk.battle.logic.validate;

namespace brav.vrk.battle.logic.framesynchr.command;

// Soul altars and curse altars. Each hero can use a soul altar, or a curse altar's group option, once.
public static partial class Cmd_Frame
{
    private const byte BIND_AT_ALTAR = 0;
    private const byte BIND_AT_BATTLE_END = 1;
    private const byte CURSE_FOR_ONE = 0;
    private const byte CURSE_FOR_GROUP = 1;

    public static void onSoulBind(Battle battle, uint frame, ProtoC.Action action)
    {
        ProtoC.Action.BODY.SoulBind order = action.body.soulBind;
        if (findHero(battle, action.PlayerID) is not { } unit || findItemToBind(unit, order) is not { type: (byte)ITEM_TYPE.IT_EQUIP } item)
            return;
        if (!tryPayForBind(unit, order, item))
            return;
        item.bind();
        setFlagOnce(unit, TUTORIAL_FLAG.TF_BIND_EQUIPMENT);
        EventModule.raise<BindEquipEvent>();
        Handle altar = order.source == BIND_AT_ALTAR ? order.altarUnitHandle : Handle.INVALID;
        EventModule.raise<SoulBindEvent>(e => (e.context.source, e.context.handle, e.context.eventHandle) = (order.source, unit.handle, altar));
    }

    public static void onSelectCurse(Battle battle, uint frame, ProtoC.Action action)
    {
        ProtoC.Action.BODY.SelectCurseOption choice = action.body.selectCurseOption;
        if (findHero(battle, action.PlayerID) is not { } unit
            || CurseAltarOptionInfoReader.getInstance().getItem(choice.index + 1u) is not { } option
            || battle.unitPool.findActiveObject(choice.altar) is not { type: (byte)UNIT_TYPE.HT_ALTAR_CURSE, access: { } access })
            return;

        // The first hero to take a group option pays for all.
        bool isForGroup = option.func.type == CURSE_FOR_GROUP;
        int price = isForGroup && !access.checkFirstAccess() ? 0 : option.costItem.costItemCount;
        var (bag, priceItem) = (unit.asHero().bag, (uint)option.costItem.costItem);
        if (bag.getItemSum(priceItem) < price)
            return;
        if (isForGroup && !access.canUse(unit.handle))
        {
            battle.getControl<BattleAttentionControl>()?.pushAttention(
                (int)action.PlayerID, StringTable.getText("目标房间已经传送过了，不能再前往")!, LONG_TOAST, isUrgent: true);
            return;
        }

        if (isForGroup)
            access.setAccessed(unit.handle);
        if (option.func.type is CURSE_FOR_ONE or CURSE_FOR_GROUP)
            unit.skill.useSelfCombine(option.func.param, level: 1);
        if (price != 0)
            bag.costItem(priceItem, price);
    }

    private static Item? findItemToBind(BattleUnit unit, ProtoC.Action.BODY.SoulBind order)
    {
        if (order.bagIndex != ItemPlaces.NOWHERE)
            return unit.asHero().bag.findItem(order.bagIndex, order.pos);
        return order.pos is >= 0 and < (int)EQUIP_SLOT_TYPE.EST_COUNT ? unit.equip.getEquip((EQUIP_SLOT_TYPE)order.pos) : null;
    }

    /// <summary>Uses up the altar, or the one bind that a good score earns.</summary>
    private static bool tryPayForBind(BattleUnit unit, ProtoC.Action.BODY.SoulBind order, Item item)
    {
        if (order.source == BIND_AT_ALTAR)
            return tryUseSoulAltar(unit, order.altarUnitHandle);
        if (order.source != BIND_AT_BATTLE_END)
        {
            // Not an assertion: the action may come from another client.
            debuger.error("未知触发来源");
            return false;
        }

        BattleDataControl outing = unit.asHero().battleDataControl;
        if (!outing.checkSoulBindValid())
            return false;
        (outing.soulBindIndex, outing.soulBindPos) = (item.bagIndex, item.pos);
        return true;
    }

    private static bool tryUseSoulAltar(BattleUnit unit, Handle handle)
    {
        if (unit.getBattle().unitPool.findActiveObject(handle) is not { } altar)
            return false;
        if ((UNIT_TYPE)altar.type != UNIT_TYPE.HT_ALTAR_SOUL)
        {
            unit.asHero().noteViolation("cheat soul bind;");
            if (ValidateModule.getInstance().enable)
                warnValidator("altar soul is illegal");
            return false;
        }

        if (!checkAltarUnused(unit, altar))
            return false;
        altar.access!.setAccessed(unit.handle);
        return true;
    }

    /// <summary>Tells the hero's own player if the hero has used the altar already.</summary>
    private static bool checkAltarUnused(BattleUnit unit, BattleUnit altar)
    {
        bool isUnused = altar.access!.canUse(unit.handle);
        if (!isUnused && unit.shouldSaveDB())
            showToast("祭坛已经被用过了", SHORT_TOAST);
        return isUnused;
    }
}
