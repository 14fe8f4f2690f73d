public static partial class ProtoC
{
    // Each frame replays the oldest slot of the ring, then overwrites it with what the hero is doing now.
    public partial class ShadowControl : ISaveTail
    {
        public const byte DEFAULT_FRAME_LATER = 15;

        [RowOf<UnitInfo>] private const uint SNAPSHOT_UNIT_ID = 1;

        /// <summary>The hero's actions since the last recorded frame.</summary>
        private List<ShadowAction> m_collectedActions = [];

        private BattleUnit shadow => getOwner();

        public override void open()
        {
            active = true;
            locationOffset = VInt3.zero;
            forbidFollowReference = 0;
            forbidSkillReference = 0;
            skill = Handle.INVALID;
            frameLater = DEFAULT_FRAME_LATER;
            index = 0;
            findHero()!.asHero().shadowList.Add(shadow.handle);
        }

        public override void openFromBuff()
        {
            // The units that hold the recorded frames are in no pool, so nobody else starts them.
            for (var i = 0; i < dataList.Count; i++)
                dataList[i]?.unit.start();
        }

        public override void close()
        {
            for (var i = 0; i < dataList.Count; i++)
                if (dataList[i] is { } frame)
                    releaseAll(frame.actionList);
            dataList.Clear();
            releaseAll(m_collectedActions);
            findHero()?.asHero().shadowList.Remove(shadow.handle);
        }

        public override void routine(int deltaTime)
        {
            attach(getCurrentData());

            BattleUnit? hero = findHero();
            active &= hero != null;
            dataList[index] = active ? getCurrentData() ?? createFrame() : null;
            index = (byte)((index + 1) % frameLater);
            if (active)
                record(hero!, getSaveData()!);
        }

        /// <summary>Takes ownership of a pooled action and records it with the current frame.</summary>
        public void addAction(ShadowAction action)
        {
            if (active)
                m_collectedActions.Add(action);
            else
                ClassObjectPool<ShadowAction>.getInstance().release(action);
        }

        /// <summary>Changes the delay, which is at least one frame. Frames that are already recorded stay.</summary>
        public void resetFrameLater(byte frames)
        {
            frames = Math.Max(frames, (byte)1);
            if (frames == frameLater)
                return;
            frameLater = frames;
            index = 0;
        }

        /// <summary>Returns the frame that is replayed next, or null.</summary>
        public ShadowFrameData? getCurrentData() => getData(index);

        /// <summary>Returns the frame that was recorded last, or null.</summary>
        public ShadowFrameData? getSaveData() => getData((index == 0 ? frameLater : index) - 1);

        public void copyEquipFromOwner()
        {
            if (findHero() is { } hero)
                shadow.equip.copyFrom(hero.equip);
        }

        public void dumpTail(Message message) => message.pack(m_collectedActions);

        public void loadTail(Message message) => message.unpack(ref m_collectedActions!);

        private void record(BattleUnit hero, ShadowFrameData frame)
        {
            copyLook(hero, frame.unit);
            if (forbidFollowReference == 0)
                copyLocationInfo(hero, frame);
            releaseAll(frame.actionList);
            (frame.actionList, m_collectedActions) = (m_collectedActions, frame.actionList);
        }

        private ShadowFrameData? getData(int slot) => slot < dataList.Count ? dataList[slot] : null;

        private ShadowFrameData createFrame() =>
            new() { unit = BattleUnit.createDetached(shadow.getBattle(), SNAPSHOT_UNIT_ID), actionList = [] };

        private BattleUnit? findHero() => shadow.getBattle().unitPool.findActiveObject(owner);

        private static void copyLook(BattleUnit from, BattleUnit to)
        {
            to.equip.copyFrom(from.equip);
            to.fashionControl.copyFrom(from.fashionControl);
        }

        private static void copyLocationInfo(BattleUnit hero, ShadowFrameData frame)
        {
            frame.unit.location.position = hero.location.position;
            frame.unit.location.moveDirection = hero.location.moveDirection;
            frame.unit.location.forward = hero.location.forward;
        }

        private static void releaseAll(List<ShadowAction> actions)
        {
            foreach (ShadowAction action in actions)
                ClassObjectPool<ShadowAction>.getInstance().release(action);
            actions.Clear();
        }
    }
}
