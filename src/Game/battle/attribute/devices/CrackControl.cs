using brav.vrk.battle.logic.crack.e;
using brav.vrk.battle.logic.skill.etc;

public static partial class ProtoC
{
    /// <summary>A mechanism that opens when two heroes work its two sides until its progress script ends.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class CrackControl : UnitControlBase
    {
        public const int NO_SIDE = -1;

        private const string PROGRESS_SCRIPT = "ai/event/Double/Progress";

        // In milliseconds. Friends who take hold of it one after the other need no advice.
        private const int PATIENCE = 600;
        private const int ADVICE_LENGTH = 2000;

        private static readonly LangText g_advice = StringTable.getText("需要两人在两侧同时转动");

        public Handle crackSkill; // the running progress script
        public bool cracked;

        /// <summary>How long heroes have worked it without getting anywhere. Only delays a notice, so it isn't saved.</summary>
        [NotOnWire] private int m_idleTime;

        private BattleUnit.BODY.TwoSideMechanism sides => getOwner().asMechanism();

        public override bool isEnabled() => (UNIT_TYPE)getOwner().type == UNIT_TYPE.HT_TWO_SIDE_MECHANISM;

        public override void open()
        {
            cracked = false;
            m_idleTime = 0;
            crackSkill = sides.a = sides.b = Handle.INVALID;
        }

        public override void routine(int deltaTime)
        {
            if (cracked)
                return;
            sides.a = keepIfCracking(sides.a);
            sides.b = keepIfCracking(sides.b);
            if (!isWorkedBy(sides.a) || !isWorkedBy(sides.b))
            {
                stopCrack();
                adviseHeroes(deltaTime);
                return;
            }

            m_idleTime = 0;
            if (crackSkill == Handle.INVALID)
                startCrack();
            Skill? progress = getOwner().getBattle().skillPool.findActiveObject(crackSkill);
            if (progress == null)
                finish();
            else if (progress.isForceStop)
                stopCrack();
        }

        /// <summary>Returns the <see cref="MECHANISM_SIDE"/> on which the hero stands, or -1 in front and behind.</summary>
        public int getSide(BattleUnit hero)
        {
            VInt3 forward = getOwner().location.forward;
            VInt3 way = (getOwner().location.position - hero.location.position).normalized;
            if (VInt.Abs(MathUtils.Dot(way, forward)) >= VInt.Half)
                return NO_SIDE;
            return (int)(way.x * forward.z - way.z * forward.x > VInt.Zero ? MECHANISM_SIDE.MT_LEFT : MECHANISM_SIDE.MT_RIGHT);
        }

        public void startCrack()
        {
            using var _ = Pooled.take(out SkillUseContext context);
            context.setSelf(getOwner(), trigger: null);
            crackSkill = getOwner().skill.useSkillCombine(PROGRESS_SCRIPT, context, currentSkill: null, level: 1)?.handle ?? Handle.INVALID;
        }

        /// <summary>Forgets the progress script without stopping it.</summary>
        public void stopCrack() => crackSkill = Handle.INVALID;

        public void finish()
        {
            BattleUnit unit = getOwner();
            if (MechanismSkillInfoReader.getInstance().getItem(unit.id) is { } reward)
            {
                using var _ = Pooled.take(out SkillUseContext context);
                context.setSelf(unit, unit);
                (context.paramUnit1, context.paramUnit2) = (sides.a, sides.b);
                unit.skill.useSkillCombine(reward.skillcombinePath, context, currentSkill: null, level: 1);
            }
            cracked = true;
            stopCrack();
            EventModule.raise<UseSpDeviceEvent>(static e => e.unitType = (byte)UNIT_TYPE.HT_TWO_SIDE_MECHANISM);
        }

        /// <summary>Tells those who hold it that a second hero is missing on the other side.</summary>
        private void adviseHeroes(int deltaTime)
        {
            bool isHeld = isWorkedBy(sides.a) || isWorkedBy(sides.b);
            m_idleTime = isHeld ? m_idleTime + deltaTime : 0;
            if (m_idleTime < PATIENCE)
                return;
            Battle battle = getOwner().getBattle();
            foreach (BattleUnit unit in battle.unitPool)
                if (unit.isHero() && isWorkedBy(unit.handle))
                    battle.battleAttentionControl.pushAttention(unit.getPlayerID(), g_advice!, ADVICE_LENGTH, isUrgent: true);
        }

        private Handle keepIfCracking(Handle hero) => findCrackAction(hero) == null ? Handle.INVALID : hero;

        private bool isWorkedBy(Handle hero) => findCrackAction(hero)?.target == getOwner().handle;

        private BattleAction.BODY.CrackMechanism? findCrackAction(Handle hero) =>
            getOwner().getBattle().unitPool.findActiveObject(hero)?.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL)
                is { type: (byte)UNIT_ACTION_TYPE.UAT_CRACK_MECHANISM } action
                ? action.body.crackMechanism
                : null;
    }
}
