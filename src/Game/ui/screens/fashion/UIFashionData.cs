namespace game.ui.uidata.fashion;

/// <summary>The keys of <see cref="FashionGetWaysInfo"/> that have a meaning in code.</summary>
public enum GetFashionWay : byte
{
    /// <summary>Sold on the appearance screen.</summary>
    Cash = 1,
}

/// <summary>A fashion as it is offered in one slot. Of the seven type rows, only that of its type is set.</summary>
public sealed class UIFashionData
{
    public bool owned;
    public readonly byte slotType; // FASHION_SLOT_TYPE
    public readonly uint id;
    public readonly bool show;
    public readonly List<byte> fashionWays;
    public readonly Fashion fashion;
    public readonly List<CostDetail> mCosts; // the price in diamonds
    public readonly List<CostDetail> fCosts; // the price in fashion coins
    public readonly List<AttributeData> attributes;
    public readonly FashionColorInfo? colorInfo;
    public readonly FashionHeadInfo? headInfo;
    public readonly FashionClothInfo? clothInfo;
    public readonly FashionDorsumInfo? dorsumInfo;
    public readonly FashionWeaponInfo? weaponInfo;
    public readonly FashionPetInfo? petInfo;
    public readonly FashionActionInfo? actionInfo;

    public UIFashionData(byte slotType, FashionInfo info)
    {
        this.slotType = slotType;
        id = info.id;
        show = info.show;
        fashionWays = info.fashionWays;
        fashion = info.fashion;
        mCosts = info.costs;
        fCosts = info.costs2;
        attributes = info.attributes;

        var type = (FASHION_TYPE)fashion.fashionType;
        uint key = fashion.fashionID;
        colorInfo = type == FASHION_TYPE.FT_COLOR ? need(FashionColorReader.getInstance().getItem(key)) : null;
        headInfo = type == FASHION_TYPE.FT_HEAD ? need(FashionHeadReader.getInstance().getItem(key)) : null;
        clothInfo = type == FASHION_TYPE.FT_CLOTH ? need(FashionClothReader.getInstance().getItem(key)) : null;
        dorsumInfo = type == FASHION_TYPE.FT_DORSUM ? need(FashionDorsumReader.getInstance().getItem(key)) : null;
        weaponInfo = type == FASHION_TYPE.FT_WEAPON ? need(FashionWeaponReader.getInstance().getItem(key)) : null;
        petInfo = type == FASHION_TYPE.FT_PET ? need(FashionPetReader.getInstance().getItem(key)) : null;
        actionInfo = type == FASHION_TYPE.FT_ACTION ? need(FashionActionReader.getInstance().getItem(key)) : null;

        T need<T>(T? row) where T : class
        {
            debuger.assert(row != null, $"{type}, ID: {info.id}fashionID: {key}");
            return row;
        }
    }

    public bool isForSale => fashionWays.Contains((byte)GetFashionWay.Cash);

    /// <summary>Returns an empty string for colours, pets and actions.</summary>
    public string getAssetPath() =>
        headInfo?.assetPath ?? clothInfo?.assetPath ?? dorsumInfo?.assetPath ?? weaponInfo?.assetPath ?? "";

    /// <summary>Returns an empty string for colours and actions.</summary>
    public string getName() =>
        (headInfo?.name ?? clothInfo?.name ?? dorsumInfo?.name ?? weaponInfo?.name ?? petInfo?.name)?.getText() ?? "";

    /// <summary>Asserts for colours and actions, which have no icon.</summary>
    public UIFashionIconInfo getIconInfo()
    {
        UIFashionIconInfo? icon = this switch
        {
            { headInfo: { } row } => new(row.icon, row.atlasType),
            { clothInfo: { } row } => new(row.icon, row.atlasType),
            { dorsumInfo: { } row } => new(row.icon, row.atlasType),
            { weaponInfo: { } row } => new(row.icon, row.atlasType),
            { petInfo: { } row } => new(row.icon, row.atlasType),
            _ => null,
        };
        debuger.assert(icon != null, $"fashion {id} has no icon");
        return icon.Value;
    }

    /// <summary>Whether this is a weapon look that fits the weapon.</summary>
    public bool checkWeaponFashionValid(ItemInfo? weapon) =>
        weapon != null && weaponInfo?.types.Contains(weapon.body.equip.type) == true;
}

public readonly record struct UIFashionIconInfo(string icon, byte type);

/// <summary>The fashions that are offered in one slot.</summary>
public sealed class UIFashionInfo(FASHION_SLOT_TYPE slotType)
{
    public readonly FASHION_SLOT_TYPE m_slotType = slotType;

    private readonly List<UIFashionData> m_dataList = [];

    public void addData(UIFashionData data) => m_dataList.Add(data);

    public void resetData() => m_dataList.Clear();

    public List<UIFashionData> getDataList() => m_dataList;
}
