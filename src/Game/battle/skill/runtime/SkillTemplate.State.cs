using brav.vrk.battle.logic.skill.templates;

public static partial class ProtoC
{
    public partial class SkillTemplate
    {
        /// <summary>The entered index before any unit is entered, and the type of a state without a body.</summary>
        public const byte NONE = byte.MaxValue;

        private SkillTemplateBase m_template;
        private Skill m_skill;

        /// <summary>True for a logic template, false for a presentation template.</summary>
        public bool isLogic;

        /// <summary>Like <see cref="initSummonIndex"/>, for presentation templates. Not saved.</summary>
        public byte initSummonIndexPerform = NONE;

        /// <summary>The index of the last entered unit in the skill's unit list.</summary>
        public ref byte enteredIndex => ref isLogic ? ref initSummonIndex : ref initSummonIndexPerform;

        /// <summary>Presentation templates don't run in the validator.</summary>
        private bool canRun => isLogic || !m_skill.getBattle().frame.isValidateMode();

        public SkillTemplateBase getTemplate() => m_template;

        public SKILL_TEMPLATE_STATE getState() => (SKILL_TEMPLATE_STATE)state;

        public void setState(SKILL_TEMPLATE_STATE state) => this.state = (byte)state;

        /// <summary>
        /// The validator never enters a presentation template, but its logic templates may ask whether one is due. So that
        /// they get the same answer everywhere, it counts as started once its time has come.
        /// </summary>
        private bool hasStarted => getState() > SKILL_TEMPLATE_STATE.STS_ENTER
            || (!isLogic && getState() == SKILL_TEMPLATE_STATE.STS_IDLE && m_template.time < m_skill.getTime());

        /// <summary>Milliseconds since the template's start; 0 until it has started.</summary>
        public uint getTime() => hasStarted ? (uint)Math.Max(0, m_skill.getTime() - m_template.time) : 0;

        /// <summary>Returns what <see cref="getTime"/> was one logic frame ago.</summary>
        public uint getLastTime() => hasStarted ? (uint)Math.Max(0, m_skill.getLastTime() - m_template.time) : 0;

        /// <summary>Whether the template has entered a unit and hasn't left yet.</summary>
        public bool isRunning =>
            getState() is SKILL_TEMPLATE_STATE.STS_ENTER or SKILL_TEMPLATE_STATE.STS_ROUTINE or SKILL_TEMPLATE_STATE.STS_PAUSE
            && enteredIndex != NONE;

        /// <summary>Initializes the state for a template that hasn't entered yet.</summary>
        public void init(Skill skill, SkillTemplateBase template)
        {
            bind(skill, template);
            initSummonIndex = NONE;
            type = NONE;
            build();
        }

        /// <summary>Rebinds a loaded state to its template. A presentation template enters its units again.</summary>
        public void onLoadedFromBuff(Skill skill, SkillTemplateBase template) => bind(skill, template);

        public void tryEnter()
        {
            if (getState() == SKILL_TEMPLATE_STATE.STS_IDLE && testEnter())
                enter();
        }

        public bool testEnter()
        {
            if (m_template.active != 0)
                return m_template.time < m_skill.getTime();
            setState(SKILL_TEMPLATE_STATE.STS_STOP);
            return false;
        }

        /// <summary>Enters the template. Even if it refuses, it runs and leaves like any other.</summary>
        public void enter()
        {
            setState(SKILL_TEMPLATE_STATE.STS_ENTER);
            m_template.enter(m_skill, this);
            setState(SKILL_TEMPLATE_STATE.STS_ROUTINE);
        }

        public void routine(int deltaTime)
        {
            if (getState() == SKILL_TEMPLATE_STATE.STS_ROUTINE)
                m_template.routine(m_skill, this, deltaTime);
        }

        /// <summary>Enters the template, runs it for one frame and leaves it, off the timeline.</summary>
        public void runOnce(int deltaTime)
        {
            if (!canRun)
                return;
            m_template.enter(m_skill, this);
            m_template.routine(m_skill, this, deltaTime);
            m_template.leave(m_skill, this);
        }

        /// <summary>Runs one frame of the template whatever its state. Units that it has entered aren't entered again.</summary>
        public void runDirectly(int deltaTime)
        {
            if (canRun)
                m_template.routine(m_skill, this, deltaTime);
        }

        /// <summary>Runs one frame of the template whatever its state, entering its units again.</summary>
        public void reenterAndRun(int deltaTime)
        {
            enteredIndex = NONE;
            runDirectly(deltaTime);
        }

        /// <summary>Stops the template once its time is over.</summary>
        public void tryStop()
        {
            if (getState() != SKILL_TEMPLATE_STATE.STS_STOP && testStop())
                stop();
        }

        public bool testStop() => m_template.time + m_template.length < m_skill.getTime();

        /// <summary>Ends the template; it leaves if it had entered.</summary>
        public void stop()
        {
            bool hasEntered = getState() is SKILL_TEMPLATE_STATE.STS_ROUTINE or SKILL_TEMPLATE_STATE.STS_PAUSE;
            setState(SKILL_TEMPLATE_STATE.STS_STOP); // first: leaving may stop the template, or its whole skill, again
            if (hasEntered)
                m_template.leave(m_skill, this);
        }

        /// <summary>For templates that end themselves.</summary>
        public void forceStop() => stop();

        /// <summary>Leaves the template and returns it to the idle state.</summary>
        public void reset()
        {
            stop();
            build();
        }

        /// <summary>Returns the state to its template for reuse, unless it was loaded and its definition no longer has that template.</summary>
        public void release()
        {
            routineStateList.Clear();
            m_template?.releaseState(this);
        }

        private void bind(Skill skill, SkillTemplateBase template)
        {
            m_skill = skill;
            m_template = template;
            isLogic = template.isLogic();
            initSummonIndexPerform = NONE;
        }

        private void build()
        {
            m_template.buildData(this);
            setState(SKILL_TEMPLATE_STATE.STS_IDLE);
        }
    }
}
