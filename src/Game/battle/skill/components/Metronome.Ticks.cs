/*
 * Turns a template's running time into a vote on how often it runs in this frame. Both modes
 * compute the total ticks due by a given time, and the vote is the difference between the totals
 * for the current and the last time. No tick counter is stored, which matters because the
 * component is shared by all skills of its definition.
 */
using brav.vrk.battle.logic.skill.components;

public static partial class ProtoC
{
    public partial class Metronome
    {
        private const byte NONE = 0;
        private const byte TIMES = 1;
        private const byte INTERVAL = 2;

        public override void getRoutineCount(Skill skill, SkillTemplate data, BattleUnit? unit, ref RoutineCount result)
        {
            if (type == NONE)
            {
                result.merge(TEMPLATE_ROUTINE_INFO.TRI_NORMAL, 1);
                return;
            }

            uint frame = (uint)skill.getBattle().frame.m_frameDelta;
            // A frame that spans several ticks yields them all at once, as a count above 1.
            int ticks = getCount(data, data.getTime(), frame) - getCount(data, data.getLastTime(), frame);
            if (ticks < 1)
                result.merge(TEMPLATE_ROUTINE_INFO.TRI_SHOULD_SKIP, 0);
            else
                result.merge(TEMPLATE_ROUTINE_INFO.TRI_SHOULD_ROUTINE, ticks);
        }

        /// <summary>Returns the number of ticks due by a time, with the ticks spread evenly over the template's length.</summary>
        public int getCountByTime(SkillTemplate data, uint time, uint frameDelta)
        {
            // Gives the first frame a total of 0 to subtract, so its tick counts, and keeps the
            // unsigned time - 1 from wrapping.
            if (time == 0)
                return 0;
            int gaps = body.times.times - 1;
            int spacing = gaps == 0 ? 0 : data.getTemplate().length / gaps;
            if (spacing == 0) // a single tick, or more of them than milliseconds
                return Math.Max(0, body.times.times);
            // With 5 times over 1000 ms the spacing is 250, so ticks fall due at 0, 250, 500, 750
            // and 1000.
            return (int)(frameStart(time, frameDelta) / spacing) + 1;
        }

        public int getCountByInterval(SkillTemplate data, uint time, uint frameDelta)
        {
            if (time == 0)
                return 0;
            // With interval 100 and 50 ms frames, the totals at times 50, 100 and 150 are 1, 1 and
            // 2. The maximum prevents division by zero.
            return (int)(frameStart(time, frameDelta) / Math.Max(1, body.interval.interval)) + 1;
        }

        /// <summary>Rounds a time down to the start of its frame.</summary>
        private static long frameStart(uint time, uint frameDelta) => (time - 1) / frameDelta * frameDelta;

        private int getCount(SkillTemplate data, uint time, uint frameDelta) => type switch
        {
            TIMES => getCountByTime(data, time, frameDelta),
            INTERVAL => getCountByInterval(data, time, frameDelta),
            _ => 0,
        };
    }
}
