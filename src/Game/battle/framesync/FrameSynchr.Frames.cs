using brav.debug.profile;
using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.validate;

public static partial class ProtoC
{
    // What runs in a rendered frame.
    public partial class FrameSynchr
    {
        /// <summary>A device that is far behind catches up over several rendered frames.</summary>
        private const int MAX_FRAMES = 100;

        private const uint VALIDATE_SPEED = 999;

        /// <summary>The commands of a frame are being carried out.</summary>
        private bool m_isCmdExecuting;

        public override void routinePerform(int deltaTime)
        {
            getOwner().routineType = Battle.ROUTINE_TYPE.RT_LOGIC;
            updateFrame();
            getOwner().routineType = Battle.ROUTINE_TYPE.RT_PERFORM;
        }

        /// <summary>Runs the frames that are due.</summary>
        public void updateFrame()
        {
            ValidateModule.getInstance().addDebugLog(VALIDATE_LOG_TYPE.VLT_DEBUG, "ValidateBattleCommand__updateFrame");
            if (!m_running || (m_readyFrame < currentFrame && !checkState()))
                return;
            if (m_frameMode == FRAME_MODE.FM_VALIDATE)
                frameSpeed = VALIDATE_SPEED;

            long elapsed = getElapsedTime();
            uint target = getTargetFrame(elapsed);
            if (m_frameMode == FRAME_MODE.FM_SINGLE && target >= currentFrame + MAX_FRAMES)
            {
                // The program or the machine stood still. The player couldn't act, so the battle doesn't catch up.
                resetStartTime(currentFrame);
                return;
            }

            for (var run = 0; run < MAX_FRAMES && m_running; run++)
                if (!runNextFrame(elapsed, target))
                    return;
        }

        /// <summary>Runs frames without waiting for the clock.</summary>
        /// <returns>False if the battle stopped or a frame was missing before the target.</returns>
        public bool runUpTo(uint target)
        {
            Battle.ROUTINE_TYPE before = getOwner().routineType;
            getOwner().routineType = Battle.ROUTINE_TYPE.RT_LOGIC;
            var hasRun = true;
            while (hasRun && m_running)
                hasRun = runNextFrame(elapsed: int.MaxValue, target);
            getOwner().routineType = before;
            return currentFrame >= target;
        }

        private uint getTargetFrame(long elapsed) => m_frameMode switch
        {
            FRAME_MODE.FM_SINGLE => getClockFrame(elapsed),
            FRAME_MODE.FM_REPLAY => Math.Min(m_serverFrame, getClockFrame(elapsed)),
            FRAME_MODE.FM_BUILD => m_readyFrame,
            _ => m_serverFrame,
        };

        /// <summary>Checks whether the battle can continue in its current mode.</summary>
        private bool checkState()
        {
            if (m_frameMode == FRAME_MODE.FM_MULTIPLE && !checkNetwork())
            {
                m_running = false;
                if (!isConnected())
                {
                    CommandModule.getInstance().reset();
                    CommandModule.getInstance().addCommand(new DisconnectCommand());
                }
                return false;
            }

            if (m_defaultFrameMode != FRAME_MODE.FM_MULTIPLE)
                return true;

            // A reconnect resumes from the server's record, so frames played offline would be lost.
            if (m_frameMode == FRAME_MODE.FM_SINGLE)
                return checkNetwork();
            if (m_frameMode != FRAME_MODE.FM_MULTIPLE)
            {
                debuger.error("ready frame {0} current frame {1} state {2}", m_readyFrame, currentFrame, m_frameMode.ToString());
                return false;
            }
            tryChangeToSingle();
            return true;
        }

        /// <returns>Whether the frame after it may run too.</returns>
        private bool runNextFrame(long elapsed, uint target)
        {
            uint next = currentFrame + 1;
            if ((m_frameMode == FRAME_MODE.FM_MULTIPLE && !isDue(next, elapsed)) || currentFrame >= target)
                return false;

            FrameSyncData data = m_commandBank.findData(next, autoAdd: true)!;
            if (!data.isComplete())
            {
                if (m_frameMode != FRAME_MODE.FM_MULTIPLE)
                    reportMissingCommands(data);
                return false;
            }

            var monitor = RuntimeMonitor.tryStart(RuntimeMonitor.MontiorType.MT_ROUTINE);
            currentFrame = next;
            execute(data);
            getOwner().routine(FRAME_LENGTH);
            if (monitor?.stop("battle frameSynchr routine") == true)
                monitor.saveLogic(currentFrame);
            acknowledgeSaves();
            return true;
        }

        private void execute(FrameSyncData data)
        {
            m_isCmdExecuting = true;
            try
            {
                foreach (FrameCommand command in data.getActions())
                {
                    debuger.assert(command.frameNum == currentFrame);
                    FrameCommandFactory.getInstance().parseAction(getOwner(), command.frameNum, command.action);
                    FrameCommandUtils.noteExecuted(getOwner(), command.action);
                }
                if (getOwner().writeLogFlag)
                    getOwner().netlog.writeActionLog(data);
                m_commandBank.tryClearCommands();
            }
            finally
            {
                m_isCmdExecuting = false;
            }
        }

        /// <summary>Local and recorded frames are always complete, so this is an error. It ends a validation.</summary>
        private void reportMissingCommands(FrameSyncData data)
        {
            string report = xstring.get().format(
                "frame data:{0} not ready,current frame mode:{1}", data.ToString(), m_frameMode.ToString());
            debuger.error(report);
            debuger.assert(!isValidateMode(), report);
        }
    }
}
