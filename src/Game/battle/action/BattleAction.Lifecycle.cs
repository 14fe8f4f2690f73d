/*
 * Carries a battle action from request to end. The constructor fixes the type and allocates the
 * parameter object for it. setBattle must come before storeAction, which copies a request into
 * that object and stamps the start time. From then on routine reports false once the unit is gone
 * or the type's own routine has finished. stop runs the type's stop step and then close, which
 * drops the unit and the log file so that the object can be refilled. The movement, push and
 * pick-up code work on the same type, unit, body and m_battle.
 */
using brav.vrk.battle.logic;
using static ProtoC.UNIT_ACTION_TYPE;

public static partial class ProtoC
{
    // An action object keeps its type for life; each request refills it.
    public partial class BattleAction
    {
        /// <summary>
        /// Unit lookups and the clock both go through this reference. While it is null, isLogged
        /// simply counts logging as off, but getUnit asserts.
        /// </summary>
        private Battle m_battle;

        /// <summary>An action to be read from a save.</summary>
        public BattleAction() { }

        /// <summary>
        /// The type decides which member of body exists. copyFrom writes into that member without
        /// creating it, so an action made here can only take requests whose type uses the same
        /// member.
        /// </summary>
        public BattleAction(UNIT_ACTION_TYPE type)
        {
            this.type = (byte)type;
            body.create(type);
        }

        /// <summary>Whether this is an idle action.</summary>
        internal bool isIdle => (UNIT_ACTION_TYPE)type == UAT_IDLE;

        /// <summary>
        /// Has to run before storeAction, getUnit or routine, since each of them reads m_battle.
        /// </summary>
        public void setBattle(Battle battle) => m_battle = battle;

        /// <summary>Returns the acting unit, or null if it has left the battle.</summary>
        public BattleUnit? getUnit()
        {
            // The handle is resolved anew on each call, so callers must expect null whenever the
            // unit may have gone since the last frame.
            debuger.assert(m_battle != null);
            return m_battle.unitPool.findActiveObject(unit);
        }

        /// <summary>Initialises the action from a request.</summary>
        public void storeAction(ActionUseContext context)
        {
            // A stop flag left from the previous use would otherwise end the new action early.
            isForceStop = false;
            type = context.type;
            // A timed action gets the current battle time as its start, an untimed one gets 0. A
            // stun requested at battle time 5000 stores 5000, while a rotation requested at the
            // same moment stores 0.
            time = body.copyFrom(context, m_battle.getTime()) ? m_battle.getTime() : 0;
        }

        /// <summary>One frame of the action.</summary>
        /// <returns>False when the action has finished.</returns>
        public bool routine(int deltaTime) => getUnit() != null && doRoutine(deltaTime);

        /// <summary>Marks the action to be stopped in the pool's next pass.</summary>
        public void forceStop() => isForceStop = true;

        /// <summary>Ends the action at once.</summary>
        public void stop()
        {
            // Logged first, while the unit handle is still set and the file is still open, because
            // close gives up both.
            if (isLogged)
                addLog("stop action");
            // Must precede close: stop steps such as doStop_Repel find their unit through the
            // handle that close resets, and without it they would return before removing their
            // animations.
            doStop();
            close();
        }

        /// <summary>
        /// Called alone, this ends the action without the type's stop step, so running animations
        /// and the unit's move direction stay as they are. stop is the way to end an action with
        /// its cleanup.
        /// </summary>
        public void close()
        {
            time = 0;
            unit = Handle.INVALID;
            // Closes the log file and forgets the writer, so the next use of this object opens a
            // file of its own.
            afterClear();
        }

        public override string ToString() => $"{(UNIT_ACTION_TYPE)type}{handle}";

        /// <summary>
        /// addLog passes this to openLogFile at the first entry, so the text holds the unit handle
        /// as it is at that moment.
        /// </summary>
        public string ToDescString() => $"unit{unit} {this}";

        public partial class BODY
        {
            /// <summary>
            /// Creates just the member that belongs to the type and leaves the others null. Code
            /// that reads body must therefore check the type first, as deliverBeforeLeave does. A
            /// type without a case gets no member and raises no error.
            /// </summary>
            internal void create(UNIT_ACTION_TYPE type)
            {
                switch (type)
                {
                    case UAT_IDLE:
                        idel = new();
                        break;
                    // The three kinds of movement share one member. copyFrom has no case for them,
                    // because direction and path are read from the unit itself.
                    case UAT_MOVE or UAT_AI_MOVE or UAT_SHADOW_MOVE:
                        move = new();
                        break;
                    case UAT_DEAD:
                        dead = new();
                        break;
                    case UAT_SPELL:
                        spell = new();
                        break;
                    case UAT_REPEL:
                        repel = new();
                        break;
                    case UAT_CAST_SKILL:
                        castSkill = new();
                        break;
                    case UAT_STUN:
                        stun = new();
                        break;
                    case UAT_FEAR:
                        fear = new();
                        break;
                    case UAT_FROZEN:
                        frozen = new();
                        break;
                    case UAT_REPEL_DEAD:
                        // The inner objects are created here as well, since copyFrom fills
                        // repelDead.repel and repelDead.dead directly and would fail on null.
                        repelDead = new() { repel = new(), dead = new() };
                        break;
                    case UAT_DEPRIVED:
                        deprived = new();
                        break;
                    case UAT_ITEM_MOVE:
                        itemMove = new();
                        break;
                    case UAT_FALL_DOWN:
                        fallDown = new();
                        break;
                    case UAT_LANDING:
                        landing = new();
                        break;
                    case UAT_ZUANDI:
                        zuandi = new();
                        break;
                    case UAT_SLEEP:
                        sleep = new();
                        break;
                    case UAT_XUANKONG:
                        xuankong = new();
                        break;
                    case UAT_FUKONG:
                        fukong = new();
                        break;
                    case UAT_ROTATE:
                        rotate = new();
                        break;
                    case UAT_REVIVE:
                        revive = new();
                        break;
                    case UAT_CRACK_MECHANISM:
                        crackMechanism = new();
                        break;
                    case UAT_DIALOG:
                        dialog = new();
                        break;
                    case UAT_DUMB:
                        dumb = new();
                        break;
                    case UAT_LATE_USE_COMBINE:
                        // The inner context is the destination of a copy in copyFrom, so it has to
                        // exist beforehand.
                        lateUseCombine = new() { context = new() };
                        break;
                }
            }

            /// <summary>Copies the type-specific parameters from the request.</summary>
            /// <returns>Whether the action is timed.</returns>
            internal bool copyFrom(ActionUseContext context, int now)
            {
                ActionUseContext.BODY o = context.body;
                // Each case must overwrite what a former use left behind, as the object is
                // refilled and not recreated. The result only tells storeAction whether to stamp a
                // start time.
                switch ((UNIT_ACTION_TYPE)context.type)
                {
                    case UAT_DEAD:
                        dead.lastTime = o.dead.time;
                        dead.killerHandle = o.dead.killerHandle;
                        dead.leave = o.dead.leave;
                        return true;
                    case UAT_SPELL:
                        spell.time = o.spell.time;
                        spell.curSkill = o.spell.curSkill;
                        spell.immuneBreak = o.spell.immuneBreak;
                        spell.breaktemplatePath = o.spell.breaktemplatePath;
                        return true;
                    case UAT_REPEL:
                        // Set apart from the call below, which leaves repelTime alone. repelTime
                        // and time are separate values: doRoutine_Repel stops moving the unit once
                        // time has passed.
                        repel.repelTime = o.repel.repelTime;
                        repel.copyFrom(o.repel);
                        return true;
                    case UAT_CAST_SKILL:
                        castSkill.time = o.castSkill.time;
                        castSkill.curSkill = o.castSkill.curSkill;
                        castSkill.immuneBreak = o.castSkill.immuneBreak;
                        return true;
                    case UAT_STUN:
                        stun.time = o.stun.time;
                        stun.curSkill = o.stun.curSkill;
                        return true;
                    case UAT_FROZEN:
                        frozen.time = o.frozen.time;
                        frozen.curSkill = o.frozen.curSkill;
                        return true;
                    case UAT_DUMB:
                        dumb.time = o.dumb.time;
                        dumb.curSkill = o.dumb.curSkill;
                        return true;
                    case UAT_FEAR:
                        fear.time = o.fear.time;
                        fear.forWard = o.fear.forWard;
                        fear.setForwardInterval = o.fear.setForwardInterval;
                        // Comes from the battle clock and not from the request. Otherwise the time
                        // of the object's last use would remain and the first change of direction
                        // would be measured from it.
                        fear.lastSetForwardTime = now;
                        fear.curSkill = o.fear.curSkill;
                        return true;
                    case UAT_REPEL_DEAD:
                        repelDead.repel.copyFrom(o.repelDead.repel);
                        repelDead.dead.leave = o.repelDead.dead.leave;
                        repelDead.dead.lastTime = o.dead.time; // this request starts out as a plain death request
                        return true;
                    case UAT_DEPRIVED:
                        deprived.time = o.deprived.time;
                        return false;
                    // Counts as timed although no duration is copied, because doRoutine_ItemMove
                    // compares getTime with the item's waiting time before it lets the item fly.
                    case UAT_ITEM_MOVE:
                        itemMove.target = o.itemMove.target;
                        return true;
                    case UAT_FALL_DOWN:
                        fallDown.time = o.fallDown.time;
                        fallDown.target = o.fallDown.target;
                        fallDown.isExpected = o.fallDown.isExpected;
                        return true;
                    case UAT_LANDING:
                        landing.time = o.landing.time;
                        // doRoutine_Landing sets this to 1 once the animation has begun, so
                        // copying it also resets the mark for the next landing.
                        landing.startLanding = o.landing.startLanding;
                        return true;
                    case UAT_ROTATE:
                        rotate.target = o.rotate.target;
                        rotate.threshold = o.rotate.threshold;
                        rotate.isTurnLeft = false; // else the first turn would show the side of this object's last use
                        return false;
                    case UAT_REVIVE:
                        revive.target = o.revive.target;
                        revive.time = o.revive.time;
                        return true;
                    case UAT_CRACK_MECHANISM:
                        crackMechanism.target = o.crackMechanism.target;
                        crackMechanism.side = o.crackMechanism.side;
                        return false;
                    case UAT_DIALOG:
                        dialog.target = o.dialog.target;
                        return false;
                    case UAT_LATE_USE_COMBINE:
                        // Copied into the action's own context instead of taking over the
                        // reference, so the request and the action keep separate context objects.
                        lateUseCombine.context.copyFrom(o.lateUseCombine.context);
                        lateUseCombine.combinePath = o.lateUseCombine.combinePath;
                        lateUseCombine.interval = o.lateUseCombine.interval;
                        return true;
                    default:
                        // Reached by types that take no parameters, such as idle, the movements
                        // and sleep. They count as untimed, so their time becomes 0.
                        return false;
                }
            }

            public partial class Repel
            {
                /// <summary>Copies the push parameters, but not the action's duration.</summary>
                internal void copyFrom(ActionUseContext.BODY.Repel o)
                {
                    speed = o.speed;
                    time = o.time;
                    synchroForward = o.synchroForward;
                    dir = o.dir;
                }
            }
        }
    }
}
