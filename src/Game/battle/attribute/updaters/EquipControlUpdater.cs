namespace brav.vrk.battle.logic.attribute;

/// <summary>The root of what a unit's equipment contributes: one node for each slot, then the suits.</summary>
public sealed class EquipControlUpdater : BaseAttributeUpdater
{
    private readonly UnitEquipSlotUpdater[] m_unitEquipSlotUpdaters = new UnitEquipSlotUpdater[(int)EQUIP_SLOT_TYPE.EST_COUNT];
    private readonly UnitSuitUpdater m_unitSuitUpdater;

    public EquipControlUpdater(BattleUnit owner) : base(owner)
    {
        for (var slot = 0; slot < m_unitEquipSlotUpdaters.Length; slot++)
            m_unitEquipSlotUpdaters[slot] = new(owner, (EQUIP_SLOT_TYPE)slot);
        m_unitSuitUpdater = new(owner);
    }

    public override void open()
    {
        openChildren(m_unitEquipSlotUpdaters);
        openChildren(m_unitSuitUpdater);
        base.open();
    }

    public UnitEquipSlotUpdater getEquipSlotUpdaterBySlotType(EQUIP_SLOT_TYPE slot) => m_unitEquipSlotUpdaters[(int)slot];

    /// <summary>Marks everything dirty that depends on the slot's item.</summary>
    public void setupEquipSlot(EQUIP_SLOT_TYPE slot)
    {
        getEquipSlotUpdaterBySlotType(slot).setDuty();
        m_unitSuitUpdater.setDuty();

        // The off hand decides whether the main weapon gets its dual-wield bonus.
        if (slot == EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON)
            getEquipSlotUpdaterBySlotType(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON).setDuty();
    }
}
