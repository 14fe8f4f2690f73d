using brav.vrk.battle.logic.skill.templates;
using static ProtoC.TEMPLATE_RUNNER_SPEED_TYPE;

public static partial class ProtoC
{
    /// <summary>How fast a movement template moves its units. <see cref="Steer"/> decides where they go.</summary>
    [Record]
    public partial class Runner
    {
        /// <summary>The value of a maximum distance that doesn't limit the move.</summary>
        public const int NO_LIMIT = -1;

        /// <summary>The speed parameter that stands for the unit's own move speed.</summary>
        public const int OWN_SPEED = -1;

        public byte type; // TEMPLATE_RUNNER_SPEED_TYPE
        [Body(nameof(type))] public BODY body = new() { none = new() };

        public TEMPLATE_RUNNER_SPEED_TYPE kind => (TEMPLATE_RUNNER_SPEED_TYPE)type;

        /// <summary>False if the unit stands still or is moved by its own move action instead of the steering.</summary>
        public bool shouldMove() => kind is not (TRST_NONE or TRST_ACTION);

        /// <summary>Sets how far the unit may move, and pins the move speed of a bullet.</summary>
        public void init(Skill currentSkill, BattleUnit originUnit)
        {
            CollideParam param = originUnit.collider.param;
            switch (kind)
            {
                case TRST_NONE or TRST_TIME or TRST_ACTION or TRST_SUSPENSION:
                    param.maxDistance = NO_LIMIT;
                    break;
                case TRST_SPEED:
                    param.maxDistance = body.speed.maxDistance == NO_LIMIT ? NO_LIMIT : VInt.EN3 * body.speed.maxDistance;
                    if (originUnit.isBullet())
                        pinMoveSpeed(currentSkill, originUnit.attribute);
                    break;
                case TRST_DISTANCE:
                    param.maxDistance = VInt.EN3 * body.distance.distance;
                    break;
            }
        }

        /// <summary>Returns this frame's speed in map units per second. A suspension also stops the unit's rise or fall.</summary>
        public VInt getSpeed(SkillTemplate template, BattleUnit originUnit)
        {
            switch (kind)
            {
                case TRST_SPEED when body.speed.speed == OWN_SPEED:
                    return originUnit.attribute.getMoveSpeed();
                case TRST_SPEED:
                    return VInt.EN3 * body.speed.speed + (VInt)(template.getTime() * body.speed.acceleration) * VInt.EN6;
                case TRST_DISTANCE:
                    return VInt.One * body.distance.distance / (template.getTemplate().length + SkillTemplateBase.FRAME);
                case TRST_SUSPENSION:
                    originUnit.location.upSpeed = 0;
                    return VInt.Zero;
                default:
                    return VInt.Zero;
            }
        }

        private void pinMoveSpeed(Skill skill, AttributeControl attribute)
        {
            int speed = body.speed.speed == OWN_SPEED
                ? (int)attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MOVE_SPEED)
                : body.speed.speed;
            attribute.setAttrFixValue(BATTLE_ATTRIBUTE_TYPE.MOVE_SPEED, speed, skill);
        }

        public partial class BODY
        {
            [Case(TRST_NONE)] public None none;
            [Case(TRST_SPEED)] public Speed speed;
            [Case(TRST_DISTANCE)] public Distance distance;
            [Case(TRST_ACTION)] public Action action;
            [Case(TRST_TIME)] public Time time;
            [Case(TRST_SUSPENSION)] public Supension supension;

            [Record]
            public partial class None;

            /// <summary>Lengths are in thousandths of a map unit, times in seconds.</summary>
            [Record]
            public partial class Speed
            {
                public int speed; // -1 for the unit's own
                public int acceleration;
                public int maxDistance; // -1 for no limit
            }

            /// <summary>Covers a distance, in thousandths of a map unit, evenly over the template's length.</summary>
            [Record]
            public partial class Distance
            {
                public int distance;
            }

            /// <summary>The unit walks with its own move action.</summary>
            [Record]
            public partial class Action;

            /// <summary>Arrives at the destination as the template ends.</summary>
            [Record]
            public partial class Time;

            /// <summary>Holds the unit in the air.</summary>
            [Record]
            public partial class Supension;
        }
    }
}
