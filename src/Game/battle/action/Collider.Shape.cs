public static partial class ProtoC
{
    public partial class Collider
    {
        /// <summary>
        /// A circle of this size leaves the radius in the unit's parameters as it is.
        /// </summary>
        private const int OWN_RADIUS = -1;
        /// <summary>
        /// A bullet with any other reboundCount takes its hit count from its current mask.
        /// </summary>
        private const int NO_REBOUND = 255;

        /// <summary>Returns how many units the skill can hit. A player's pierce ability raises the number for its bullets.</summary>
        public int getButtleHitCount(BattleUnit unit, Skill skill)
        {
            // Units of other camps, and those without a creater, get the plain number from the
            // definition.
            if ((CAMP_TYPE)unit.camp.type != CAMP_TYPE.CT_PLAYER || unit.camp.getCreater(recursively: false) is not { } creater)
                return maxHitCount;
            return creater.ability.getAbilityValue(
                ABILITY_TYPE.AT_BULLET_PENETRATE, maxHitCount, skill, autoReduce: true, context: null);
        }

        /// <summary>Gives a unit's collisions this shape. Abilities of the skill's owner can make it larger.</summary>
        public bool initParam(Skill skill, ref CollideParam param, BattleUnit originUnit)
        {
            // Writes into the body that param already has and creates a shape only if it is
            // missing. Without an owner the sizes are not written, so a reused shape keeps its
            // earlier ones.
            param.collideShape = type;
            param.matchVoid = matchVoid;
            BattleUnit? owner = skill.getUnit(SKILL_TARGET.AT_SELF);
            switch ((COLLIDE_SHAPE)type)
            {
                case COLLIDE_SHAPE.CS_SECTOR:
                    CollideParam.BODY.Sector sector = param.body.sector ??= new();
                    sector.angle = body.sector.angle;
                    // Taken once. The sector doesn't follow later turns of the unit unless this is
                    // called again.
                    sector.forward = originUnit.location.forward;
                    if (owner != null)
                        sector.raduis = getRange(owner, body.sector.radius, skill, autoReduce: true) * VInt.EN3;
                    break;
                case COLLIDE_SHAPE.CS_RECTANGLE:
                    CollideParam.BODY.Rectangle rectangle = param.body.rectangle ??= new();
                    if (owner == null)
                        break;
                    // Multiplies before it divides, to keep the fraction: a size of 1500 becomes
                    // 1.5, while 1500 / 1000 in integers would be 1.
                    rectangle.h = VInt.One * getRange(owner, body.rectangle.h, skill, autoReduce: false) / 1000;
                    rectangle.w = VInt.One * getRange(owner, body.rectangle.w, skill, autoReduce: true) / 1000;
                    break;
                case COLLIDE_SHAPE.CS_CIRCLE:
                    CollideParam.BODY.Circle circle = param.body.circle ??= new();
                    if (owner != null && body.circle.radius != OWN_RADIUS)
                        circle.raduis = VInt.One * getRange(owner, body.circle.radius, skill, autoReduce: true) / 1000;
                    break;
            }
            return true;
        }

        /// <summary>Gives a unit, usually a bullet, this shape and lets it hit the units that the filter accepts.</summary>
        public void init(Skill currentSkill, SkillTemplate data, BattleUnit originUnit, UnitFilter filter)
        {
            CollideControl control = originUnit.collider;
            int hitCount = getButtleHitCount(originUnit, currentSkill);
            // Must come before resetMask, which overwrites the count that is read here.
            if (originUnit.isBullet() && originUnit.asBullet().reboundCount != NO_REBOUND)
                hitCount = CollideControl.getMaskValue(control.param.mask, COLLIDE_MASK.CM_SELF);

            // limit only sets the kinds that have a script, so the others keep the value from this
            // reset.
            control.resetMask();
            initParam(currentSkill, ref control.param, originUnit);
            // A combine filter names its scripts by strings, where null or empty means none. A
            // template filter uses numbers, where -1 means none.
            if (filter.type == UnitFilter.COMBINE && filter.body.combine is { } combine)
                limit(isSet(combine.templateOnSelf), isSet(combine.templateOnEnemy), isSet(combine.templateOnAlly));
            else if (filter.type == UnitFilter.TEMPLATE && filter.body.template is { } template)
                limit(template.templateOnSelf != -1, template.templateOnEnemy != -1, template.templateOnAlly != -1);
            // Adds to what the filter has set, since limit never takes a kind away.
            if (filter.useConfig && currentSkill.getOriginInfo()?.getInfo() is { } info)
                limit(isSet(info.templateOnSelf), isSet(info.templateOnEnemy), isSet(info.templateOnAlly));
            // Walls have their own count, which doesn't depend on the filter.
            control.setMask(COLLIDE_MASK.CM_HIGHWALL, maxHitWallCount);

            // Gives the hit count to each kind that has a script. With only enemy set and a count
            // of 3, CM_ENEMY and CM_NEUTRAL get 3, while CM_SELF and CM_ALLY stay as they were
            // reset.
            void limit(bool self, bool enemy, bool ally)
            {
                if (self)
                    control.setMask(COLLIDE_MASK.CM_SELF, hitCount);
                if (enemy)
                {
                    control.setMask(COLLIDE_MASK.CM_ENEMY, hitCount);
                    control.setMask(COLLIDE_MASK.CM_NEUTRAL, hitCount);
                }
                if (ally)
                    control.setMask(COLLIDE_MASK.CM_ALLY, hitCount);
            }
        }

        private static bool isSet(string? script) => !string.IsNullOrEmpty(script);

        /// <summary>
        /// The ability value takes the size from the definition as its base, and the result is
        /// still in thousandths.
        /// </summary>
        private static int getRange(BattleUnit owner, int size, Skill skill, bool autoReduce) =>
            owner.ability.getAbilityValue(ABILITY_TYPE.AT_COLLIDE_RANGE, size, skill, autoReduce, context: null);
    }
}
