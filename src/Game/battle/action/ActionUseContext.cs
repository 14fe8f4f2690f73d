public static partial class ProtoC
{
    /// <summary>
    /// A request for an action. The action copies what it needs, so a request can go back to its pool right after the
    /// call. Only the body of the current type is valid; the others may be left over from earlier uses.
    /// </summary>
    [Record]
    public partial class ActionUseContext
    {
        public byte type; // UNIT_ACTION_TYPE
        public int time;
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(UNIT_ACTION_TYPE.UAT_NONE)] public None none;
            [Case(UNIT_ACTION_TYPE.UAT_IDLE)] public Idel idel;
            [Case(UNIT_ACTION_TYPE.UAT_MOVE)] public Move move;
            [Case(UNIT_ACTION_TYPE.UAT_DEAD)] public Dead dead;
            [Case(UNIT_ACTION_TYPE.UAT_SPELL)] public Spell spell;
            [Case(UNIT_ACTION_TYPE.UAT_REPEL)] public Repel repel;
            [Case(UNIT_ACTION_TYPE.UAT_CAST_SKILL)] public CastSkill castSkill;
            [Case(UNIT_ACTION_TYPE.UAT_STUN)] public Stun stun;
            [Case(UNIT_ACTION_TYPE.UAT_FEAR)] public Fear fear;
            [Case(UNIT_ACTION_TYPE.UAT_FROZEN)] public Frozen frozen;
            [Case(UNIT_ACTION_TYPE.UAT_REPEL_DEAD)] public RepelDead repelDead;
            [Case(UNIT_ACTION_TYPE.UAT_DEPRIVED)] public Deprived deprived;
            [Case(UNIT_ACTION_TYPE.UAT_ITEM_MOVE)] public ItemMove itemMove;
            [Case(UNIT_ACTION_TYPE.UAT_FALL_DOWN)] public FallDown fallDown;
            [Case(UNIT_ACTION_TYPE.UAT_LANDING)] public Landing landing;
            [Case(UNIT_ACTION_TYPE.UAT_ZUANDI)] public ZuanDi zuandi;
            [Case(UNIT_ACTION_TYPE.UAT_SLEEP)] public Sleep sleep;
            [Case(UNIT_ACTION_TYPE.UAT_XUANKONG)] public XuanKong xuankong;
            [Case(UNIT_ACTION_TYPE.UAT_FUKONG)] public FuKong fukong;
            [Case(UNIT_ACTION_TYPE.UAT_ROTATE)] public Rotate rotate;
            [Case(UNIT_ACTION_TYPE.UAT_REVIVE)] public Revive revive;
            [Case(UNIT_ACTION_TYPE.UAT_CRACK_MECHANISM)] public CrackMechanism crackMechanism;
            [Case(UNIT_ACTION_TYPE.UAT_DIALOG)] public Dialog dialog;
            [Case(UNIT_ACTION_TYPE.UAT_DUMB)] public Dumb dumb;
            [Case(UNIT_ACTION_TYPE.UAT_LATE_USE_COMBINE)] public LateUseCombine lateUseCombine;

            [Record]
            public partial class None;

            [Record]
            public partial class Idel;

            [Record]
            public partial class Move;

            [Record]
            public partial class Dead
            {
                public int time; // -1 for no end
                public Handle killerHandle;
                public byte revive;
                public byte leave; // DEAD_LEAVE
            }

            [Record]
            public partial class Spell
            {
                public int time; // at normal skill speed
                public Handle curSkill;
                public bool immuneBreak;
                public string breaktemplatePath; // the script that follows the spell, if any
            }

            [Record]
            public partial class Repel
            {
                public int time; // how long the unit is pushed
                public int repelTime; // how long the action lasts
                public VInt speed;
                public bool synchroForward;
                public VInt3 dir;
            }

            [Record]
            public partial class CastSkill
            {
                public int time; // at normal skill speed
                public Handle curSkill;
                public bool immuneBreak;
            }

            [Record]
            public partial class Stun
            {
                public int time;
                public Handle curSkill;
            }

            [Record]
            public partial class Fear
            {
                public int time;
                public VInt3 forWard;
                public int setForwardInterval;
                public Handle curSkill;
            }

            [Record]
            public partial class Frozen
            {
                public int time;
                public Handle curSkill;
            }

            [Record]
            public partial class RepelDead
            {
                public Repel repel;
                public Dead dead;
            }

            [Record]
            public partial class Deprived
            {
                public int time;
            }

            [Record]
            public partial class ItemMove
            {
                public Handle target;
            }

            [Record]
            public partial class FallDown
            {
                public Handle target;
                public int time;
                public byte isExpected;
            }

            [Record]
            public partial class Landing
            {
                public int time;
                public byte startLanding;
            }

            [Record]
            public partial class ZuanDi;

            [Record]
            public partial class Sleep;

            [Record]
            public partial class XuanKong;

            [Record]
            public partial class FuKong;

            [Record]
            public partial class Rotate
            {
                public Handle target;
                public int threshold; // in degrees
            }

            [Record]
            public partial class Revive
            {
                public Handle target;
                public int time;
            }

            [Record]
            public partial class CrackMechanism
            {
                public Handle target;
                public byte side; // MECHANISM_SIDE
            }

            [Record]
            public partial class Dialog
            {
                public Handle target;
            }

            [Record]
            public partial class Dumb
            {
                public int time;
                public Handle curSkill;
            }

            [Record]
            public partial class LateUseCombine
            {
                public SkillUseContext context;
                public int interval; // in frames
                public string combinePath;
            }
        }
    }
}
