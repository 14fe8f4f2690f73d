public static partial class ProtoC
{
    /// <summary>The level of the camp's extractor, which belongs to the player who created the battle.</summary>
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class BattleExtractorControl : BattleControlBase, ISaveTail
    {
        private int m_ownerAccountID;
        private int m_level;
        private Handle m_extractorHandle = Handle.INVALID;

        public override void open() => init();

        public override void openFromBuff() => init();

        public int getLevel() => m_level;

        /// <summary>Raises the level. Ignored unless it comes from the camp's owner and is higher than the current one.</summary>
        public void updateLevel(int ownerID, int newLevel)
        {
            if (ownerID != m_ownerAccountID || newLevel <= m_level)
                return;
            m_level = newLevel;
            if (getExtractorUnit()?.pgoControl is not { } visual)
                return;
            visual.updateLevelModel();
            if (visual.getGameObject() is { } model)
                UIParticle.playParticle(model, UIParticle.Type.ACTIVE);
        }

        public BattleUnit? getExtractorUnit()
        {
            UnitPool units = getOwner().unitPool;
            if (m_extractorHandle != Handle.INVALID)
                return units.findActiveObject(m_extractorHandle);
            foreach (BattleUnit unit in units)
            {
                if ((UNIT_TYPE)unit.type != UNIT_TYPE.HT_ENERGY_FOUNTAIN)
                    continue;
                m_extractorHandle = unit.handle;
                return unit;
            }
            return null;
        }

        public void dumpTail(Message message) => message.pack(m_level);

        public void loadTail(Message message) => message.unpack(ref m_level);

        private void init()
        {
            BattleBuildParam param = getOwner().battleBuildParam;
            m_ownerAccountID = param.createrData.playerID;
            m_level = (BATTLEFIELD_TYPE)param.type == BATTLEFIELD_TYPE.BFT_LOBBY ? param.body.lobby.extractorLevel : 1;
        }
    }
}
