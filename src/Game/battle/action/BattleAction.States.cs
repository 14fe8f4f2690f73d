public static partial class ProtoC
{
    // Actions that hold a unit in place: frozen, looted corpse, sleep, dialogue, and working a mechanism.
    public partial class BattleAction
    {
        // How long a unit sleeps in one position, in milliseconds.
        private const int MIN_SLEEP_TIME = 3_000;
        private const int MAX_SLEEP_TIME = 10_000;

        private AnimationPlayParam sleepAnimation => body.sleep.sleepType == 0 ? AnimationPlayParam.Sleep : AnimationPlayParam.Sleep2;

        private void doStart_Frozen() => getUnit()?.animation?.setSpeedMultiplier(VInt.Zero);

        private void doStop_Forzen() => getUnit()?.animation?.setSpeedMultiplier(VInt.One);

        private void doStart_Deprived() => addAnimation(AnimationPlayParam.Deprived);

        private void doStart_Sleep()
        {
            if (getUnit() == null)
                return;
            body.sleep.sleepType = 0;
            addAnimation(sleepAnimation);
            chooseNextSleepTime();
        }

        private void doRoutine_Sleep()
        {
            if (getUnit() is not { } unit || getTime() < body.sleep.nextSleepTime)
                return;
            if (unit.animation != null)
            {
                removeAnimation(sleepAnimation);
                body.sleep.sleepType ^= 1;
                addAnimation(sleepAnimation);
            }
            chooseNextSleepTime(); // also for units without animation, so that the random draws don't depend on it
        }

        private void doStop_Sleep() => removeAnimation(sleepAnimation);

        private void chooseNextSleepTime() =>
            body.sleep.nextSleepTime = getTime() + m_battle.randomGenerator.getNextRandomNumber(MIN_SLEEP_TIME, MAX_SLEEP_TIME);

        /// <summary>A dialogue lasts while both units are alive and the partner is idle.</summary>
        private bool doRoutine_Dialog() =>
            getUnit() is { } unit && !unit.isDead()
            && m_battle.unitPool.findActiveObject(body.dialog.target) is { } target && !target.isDead()
            && target.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, UNIT_ACTION_TYPE.UAT_IDLE);

        private void doStart_CrackMechanism() => addAnimation(AnimationPlayParam.Crack);

        /// <summary>Takes one side of a mechanism until it is cracked.</summary>
        private bool doRoutine_CrackMechanism()
        {
            if (getUnit() is not { } unit || m_battle.unitPool.findActiveObject(body.crackMechanism.target) is not { } target
                || (UNIT_TYPE)target.type != UNIT_TYPE.HT_TWO_SIDE_MECHANISM)
                return false;
            BattleUnit.BODY.TwoSideMechanism mechanism = target.asMechanism();
            if (mechanism.crack.cracked)
                return false;

            var side = (MECHANISM_SIDE)body.crackMechanism.side;
            debuger.assert(side is MECHANISM_SIDE.MT_RIGHT or MECHANISM_SIDE.MT_LEFT, $"a mechanism has no side {side}");
            if (side == MECHANISM_SIDE.MT_RIGHT)
                mechanism.b = unit.handle;
            else
                mechanism.a = unit.handle;
            return true;
        }

        private void doStop_CrackMechanism()
        {
            removeAnimation(AnimationPlayParam.Crack);
            tryResetFilter(getUnit());
        }
    }
}
