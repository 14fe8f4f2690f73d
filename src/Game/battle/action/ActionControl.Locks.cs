using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;

public static partial class ProtoC
{
    // Skills can keep a unit from acting. Each holds a lock of its own, which ends with the skill at the latest.
    public partial class ActionControl
    {
        /// <summary>Whether a running skill keeps the unit from acting.</summary>
        /// <param name="autoRelease">Drops the locks of skills that are over.</param>
        public bool isLocked(bool autoRelease)
        {
            for (int i = locks.Count - 1; i >= 0; i--)
            {
                if (getOwner().getBattle().skillPool.findActiveObject(locks[i]) is { isForceStop: false })
                    return true;
                if (autoRelease)
                    locks.RemoveAt(i);
            }
            return false;
        }

        /// <param name="forceSet">Ignores super armour.</param>
        public bool lockAction(Skill skill, bool forceSet)
        {
            if ((!forceSet && isArmoured()) || locks.Contains(skill.handle))
                return false;

            locks.Add(skill.handle);
            tryStop(getAction(UACT_HAND));
            tryStop(getAction(UACT_FOOT));
            return true;
        }

        public bool releaseLock(Skill skill) => locks.Remove(skill.handle);

        /// <summary>A unit with super armour may run a script in response.</summary>
        private bool isArmoured()
        {
            BattleUnit unit = getOwner();
            if (unit.ability.findAbilityByType(ABILITY_TYPE.AT_SUPER_ARMOR, autoReduce: true, skill: null) is not { } armour)
                return false;

            string script = armour.getInfo().useSkillCombine;
            if (script != AbilityInfo.NO_SCRIPT)
            {
                using var _ = Pooled.take(out SkillUseContext context);
                context.setSelf(unit, unit);
                unit.skill.useSkillCombine(script, context, currentSkill: null, level: 1);
            }
            return true;
        }

        private static void tryStop(BattleAction? action)
        {
            if (action is { isIdle: false } && action.testStop())
                action.forceStop();
        }
    }
}
