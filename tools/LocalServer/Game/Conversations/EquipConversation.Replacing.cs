using brav.vrk.battle.logic.replaceEquip.etc;
using game.ui.uidata.bag;

namespace LocalServer.Game.Conversations;

// Replacing one attribute or skill of a piece with one from a second piece, which is used up whether or not it works.
// In these requests the "source" is the piece that changes and the "target" the one that is used up.
public static partial class EquipConversation
{
    private const int NoLimit = -1;

    public static P_SC_ReplaceAttr_Ack ReplaceAttribute(Player player, P_CS_ReplaceAttr_Req request)
    {
        var (inventory, index) = (player.InventoryInCamp(), request.sourceAttrIndex);
        var pieceSlot = new Slot(request.sourceBagType, request.sourceBagIndex, request.sourcePos);
        var materialSlot = new Slot(request.targetBagType, request.targetBagIndex, request.targetPos);
        var piece = ProtoTypeClone(inventory.NeedWorkpiece(pieceSlot, request.sourceUuid));
        var material = UseUpMaterial(inventory, piece, materialSlot, request.targetUuid);
        var attrs = piece.body.equip.randomAttrList;
        Refusal.Unless(index >= 0 && index < attrs.Count);
        var others = attrs.Concat(piece.body.equip.presetAttrList).Select(TypeOf).Where(type => type != TypeOf(attrs[index])).ToList();
        Refusal.If(material.body.equip.randomAttrList.TrueForAll(attr => others.Contains(TypeOf(attr))));
        PayForReplacing(player, piece, RowOf(ReplaceAttrCostInfoReader.getInstance().getItem(LevelOf(piece))).attrCostList);

        var drawn = DrawReplacement(player, material.body.equip.randomAttrList, RatesOf(material).replaceAttrRate);
        if (drawn == null || others.Contains(TypeOf(drawn)))
            return new() { attr = attrs[index], itemVersion = inventory.Version };

        attrs[index] = FitTo(piece, drawn, material);
        Offer.Make(player, OfferKind.Attribute, piece);
        return new() { isSuccess = true, attr = attrs[index], itemVersion = inventory.Version };
    }

    public static P_SC_ReplaceAttrConfirm_Ack ConfirmAttribute(Player player, P_CS_ReplaceAttrConfirm_Req request) =>
        new() { itemVersion = Offer.Answer(player, OfferKind.Attribute, request.isReplace) };

    public static P_SC_ReplaceSkill_Ack ReplaceSkill(Player player, P_CS_ReplaceSkill_Req request)
    {
        var (inventory, index) = (player.InventoryInCamp(), request.sourceSkillIndex);
        var pieceSlot = new Slot(request.sourceBagType, request.sourceBagIndex, request.sourcePos);
        var materialSlot = new Slot(request.targetBagType, request.targetBagIndex, request.targetPos);
        var piece = ProtoTypeClone(inventory.NeedWorkpiece(pieceSlot, request.sourceUuid));
        var material = UseUpMaterial(inventory, piece, materialSlot, request.targetUuid);
        var (skills, offered) = (piece.body.equip.skillList, material.body.equip.skillList);
        Refusal.Unless(index >= 0 && index < skills.Count);
        Refusal.Unless(BagUIUtils.isWeapon(piece) && piece.getInfo().body.equip.type == material.getInfo().body.equip.type);
        Refusal.Unless(offered.ExceptBy(skills.Select(skill => skill.skillID), skill => skill.skillID).Any());
        PayForReplacing(player, piece, RowOf(ReplaceSkillCostInfoReader.getInstance().getItem(LevelOf(piece))).skillCostList);

        var drawn = DrawReplacement(player, offered, RatesOf(material).replaceSkillRate);
        if (drawn == null || skills.Exists(skill => skill != skills[index] && skill.skillID == drawn.skillID))
            return new() { skill = skills[index], itemVersion = inventory.Version };

        skills[index] = drawn;
        Offer.Make(player, OfferKind.Skill, piece);
        return new() { isSuccess = true, skill = drawn, itemVersion = inventory.Version };
    }

    public static P_SC_ReplaceSkillConfirm_Ack ConfirmSkill(Player player, P_CS_ReplaceSkillConfirm_Req request) =>
        new() { itemVersion = Offer.Answer(player, OfferKind.Skill, request.isReplace) };

    private static byte TypeOf(ItemAttr attr) => attr.subItemAttr[0].type;

    private static ReplaceRateInfo RatesOf(Item material) =>
        RowOf(ReplaceRateInfoReader.getInstance().getItem(material.getQuality()));

    private static Item UseUpMaterial(Inventory inventory, Item piece, Slot slot, string uuid)
    {
        var material = inventory.NeedWorkpiece(slot, uuid);
        Refusal.If(material.getUuid() == piece.getUuid() || material.IsPrecious());
        inventory.Remove(slot);
        return material;
    }

    /// <param name="goldByQuality">Indexed from quality 1; -1 where the operation isn't offered.</param>
    private static void PayForReplacing(Player player, Item piece, List<int> goldByQuality)
    {
        var index = piece.getQuality() - 1;
        Refusal.Unless(index >= 0 && index < goldByQuality.Count);
        player.Wallet.Spend(CHARACTER_CASH_TYPE.CCT_GCASH, goldByQuality[index]);
    }

    /// <summary>The entries share the chance equally in whole percent, as the client shows it. Returns null for a miss.</summary>
    private static T? DrawReplacement<T>(Player player, List<T> entries, int totalPercent) where T : class
    {
        Refusal.If(entries.Count == 0);
        Offer.Withdraw(player);
        var share = totalPercent / entries.Count;
        return share == 0 ? null : entries.ElementAtOrDefault(player.Game.Random.Next(100) / share);
    }

    /// <summary>Doubles a value from a one-handed to a two-handed piece and halves it the other way, capped by the piece's level.</summary>
    private static ItemAttr FitTo(Item piece, ItemAttr attr, Item material)
    {
        var (hands, materialHands) = (piece.IsTwoHanded() ? 2 : 1, material.IsTwoHanded() ? 2 : 1);
        var limits = ReplaceEquipAttrLimitReader.getInstance().getItem(LevelOf(piece))?.attrLimitList;
        if ((ITEM_ATTR_TYPE)attr.type is not (ITEM_ATTR_TYPE.IAT_ATTR or ITEM_ATTR_TYPE.IAT_DAMAGE))
            return attr;

        foreach (var part in attr.subItemAttr)
        {
            part.value = part.value * hands / materialHands;
            if (limits?[part.type] is { } limit and not NoLimit)
                part.value = Math.Min(part.value, limit * hands);
        }
        return attr;
    }
}
