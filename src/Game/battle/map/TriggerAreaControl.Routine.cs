public static partial class ProtoC
{
    public partial class TriggerAreaControl : ISaveTail
    {
        /// <summary>
        /// The area has already linked its cells and listed its units when it enters the pool.
        /// </summary>
        public void addTriggerArea(TriggerAreaInfo areaInfo, MapConfigArea configInfo) =>
            triggerAreaPool.Add(TriggerArea.spawn(areaInfo, configInfo, getOwner()));

        /// <summary>Returns the first active area with this id, or null.</summary>
        public TriggerArea? findTriggerArea(byte areaID)
        {
            // Slots of finished areas are null and are skipped.
            for (int slot = 0; slot < triggerAreaPool.Count; slot++)
                if (triggerAreaPool[slot] is { } area && area.configInfo.areaID == areaID)
                    return area;
            return null;
        }

        public override void routine(int deltaTime)
        {
            for (int slot = 0; slot < triggerAreaPool.Count; slot++)
            {
                if (triggerAreaPool[slot] is not { } area)
                    continue;
                // Tested before the rules run, so an area whose last rule fires in this frame is
                // disposed of in the next.
                if (!area.isFinished())
                {
                    area.checkCondition(deltaTime);
                    continue;
                }
                area.dispose();
                // The slot is emptied, not removed, so the other areas keep their indexes during
                // the loop.
                triggerAreaPool[slot] = null;
            }
        }

        /// <summary>Areas of a loaded battle don't know their cells yet.</summary>
        public override void onOwnerDataPrepared()
        {
            for (int slot = 0; slot < triggerAreaPool.Count; slot++)
            {
                if (triggerAreaPool[slot] is not { } area)
                    continue;
                // The battle must be set first, since getCheckCells takes the map from it. That
                // call is made for its side effect of linking the cells.
                area.setBattle(getOwner());
                area.getCheckCells();
            }
        }

        public void dumpTail(Message message)
        {
            for (int slot = 0; slot < triggerAreaPool.Count; slot++)
                triggerAreaPool[slot]?.dumpRequests(message);
        }

        /// <summary>
        /// Reads in the slot order that dumpTail wrote. No slot number is stored, so the same slots
        /// must be filled on both sides.
        /// </summary>
        public void loadTail(Message message)
        {
            for (int slot = 0; slot < triggerAreaPool.Count; slot++)
                triggerAreaPool[slot]?.loadRequests(message);
        }

        public override void close()
        {
            // Clearing alone would leave the cells linked and the pooled records unreturned.
            for (int slot = 0; slot < triggerAreaPool.Count; slot++)
                triggerAreaPool[slot]?.dispose();
            triggerAreaPool.Clear();
        }
    }
}
