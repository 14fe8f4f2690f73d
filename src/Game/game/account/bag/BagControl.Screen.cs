using brav.vrk.account;

public static partial class ProtoC
{
    // State that only the local screens read.
    public partial class BagControl
    {
        /// <summary>The uuids of the materials that wait to be moved into the warehouse.</summary>
        private readonly Queue<string> m_quickPutItems = [];

        /// <summary>The character's list of unseen items; null unless this is the local player's hero.</summary>
        private NewItemControl? newItems =>
            getOwner().shouldSaveDB() ? GameDataCenter.getInstance().currentCharacter?.newItemCtrl : null;

        /// <summary>Whether a bag still holds a piece that the player hasn't looked at. Listed ones may have been given away since.</summary>
        public bool hasNewItem()
        {
            for (var slot = 0; slot < bags.Count; slot++)
                if (hasNewItem(slot))
                    return true;
            return false;
        }

        public bool hasNewItem(int slot)
        {
            if (newItems is { } unseen && getBagByIndex(slot) is { } bag)
                foreach (Item item in bag.items)
                    if (unseen.hasItem(item))
                        return true;
            return false;
        }

        /// <summary>Sets the new mark again, which is lost whenever an item is copied into a position.</summary>
        public void refreshNewItems()
        {
            if (newItems is { } unseen)
                foreach (Item item in items)
                    item.isNew |= unseen.hasItem(item);
        }

        public void resetQuickPutItems() => m_quickPutItems.Clear();

        /// <summary>Queues all materials for <see cref="continueGetPutItem"/>.</summary>
        public void updateMaterialItem()
        {
            resetQuickPutItems();
            foreach (Item item in items)
                if (item.isType(ITEM_TYPE.IT_MATERIAL))
                    m_quickPutItems.Enqueue(item.getUuid());
        }

        /// <summary>Returns the next queued material; null when the queue is empty or that material is gone.</summary>
        public Item? continueGetPutItem() => m_quickPutItems.TryDequeue(out string? uuid) ? findItemByUuid(uuid) : null;

        /// <summary>Clears the new marks of some bags before they are sorted, because the list knows its items by their places.</summary>
        private void forgetNewItems(int firstSlot, int endSlot)
        {
            if (newItems is { } unseen)
                fetchItems(item => item.bagIndex >= firstSlot && item.bagIndex < endSlot).ForEach(unseen.pull);
        }
    }
}
