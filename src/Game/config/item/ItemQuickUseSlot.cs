using System.Diagnostics.CodeAnalysis;
using game.ui.uidata.bag;

public static partial class ProtoC
{
    /// <summary>A button on the battle screen that uses the first item of an id.</summary>
    [Record]
    public partial class ItemQuickUseSlot
    {
        public uint index;
        public uint itemID; // 0 for an empty slot

        [NotOnWire] private BattleUnit m_unit;
        [NotOnWire] private ItemInfo? m_itemInfo;

        private BagControl bag => m_unit.asHero().bag;

        public void open(BattleUnit owner, uint index)
        {
            this.index = index;
            m_unit = owner;
        }

        public void openFromBuff(BattleUnit owner) => m_unit = owner;

        public ItemInfo? getInfo() => itemID == 0 ? null : m_itemInfo ??= ItemReader.getInstance().getItem(itemID);

        public void setSlot(uint itemID)
        {
            this.itemID = itemID;
            m_itemInfo = null;
        }

        public void clear() => setSlot(0);

        /// <summary>The number on the button: the items in the bags, or the uses left in a curse bottle.</summary>
        public int getSum() => (ITEM_TYPE?)getInfo()?.type switch
        {
            null => 0,
            ITEM_TYPE.IT_CURSEBOTTLE => (int)(bag.findFirstItemByID(itemID)?.body.curseBottle.count ?? 0),
            _ => bag.getItemSum(itemID),
        };

        /// <summary>Returns the part of the cooldown that remains, from 1 down to 0.</summary>
        [SuppressMessage("Determinism", "DET001", Justification = "Only the battle screen reads it.")]
        public float getCoolDown()
        {
            int total = getTotalCoolDown();
            return total == 0 ? 0 : (float)bag.getItemCoolDown(itemID) / total;
        }

        public int getTotalCoolDown() => getInfo()?.getCoolDown() ?? 0;

        /// <summary>Sends the action that uses the item, or shows why it can't be used.</summary>
        public void useItem()
        {
            if (itemID == 0)
                return;

            BagControl.UseItemErrorCode code = bag.findItem(out int bagIndex, out int pos, itemID);
            if (code == BagControl.UseItemErrorCode.IsReady)
            {
                ItemGestures.use(bag.findItem(bagIndex, pos)!);
                return;
            }

            LangText reason = code == BagControl.UseItemErrorCode.ErrorCoolDown
                ? CommonStringTable.ErrorCoolDown
                : CommonStringTable.ErrorNoItem;
            ToastModule.getInstance().show(reason, ToastLocation.Low, ToastLength.Short);
        }
    }
}
