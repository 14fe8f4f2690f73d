using brav.vrk.battle.logic.replaceEquip.etc;

namespace LocalServer.Game.Conversations;

// Upgrading a piece's affix level and main attribute.
public static partial class EquipConversation
{
    /// <summary>One improvement adds up to this share of the limit, in percent.</summary>
    private const int ImprovementStep = 10;

    /// <summary>The weighted outcomes of one intensify step; each id is the experience gained. The client has no such table.</summary>
    private static readonly AffixLevelUpHitInfo[] IntensifyHits =
        [new() { id = 20, weight = 50 }, new() { id = 50, weight = 35 }, new() { id = 100, weight = 12 }, new() { id = 300, weight = 3 }];

    public static P_SC_AffixLevelUp_Ack Intensify(Player player, P_CS_AffixLevelUp_Req request)
    {
        var (inventory, slot) = (player.InventoryInCamp(), new Slot((byte)request.bagType, request.bagIndex, request.pos));
        var item = inventory.NeedWorkpiece(slot, request.uuid, mayBeLocked: true);
        var affix = item.getAffix() ?? throw new Refusal();
        var levels = AffixLevelUpReader.getInstance();
        var maxLevel = (byte)levels.getMaxLevel();
        Refusal.If(affix.level >= maxLevel);
        player.Wallet.Pay(RowOf(levels.getItem(affix.level)).costs);

        var drawn = player.Game.Random.PickByWeight(IntensifyHits, hit => (int)hit.weight)!;
        var gain = Math.Min(drawn.id, levels.getExpByLevel(maxLevel) - affix.exp);
        affix.exp += gain;
        while (affix.level < maxLevel && affix.exp >= levels.getExpByLevel((byte)(affix.level + 1)))
            affix.level++;
        inventory.Put(slot, item);
        return new() { exp = gain, itemVersion = inventory.Version };
    }

    public static P_SC_AffixInherit_Ack Inherit(Player player, P_CS_AffixInherit_Req request)
    {
        var inventory = player.InventoryInCamp();
        var materialSlot = new Slot(request.sourceBagType, request.sourceBagIndex, request.sourcePos);
        var targetSlot = new Slot(request.targetBagType, request.targetBagIndex, request.targetPos);
        var material = inventory.NeedWorkpiece(materialSlot, request.sourceUuid);
        var target = inventory.NeedWorkpiece(targetSlot, request.targetUuid);
        var (from, to) = (material.getAffix() ?? throw new Refusal(), target.getAffix() ?? throw new Refusal());

        var level = (byte)Math.Min(from.level, RowOf(AffixInheritReader.getInstance().getItem(from.level)).fullBackLevel);
        Refusal.Unless(to.level < level && to.exp < Settings.inheritEquip_limit_Exp);
        to.exp = level == from.level ? from.exp : AffixLevelUpReader.getInstance().getExpByLevel(level);
        to.level = level;
        (from.level, from.exp) = (0, 0);
        inventory.Put(materialSlot, material);
        inventory.Put(targetSlot, target);
        return new() { itemVersion = inventory.Version };
    }

    /// <summary>The increase can be 0, which the client shows as a failed attempt.</summary>
    public static P_SC_ReplacePresetAttr_Ack Improve(Player player, P_CS_ReplacePresetAttr_Req request)
    {
        var (inventory, slot) = (player.InventoryInCamp(), new Slot(request.bagType, request.bagIndex, request.pos));
        var item = inventory.NeedWorkpiece(slot, request.uuid);
        var attr = item.body.equip.presetAttrList.ElementAtOrDefault(request.attrIndex);
        Refusal.Unless(
            attr is { type: (byte)ITEM_ATTR_TYPE.IAT_ATTR, subItemAttr: [{ type: <= (byte)BATTLE_ATTRIBUTE_TYPE.PHYSIQUE }, ..] });

        var (part, limit) = (attr.subItemAttr[0], ImprovementLimit(item, attr.subItemAttr[0].type));
        Refusal.If(part.value >= limit);
        player.Wallet.Pay(RowOf(ReplacePresetAttrCostInfoReader.getInstance().getItem(LevelOf(item))).costList);
        part.value = Math.Min(limit, part.value + player.Game.Random.Next(Math.Max(1, limit * ImprovementStep / 100) + 1));
        inventory.Put(slot, item);
        return new() { attr = attr, itemVersion = inventory.Version };
    }

    private static int ImprovementLimit(Item item, byte attributeType)
    {
        var limit = RowOf(ReplacePresetAttrLimitReader.getInstance().getItem(LevelOf(item))).attrLimitList[attributeType];
        if (item.body.equip.isFlash)
            limit += limit / 10;
        return item.IsTwoHanded() ? 2 * limit : limit;
    }
}
