using static ProtoC.BAG_TYPE;

namespace LocalServer.Game;

/// <summary>A hero's results from a battle, collected from the client's messages.</summary>
public sealed class Gains(P_CB_BattleGainsStart_Ntf totals)
{
    public P_CB_BattleGainsStart_Ntf Totals => totals;

    public List<P_CS_SaveItem_Ntf> Items { get; } = [];

    public List<EquipedSkill>? Skills { get; set; }

    public IncreaseData? AttributePoints { get; set; }

    public P_CB_UnitWeightInfo_Ntf? Weights { get; set; }

    public TinyBinary HeroState { get; set; } = new() { m_buff = [] };

    /// <summary>The hashes of the received messages, for comparison with the validator's.</summary>
    public List<string> Fingerprints { get; } = [];

    /// <summary>Records a message's fingerprint before <see cref="Book"/> can modify the message.</summary>
    internal T Note<T>(T message) where T : Packable
    {
        Fingerprints.Add(Packet.Of(message).Fingerprint);
        return message;
    }

    internal void Book(Player player, BattleHost host)
    {
        var (detail, progress) = (player.Detail, player.Progress);
        player.Wallet.Settle(CHARACTER_CASH_TYPE.CCT_GCASH, (long)totals.gcash - player.Journey.goldFromServer);
        player.Wallet.Settle(CHARACTER_CASH_TYPE.CCT_MCASH, totals.mcash);
        progress.skills = Skills ?? progress.skills;
        detail.increaseData = AttributePoints ?? detail.increaseData;

        // Nothing else can be gained in the camp, and the server may have changed these values since the hero entered.
        if (host.IsResting)
            return;

        (detail.level, detail.exp, progress.bopiCount) = (totals.level, (int)totals.exp, totals.bopiCount);
        BookItems(player.Inventory);
        if (Weights is { } weights)
        {
            progress.globalWeightChangeIndex = weights.globalWeightChangeIndex;
            progress.newbieWeightChangeIndex = weights.newbieWeightChangeIndex;
            progress.openingWeightChangeIndex = weights.openingWeightChangeIndex;
        }

        // After its first battle of any kind, a character gets all of the camp's buttons. But only an adventure opens further floors.
        var floor = host.Type == BATTLEFIELD_TYPE.BFT_ADVENTURE ? (int)host.Param.floor : 1;
        progress.RaiseMaxFloor(host.Param.difficulty, floor);
    }

    private static bool IsPlaceFor(Item item, Inventory inventory, Slot slot) => slot.Type switch
    {
        BT_AMULET => item.isType(ITEM_TYPE.IT_AMULET) && slot.Pos >= Slot.FirstSpareAmuletPos,
        BT_CHIP => item.isType(ITEM_TYPE.IT_CHIP) && slot.Pos >= Slot.FirstSpareAmuletPos,
        BT_EQUIP => EquipControl.fitsSlot((EQUIP_SLOT_TYPE)slot.Pos, item),
        BT_BAGLIST => item.isType(ITEM_TYPE.IT_BAG) && inventory.Exists(slot),
        _ => inventory.Exists(slot),
    };

    /// <summary>The bags themselves come first in the list, so their contents are checked against the new sizes.</summary>
    private void BookItems(Inventory inventory)
    {
        // The hero adds chips to the stacks that it carries, and takes all other slots for empty.
        var amuletBags = new AmuletBags(inventory);
        HashSet<Slot> stacks = [.. amuletBags.Carried(BT_CHIP).Select(chip => new Slot(BT_CHIP, chip.pos))];

        // An update can leave things that its tables couldn't make. The hero keeps them as they were.
        List<Item> outdated = [.. new[] { BT_BAG, BT_EQUIP, BT_BAGLIST }.SelectMany(inventory.In).Where(item => !item.IsPossible())];

        foreach (var (type, item) in Items.SelectMany(change => change.items.Select(item => (change.bagType, item))))
        {
            var slot = new Slot(type, item.bagIndex, item.pos);
            if (outdated.Find(old => old.getUuid() == item.getUuid()) is { } own)
                (item.id, item.type, item.body) = (own.id, own.type, own.body);
            else if (item.count > 0 && !item.IsPossible())
                continue;
            if (item.count > 0 && !IsPlaceFor(item, inventory, slot))
                continue;

            // The account has its own list of amulets and chips, so these need a notice.
            if (slot.Type is BT_AMULET or BT_CHIP)
                inventory.Put(stacks.Contains(slot) ? slot : amuletBags.AvoidTaken(slot), item);
            else if (slot.Type is BT_BAG or BT_EQUIP or BT_BAGLIST)
                inventory.Store(slot, item);
        }
    }
}
