namespace game.ui.uidata.bag;

public sealed partial class BagUIData
{
    /// <summary>Indexed by <see cref="DetailType"/>.</summary>
    private readonly IBagUIDetail[] m_bagUIDetails = new IBagUIDetail[(int)DetailType.Count];

    /// <summary><see cref="DetailType.Count"/> while the screen is hidden.</summary>
    public DetailType m_currDetailType { get; private set; } = DetailType.Count;

    public DetailType m_lastDetailType { get; private set; } = DetailType.Count;

    private IBagUIDetail? currentDetail => m_currDetailType == DetailType.Count ? null : m_bagUIDetails[(int)m_currDetailType];

    /// <summary>Returns the one detail of a class.</summary>
    public T getDetail<T>() where T : IBagUIDetail => m_bagUIDetails.OfType<T>().First();

    /// <summary>Shows another detail; does nothing when it is the current one.</summary>
    /// <param name="mode">For <see cref="IBagUIDetail.showImp"/>, unless the type itself decides the mode.</param>
    public void changeDetailType(DetailType detailType, byte mode)
    {
        if (detailType == m_currDetailType)
            return;
        foreach (var detail in m_bagUIDetails)
            detail.hideImp();
        mode = detailType switch
        {
            DetailType.EquipReplaceAttr or DetailType.RegularShop => 0,
            DetailType.EquipReplaceSkill or DetailType.RandomShop => 1,
            // Coming back from a shop, the forge keeps its state.
            DetailType.ForgeEquip => m_lastDetailType == DetailType.ForgeEquip ? (byte)0 : (byte)1,
            _ => mode,
        };
        if (m_currDetailType != DetailType.Count)
            m_lastDetailType = m_currDetailType;
        m_bagUIDetails[(int)detailType].showImp(mode);
        m_currDetailType = detailType;
    }

    public void updateUIDetail() => currentDetail?.updateUI();

    private void createDetails()
    {
        var wornSlots = new WornSlots(this);
        addDetail(new NormalBagUIDetail(this, wornSlots, m_tabSkill), DetailType.Normal);
        addDetail(new SoulAltarBagUIDetail(this, wornSlots), DetailType.SoulAltar);
        addDetail(new WareHouseBagUIDetail(this), DetailType.WareHouse);

        addDetail(new RecoveryShopUIDetail(this), DetailType.RecoveryShop);
        addDetail(new ShopUIDetail(this), DetailType.RegularShop, DetailType.RandomShop);
        addDetail(new TreasureMapUIDetail(this), DetailType.TreasureMap);

        addDetail(new ReplaceEquipUIDetail(this), DetailType.EquipReplaceAttr, DetailType.EquipReplaceSkill);
        addDetail(new ForgeEquipUIDetail(this), DetailType.ForgeEquip);
        addDetail(new IntensifyEquipUIDetail(this), DetailType.IntensifyEquip);
        addDetail(new InheritEquipUIDetail(this), DetailType.InheritEquip);
        addDetail(new ImproveAttrUIDetail(this), DetailType.ImproveAttr);
        addDetail(new ReEquipAffixUIDetail(this), DetailType.ReEquipAffix);
        addDetail(new PurifyEquipUIDetail(this), DetailType.PurifyEquip);
        addDetail(new ReCurseUIDetail(this), DetailType.ReCurse);

        addDetail(new AmuletBagUIDetail(this), DetailType.Amulet);
    }

    private void addDetail(IBagUIDetail detail, params ReadOnlySpan<DetailType> types)
    {
        foreach (var type in types)
            m_bagUIDetails[(int)type] = detail;
    }
}
