using brav.debug.profile;

public static partial class ProtoC
{
    public partial class Skill
    {
        private const int SPEED_UNIT = 100_000;

        /// <summary>Set by a template to skip the remaining templates in this frame.</summary>
        public bool skipFrame;

        public int getTime() => time;

        /// <summary>The skill's time one logic frame ago, at its current speed.</summary>
        public int getLastTime() => time - scale((int)m_battle.frame.m_frameDelta);

        /// <summary>Returns the factor by which the skill's time advances.</summary>
        public VInt getSkillSpeed()
        {
            VInt speed = VInt.One;
            if (getUnit(SKILL_TARGET.ST_SELF) is not { } unit)
                return speed;

            if (matchAttackSpeed)
                speed = increase(speed, unit, BATTLE_ATTRIBUTE_TYPE.ATTACK_SPEED_INCREASE);
            if (matchCastSpeed)
                speed = increase(speed, unit, BATTLE_ATTRIBUTE_TYPE.SKILL_CAST_SPEED_INCREASE);
            if (unit.skill?.bulletTimes > 0)
                speed = speed * 2 / 10;
            return speed;
        }

        /// <summary>Runs one logic frame: enters, runs and stops the templates that are due.</summary>
        public virtual void routineLogic(int deltaTime)
        {
            RuntimeMonitor? monitor = RuntimeMonitor.tryStart(RuntimeMonitor.MontiorType.MT_ROUTINE);
            m_currentUnit = null;
            int scaled = scale(deltaTime);
            addTime(scaled);
            skipFrame = false;
            routineTemplates(scaled, isLogic: true);
            tryStopTemplates(scaled, isLogic: true);
            tryStopTemplates(scaled, isLogic: false);
            monitor?.stop("cost:{0} skill:{1} routine templateCount:{2}", handle.ToString(), templates.Count.ToString());
        }

        /// <summary>Runs the presentation templates for one rendered frame.</summary>
        public virtual void routinePerform(int deltaTime)
        {
            if (m_battle.frame.isValidateMode())
                return;
            routineTemplates(deltaTime, isLogic: false);
            tryStopTemplates(deltaTime, isLogic: false);
        }

        /// <summary>Advances the skill's time without running its templates.</summary>
        public virtual void addTime(int deltaTime)
        {
            if (startTime == 0)
            {
                startTime = m_battle.getTime();
                writeHead();
            }
            time += deltaTime;
        }

        /// <summary>Stops the templates whose end has passed. Those of a buff stay until the buff ends.</summary>
        public virtual void tryStopTemplates(int deltaTime, bool isLogic)
        {
            if ((SKILL_TYPE)type == SKILL_TYPE.ST_BUFF)
                return;
            for (var i = 0; i < templates.Count; i++)
                if (templates[i].isLogic == isLogic)
                    templates[i].tryStop();
        }

        private void routineTemplates(int deltaTime, bool isLogic)
        {
            if ((SKILL_TYPE)type == SKILL_TYPE.ST_BUFF && getBuffInfo()?.frameExecute is null or 0)
                return;

            // A template may end its own skill, which empties the list.
            for (var i = 0; i < templates.Count; i++)
            {
                if (skipFrame)
                {
                    addLog(null, "skip current frame");
                    return;
                }

                SkillTemplate template = templates[i];
                if (isLogic && (template.isLogic || !m_battle.frame.isValidateMode()))
                    template.tryEnter();
                if (template.isLogic == isLogic)
                    template.routine(deltaTime);
            }
        }

        private int scale(int deltaTime) => (deltaTime * getSkillSpeed()).AsInt();

        private VInt increase(VInt speed, BattleUnit unit, BATTLE_ATTRIBUTE_TYPE attribute) =>
            speed * (SPEED_UNIT + unit.attribute.getRunAttribute(attribute) + context.speedIncrease) / SPEED_UNIT;
    }
}
