public static partial class ProtoC
{
    /// <summary>The state of one template of a running skill.</summary>
    [Record]
    public partial class SkillTemplate
    {
        public byte index;
        public byte state; // SKILL_TEMPLATE_STATE
        public byte initSummonIndex; // the unit entered last, 255 for none
        public byte type; // TEMPLATE_TYPE
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(TEMPLATE_TYPE.STT_MOVE)] public Move move;
            [Case(TEMPLATE_TYPE.STT_SET_ATTRIBUTE)] public SetAttribute setAttribute;
            [Case(TEMPLATE_TYPE.STT_SPAWN_BULLET)] public SpawnBullet spawnBullet;
            [Case(TEMPLATE_TYPE.STT_HIT)] public Hit hit;
            [Case(TEMPLATE_TYPE.STT_PLAY_PARTICLE)] public PlayParticle playParticle;
            [Case(TEMPLATE_TYPE.STT_FORBID_ABILITY)] public ForbidAbility forbidAbility;
            [Case(TEMPLATE_TYPE.STT_BAN_MOVE)] public BanMove banMove;
            [Case(TEMPLATE_TYPE.STT_BAN_SKILL)] public BanSkill banSkill;
            [Case(TEMPLATE_TYPE.STT_USE_SKILL_COMBINE)] public UseSkillCombine useSkillCombine;
            [Case(TEMPLATE_TYPE.STT_AI_USE_COMBINE)] public UseAICombine useAICombine;
            [Case(TEMPLATE_TYPE.STT_AI_STOP_COMBINE)] public StopAICombine stopAICombine;
            [Case(TEMPLATE_TYPE.STT_SKILL_WARNING)] public SkillWarning skillWarning;
            [Case(TEMPLATE_TYPE.STT_CHECK_HP)] public CheckHp checkHp;
            [Case(TEMPLATE_TYPE.STT_ROUTINE_SET_ATTRIBUTE)] public RoutineSetAttribute routineSetAttribute;
            [Case(TEMPLATE_TYPE.STT_RANDOM_POION_IN_RANGE)] public RandomPointInRange randomPointInRange;
            [Case(TEMPLATE_TYPE.STT_PLAY_ANIMATION)] public PlayAnimation playAnimation;
            [Case(TEMPLATE_TYPE.STT_REPLACE_SKILL)] public ReplaceSkill replaceSkill;
            [Case(TEMPLATE_TYPE.STT_LISTEN_MOVE)] public ListenMove listenMove;
            [Case(TEMPLATE_TYPE.STT_LOCK_SKILL_SLOT)] public LockSkillSlot lockSkillSlot;
            [Case(TEMPLATE_TYPE.STT_LISTEN_HURT2)] public ListenHurt2 listenHurt2;
            [Case(TEMPLATE_TYPE.STT_SET_ATTRIBUTETURN)] public SetAttributeTurn setAttributeTurn;

            [Record]
            public partial class Move
            {
                public SteerData steerData;
                public RunnerData runnerData;
            }

            [Record]
            public partial class SetAttribute
            {
                public int value;
                public byte layer;
            }

            [Record]
            public partial class SpawnBullet
            {
                public byte count;
                public VInt3 startDir;
            }

            [Record]
            public partial class Hit
            {
                public bool init;
                public CollideParam collideParam;
            }

            [Record]
            public partial class PlayParticle
            {
                public PlayParticleData playParticleData;
            }

            [Record]
            public partial class ForbidAbility
            {
                public bool forbidFlag;
            }

            [Record]
            public partial class BanMove;

            [Record]
            public partial class BanSkill;

            [Record]
            public partial class UseSkillCombine;

            [Record]
            public partial class UseAICombine;

            [Record]
            public partial class StopAICombine;

            [Record]
            public partial class SkillWarning;

            [Record]
            public partial class CheckHp
            {
                public int lastHp;
                public int damage;
            }

            [Record]
            public partial class RoutineSetAttribute
            {
                public int value;
            }

            [Record]
            public partial class RandomPointInRange
            {
                public List<VInt3> points;
                public Handle handle;
            }

            [Record]
            public partial class PlayAnimation
            {
                public PlayAnimationData playAnimationData;
            }

            [Record]
            public partial class ReplaceSkill
            {
                public byte slot; // 255 for none
                public ushort oldSkillID;
                public byte oldSkillLevel;
                public byte oldEquipSlotIndex;
            }

            [Record]
            public partial class ListenMove
            {
                public ushort distance; // in thousandths
            }

            [Record]
            public partial class LockSkillSlot
            {
                public bool shouldRevert;
                public bool oldState;
            }

            [Record]
            public partial class ListenHurt2
            {
                public List<StatisticsInfo> infos;
            }

            [Record]
            public partial class SetAttributeTurn
            {
                public int sourceValue;
                public ushort targertValue;
                public byte layer;
            }
        }
    }
}
