using static ProtoC.UNIT_ACTION_TYPE;

public static partial class ProtoC
{
    // Dispatch by action type. A type that isn't listed does nothing, keeps running and can be interrupted by any request.
    public partial class BattleAction
    {
        /// <summary>Validates the request: a push needs a positive duration.</summary>
        public bool testStart() => (UNIT_ACTION_TYPE)type != UAT_REPEL || body.repel.repelTime > 0;

        public void start()
        {
            switch ((UNIT_ACTION_TYPE)type)
            {
                case UAT_MOVE or UAT_AI_MOVE or UAT_SHADOW_MOVE:
                    doStart_Move();
                    break;
                case UAT_DEAD:
                    doStart_Dead();
                    break;
                case UAT_REPEL:
                    doStart_Repel();
                    break;
                case UAT_FEAR:
                    doStart_Fear();
                    break;
                case UAT_FROZEN:
                    doStart_Frozen();
                    break;
                case UAT_REPEL_DEAD:
                    doStart_RepeDead();
                    break;
                case UAT_DEPRIVED:
                    doStart_Deprived();
                    break;
                case UAT_FALL_DOWN:
                    doStart_FallDown();
                    break;
                case UAT_SLEEP:
                    doStart_Sleep();
                    break;
                case UAT_ROTATE:
                    doStart_Rotate();
                    break;
                case UAT_CRACK_MECHANISM:
                    doStart_CrackMechanism();
                    break;
            }
        }

        public bool doRoutine(int deltaTime)
        {
            if (isForceStop)
                return false;

            switch ((UNIT_ACTION_TYPE)type)
            {
                case UAT_MOVE:
                    doRoutine_Move(deltaTime); // a blocked unit keeps trying
                    return true;
                case UAT_DEAD:
                    doRoutine_Dead();
                    return true;
                case UAT_SPELL:
                    return getLeftTime() >= frameLength;
                case UAT_REPEL:
                    doRoutine_Repel(body.repel);
                    return true;
                case UAT_REPEL_DEAD:
                    doRoutine_Repel(body.repelDead.repel);
                    return true;
                case UAT_AI_MOVE:
                    return doRoutine_AI_Move(deltaTime);
                case UAT_FEAR:
                    return doRoutine_Fear(deltaTime);
                case UAT_ITEM_MOVE:
                    return doRoutine_ItemMove(deltaTime);
                case UAT_FALL_DOWN:
                    doRoutine_FallDown(deltaTime);
                    return true;
                case UAT_LANDING:
                    doRoutine_Landing();
                    return true;
                case UAT_SLEEP:
                    doRoutine_Sleep();
                    return true;
                case UAT_ROTATE:
                    return doRoutine_Rotate(deltaTime);
                case UAT_REVIVE:
                    return doRoutine_Revive();
                case UAT_CRACK_MECHANISM:
                    return doRoutine_CrackMechanism();
                case UAT_DIALOG:
                    return doRoutine_Dialog();
                case UAT_LATE_USE_COMBINE:
                    return doRoutine_LateUseCombine();
                default:
                    return true;
            }
        }

        public virtual void doStop()
        {
            switch ((UNIT_ACTION_TYPE)type)
            {
                case UAT_MOVE:
                    doStop_Move();
                    break;
                case UAT_DEAD:
                    doStop_Dead(body.dead);
                    break;
                case UAT_SPELL:
                    doStop_Spelling();
                    break;
                case UAT_REPEL:
                    doStop_Repel();
                    break;
                case UAT_CAST_SKILL:
                    doStop_CastSkill();
                    break;
                case UAT_AI_MOVE:
                    doStop_AI_Move();
                    break;
                case UAT_FEAR:
                    doStop_Fear();
                    break;
                case UAT_FROZEN:
                    doStop_Forzen();
                    break;
                case UAT_REPEL_DEAD:
                    doStop_RepelDead();
                    break;
                case UAT_FALL_DOWN:
                    doStop_FallDown();
                    break;
                case UAT_LANDING:
                    doStop_Landing();
                    break;
                case UAT_SLEEP:
                    doStop_Sleep();
                    break;
                case UAT_ROTATE:
                    doStop_Rotate();
                    break;
                case UAT_REVIVE:
                    doStop_Revive();
                    break;
                case UAT_CRACK_MECHANISM:
                    doStop_CrackMechanism();
                    break;
                case UAT_SHADOW_MOVE:
                    doStop_Shadow_Move();
                    break;
            }
            if (isLogged)
                getUnit()?.addLog("action:{0} stop", ToString());
        }

        /// <summary>Whether a request can interrupt the action now.</summary>
        public bool testStop() => (UNIT_ACTION_TYPE)type switch
        {
            UAT_DEAD or UAT_REPEL or UAT_REPEL_DEAD => isForceStop,
            UAT_SPELL => testStop_SpellSkill(),
            UAT_CAST_SKILL => testStop_CastSkill(),
            UAT_STUN or UAT_FEAR or UAT_FROZEN or UAT_DUMB => findSkill() == null,
            UAT_ITEM_MOVE => testStop_ItemMove(),
            UAT_FALL_DOWN or UAT_LANDING => false,
            _ => true,
        };

        /// <summary>Whether the action has to end because the skill that started it has ended.</summary>
        public bool isFinishedBySkill() =>
            (UNIT_ACTION_TYPE)type is UAT_CAST_SKILL or UAT_STUN or UAT_FEAR or UAT_FROZEN or UAT_DUMB && testStop();
    }
}
