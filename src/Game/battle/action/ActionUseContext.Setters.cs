using brav.vrk.battle.logic;
using static ProtoC.UNIT_ACTION_TYPE;

public static partial class ProtoC
{
    // Each setter selects the type and creates its body on first use. Fields without a parameter keep their old values.
    public partial class ActionUseContext
    {
        public const int ENDLESS = -1;

        public void setIdle() => select(UAT_IDLE, ref body.idel);

        public void setSleep() => select(UAT_SLEEP, ref body.sleep);

        public void setMove(bool isAI) => select(isAI ? UAT_AI_MOVE : UAT_MOVE, ref body.move);

        public void setRepel(int time, VInt speed, bool synchroForward, VInt3 dir) =>
            select(UAT_REPEL, ref body.repel).set(time, speed, synchroForward, dir);

        /// <param name="time">Milliseconds, -1 for no end.</param>
        public void setDead(int time, Handle killerHandle) => doSetDead(time, killerHandle, DEAD_LEAVE.DL_NONE);

        /// <summary>The hero goes on to the result screen.</summary>
        public void setSummationDead() => doSetDead(ENDLESS, Handle.INVALID, DEAD_LEAVE.DL_SUMMATION);

        /// <summary>The hero leaves the battle.</summary>
        public void setLeaveDead() => doSetDead(ENDLESS, Handle.INVALID, DEAD_LEAVE.DL_LEAVE);

        /// <param name="deadTime">How long the unit then lies dead.</param>
        public void setRepelDead(int repelTime, VInt speed, bool synchroForward, VInt3 dir, int deadTime)
        {
            BODY.RepelDead repelDead = select(UAT_REPEL_DEAD, ref body.repelDead);
            (repelDead.repel ??= new()).set(repelTime, speed, synchroForward, dir);
            (repelDead.dead ??= new()).leave = (byte)DEAD_LEAVE.DL_NONE;
            (body.dead ??= new()).time = deadTime;
        }

        public void setDeprived(int time) => select(UAT_DEPRIVED, ref body.deprived).time = time;

        public void setItemMove(Handle targetHandle) => select(UAT_ITEM_MOVE, ref body.itemMove).target = targetHandle;

        public void setFallDown(uint time, Handle target, bool isExpected)
        {
            BODY.FallDown fallDown = select(UAT_FALL_DOWN, ref body.fallDown);
            fallDown.time = (int)time;
            fallDown.target = target;
            fallDown.isExpected = isExpected ? (byte)1 : (byte)0;
        }

        public void setLanding(int duration)
        {
            BODY.Landing landing = select(UAT_LANDING, ref body.landing);
            landing.time = duration;
            landing.startLanding = 0;
        }

        /// <param name="threshold">The unit turns until the remaining angle is at most this many degrees.</param>
        public void setRotate(Handle target, int threshold)
        {
            BODY.Rotate rotate = select(UAT_ROTATE, ref body.rotate);
            rotate.target = target;
            rotate.threshold = threshold;
        }

        public void setRevive(Handle target, int time)
        {
            BODY.Revive revive = select(UAT_REVIVE, ref body.revive);
            revive.target = target;
            revive.time = time;
        }

        public void setCrackMechanism(Handle target, byte side)
        {
            BODY.CrackMechanism crackMechanism = select(UAT_CRACK_MECHANISM, ref body.crackMechanism);
            crackMechanism.target = target;
            crackMechanism.side = side;
        }

        public void setDialog(Handle target) => select(UAT_DIALOG, ref body.dialog).target = target;

        public void setDumb() => select(UAT_DUMB, ref body.dumb);

        /// <summary>Starts a script after a number of frames.</summary>
        /// <param name="owner">Not used: the action belongs to its own unit.</param>
        public void setLateUseCombine(BattleUnit? owner, string templatePath, SkillUseContext context, int interval)
        {
            BODY.LateUseCombine lateUseCombine = select(UAT_LATE_USE_COMBINE, ref body.lateUseCombine);
            lateUseCombine.combinePath = templatePath;
            (lateUseCombine.context ??= new()).copyFrom(context);
            lateUseCombine.context.forgetHit();
            lateUseCombine.interval = interval;
        }

        private void doSetDead(int time, Handle killerHandle, DEAD_LEAVE leave)
        {
            BODY.Dead dead = select(UAT_DEAD, ref body.dead);
            dead.time = time;
            dead.killerHandle = killerHandle;
            dead.leave = (byte)leave;
        }

        private T select<T>(UNIT_ACTION_TYPE type, ref T member) where T : class, new()
        {
            this.type = (byte)type;
            return member ??= new T();
        }

        public partial class BODY
        {
            public partial class Repel
            {
                internal void set(int time, VInt speed, bool synchroForward, VInt3 dir)
                {
                    this.time = time;
                    this.speed = speed;
                    this.synchroForward = synchroForward;
                    this.dir = dir;
                }
            }
        }
    }

    /// <summary>Why a unit counts as dead.</summary>
    public enum DEAD_LEAVE : byte
    {
        DL_NONE, // it has died
        DL_SUMMATION, // it has gone on to the result screen
        DL_LEAVE, // it has left the battle
    }
}
