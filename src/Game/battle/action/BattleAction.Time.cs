using static ProtoC.UNIT_ACTION_TYPE;

public static partial class ProtoC
{
    // Untimed actions have no start time and never end by themselves.
    public partial class BattleAction
    {
        private const int ENDLESS = -1;

        private int frameLength => (int)m_battle.frame.m_frameDelta;

        /// <summary>Milliseconds since the action started.</summary>
        public int getTime() => m_battle.getTime() - time;

        /// <summary>The remaining milliseconds; always positive for an endless action.</summary>
        public long getLeftTime()
        {
            long duration = getActionDuration();
            return duration < 0 ? 1 : duration - getTime();
        }

        public bool isFinished() => isForceStop || (time != 0 && getLeftTime() < 1);

        /// <summary>The duration in milliseconds, or -1 for an endless action.</summary>
        public long getActionDuration() => (UNIT_ACTION_TYPE)type switch
        {
            UAT_DEAD => body.dead.lastTime,
            UAT_SPELL => scaleBySkill(body.spell.time),
            UAT_REPEL => body.repel.repelTime,
            UAT_CAST_SKILL => scaleBySkill(body.castSkill.time),
            UAT_STUN => body.stun.time,
            UAT_FEAR => body.fear.time,
            UAT_FROZEN => body.frozen.time,
            UAT_REPEL_DEAD => body.repelDead.dead.lastTime,
            UAT_FALL_DOWN => body.fallDown.time,
            UAT_LANDING => body.landing.time,
            UAT_REVIVE => body.revive.time,
            UAT_DUMB => body.dumb.time,
            _ => ENDLESS,
        };

        /// <summary>Shortens a duration by the skill's speed, in whole frames.</summary>
        private long scaleBySkill(int duration)
        {
            if (findSkill() is not { } skill)
                return duration;
            long scaled = (duration / skill.getSkillSpeed()).AsLong();
            return (scaled + frameLength - 1) / frameLength * frameLength;
        }

        /// <summary>Returns the skill that the action belongs to, or null if it has ended.</summary>
        private Skill? findSkill() => m_battle.skillPool.findActiveObject((UNIT_ACTION_TYPE)type switch
        {
            UAT_SPELL => body.spell.curSkill,
            UAT_CAST_SKILL => body.castSkill.curSkill,
            UAT_STUN => body.stun.curSkill,
            UAT_FEAR => body.fear.curSkill,
            UAT_FROZEN => body.frozen.curSkill,
            UAT_DUMB => body.dumb.curSkill,
            _ => Handle.INVALID,
        });
    }
}
