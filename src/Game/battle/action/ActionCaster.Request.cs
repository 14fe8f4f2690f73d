using static ProtoC.UNIT_ACTION_TYPE;

public static partial class ProtoC
{
    public partial class ActionCaster
    {
        // A feared unit runs in any direction except straight away from the source of its fear.
        private const int FEAR_MIN_ANGLE = 45;
        private const int FEAR_MAX_ANGLE = 315;

        /// <summary>Fills a request with this action, for a unit of a running skill.</summary>
        /// <param name="target">The unit that is to act.</param>
        public void convertContext(ActionUseContext context, Skill skill, SKILL_TARGET target)
        {
            context.type = type;
            ActionUseContext.BODY request = context.body;
            switch ((UNIT_ACTION_TYPE)type)
            {
                case UAT_NONE:
                    request.none ??= new();
                    break;
                case UAT_IDLE:
                    context.setIdle();
                    break;
                case UAT_MOVE:
                    context.setMove(isAI: false);
                    break;
                case UAT_DEAD:
                    context.setDead(0, Handle.INVALID);
                    break;
                case UAT_SLEEP:
                    context.setSleep();
                    break;
                case UAT_SPELL:
                    request.spell ??= new();
                    request.spell.time = body.spell.time;
                    request.spell.curSkill = skill.handle;
                    request.spell.immuneBreak = body.spell.immuneBreak;
                    request.spell.breaktemplatePath = body.spell.breaktemplatePath;
                    break;
                case UAT_REPEL:
                    convertRepel(context, skill, skill.getUnit(target));
                    break;
                case UAT_CAST_SKILL:
                    request.castSkill ??= new();
                    request.castSkill.time = body.castSkill.time;
                    request.castSkill.curSkill = skill.handle;
                    request.castSkill.immuneBreak = body.castSkill.immuneBreak;
                    break;
                case UAT_STUN:
                    request.stun ??= new();
                    request.stun.time = body.stun.time;
                    request.stun.curSkill = skill.handle;
                    break;
                case UAT_FROZEN:
                    request.frozen ??= new();
                    request.frozen.time = body.frozen.time;
                    request.frozen.curSkill = skill.handle;
                    break;
                case UAT_DUMB:
                    request.dumb ??= new();
                    request.dumb.time = body.dumb.time;
                    request.dumb.curSkill = skill.handle;
                    break;
                case UAT_FEAR:
                    request.fear ??= new();
                    request.fear.time = body.fear.time;
                    request.fear.setForwardInterval = body.fear.setForwardInterval;
                    request.fear.curSkill = skill.handle;
                    request.fear.forWard = chooseFlight(skill, skill.getUnit(target));
                    break;
                case UAT_FALL_DOWN:
                    context.setFallDown((uint)body.fallDown.time, find(skill, body.fallDown.target), body.fallDown.isExpected);
                    break;
                case UAT_ROTATE:
                    context.setRotate(find(skill, body.rotate.rotateTarget), body.rotate.threshold);
                    break;
                case UAT_REVIVE:
                    context.setRevive(find(skill, body.revive.reviveTarget), body.revive.time);
                    break;
                case UAT_CRACK_MECHANISM:
                    context.setCrackMechanism(find(skill, body.crackMechanism.crackTarget), (byte)body.crackMechanism.side);
                    break;
                case UAT_LATE_USE_COMBINE:
                    BODY.LateUseCombine late = body.lateUseCombine;
                    context.setLateUseCombine(skill.getUnit(target), late.combinePath, late.context, late.interval);
                    break;
            }
        }

        private void convertRepel(ActionUseContext context, Skill skill, BattleUnit? repelled)
        {
            if (repelled == null)
            {
                context.setRepel(0, 0, synchroForward: false, VInt3.zero);
                context.body.repel.repelTime = 0; // never starts
                return;
            }

            VInt3 direction = skill.getUnit((SKILL_TARGET)body.repel.targetID) is { } from
                ? getWayFrom(from.location, repelled.location.position)
                : -repelled.location.forward;
            context.setRepel(body.repel.time, body.repel.speed, body.repel.synchroForward, direction);
            context.body.repel.repelTime = BattleAction.getTotalTime_Repel(repelled);
        }

        /// <summary>Returns the direction from a unit to a place. If the unit stands right there, as after a leap, returns its facing.</summary>
        private static VInt3 getWayFrom(LocationControl from, VInt3 place)
        {
            VInt3 way = place - from.position;
            return way.magnitude < VInt.EN3 ? from.forward : way.normalized;
        }

        private static VInt3 chooseFlight(Skill skill, BattleUnit? frightened)
        {
            if (frightened is not { location.isInMap: true } || skill.getUnit(SKILL_TARGET.ST_SELF) is not { } self)
                return VInt3.zero;

            VInt3 away = frightened.location.position - self.location.position;
            if (away == VInt3.zero)
                away = self.location.forward;
            int angle = skill.getBattle().randomGenerator.getNextRandomNumber(FEAR_MIN_ANGLE, FEAR_MAX_ANGLE);
            return away.turnedBy(angle);
        }

        private static Handle find(Skill skill, SKILL_TARGET target) => skill.getUnit(target)?.handle ?? Handle.INVALID;
    }
}
