public static partial class ProtoC
{
    public partial class Battle
    {
        private bool m_opened;

        /// <summary>The signed-in player.</summary>
        public int localPlayerID;

        /// <summary>The battle scene has told the server that it is ready.</summary>
        public bool requestedReady;

        /// <summary>The players whose heroes have left.</summary>
        public readonly List<uint> leaveBattleUnitList = [];

        /// <summary>The pass that is under way. The state of the battle may change in that of the logic only.</summary>
        public ROUTINE_TYPE routineType;

        /// <summary>A battle to be read from a save.</summary>
        public Battle() : base(loadFromBuff: true) { }

        /// <summary>A battle to be built from its parameters.</summary>
        public Battle(string id) : base(loadFromBuff: false) => this.id = id;

        public enum ROUTINE_TYPE
        {
            RT_NONE,
            RT_LOGIC,
            RT_PERFORM,
        }

        public void initByBuildParam(BattleBuildParam param)
        {
            battleBuildParam = param;
            start();
            frame.setDefaultMode(param.frameMode);
            frame.reset(param.frameMode);
            playerControl.addPlayer(new BattlePlayer
            {
                characterId = (uint)param.createrData.playerID,
                roleId = param.createrData.characterIndex,
            });
        }

        public void open()
        {
            ROUTINE_TYPE before = routineType;
            routineType = ROUTINE_TYPE.RT_LOGIC;
            foreach (AbstractControl? control in m_controls)
                ((BattleControlBase?)control)?.open();
            routineType = before;
            m_opened = true;
        }

        public override void openFromBuff() => m_opened = true;

        public void close()
        {
            if (!m_opened)
                return;

            foreach (AbstractControl? control in m_controls)
                ((BattleControlBase?)control)?.close();
            m_opened = false;
            leaveBattleUnitList.Clear();
        }

        /// <summary>Milliseconds of the battle so far.</summary>
        public int getTime() => (int)(frame.currentFrame * frame.m_frameDelta);
    }
}
