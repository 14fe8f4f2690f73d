namespace LocalServer.Game;

/// <summary>A paid roll that the player has yet to accept or decline. A character has at most one.</summary>
[Record]
public sealed partial class Offer
{
    public byte kind; // OfferKind

    /// <summary>A copy of the piece with the roll applied; empty while nothing is offered.</summary>
    public List<Item> rolled = [];

    public static void Make(Player player, OfferKind kind, Item rolled)
    {
        var offer = player.Section<Offer>();
        (offer.kind, offer.rolled) = ((byte)kind, [rolled]);
    }

    /// <summary>Returns the piece as the offer would make it now, or null if none waits or the piece isn't at hand.</summary>
    public static Item? Preview(Player player)
    {
        var (inventory, offer) = (player.Inventory, player.Section<Offer>());
        if (offer.rolled is not [var rolled] || inventory.Locate(rolled.getUuid()) is not { Type: not BAG_TYPE.BT_WAREHOUSE } slot)
            return null;
        var item = ProtoTypeClone(inventory.Need(slot));
        Apply((OfferKind)offer.kind, rolled, item);
        return item;
    }

    public static void Withdraw(Player player) => player.Section<Offer>().rolled.Clear();

    /// <summary>Accepts or declines the offer and returns the item version. Refuses the request if there is none of this kind.</summary>
    public static int Answer(Player player, OfferKind kind, bool isTaken)
    {
        var (inventory, offer) = (player.InventoryInCamp(), player.Section<Offer>());
        Refusal.Unless(offer.rolled.Count > 0 && offer.kind == (byte)kind);
        if (isTaken)
        {
            var slot = inventory.Locate(offer.rolled[0].getUuid()) ?? throw new Refusal();
            var item = inventory.Need(slot);
            Apply(kind, offer.rolled[0], item);
            inventory.Put(slot, item);
        }
        Withdraw(player);
        return inventory.Version;
    }

    /// <summary>Copies only what was rolled: the piece may have been intensified or inherited from since.</summary>
    public static void Apply(OfferKind kind, Item rolled, Item item)
    {
        var (from, to) = (rolled.body.equip, item.body.equip);
        switch (kind)
        {
            case OfferKind.Attribute:
                to.randomAttrList = from.randomAttrList;
                break;
            case OfferKind.Skill:
                to.skillList = from.skillList;
                break;
            case OfferKind.Curse:
                to.curseEquipEntryList = from.curseEquipEntryList;
                break;
            case OfferKind.Affix when item.getAffix() is { } affix:
                (affix.affixID, affix.data) = (from.randomAffixList[0].affixID, from.randomAffixList[0].data);
                break;
            case OfferKind.Affix:
                to.randomAffixList = from.randomAffixList;
                break;
        }
    }
}
