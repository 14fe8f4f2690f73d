using brav.vrk.battle.logic.skill;

public static partial class ProtoC
{
    /// <summary>How a script aims the skill that it uses.</summary>
    [Record]
    public partial class SkillCaster
    {
        [RowOf<SkillInfo>] public int skillID;
        [NamedBy<SKILL_TARGET>] public byte skillTarget;
        public Interval direction = new();
        public Interval locationX = new();
        public Interval locationY = new();

        private const int BLOW_UP = 1_000_000;

        /// <summary>Fills a context that aims at a unit, according to the skill's cast type.</summary>
        public void apply(BattleUnit self, BattleUnit target, SkillInfoEx skillInfo, SkillUseContext context)
        {
            context.originator = self.handle;
            var type = (SKILL_CAST_TYPE)skillInfo.getInfo().skillCastType;
            context.type = type switch
            {
                SKILL_CAST_TYPE.SCT_DIRECTION => context.body.setDirection(directionTo(self, target)),
                SKILL_CAST_TYPE.SCT_POSITION => context.body.setPosition(target.location.position),
                SKILL_CAST_TYPE.SCT_TARGET => context.body.setTarget(target.handle),
                SKILL_CAST_TYPE.SCT_SELF => context.body.setSelf(self.handle),
                _ => (byte)type,
            };
        }

        /// <summary>
        /// A vector too short to normalize is scaled up first. At the same position the unit's facing is used, and also if
        /// either unit has no position, like an opened door.
        /// </summary>
        private static VInt3 directionTo(BattleUnit self, BattleUnit target)
        {
            if (self.location.position == VInt3.MaxValue_XZ || target.location.position == VInt3.MaxValue_XZ)
                return self.location.forward;

            VInt3 way = target.location.position - self.location.position;
            VInt3 direction = way.normalized;
            if (direction.magnitude != VInt.Zero)
                return direction;
            return way.magnitude > VInt.EN3 ? (way * BLOW_UP).normalized : self.location.forward;
        }
    }
}
