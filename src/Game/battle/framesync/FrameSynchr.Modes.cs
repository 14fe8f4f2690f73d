using brav.conf;
using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.net.command;

public static partial class ProtoC
{
    // The frame modes and the changes between them.
    public partial class FrameSynchr
    {
        /// <summary>The frames that have to pass before a lone player may switch to single-player mode.</summary>
        private const uint FRAMES_BEFORE_SINGLE = 100;

        private readonly FrameCommandBank m_commandBank;

        private FRAME_MODE m_frameMode;

        /// <summary>The mode in which the battle continues after catching up.</summary>
        private FRAME_MODE m_defaultFrameMode;

        private bool m_running;

        /// <summary>The newest frame that the server has announced; the last one of a recorded battle.</summary>
        private uint m_serverFrame;

        private uint m_readyFrame;
        private BattleIdleCommand? m_idleCommand;

        public uint getCurrentFrame() => currentFrame;

        public FRAME_MODE getFrameMode() => m_frameMode;

        public bool isValidateMode() => m_frameMode == FRAME_MODE.FM_VALIDATE;

        /// <summary>Whether the battle is being played now, alone or with others, rather than replayed or caught up with.</summary>
        public bool isLive() => m_frameMode is FRAME_MODE.FM_SINGLE or FRAME_MODE.FM_MULTIPLE;

        /// <summary>Whether the player meets this frame for the first time: live, or as one that a lost connection has kept back.</summary>
        public bool isNews() => isLive() || (m_frameMode == FRAME_MODE.FM_BUILD && currentFrame > getOwner().seenFrame);

        /// <summary>
        /// The last frame that a lost connection doesn't undo. While frames that the player has run alone aren't all saved, that is the last
        /// one that the server has confirmed, also after the switch to multi-player mode.
        /// </summary>
        public uint getLastingFrame() =>
            m_frameMode == FRAME_MODE.FM_SINGLE || m_commandBank.isSaving ? m_commandBank.serverSingleConfirmFrame : currentFrame;

        public uint getServerFrame() => m_serverFrame;

        /// <summary>The frame up to which the battle catches up before it runs in real time.</summary>
        public uint getReadyFrame() => m_readyFrame;

        public bool isRunning() => m_running;

        public FrameCommandBank getCommandBank() => m_commandBank;

        public void setSynchrRunning(bool running) => m_running = running;

        public void setDefaultMode(FRAME_MODE mode) => m_defaultFrameMode = mode;

        public void setReadyFrame(uint frame) => m_readyFrame = frame;

        public void resetServerFrame(uint frame) => m_serverFrame = frame;

        /// <summary>Stops the frames and changes how they will run.</summary>
        public void reset(FRAME_MODE mode) => resetLocalVar(mode);

        public void resetLocalVar(FRAME_MODE mode)
        {
            m_serverFrame = 0;
            frameSpeed = 1;
            m_frameDelta = FRAME_LENGTH;
            m_running = false;
            m_frameMode = mode;
            resetStartTime(0);
        }

        public override int stop()
        {
            resetLocalVar(m_frameMode);
            m_commandID = FIRST_COMMAND;
            debugerStop();
            return base.stop();
        }

        /// <summary>The battle goes on from where it was saved.</summary>
        public override void onOwnerDataPrepared()
        {
            resetLocalVar(m_frameMode);
            resetStartTime(currentFrame);
        }

        /// <summary>Leaves the build mode once the battle has caught up.</summary>
        public override void lateRoutine(int deltaTime)
        {
            if (m_frameMode != FRAME_MODE.FM_BUILD || currentFrame != m_readyFrame)
                return;
            resetLocalVar(m_defaultFrameMode);
            m_running = true;
        }

        /// <summary>Asks the server for single-player mode if no other hero is present.</summary>
        public void tryChangeToSingle()
        {
            if (!isConnected() || !shouldChangeToSingle() || currentFrame < m_idleCommand?.retryFrame)
                return;
            m_idleCommand ??= new BattleIdleCommand(getOwner());
            if (!CommandModule.getInstance().hasCommand(m_idleCommand))
                CommandModule.getInstance().addCommand(m_idleCommand);
        }

        public bool shouldChangeToSingle()
        {
            Battle battle = getOwner();
            return !WebConfig.Instance.forceMultiple
                && battle.requestedReady
                && !battle.floor.isArena() && !battle.floor.isTeamRoom() && !battle.floor.isLobby()
                && currentFrame >= m_readyFrame + FRAMES_BEFORE_SINGLE
                && battle.unitPool.getHeroCount() == 1
                && battle.playerControl.findPlayerBattleUnit(battle.playerControl.localCharacterId) != null;
        }

        /// <summary>Whether the player is connected and signed in.</summary>
        public bool checkNetwork() => isConnected() && GameDataCenter.getInstance().currentAccount is { isLogin: true };

        private static bool isConnected() =>
            BattleSessionModule.getInstance().getSession().getLinkState() == SessionC.LINK_STATE.LS_CONNECTED;
    }
}
