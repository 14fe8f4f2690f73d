namespace game.ui.uidata.bag;

public sealed partial class BagUIData
{
    /// <summary>What is shown beside the bag.</summary>
    public enum DetailType
    {
        Normal,
        SoulAltar,
        WareHouse,
        EquipReplaceAttr,
        EquipReplaceSkill,
        ForgeEquip,
        RecoveryShop,
        RegularShop,
        RandomShop,
        IntensifyEquip,
        InheritEquip,
        ImproveAttr,
        TreasureMap,
        ReEquipAffix,
        Amulet,
        PurifyEquip,
        ReCurse,
        Count,
    }

    public enum OpenForgeType
    {
        Normal,
        Guild,
    }

    /// <summary>The argument that the screen is opened with.</summary>
    /// <param name="eventUnit">The altar, merchant, furnace or smith that it was opened at.</param>
    public readonly record struct BagUIDataParams(
        DetailType type, BattleUnit? eventUnit = null,
        List<uint>? shopIDList = null, OpenForgeType openForgeType = OpenForgeType.Normal);
}
