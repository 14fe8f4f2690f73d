public static partial class ProtoC
{
    public partial class TriggerArea
    {
        /// <summary>A scratch set of unit types, shared by all areas.</summary>
        private static readonly HashSet<byte> g_unitTypeCollector = [];

        /// <summary>The units that have entered or left since the last frame.</summary>
        private readonly List<AreaUnitData> m_changeReqeust = [];

        /// <summary>Tamed monsters are ignored.</summary>
        public static bool validUnit(BattleUnit unit) =>
            unit.type != (byte)UNIT_TYPE.HT_WILDLING || unit.camp.type == (byte)CAMP_TYPE.CT_MONSTER;

        /// <summary>
        /// Only queues the change. areaUnitData is left alone until updateAreaUnitMap runs, so the
        /// rules see one consistent state per frame.
        /// </summary>
        public void enter(Handle handle) => addRequest(handle, AREA_ENTER_STATE.AES_ENTER);

        public void leave(Handle handle) => addRequest(handle, AREA_ENTER_STATE.AES_LEAVE);

        public void dumpRequests(Message message) => message.pack(m_changeReqeust);

        /// <summary>Replaces the requests that the units made as they were put back on the map.</summary>
        public void loadRequests(Message message)
        {
            releaseAll(m_changeReqeust);
            message.unpackInto(m_changeReqeust);
        }

        /// <summary>Of several requests for a unit the last one of a frame counts.</summary>
        private void addRequest(Handle handle, AREA_ENTER_STATE state)
        {
            // A unit that enters and leaves within one frame ends up with a single leave request,
            // which updateAreaUnitMap ignores if the unit wasn't listed.
            if (find(m_changeReqeust, handle) is { } queued)
                queued.state = (byte)state;
            else if (m_battle.unitPool.findActiveUnit(handle) is { } unit)
                m_changeReqeust.Add(newUnitData(unit, state));
        }

        private void initAreaUnitMap()
        {
            // Finds the units that stand in the area as it is created. The first updateAreaUnitMap
            // turns them into staying units before the rules are checked, so they count as present
            // but fire no enter rule.
            foreach (Cell? cell in getCheckCells())
            {
                if (cell == null)
                    continue;
                initAreaUnitMapDetail(cell.getCellUnit());
                if (cell.getNoCollideList() is not { } others)
                    continue;
                foreach (Handle handle in others)
                    initAreaUnitMapDetail(m_battle.unitPool.findActiveUnit(handle));
            }
        }

        private void initAreaUnitMapDetail(BattleUnit? unit)
        {
            // A unit can turn up in more than one cell, so the list is searched before it is
            // added.
            if (unit != null && validUnit(unit) && find(areaUnitData, unit.handle) == null)
                areaUnitData.Add(newUnitData(unit, AREA_ENTER_STATE.AES_ENTER));
        }

        private void updateAreaUnitMap()
        {
            // Last frame's leavers must go before the states are overwritten, or they would come
            // back as staying. The requests come last, so that this frame's changes survive until
            // the rules are checked.
            resetAreaUnitMap();
            foreach (AreaUnitData entry in areaUnitData)
                entry.state = (byte)AREA_ENTER_STATE.AES_STAY;

            foreach (AreaUnitData request in m_changeReqeust)
            {
                AreaUnitData? entry = find(areaUnitData, request.handle);
                if (request.state == (byte)AREA_ENTER_STATE.AES_ENTER && entry == null && findLiving(request) != null)
                {
                    // The request itself becomes the entry and keeps its enter state. It now
                    // belongs to areaUnitData, so the release below must be skipped.
                    areaUnitData.Add(request);
                    continue;
                }
                // The entry stays listed for this frame so that exit rules can see it.
                // resetAreaUnitMap removes it in the next one.
                if (request.state == (byte)AREA_ENTER_STATE.AES_LEAVE && entry != null)
                    entry.state = request.state;
                ClassObjectPool<AreaUnitData>.getInstance().release(request);
            }
            // By now each request has been moved or released, so the list is only emptied.
            m_changeReqeust.Clear();
        }

        /// <summary>Removes the units that left in the last frame, died or are gone.</summary>
        private void resetAreaUnitMap()
        {
            // Runs backwards so that RemoveAt doesn't shift entries still to be visited.
            for (int i = areaUnitData.Count - 1; i >= 0; i--)
            {
                AreaUnitData entry = areaUnitData[i];
                if (entry.state != (byte)AREA_ENTER_STATE.AES_LEAVE && findLiving(entry) != null)
                    continue;
                ClassObjectPool<AreaUnitData>.getInstance().release(entry);
                areaUnitData.RemoveAt(i);
            }
        }

        private void updateAreaRaceData(int deltaTime)
        {
            g_unitTypeCollector.Clear();
            // A unit that left in this frame no longer keeps the time of its type running.
            foreach (AreaUnitData entry in areaUnitData)
                if (entry.state != (byte)AREA_ENTER_STATE.AES_LEAVE)
                    g_unitTypeCollector.Add(entry.type);

            // The types that remain in the set have no presence time yet.
            for (int i = areaRaceData.Count - 1; i >= 0; i--)
            {
                // Remove succeeds if the type is still present, and its time runs on. Otherwise
                // the record goes, and the type starts again from zero when it returns.
                if (g_unitTypeCollector.Remove(areaRaceData[i].unitType))
                    continue;
                ClassObjectPool<AreaRaceData>.getInstance().release(areaRaceData[i]);
                areaRaceData.RemoveAt(i);
            }

            foreach (AreaUnitData entry in areaUnitData)
            {
                // Remove succeeds only for the first entry of a new type, which gives one record
                // per type. Walking the list instead of the set makes the order of new records
                // follow the entries.
                if (!g_unitTypeCollector.Remove(entry.type))
                    continue;
                AreaRaceData race = ClassObjectPool<AreaRaceData>.getInstance().get();
                race.init(stayTime: 0, entry.type);
                areaRaceData.Add(race);
            }

            // New records are included: with a deltaTime of 33, a type has a stayTime of 33 after
            // its first frame.
            foreach (AreaRaceData race in areaRaceData)
                race.stayTime += (uint)deltaTime;
        }

        /// <summary>
        /// A dead unit counts as gone even while the pool still holds it as active.
        /// </summary>
        private BattleUnit? findLiving(AreaUnitData entry) =>
            m_battle.unitPool.findActiveUnit(entry.handle) is { } unit && !unit.isDead() ? unit : null;

        private static AreaUnitData? find(List<AreaUnitData> entries, Handle handle)
        {
            foreach (AreaUnitData entry in entries)
                if (entry.handle == handle)
                    return entry;
            return null;
        }

        private static AreaUnitData newUnitData(BattleUnit unit, AREA_ENTER_STATE state)
        {
            // The record may have been used before, so init has to set each of its fields.
            AreaUnitData entry = ClassObjectPool<AreaUnitData>.getInstance().get();
            entry.init(unit.handle, state, (UNIT_TYPE)unit.type);
            return entry;
        }
    }

    public partial class AreaUnitData
    {
        public void init(Handle handle, AREA_ENTER_STATE state, UNIT_TYPE unitType)
        {
            this.handle = handle;
            this.state = (byte)state;
            type = (byte)unitType;
        }
    }

    public partial class AreaRaceData
    {
        /// <summary>
        /// Sets both fields, as a reused record would otherwise bring along an old time.
        /// </summary>
        public void init(uint stayTime, byte unitType)
        {
            this.stayTime = stayTime;
            this.unitType = unitType;
        }
    }
}
