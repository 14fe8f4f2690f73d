using brav.vrk.battle.logic;
using brav.vrk.battle.logic.collide;
using brav.vrk.battle.logic.map.pathfinder;
using brav.vrk.battle.logic.validate;

public static partial class ProtoC
{
    public partial class Battle
    {
        private const int VALIDATE_OVER_TIME = 3;
        private const int ROUTINE_OVER_TIME = 5;

        private bool m_opened;

        /// <summary>The signed-in player.</summary>
        public int localPlayerID;

        /// <summary>The battle scene has told the server that it is ready.</summary>
        public bool requestedReady;

        /// <summary>
        /// The last frame that the player had seen when the connection was lost. What runs up to here has counted already. Null if this
        /// client hasn't shown the battle before; everything counts then that it doesn't have to catch up with.
        /// </summary>
        public uint? seenFrame;

        /// <summary>The pass that is running. Only the logic pass may change the battle's state.</summary>
        public ROUTINE_TYPE routineType;

        /// <summary>The items that heroes got on arrival on this floor.</summary>
        public List<Item>? BornRewards;

        /// <summary>The address of the server that the player came from, for the return to the character selection.</summary>
        public string serverIP = "";

        /// <summary>Units record their positions for the debug view.</summary>
        public bool footPrint;

        /// <summary>Cleared from the debug menu to freeze the models' animators. The logic ignores it.</summary>
        public bool animation = true;

        /// <summary>Until this frame, an exception is blamed on the save that the battle was read from.</summary>
        public long probationEnd;

        /// <summary>The save replaces one that was damaged.</summary>
        public bool isSecondTry;

        /// <summary>The battle's save was damaged, so its units must not be reused in other battles.</summary>
        public bool isDamaged;

        public SecondStatistic secondValidate;
        public SecondStatistic secondLogic;
        public SecondStatistic secondPerform;

        /// <summary>A battle to be read from a save.</summary>
        public Battle() : this(loadFromBuff: true) { }

        /// <summary>A battle to be built from its parameters.</summary>
        public Battle(string id) : this(loadFromBuff: false) => this.id = id;

        private Battle(bool loadFromBuff) : base(loadFromBuff)
        {
            tail = new SaveTail { battle = this };
            var defaults = BattleModule.getInstance();
            writeLogFlag = defaults.defaultLogFlag;
            recordFlag = defaults.defaultRecordFlag;
            showStatistices = defaults.defaultStatisticsFlag;
        }

        public enum ROUTINE_TYPE
        {
            RT_NONE,
            RT_LOGIC,
            RT_PERFORM,
        }

        public override int start()
        {
            startClock();
            secondValidate.init("validate", VALIDATE_OVER_TIME);
            secondLogic.init("logic", ROUTINE_OVER_TIME);
            secondPerform.init("perform", ROUTINE_OVER_TIME);
            int status = base.start();
            if (status == 0)
                tail.restoreBattle();
            return status;
        }

        /// <summary>Opens a new battle. A loaded battle is already open after its start.</summary>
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

        /// <summary>One logic frame.</summary>
        public override void routine(int deltaTime)
        {
            secondLogic.startRoutine();
            base.routine(deltaTime);
            unitPool.settleAttributes();
            secondLogic.stopRoutine();
        }

        /// <summary>One rendered frame. The synchroniser runs the logic frames that are due in it.</summary>
        public override void routinePerform(int deltaTime)
        {
            secondPerform.startRoutine();
            routineType = ROUTINE_TYPE.RT_PERFORM;
            if (frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_BUILD)
                frame.routinePerform(deltaTime);
            else
                base.routinePerform(deltaTime);
            routineType = ROUTINE_TYPE.RT_NONE;
            secondPerform.stopRoutine();
        }

        /// <summary>Ends the battle. An exception in one control doesn't keep the others from closing.</summary>
        public void close()
        {
            if (!m_opened)
                return;

            ROUTINE_TYPE before = routineType;
            routineType = ROUTINE_TYPE.RT_LOGIC;
            foreach (AbstractControl? control in m_controls)
                closeControl((BattleControlBase?)control);
            CollideVel.resetResult();
            AStarFinderEx.getInstance().reset();
            if (frame.isValidateMode())
                reportPoolLeak();
            routineType = before;
            m_opened = false;
            leaveBattleUnitList.Clear();
        }

        /// <summary>Returns the battle time in milliseconds.</summary>
        public int getTime() => (int)(frame.currentFrame * frame.m_frameDelta);

        public void addBornReward(Item item) => (BornRewards ??= []).Add(item);

        private static void closeControl(BattleControlBase? control)
        {
            try
            {
                control?.close();
            }
            catch (Exception failure)
            {
                debuger.error(failure.ToString());
            }
        }

        private void reportPoolLeak()
        {
            var validator = ValidateModule.getInstance();
            if (!validator.outputPoolLeakStack && ClassObjectPoolBase.g_pools.Exists(static pool => pool.isLeak()))
                validator.addLog(VALIDATE_LOG_TYPE.VLT_POOL_LEAK, id);
            ClassObjectPoolBase.resetForLeakCheck(validator.outputPoolLeakStack);
        }
    }
}
