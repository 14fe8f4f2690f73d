using static brav.vrk.amulet.AmuletControl;
using static ProtoC.BAG_TYPE;

namespace LocalServer.Game;

/// <summary>The rules for a user's amulets and chips: where they go, and which chips the worn amulets hold.</summary>
public sealed class AmuletBags(Inventory inventory)
{
    /// <summary>The client stores these bags in arrays, so positions must be bounded.</summary>
    private const int BagSize = 10_000;

    /// <summary>A hero takes at most this many amulets, and as many chips, into a battle: all it has must fit into one message.</summary>
    public const int MaxCarried = 100;

    public static bool IsWorn(int pos) => pos < Slot.FirstSpareAmuletPos;

    public List<Item> SpareChips() => inventory.In(BT_CHIP).FindAll(chip => !IsWorn(chip.pos));

    /// <summary>Puts one amulet or chip into its bag; a chip joins a stack if it can.</summary>
    public void Add(Item item)
    {
        var type = item.isType(ITEM_TYPE.IT_CHIP) ? BT_CHIP : BT_AMULET;
        if (type == BT_CHIP && SpareChips().Find(stack => checkSameChipItem(stack, item)) is { } stack)
        {
            Pile(stack, 1);
            return;
        }

        inventory.Put(FreeSlot(type), item);
    }

    /// <summary>Returns the amulets or chips that the hero takes into a battle.</summary>
    public List<Item> Carried(BAG_TYPE type) => [.. inventory.In(type).Take(MaxCarried)];

    /// <summary>Returns the slot, or a free one if it is taken.</summary>
    public Slot AvoidTaken(Slot slot) => inventory.Find(slot) == null ? slot : FreeSlot(slot.Type);

    public void Move(Slot from, Slot to)
    {
        var wornCount = to.Type == BT_CHIP ? CHIP_COUNT : AMULET_COUNT;
        Refusal.Unless(from.Type == to.Type && to.Pos < (IsWorn(to.Pos) ? wornCount : Slot.FirstSpareAmuletPos + BagSize));
        if (from.Type == BT_AMULET)
            SwapAmulets(from, to);
        else if (IsWorn(to.Pos))
            WearChip(from, to);
        else
            StoreChips(from, to);
    }

    public void TakeOffChip(int pos)
    {
        Refusal.Unless(IsWorn(pos));
        Add(TakeOne(new Slot(BT_CHIP, pos)));
    }

    /// <summary>Returns the chips to the bag whose socket is gone or has changed its colour.</summary>
    public void ReleaseUnfitChips()
    {
        foreach (var chip in inventory.In(BT_CHIP).Where(chip => IsWorn(chip.pos) && !Fits(chip, chip.pos)))
            TakeOffChip(chip.pos);
    }

    public bool CanUpgrade(Item chip) =>
        ChipLevelInfoReader.getInstance().getUpNeedCount(chip.body.chip.level) is not -1 and var need
        && SpareChips().Where(stack => checkSameChip(chip, stack)).Sum(stack => stack.count) + (IsWorn(chip.pos) ? 1 : 0) >= need;

    /// <summary>Merges a chip with identical ones from the bag. A worn chip stays in its slot.</summary>
    public void UpgradeChip(int pos)
    {
        var slot = new Slot(BT_CHIP, pos);
        Refusal.Unless(CanUpgrade(inventory.Need(slot)));
        var chip = TakeOne(slot);
        for (var used = 1; used < ChipLevelInfoReader.getInstance().getUpNeedCount(chip.body.chip.level); used++)
            TakeOne(new Slot(BT_CHIP, SpareChips().First(stack => checkSameChip(chip, stack)).pos));

        chip.body.chip.level++;
        if (IsWorn(pos))
            inventory.Put(slot, chip);
        else
            Add(chip);
    }

    private Slot FreeSlot(BAG_TYPE type) => new(type, BattleUnit.getAmuletChipEmptyPosList(inventory.In(type), 1)[0]);

    private void SwapAmulets(Slot from, Slot to)
    {
        var (item, other) = (inventory.Need(from), inventory.Find(to));
        inventory.Put(from, other);
        inventory.Put(to, item);
        ReleaseUnfitChips();
    }

    private void WearChip(Slot from, Slot to)
    {
        if (inventory.IsPlain && inventory.Find(to) == null && Fits(inventory.Need(from), to.Pos))
        {
            // The client may hear of the new place first.
            var moved = ProtoTypeClone(inventory.Need(from));
            (moved.count, moved.uuid) = (1, ItemFactory.NewUuid());
            inventory.Put(to, moved);
            inventory.Take(from, 1);
            return;
        }

        var chip = TakeOne(from);
        Refusal.Unless(Fits(chip, to.Pos));
        if (inventory.Find(to) != null)
            TakeOffChip(to.Pos);
        inventory.Put(to, chip);
    }

    private void StoreChips(Slot from, Slot to)
    {
        var chips = inventory.Need(from);
        inventory.Remove(from); // first, so that the client never owns more than before
        if (inventory.Find(to) is { } stack)
        {
            Refusal.Unless(checkSameChipItem(stack, chips) && stack.count + chips.count <= stack.getInfo().pileCount);
            Pile(stack, chips.count);
        }
        else
        {
            inventory.Put(to, chips);
        }
    }

    private void Pile(Item stack, uint count)
    {
        stack.count += count;
        inventory.Put(new Slot(BT_CHIP, stack.pos), stack);
    }

    private Item TakeOne(Slot slot)
    {
        var chip = inventory.Take(slot, 1);
        chip.uuid = ItemFactory.NewUuid();
        return chip;
    }

    private bool Fits(Item chip, int chipSlot) =>
        inventory.Find(new Slot(BT_AMULET, chipSlot / CHIPS_PER_AMULET)) is { } amulet
        && getSocketColor(amulet, chipSlot % CHIPS_PER_AMULET) == getChipColor(chip);
}
