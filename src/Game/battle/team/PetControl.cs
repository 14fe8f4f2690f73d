using brav.vrk.battle.logic.pet.e;

namespace brav.vrk.battle.logic.pet;

/// <summary>Keeps a pet's model in step with the pet fashion that its hero wears.</summary>
[RegisterControl(typeof(BattleUnit), Routine = true)]
public sealed partial class PetControl : UnitControlBase, ISaveTail
{
    [RowOf<UnitInfo>] private const uint DEFAULT_UNIT_ID = 300;

    /// <summary>The fashion whose stance was applied last. It isn't applied again after a load, as skills may have changed it.</summary>
    private int m_fashionID;

    /// <summary>The fashion whose model was announced last. After a load it is announced again.</summary>
    private int m_shownFashionID;

    public override bool isEnabled() => (UNIT_TYPE)getOwner().type == UNIT_TYPE.HT_PET;

    public override void open() => init();

    public override void openFromBuff() => init();

    public override void routine(int deltaTime)
    {
        BattleUnit pet = getOwner();
        if (pet.camp.getCreater(recursively: true) is not { } hero || !hero.isHero())
            return;
        int fashionID = hero.fashionControl.getFashionBySlotType(FASHION_SLOT_TYPE.FST_PET).fashionID;
        if (fashionID == m_shownFashionID)
            return;

        bool isNew = fashionID != m_fashionID;
        m_fashionID = m_shownFashionID = fashionID;
        if (UnitReader.getInstance().getItem(getUnitID(fashionID)) is not { } model)
            return;
        if (isNew)
            pet.animation!.setBlendParameter((byte)model.modelCombineInfo.blendParam);
        using var _ = Pooled.take(out PetModelChangedEvent changed);
        (changed.fashionInfo, changed.unit) = (model, pet);
        EventModule.getInstance().dispatchEvent(changed);
    }

    public void dumpTail(Message message) => message.pack(m_fashionID);

    public void loadTail(Message message) => message.unpack(ref m_fashionID);

    private void init() => m_fashionID = m_shownFashionID = EquipFashionData.NONE;

    private static uint getUnitID(int fashionID) =>
        FashionReader.getInstance().getItem((uint)fashionID) is { } info
        && FashionPetReader.getInstance().getItem(info.fashion.fashionID) is { } pet
            ? pet.unitID
            : DEFAULT_UNIT_ID;
}
