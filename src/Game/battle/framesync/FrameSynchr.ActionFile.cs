using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.validate;
using NetLog = brav.vrk.battle.logic.record.NetLog;

public static partial class ProtoC
{
    // Recorded frames: those of a battle that is joined again, replayed or validated.
    public partial class FrameSynchr
    {
        /// <summary>Loads the recorded frames of a rebuilt battle.</summary>
        public void loadActions(StreamMessage file)
        {
            var record = new NetLog();
            var frame = new P_CB_TestActionData_Ntf();
            while (readFrame(file, record, frame))
                pushRecorded(frame);
        }

        /// <summary>Loads the frames that this running battle has missed.</summary>
        public void mergeActions(StreamMessage file)
        {
            debuger.assert(m_frameMode == FRAME_MODE.FM_MULTIPLE);
            m_commandBank.reset(autoRelease: true);
            m_singleLock = false;
            m_serverFrame = currentFrame;

            uint last = currentFrame;
            var record = new NetLog();
            var frame = new P_CB_TestActionData_Ntf();
            while (readFrame(file, record, frame))
            {
                if (frame.frameNum <= last)
                    continue;
                last = frame.frameNum;
                setServerFrame(last, (ushort)frame.action.Count, FrameSyncData.PUSH_TYPE.PT_TCP);
                pushRecorded(frame);
            }
            debuger.warning("merge battle:{0} from {1} -> {2}", getOwner().getDir(), currentFrame, m_serverFrame);
        }

        /// <summary>
        /// Reads the next frame. Returns false at the end of the file, also if it is truncated; the complete actions of a
        /// truncated frame are kept.
        /// </summary>
        private bool readFrame(StreamMessage file, NetLog record, P_CB_TestActionData_Ntf frame)
        {
            frame.action = []; // the previous frame's actions have been stored by now
            try
            {
                if (!record.init(file))
                    return false;
            }
            catch (Exception failure) when (failure is OutOfBoundException or InvalidDataException)
            {
                debuger.error(failure.Message);
                return false;
            }

            try
            {
                frame.load(record.toMessage());
            }
            catch (OutOfBoundException)
            {
                if (isValidateMode())
                    ValidateModule.getInstance().addLog(VALIDATE_LOG_TYPE.VLT_WARNING,
                        xstring.get().format("[{0}] load action failed,frame:{1}", getOwner().id, frame.frameNum));
            }
            return true;
        }

        private void pushRecorded(P_CB_TestActionData_Ntf frame)
        {
            foreach (Action action in frame.action)
                m_commandBank.pushCommand_build(FrameCommand.take(frame.frameNum, action));
        }
    }
}
