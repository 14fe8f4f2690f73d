using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net;

public static partial class ProtoC
{
    // Adding commands to frames, and buffering them while the battle switches between frame modes.
    public partial class FrameSynchr
    {
        private const uint FIRST_COMMAND = 1;

        /// <summary>The saves that the server waits for, in the order of its requests.</summary>
        private readonly Queue<SaveInfo> m_saveInfoList = [];

        private readonly List<FrameCommand> m_singleLockCacheCommands = [];
        private readonly List<P_CB_BattleAction_Ntf> m_mutiLockCacheCommands = [];

        private uint m_commandID = FIRST_COMMAND;
        private bool m_singleLock;
        private bool m_mutiLock;

        /// <summary>Numbers the actions that this device sends.</summary>
        public uint createCommandID() => m_commandID++;

        /// <summary>Adds a command of the local player. A command that is sent while another one executes is dropped.</summary>
        public void pushFrameCommand_single(FrameCommand command)
        {
            if (m_singleLock)
            {
                m_singleLockCacheCommands.Add(command);
                return;
            }

            if (m_isCmdExecuting || currentFrame < m_readyFrame)
            {
                if (!m_isCmdExecuting)
                    debuger.error("push command before ready");
                command.release(withAction: true);
                return;
            }

            if (m_frameMode == FRAME_MODE.FM_SINGLE)
                m_commandBank.pushCommand_single(command);
            else
                m_commandBank.pushCommand_tcp(command);
        }

        /// <summary>
        /// Has the server save a lone player's battle up to the next frame. Only frames with an action are sent, so this adds one without
        /// effect if there is none.
        /// </summary>
        public void saveNextFrame()
        {
            if (m_frameMode != FRAME_MODE.FM_SINGLE || m_commandBank.findData(currentFrame + 1, autoAdd: false) != null)
                return;
            Action ping = Action.take(ActionType.AT_PING);
            ping.body.ping ??= new();
            ping.PlayerID = (uint)getOwner().playerControl.localCharacterId;
            ping.index = createCommandID();
            pushFrameCommand_single(FrameCommand.take(currentFrame, ping));
        }

        public void pushFrameCommand_tcp(FrameCommand command) => m_commandBank.pushCommand_tcp(command);

        public void pushFrameCommand_udp(FrameCommand command) => m_commandBank.pushCommand_udp(command);

        public void pushFrameCommand_build(FrameCommand command) => m_commandBank.pushCommand_build(command);

        public void setBuildEndFrame(uint frame) => m_commandBank.setBuildEndFrame(frame);

        public void clearCommandQuene() => m_commandBank.reset(autoRelease: true);

        /// <summary>Buffers local commands while the switch to single-player mode is pending, and sends them afterwards.</summary>
        public void singleLock(bool isLock)
        {
            debuger.assert(m_singleLock != isLock);
            debuger.assert(!isLock || m_frameMode == FRAME_MODE.FM_MULTIPLE);
            m_singleLock = isLock;
            if (isLock)
                return;

            foreach (FrameCommand command in m_singleLockCacheCommands)
            {
                Action action = command.action;
                command.release(withAction: false);
                if (m_frameMode != FRAME_MODE.FM_SINGLE)
                    sendAction(action);
                else if (FrameCommandUtils.needRetention(action.type))
                    FrameCommandUtils.resendAction(action);
                else
                    pushFrameCommand_single(FrameCommand.take(currentFrame, action));
            }
            m_singleLockCacheCommands.Clear();
        }

        /// <summary>Buffers outgoing actions until the server has saved all single-player frames.</summary>
        public void mutiLock(bool isLock)
        {
            debuger.assert(m_mutiLock != isLock);
            debuger.assert(m_frameMode == (isLock ? FRAME_MODE.FM_SINGLE : FRAME_MODE.FM_MULTIPLE));
            m_mutiLock = isLock;
            if (isLock)
                return;

            debuger.log("send cached muti command:{0}", m_mutiLockCacheCommands.Count);
            foreach (P_CB_BattleAction_Ntf notice in m_mutiLockCacheCommands)
                send(notice);
            m_mutiLockCacheCommands.Clear();
        }

        /// <summary>Takes ownership of a local action and sends it, now or when the lock is released.</summary>
        public void sendAction(Action action)
        {
            if (m_singleLock)
            {
                m_singleLockCacheCommands.Add(FrameCommand.take(currentFrame, action));
                return;
            }

            P_CB_BattleAction_Ntf notice = ClassObjectPool<P_CB_BattleAction_Ntf>.getInstance().get();
            notice.action = action;
            if (!m_mutiLock)
            {
                send(notice);
                return;
            }
            m_mutiLockCacheCommands.Add(notice);
            debuger.log("cash muti command");
        }

        /// <summary>Queues the server's request for a save at the end of a frame.</summary>
        public void addSaveInfo(long saveFrame, long saveUserID) => m_saveInfoList.Enqueue(new SaveInfo(saveFrame, saveUserID));

        /// <summary>Sends the saves that are due. A request for a past frame is answered at once.</summary>
        private void acknowledgeSaves()
        {
            while (m_saveInfoList.TryPeek(out SaveInfo save) && save.saveDataFrame <= currentFrame)
            {
                m_saveInfoList.Dequeue();
                BattleSessionModule.getInstance().getSession().acknowledgeSaveData(save.saveUserID);
            }
        }

        private void send(P_CB_BattleAction_Ntf notice)
        {
            BattleSessionModule.getInstance().getSession().sendMessage(write(notice));
            getOwner().udp.sendMessage(write(notice)); // written again, because sending scrambles a message
            ClassObjectPool<Action>.getInstance().release(notice.action);
            notice.action = null!;
            ClassObjectPool<P_CB_BattleAction_Ntf>.getInstance().release(notice);
        }

        private static Message write(P_CB_BattleAction_Ntf notice)
        {
            Message message = Message.staticInstance.ID(CB_BATTLEACTION_NTF);
            message.pack(notice);
            return message;
        }

        /// <param name="saveDataFrame">The frame at whose end the battle is to be saved.</param>
        /// <param name="saveUserID">The user whose hero the save is for.</param>
        private readonly record struct SaveInfo(long saveDataFrame, long saveUserID);
    }
}
