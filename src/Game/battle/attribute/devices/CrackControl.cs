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

        public Handle crackSkill; // the running progress script
        public bool cracked;

        private BattleUnit.BODY.TwoSideMechanism sides => getOwner().asMechanism();

        public override bool isEnabled() => (UNIT_TYPE)getOwner().type == UNIT_TYPE.HT_TWO_SIDE_MECHANISM;

        public override void open()
        {
            cracked = false;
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
                return;
            }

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

        private Handle keepIfCracking(Handle hero) => findCrackAction(hero) == null ? Handle.INVALID : hero;

        private bool isWorkedBy(Handle hero) => findCrackAction(hero)?.target == getOwner().handle;

        private BattleAction.BODY.CrackMechanism? findCrackAction(Handle hero) =>
            getOwner().getBattle().unitPool.findActiveObject(hero)?.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL)
                is { type: (byte)UNIT_ACTION_TYPE.UAT_CRACK_MECHANISM } action
                ? action.body.crackMechanism
                : null;
    }
}
