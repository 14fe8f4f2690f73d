using brav.vrk.battle.perform;

public static partial class ProtoC
{
    /// <summary>The units of a battle. They are expensive to create, so they are reused, also across battles.</summary>
    [Record]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class UnitPool : BattleObjectPool<BattleUnit, UnitInfo>
    {
        [RowOf<UnitInfo>] private const uint DROP_ITEM_ID = 16;

        /// <summary>The spawn parameter of an item that lies on the ground.</summary>
        public static UnitInfo DROP_ITEM_INFO;

        /// <summary>The units of finished battles, by type.</summary>
        private static readonly Queue<BattleUnit>[] g_unitCache = createCache();

        /// <summary>Takes a unit from the cache, or returns null.</summary>
        public static BattleUnit? getCacheUnit(UNIT_TYPE type) => g_unitCache[(int)type].TryDequeue(out BattleUnit? unit) ? unit : null;

        public static void releaseCacheUnit(BattleUnit unit) => g_unitCache[unit.type].Enqueue(unit);

        public override bool checkStart() => getOwner().playerControl.isStarted() && getOwner().mapControl.isStarted();

        public override int start()
        {
            DROP_ITEM_INFO = new UnitInfo { id = DROP_ITEM_ID, heroType = (byte)UNIT_TYPE.HT_ITEM };
            return base.start();
        }

        public override void onOwnerDataPrepared()
        {
            foreach (BattleUnit unit in this)
                unit.start();
        }

        public override void routine(int deltaTime)
        {
            foreach (BattleUnit unit in this)
                unit.routine(deltaTime);
        }

        /// <summary>
        /// Recalculates the attributes that became dirty after their unit's turn, for example by a level-up in a skill. A save
        /// only holds their sources, so they have to agree with those at the end of every frame.
        /// </summary>
        public void settleAttributes()
        {
            foreach (BattleUnit unit in this)
                unit._attribute?.settle();
        }

        public override void routinePerform(int deltaTime)
        {
            foreach (BattleUnit unit in this)
                unit.routinePerform(deltaTime);
        }

        public override void close()
        {
            foreach (BattleUnit unit in this)
            {
                unit.close();
                keepForNextBattle(unit);
            }
            takeUnusedObjects(keepForNextBattle);
            base.close();
        }

        /// <summary>Resolves a handle, including those of the walls, which are in no pool.</summary>
        public BattleUnit? findActiveUnit(Handle handle)
        {
            if (handle.handle >= 0)
                return findActiveObject(handle);
            if (handle == Wall.Instance.handle)
                return Wall.Instance;
            return handle == LowWall.Instance.handle ? LowWall.Instance : null;
        }

        /// <summary>The first unit of a kind.</summary>
        public BattleUnit? getUnit(uint id)
        {
            foreach (BattleUnit unit in this)
                if (unit.getInfo()?.id == id)
                    return unit;
            return null;
        }

        /// <summary>The first shadow of a hero.</summary>
        public BattleUnit? findActiveShadowUnit(Handle hero)
        {
            foreach (BattleUnit unit in this)
                if ((UNIT_TYPE)unit.type == UNIT_TYPE.HT_SHADOW && unit.asShadow().control.owner == hero)
                    return unit;
            return null;
        }

        /// <summary>Counts the heroes on the map.</summary>
        public int getHeroCount()
        {
            var count = 0;
            foreach (BattleUnit unit in this)
                if (unit.isHero() && unit.location.isInMap)
                    count++;
            return count;
        }

        protected override BattleUnit createObjectByHandle(UnitInfo info, Handle handle)
        {
            BattleUnit? used = getCacheUnit((UNIT_TYPE)info.heroType);
            // A unit keeps its controls, and those of the validator have no presentation controls.
            if (used != null && (used.pgoControl != null) != getOwner().isPresented())
                used = null;
            BattleUnit unit = used ?? new BattleUnit((UNIT_TYPE)info.heroType);
            unit.setBattle(getOwner());
            resetObjectByHandle(unit, info, handle);
            if (used == null)
                unit.start();
            return unit;
        }

        protected override void resetObjectByHandle(BattleUnit unit, UnitInfo info, Handle handle) => unit.reset(info.id, handle);

        protected override void resetObjectHandle(BattleUnit unit, Handle handle) => unit.handle = handle;

        protected override Handle getObjectHandle(BattleUnit unit) => unit.handle;

        protected override byte getClassTypeByParam(UnitInfo info) => info.heroType;

        protected override byte getClassTypeByObject(BattleUnit unit) => unit.type;

        protected override void onSpawnObject(BattleUnit unit) =>
            debuger.assert(UnitReader.getInstance().getItem(unit.id) != null, $"no unit {unit.id}");

        private void keepForNextBattle(BattleUnit unit)
        {
            if (!getOwner().isDamaged)
                releaseCacheUnit(unit);
        }

        private static Queue<BattleUnit>[] createCache()
        {
            var cache = new Queue<BattleUnit>[(int)UNIT_TYPE.HT_COUNT];
            for (var type = 0; type < cache.Length; type++)
                cache[type] = new Queue<BattleUnit>();
            return cache;
        }
    }
}
