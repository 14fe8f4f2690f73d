using brav.vrk.battle.logic.attribute;
using brav.vrk.battle.logic.fashion;
using brav.vrk.battle.logic.fashion.e;

public static partial class ProtoC
{
    /// <summary>The fashion that a unit wears in each of its ten fashion slots.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class FashionControl : UnitControlBase
    {
        public const int SLOT_COUNT = (int)FASHION_SLOT_TYPE.FST_COUNT;

        public Pool<EquipFashionData> equipFashionDatas = createSlots(); // by FASHION_SLOT_TYPE

        [NotOnWire] private FashionControlUpdater? m_fashionControlUpdater;

        public override void open()
        {
            attachUpdater();
            reset();
        }

        // The attributes that fashions give aren't saved, so they have to be derived again after a load.
        public override void openFromBuff() => attachUpdater();

        public void reset()
        {
            for (var slot = 0; slot < SLOT_COUNT; slot++)
                equipFashionDatas[slot]!.reset();
        }

        /// <summary>Installs a whole set that the player has saved.</summary>
        public void setupFashions(List<EquipFashionData> fashions)
        {
            debuger.assert(fashions.Count == SLOT_COUNT);
            foreach (EquipFashionData fashion in fashions)
                setupFashion(fashion);

            if (!getOwner().shouldSaveDB() || GameDataCenter.getInstance().currentCharacter is not { } character)
                return;

            // Copied, because the list belongs to a pooled action.
            character.charData.fashionData = fashions.ConvertAll(ProtoTypeClone);
            EventModule.raise<SaveEquipFashionEvent>(static e => e.code = 0);
        }

        public void setupFashion(EquipFashionData fashion)
        {
            if (fashion.slotType >= SLOT_COUNT)
                return;
            var slot = (FASHION_SLOT_TYPE)fashion.slotType;
            getFashionBySlotType(slot).copyFrom(fashion);
            m_fashionControlUpdater?.setupFashionSlot(slot);
        }

        /// <summary>What the weapon looks give depends on whether the main weapon is two-handed.</summary>
        public void onMainWeaponChanged()
        {
            m_fashionControlUpdater?.setupFashionSlot(FASHION_SLOT_TYPE.FST_MAINWEAPAON);
            m_fashionControlUpdater?.setupFashionSlot(FASHION_SLOT_TYPE.FST_ASSISTWEAPON);
        }

        public void copyFrom(FashionControl other)
        {
            for (var slot = 0; slot < SLOT_COUNT; slot++)
                equipFashionDatas[slot]!.copyFrom(other.equipFashionDatas[slot]);
        }

        public EquipFashionData getFashionBySlotType(FASHION_SLOT_TYPE slot) => equipFashionDatas[(int)slot]!;

        /// <summary>Returns the fashion id of each slot, or -1 for an empty or hidden one.</summary>
        public List<int> getShownFashions() =>
            [.. Enumerable.Range(0, (int)FASHION_SLOT_TYPE.FST_COUNT).Select(slot => getFashionBySlotType((FASHION_SLOT_TYPE)slot))
                .Select(static fashion => fashion.display == 0 ? EquipFashionData.NONE : fashion.fashionID)];

        public bool hasFashion(FASHION_SLOT_TYPE slot) => getFashionBySlotType(slot).fashionID != EquipFashionData.NONE;

        public bool isEquiped(uint fashionID)
        {
            for (var slot = 0; slot < SLOT_COUNT; slot++)
                if (equipFashionDatas[slot]!.fashionID == fashionID)
                    return true;
            return false;
        }

        /// <summary>Whether the signed-in account owns the fashion permanently.</summary>
        public bool hasFashionForever(uint fashionID) =>
            GameDataCenter.getInstance().currentAccount?.fashionControl.findFashionDataForever((int)fashionID) != null;

        /// <summary>Whether a fashion item is of no more use: the account owns the fashion permanently, or another such item that gives it.</summary>
        public bool isRepeated(ItemInfo item)
        {
            if ((ITEM_TYPE)item.type != ITEM_TYPE.IT_FASHION || GameDataCenter.getInstance().currentAccount is not { } account)
                return false;
            (int fashionID, int duration) = (item.body.fashion.fashionID, item.body.fashion.duration);
            return hasFashionForever((uint)fashionID)
                || (duration == FashionData.FOREVER && getOwner().asHero().bag.getItemSum(item.id) + account.warehouseControl.getItemSum(item.id) != 0);
        }

        /// <summary>Whether the cloak is drawn; some back pieces hide it.</summary>
        public bool showCloak()
        {
            EquipFashionData back = getFashionBySlotType(FASHION_SLOT_TYPE.FST_DORSUM);
            if (!back.active)
                return true;

            return FashionInfoControl.getInstance().findDataByFashionID((uint)back.fashionID)?.dorsumInfo?.showCloak ?? true;
        }

        private static Pool<EquipFashionData> createSlots()
        {
            var slots = new Pool<EquipFashionData>();
            for (var slot = 0; slot < SLOT_COUNT; slot++)
                slots[slot] = new((FASHION_SLOT_TYPE)slot);
            return slots;
        }

        private void attachUpdater()
        {
            if (!getOwner().isHero())
                return;
            m_fashionControlUpdater ??= new(getOwner());
            m_fashionControlUpdater.open();
            getOwner()._attribute.addUpdater(m_fashionControlUpdater);
        }
    }
}
