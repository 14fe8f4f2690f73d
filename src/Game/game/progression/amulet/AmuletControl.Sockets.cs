namespace brav.vrk.amulet;

// The chips, and the amulets' sockets that take them.
public sealed partial class AmuletControl
{
    public static int getChipColor(Item chip) => chip.getInfo().body.chip.chipColor;

    /// <summary>Returns the colour of one of an amulet's three sockets, or -1 for any other index.</summary>
    public static int getSocketColor(Item amulet, int index) => index switch
    {
        0 => amulet.body.amulet.chipSlot1,
        1 => amulet.body.amulet.chipSlot2,
        2 => amulet.body.amulet.chipSlot3,
        _ => NO_COLOR,
    };

    /// <summary>Whether <paramref name="chip"/> can be added to the stack.</summary>
    public static bool checkSameChipItem(Item stack, Item chip) =>
        stack.id == chip.id
        && stack.count < stack.getInfo().pileCount
        && stack.body.chip.level == chip.body.chip.level
        && stack.body.chip.attrTypes.SequenceEqual(chip.body.chip.attrTypes);

    /// <summary>Whether two chips count as the same for an upgrade.</summary>
    public static bool checkSameChip(Item a, Item b) =>
        checkSameChip(a, b.id, b.body.chip.level, b.body.chip.attrAffixID, b.body.chip.attrTypes);

    public static bool checkSameChip(Item item, uint id, int level, int attrAffixID, List<byte> attrTypes) =>
        item.id == id && item.body.chip is { } chip && chip.level == level && chip.attrAffixID == attrAffixID
        && chip.attrTypes.SequenceEqual(attrTypes.Take(chip.attrTypes.Count));

    public int getChipCount() => chipItems.present().Count();

    public int getChipBagSumCount() => chipItems.present().Sum(stack => (int)stack.count);

    public int getChipSlotItemCount() => m_ChipSlotData.OfType<Item>().Count();

    public int getChipCountByColor(int colorID) => chipItems.present().Count(stack => getChipColor(stack) == colorID);

    /// <summary>Counts the identical chips in the bag; one that lies there counts itself.</summary>
    public int getSameChipCount(Item item) => chipItems.present().Where(stack => checkSameChip(item, stack)).Sum(stack => (int)stack.count);

    public Item? getChip(int index) => m_ChipSlotData.ElementAtOrDefault(index);

    public Item? getChipByChipIndex(int index) => getChip(index);

    public Item? getChipByUuid(string uuid) => chipItems.present().FirstOrDefault(stack => stack.getUuid() == uuid);

    /// <summary>The chips in the bag, then the worn ones.</summary>
    public IEnumerable<Item> allChips() => chipItems.present().Concat(m_ChipSlotData.OfType<Item>());

    public Item? findChipItemByPos(int pos) => allChips().FirstOrDefault(item => item.pos == pos);

    public Item? getChipItem(uint id, int level, int attrAffixID, List<byte> attrTypes, bool isEquiped) =>
        (isEquiped ? m_ChipSlotData.OfType<Item>() : chipItems.present())
            .FirstOrDefault(item => checkSameChip(item, id, level, attrAffixID, attrTypes));

    public Item? getAmuletByChipIndex(int index) => index < 0 ? null : getAmuletByAmuletIndex(index / CHIPS_PER_AMULET);

    public int getSlotColorIndexBySlotIndex(Item amulet, int index) => getSocketColor(amulet, index);

    /// <summary>Returns the colour that a chip slot takes, or -1 without an amulet.</summary>
    public int getColorIndexByChipPos(int index) =>
        getAmuletByChipIndex(index) is { } amulet ? getSocketColor(amulet, index % CHIPS_PER_AMULET) : NO_COLOR;

    public bool checkFitColorIndex(int chipColor, int index) => chipColor == getColorIndexByChipPos(index);

    /// <summary>Returns the lowest empty chip slot of the colour, else the lowest occupied one, else -1.</summary>
    public int getChipSlotIndex(int chipColor) => Enumerable.Range(0, CHIP_COUNT)
        .Where(index => checkFitColorIndex(chipColor, index))
        .OrderBy(index => getChip(index) != null)
        .FirstOrDefault(-1);

    /// <summary>Whether the bag holds enough identical chips for any upgrade.</summary>
    public bool checkChipUpOrderFast() => chipItems.present().Any(stack =>
        ChipLevelInfoReader.getInstance().getUpNeedCount(stack.body.chip.level) is not -1 and var need && getSameChipCount(stack) >= need);

    public void setChipItem(Item item) => chipItems[itemPosToSlotPos(item.pos)] = item;

    public void rmvChipSlotData(int index) => store(m_ChipSlotData, index, null);

    public void rmvChipBagItem(int itemPos) => removeFromBag(chipItems, itemPos);

    /// <summary>Empties the bag and the slots before a load, which lists only what is there.</summary>
    public void clearChips()
    {
        chipItems.Clear();
        Array.Clear(m_ChipSlotData);
    }
}
