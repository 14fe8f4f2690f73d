using brav.vrk.battle.logic.collide;

public static partial class ProtoC
{
    public partial class CollideControl
    {
        /// <summary>Finds and records what the unit hits at a position. Returns false if one of the hits stops it.</summary>
        /// <param name="resultPosition">The position itself, or the point where the unit is stopped.</param>
        /// <param name="saveList">Receives the hits.</param>
        /// <param name="savedList">The units that were hit before; the new ones are appended.</param>
        public bool doCollide(VInt3 destPosition, CollideParam param, out VInt3 resultPosition,
            List<CollideInfo> saveList, List<Handle> savedList, CollideVel.CheckFunc? checkFunc)
        {
            resultPosition = destPosition;
            CollideVel.testCollide(getOwner(), destPosition, param, checkFunc);
            for (int i = 0; i < CollideVel.collideCount; i++)
            {
                CollideInfo hit = CollideVel.collideResult[i]!;
                COLLIDE_MASK kind = getHitKind(hit, param, savedList);
                if (kind == COLLIDE_MASK.CM_COUNT)
                    continue;

                byte passes = getMaskValue(param.mask, kind);
                if ((passes == NO_LIMIT && isWallKind(kind)) || (passes <= 1 && !isStoppedBy(hit, param)))
                    continue;

                // This control now owns the hit record.
                CollideVel.collideResult[i] = null;
                if (passes <= 1)
                    return stop(hit, kind, destPosition, param, out resultPosition, saveList, savedList);
                if (passes != NO_LIMIT)
                {
                    setMask(kind, passes - 1);
                    addLog("set collide {0} = {1}", (int)kind, passes - 1);
                }
                saveCollideInfo(hit, saveList, savedList);
            }
            return true;
        }

        /// <summary>Whether a unit, or the one that it is a part of, has been hit before.</summary>
        public bool isAlreadyCollide(Handle target, List<Handle> savedList) =>
            savedList.Contains(target) || (getPartner(target) is { } partner && savedList.Contains(partner.handle));

        /// <summary>Classifies a target for the collision mask; <see cref="COLLIDE_MASK.CM_COUNT"/> means that it is ignored.</summary>
        public COLLIDE_MASK getCollideType(Handle target)
        {
            if (target.handle < 0)
                return target == LowWall.Instance.handle ? COLLIDE_MASK.CM_LOWWALL : COLLIDE_MASK.CM_HIGHWALL;
            if (findUnit(target) is not { camp: not null } unit || unit.isDead())
                return COLLIDE_MASK.CM_COUNT;
            return getOwner().camp.getCampRelation(unit) switch
            {
                CAMP_RELATION_TYPE.CRT_SELF => COLLIDE_MASK.CM_SELF,
                CAMP_RELATION_TYPE.CRT_ALLY => COLLIDE_MASK.CM_ALLY,
                CAMP_RELATION_TYPE.CRT_NEUTRAL => COLLIDE_MASK.CM_NEUTRAL,
                CAMP_RELATION_TYPE.CRT_ENEMY => COLLIDE_MASK.CM_ENEMY,
                _ => COLLIDE_MASK.CM_COUNT,
            };
        }

        /// <summary>Records a hit, unless its unit has been hit before.</summary>
        public void saveCollideInfo(CollideInfo hit, List<CollideInfo> saveList, List<Handle> savedList)
        {
            if (isAlreadyCollide(hit.target, savedList))
            {
                ClassObjectPool<CollideInfo>.getInstance().release(hit);
                return;
            }

            saveList.Add(hit);
            if (hit.target.handle < 0 || findUnit(hit.target)?.location.isFrogWall() == true)
                return;
            savedList.Add(hit.target);
            if (getPartner(hit.target) is { } partner)
                savedList.Add(partner.handle);
        }

        private static bool isWallKind(COLLIDE_MASK kind) => kind is COLLIDE_MASK.CM_LOWWALL or COLLIDE_MASK.CM_HIGHWALL;

        private BattleUnit? findUnit(Handle unit) => getOwner().getBattle().unitPool.findActiveUnit(unit);

        private BattleUnit? getPartner(Handle unit) => unit.handle < 0 ? null : findUnit(unit)?.getLinkUnit();

        /// <summary>Returns the mask entry of a hit, or <see cref="COLLIDE_MASK.CM_COUNT"/> if the hit is ignored.</summary>
        private COLLIDE_MASK getHitKind(CollideInfo hit, CollideParam param, List<Handle> savedList)
        {
            BattleUnit unit = getOwner();
            if (!unit.isHero() && isAlreadyCollide(hit.target, savedList))
                return COLLIDE_MASK.CM_COUNT;
            if (findUnit(hit.target) is not { } target || target.isDead() || (!param.matchVoid && isVoid(target)))
                return COLLIDE_MASK.CM_COUNT;

            COLLIDE_MASK kind = getCollideType(hit.target);
            if (kind == COLLIDE_MASK.CM_COUNT || target.location?.isFrogWall() != true)
                return kind;

            // A frog (a one-way barrier) lets units pass from behind.
            VInt3 forward = target.location.forward;
            bool isPassable = unit.isBullet()
                || forward.x * hit.normal.z - forward.z * hit.normal.x > VInt.Zero;
            return isPassable ? COLLIDE_MASK.CM_COUNT : COLLIDE_MASK.CM_LOWWALL;
        }

        /// <summary>Walls have no abilities.</summary>
        private static bool isVoid(BattleUnit unit) => unit.handle.handle >= 0
            && unit.ability.getAbilityValue(ABILITY_TYPE.AT_VOID, 0, skill: null, autoReduce: false, context: null) > 0;

        private bool isStoppedBy(CollideInfo hit, CollideParam param)
        {
            BattleUnit target = findUnit(hit.target)!;
            if (getOwner().isBullet() && target.isBullet())
                return false;
            if (target.collider is { } other && getMaskValue(other.param.mask, COLLIDE_MASK.CM_BULLET) == NO_LIMIT)
                return false;
            return target.location is not { } place || place.blockCell || place.frog || param.noBlockCellStop;
        }

        /// <summary>Leaves the unit where it touches the obstacle, so that it slides along walls; some bullets bounce off.</summary>
        private bool stop(CollideInfo hit, COLLIDE_MASK kind, VInt3 destPosition, CollideParam param, out VInt3 resultPosition,
            List<CollideInfo> saveList, List<Handle> savedList)
        {
            var slide = (SLIDE_WALL_TYPE)param.slideWallType;
            bool isReflected = slide == SLIDE_WALL_TYPE.SWT_REFRACTION && isWallKind(kind) && getOwner().isBullet();
            bool isSliding = slide != SLIDE_WALL_TYPE.SWT_NONE && isWallKind(kind) && hit.target.handle < 0;
            resultPosition = isReflected ? getPosition() : hit.stopPosition;
            if (isReflected)
                reflect(destPosition - getPosition(), hit.normal);
            saveCollideInfo(hit, saveList, savedList);
            return isReflected || isSliding;
        }

        /// <param name="step">The step into the wall.</param>
        private void reflect(VInt3 step, VInt3 normal)
        {
            VInt3 back = -step.normalized;
            VInt angle = VInt3.Angle(back, normal);
            VInt turn = VInt.Zero;
            if (VInt.Abs(angle - 90) > VInt.EN4)
                turn = normal.x * back.z - back.x * normal.z < VInt.Zero ? angle * 2 : 360 - angle * 2;
            VInt3 direction = MathUtils.Mul(new Rot(turn * VInt.Deg2Rad), back);

            // The face that was hit may border on another wall. The bullet would bounce into that one, and hang there.
            location.moveDirection = location.forward = isInWall(getPosition() + direction * step.magnitude) ? back : direction;
        }

        private bool isInWall(VInt3 position) =>
            getOwner().getBattle().mapControl.getMap().getCell(position)?.getCellUnit() is { } blocker
            && CollideVel.isWall(blocker, getOwner());
    }
}
