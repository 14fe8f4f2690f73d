public static partial class ProtoC
{
    // The user and the trigger aren't stored. The setters take them only to match those of a use context.
    public partial class SkillCastContext
    {
        public void setSelf(BattleUnit self, BattleUnit? trigger) => type = body.setSelf(self.handle);

        public void setTarget(BattleUnit self, BattleUnit target, BattleUnit? trigger) => type = body.setTarget(target.handle);

        public void setPoint(BattleUnit self, VInt3 pos) => type = body.setPosition(pos);

        public void setDirection(BattleUnit self, VInt3 dir) => type = body.setDirection(dir);

        // Members are created on first use and then reused. Each setter returns the type that selects its member.
        public partial class BODY
        {
            public byte setDirection(VInt3 direction)
            {
                (SKillCastDirection ??= new Direction()).direction = direction;
                return (byte)SKILL_CAST_TYPE.SCT_DIRECTION;
            }

            public byte setPosition(VInt3 position)
            {
                (SKillCastPosition ??= new Position()).position = position;
                return (byte)SKILL_CAST_TYPE.SCT_POSITION;
            }

            public byte setTarget(Handle target)
            {
                (SKillCastTarget ??= new Target()).handle = target;
                return (byte)SKILL_CAST_TYPE.SCT_TARGET;
            }

            public byte setSelf(Handle self)
            {
                (SKillCastSelf ??= new Self()).handle = self;
                return (byte)SKILL_CAST_TYPE.SCT_SELF;
            }

            /// <summary>Copies the member that a type selects.</summary>
            public byte copyFrom(BODY o, byte type) => (SKILL_CAST_TYPE)type switch
            {
                SKILL_CAST_TYPE.SCT_DIRECTION when o.SKillCastDirection is { } cast => setDirection(cast.direction),
                SKILL_CAST_TYPE.SCT_POSITION when o.SKillCastPosition is { } cast => setPosition(cast.position),
                SKILL_CAST_TYPE.SCT_TARGET when o.SKillCastTarget is { } cast => setTarget(cast.handle),
                SKILL_CAST_TYPE.SCT_SELF when o.SKillCastSelf is { } cast => setSelf(cast.handle),
                _ => type,
            };
        }
    }
}
