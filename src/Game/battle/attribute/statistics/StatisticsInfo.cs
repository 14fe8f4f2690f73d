public static partial class ProtoC
{
    public partial class StatisticsInfo : ConvertDamageable
    {
        /// <summary>Whether a skill template has read the event.</summary>
        public bool isRead(Handle skill, byte index)
        {
            if (readSkills == null)
                return false;
            foreach (ReadSkillInfo mark in readSkills)
                if (mark.handle == skill && mark.index == index)
                    return true;
            return false;
        }

        /// <summary>
        /// Does not look for an existing mark; a repeated pair adds a second one, which isRead
        /// treats like the first. Any mark also lets updateLastFrame prolong the window of the list
        /// that holds the event.
        /// </summary>
        public void markAsRead(Handle skill, byte index)
        {
            ReadSkillInfo mark = ClassObjectPool<ReadSkillInfo>.getInstance().get();
            mark.handle = skill;
            mark.index = index;
            (readSkills ??= []).Add(mark);
        }

        /// <summary>
        /// Releases the marks but keeps the list object for the next use of the entry. The marks
        /// must not be used after this call.
        /// </summary>
        public void clearReadSkill()
        {
            if (readSkills == null)
                return;
            foreach (ReadSkillInfo mark in readSkills)
                ClassObjectPool<ReadSkillInfo>.getInstance().release(mark);
            readSkills.Clear();
        }

        /// <summary>The length of a step.</summary>
        public VInt getMoveDistance() =>
            (STATISTICS_TYPE)type == STATISTICS_TYPE.ST_MOVE ? (body.move.toPos - body.move.fromPos).magnitude : VInt.Zero;

        /// <summary>The damage of a hit, dealt or taken.</summary>
        public int convertDamage()
        {
            // The line below takes everything except ST_DAMAGE for a hurt, so other types have to
            // be caught here.
            debuger.assert((STATISTICS_TYPE)type is STATISTICS_TYPE.ST_DAMAGE or STATISTICS_TYPE.ST_HURT);
            return (STATISTICS_TYPE)type == STATISTICS_TYPE.ST_DAMAGE ? body.damage.damage : body.hurt.damage;
        }
    }
}
