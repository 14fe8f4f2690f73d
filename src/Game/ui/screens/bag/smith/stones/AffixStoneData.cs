namespace game.ui.uidata.bag;

public enum AffixStoneType
{
    /// <summary>Gives any affix of the piece's group.</summary>
    random,

    /// <summary>Gives a random affix, to one type of equipment only.</summary>
    partRandom,

    /// <summary>Gives one fixed affix.</summary>
    regular,
}

/// <summary>The affix stone that the player is using.</summary>
public sealed class AffixStoneData(ItemInfo.BODY.AffixStone config, string uuid)
{
    private const byte ANY_TYPE = 255;

    public string itemUuid => uuid;
    public uint affixID => (uint)config.affixID;
    public LangText titleName => config.titleName;

    /// <summary>The chance of success in percent.</summary>
    public int rate => (int)Math.Round(config.rate / 100m);

    public AffixStoneType type => config switch
    {
        { affixID: not 0 } => AffixStoneType.regular,
        { equipType: not ANY_TYPE } => AffixStoneType.partRandom,
        _ => AffixStoneType.random,
    };

    /// <summary>Returns why the stone doesn't fit a piece, or null if it does.</summary>
    /// <param name="choices">The affixes that the piece can have.</param>
    public string? findObstacle(Item item, List<AffixWeightItem> choices)
    {
        var equip = item.body.equip;
        var current = item.getAffix()?.affixID;
        if (config.needEquipLevels is [var lowest, ..] && equip.level < lowest)
            return BagStringTable.ReAffix_LevelLimitUp.format(lowest);
        if (config.needEquipLevels is [_, var highest, ..] && equip.level > highest)
            return BagStringTable.ReAffix_LevelLimitDown.format(highest);
        if (current != null && choices.Count == equip.randomAffixList.Count && choices[0].affixID == current)
            return BagStringTable.ReAffix_SameAffix.getText();
        return type switch
        {
            AffixStoneType.partRandom when config.equipType != item.getInfo().body.equip.type =>
                BagStringTable.ReAffix_PartNotMatch.getText(),
            AffixStoneType.regular when current == affixID =>
                BagStringTable.ReAffix_HaveGot.format(ItemUIUtils.getAffixName(affixID)),
            AffixStoneType.regular when !choices.Exists(choice => choice.affixID == affixID) =>
                BagStringTable.ReAffix_AffixNotMatch.format(ItemUIUtils.getAffixName(affixID)),
            _ => null,
        };
    }
}
