using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;

public static partial class ProtoC
{
    public partial class ActionControl
    {
        private readonly ActionInfo g_initParam = new();

        private bool isLogged => getOwner().getBattle().writeLogFlag;

        public override int doStart()
        {
            actions ??= [Handle.INVALID, Handle.INVALID, Handle.INVALID];
            locks ??= [];
            return 0;
        }

        public override void open() => forgetActions();

        /// <summary>The unit's actions end by themselves once the action pool no longer finds the unit.</summary>
        public override void close()
        {
            locks.Clear();
            forgetActions();
        }

        /// <summary>Starts an action if the current one can be interrupted by it.</summary>
        /// <param name="byTemplate">The request comes from a skill template.</param>
        /// <param name="originator">The unit that cast the skill.</param>
        public bool setAction(UNIT_ACTION_CHANNEL_TYPE channel, ActionUseContext context, bool byTemplate, BattleUnit? originator)
        {
            if (channel >= UACT_COUNT || isForeign(byTemplate, originator) || isLocked(autoRelease: true))
                return false;

            BattleAction action = prepareAction(context);
            if (!action.testStart())
            {
                if (isLogged)
                    getOwner().addLog("try start new action:{0} failed", action.ToString());
                return refuse(action);
            }
            if (!stopAction(channel, forced: false))
            {
                if (isLogged)
                    getOwner().addLog("try stop action channel :{0} failed", channel.ToString());
                return refuse(action);
            }

            if (isLogged)
                getOwner().addLog("set action: {0} = {1}", channel.ToString(), action.ToString());
            setAction(channel, action);
            return true;
        }

        /// <summary>Starts an action whatever the unit is doing. Stun and frost can't be forced.</summary>
        public bool forceSetAction(UNIT_ACTION_CHANNEL_TYPE channel, ActionUseContext context, bool byTemplate, BattleUnit? originator)
        {
            if (channel >= UACT_COUNT || isForeign(byTemplate, originator)
                || (UNIT_ACTION_TYPE)context.type is UNIT_ACTION_TYPE.UAT_STUN or UNIT_ACTION_TYPE.UAT_FROZEN)
                return false;

            BattleAction action = prepareAction(context);
            if (!action.testStart())
            {
                if (isLogged)
                    getOwner().addLog("try force start new action:{0} failed", action.ToString());
                return refuse(action);
            }

            stopAction(channel, forced: true);
            if (isLogged)
            {
                action.addLog("force set action:{0}", action.ToString());
                getOwner().addLog("force set action: channel:{0} = {1}", channel.ToString(), action.ToString());
            }
            setAction(channel, action);
            return true;
        }

        /// <summary>Interrupts whatever the unit is doing.</summary>
        public void forceIdle()
        {
            using var _ = Pooled.take(out ActionUseContext context);
            context.setIdle();
            forceSetAction(UACT_ALL, context, byTemplate: false, originator: null);
        }

        /// <summary>Removes the unit from the battle after <paramref name="time"/> milliseconds, without drops or kill credit.</summary>
        public void forceDead(int time, Handle killer)
        {
            using var _ = Pooled.take(out ActionUseContext context);
            context.setDead(time, killer);
            forceSetAction(UACT_ALL, context, byTemplate: false, originator: null);
        }

        /// <summary>Marks a channel's action to be stopped by the action pool.</summary>
        internal bool stopAction(UNIT_ACTION_CHANNEL_TYPE channel, bool forced)
        {
            if (!forced && !testStopAction(channel))
                return false;

            if (channel == UACT_ALL)
            {
                BattleAction? foot = getAction(UACT_FOOT), hand = getAction(UACT_HAND); // both may be the same whole-body action
                foot?.forceStop();
                hand?.forceStop();
                find(UACT_ALL)?.forceStop(); // an idle action overrides nothing, but would stay in the pool
            }
            else
            {
                getAction(channel)?.forceStop();
            }
            return true;
        }

        internal void setAction(UNIT_ACTION_CHANNEL_TYPE channel, BattleAction newAction)
        {
            changeActionType(channel, newAction);
            newAction.start();
        }

        internal void changeActionType(UNIT_ACTION_CHANNEL_TYPE newChannel, BattleAction? action) =>
            actions[(int)newChannel] = action?.handle ?? Handle.INVALID;

        internal BattleAction getActionByType(UNIT_ACTION_TYPE type)
        {
            g_initParam.type = (byte)type;
            BattleAction action = getOwner().getBattle().actionPool.spawnObject(g_initParam);
            action.unit = getOwner().handle;
            return action;
        }

        private BattleAction prepareAction(ActionUseContext context)
        {
            BattleAction action = getActionByType((UNIT_ACTION_TYPE)context.type);
            action.storeAction(context);
            return action;
        }

        /// <summary>Skills of other units can't set the action of a shadow, or of a limb that shares its owner's controls.</summary>
        private bool isForeign(bool byTemplate, BattleUnit? originator) =>
            byTemplate && originator != null && originator != getOwner()
            && getOwner().getLinkUnit() is { } master && originator != master;

        private bool refuse(BattleAction action)
        {
            getOwner().getBattle().actionPool.release(action);
            return false;
        }

        private void forgetActions()
        {
            for (var channel = UACT_FOOT; channel < UACT_COUNT; channel++)
                actions[(int)channel] = Handle.INVALID;
        }
    }
}
