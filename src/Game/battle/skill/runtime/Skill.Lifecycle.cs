/*
 * Takes a pooled skill from opening through its stop test to closing. open() copies the use
 * context, records the units involved and has resetTemplates() build a running state for each
 * template of the shared definition. testStop() only reports whether the skill is over, except
 * that it restarts finished AI scripts; stop() does the ending and finishes with close(), which
 * empties the object for its next use. The battle must be set before stop(), and a buff needs
 * buffInit() before it is opened.
 */
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.templates;

public static partial class ProtoC
{
    public partial class Skill
    {
        private Battle m_battle;

        public Skill() { }

        /// <summary>Creates a pooled skill. Its type never changes.</summary>
        public Skill(SKILL_TYPE type)
        {
            this.type = (byte)type;
            context = new SkillUseContext();
            units = [];
            templates = [];
            // Only the body member for this type is created, so code must check the type before it
            // reads body.skill, body.buff, body.ai or body.combine.
            switch (type)
            {
                case SKILL_TYPE.ST_SKILL:
                    body.skill = new BODY.Skill();
                    break;
                case SKILL_TYPE.ST_BUFF:
                    body.buff = new BODY.Buff();
                    break;
                case SKILL_TYPE.ST_AI:
                    body.ai = new BODY.AI();
                    break;
                case SKILL_TYPE.ST_COMBINE:
                    body.combine = new BODY.Combine();
                    break;
            }
        }

        public Battle getBattle() => m_battle;

        public void setBattle(Battle battle) => m_battle = battle;

        /// <summary>Returns whether the skill has any templates.</summary>
        public bool isActive() => templates.Count > 0;

        /// <summary>Opens a skill that is its own origin.</summary>
        public void openSkillEx(SkillInfoEx info, SkillUseContext useContext) => open(info, useContext, body.skill.id);

        /// <summary>Opens a combine script, which inherits its parent's origin.</summary>
        public void openCombine(SkillInfoEx info, SkillUseContext useContext, Skill? parent) =>
            open(info, useContext, parent?.originID ?? 0);

        /// <summary>Call before opening a buff.</summary>
        public void buffInit(int lifeTime, SkillUseContext useContext, int layerCount, uint buffID)
        {
            // open() leaves the buff's body alone, so the values set here survive it. As time
            // starts at 0, the lifetime can be stored as the end time directly.
            startTime = 0;
            time = 0;
            body.buff.buffID = buffID;
            body.buff.lifeTime = lifeTime;
            body.buff.layerCount = layerCount;
            body.buff.ownerID = useContext.originator;
        }

        /// <summary>
        /// With an originSkillID of 0, getOriginInfo() uses this skill's own definition as the
        /// origin.
        /// </summary>
        public void open(SkillInfoEx info, SkillUseContext useContext, ushort originSkillID)
        {
            // Set before the templates are built, so that getInfo() returns this definition
            // instead of looking one up by type.
            m_info = info;
            originID = originSkillID;
            context.copyFrom(useContext);
            context.trigger = useContext.trigger;
            // The list order is that of the first three SKILL_TARGET values: self, target,
            // trigger. A cast without a target unit still adds an invalid handle, which keeps the
            // trigger at index 2.
            units.Add(useContext.originator);
            units.Add((SKILL_CAST_TYPE)useContext.type == SKILL_CAST_TYPE.SCT_TARGET ? useContext.body.SKillCastTarget.handle : Handle.INVALID);
            units.Add(useContext.trigger);
            isForceStop = false;
            matchAttackSpeed = false;
            matchCastSpeed = false;
            startTime = 0;
            time = 0;
            // Reads the definition file if no skill has needed it yet.
            info.loadTemplates();
            resetTemplates();
        }

        /// <summary>Ends the skill at its next stop test.</summary>
        public void forceStop() => isForceStop = true;

        public bool testStop()
        {
            // A skill whose definition file is missing has no templates and so ends at its first
            // test, even as an endless buff.
            if (isForceStop || !isActive())
                return true;

            switch ((SKILL_TYPE)type)
            {
                case SKILL_TYPE.ST_SKILL or SKILL_TYPE.ST_COMBINE:
                    return isLogicFinished();
                case SKILL_TYPE.ST_BUFF:
                    // A buff ignores the state of its templates. With a lifetime of 3000 it goes
                    // on at time 2999 and stops at 3000. ENDLESS is -1 and needs its own check, or
                    // the time comparison would end the buff at once.
                    return body.buff.layerCount < 1 || (body.buff.lifeTime != ENDLESS && time >= body.buff.lifeTime);
                case SKILL_TYPE.ST_AI when isLogicFinished():
                    resetTemplates(); // AI scripts loop
                    startTime = 0;
                    time = 0;
                    break;
            }
            return false;
        }

        /// <summary>Stops the skill immediately and leaves its templates.</summary>
        public virtual void stop()
        {
            // Must come before the force flag is set below: useDeletePath() reads that flag to
            // tell a removed buff from an expired one. It also needs the context and buff info
            // while the skill is still open.
            if ((SKILL_TYPE)type == SKILL_TYPE.ST_BUFF)
                useDeletePath();

            isForceStop = true; // what it has granted ends before its templates leave
            for (var i = 0; i < templates.Count; i++)
                templates[i].stop();
            // The unit may be gone or may already be using another skill, so its current skill is
            // cleared only if it is still this one.
            if (m_battle.unitPool.findActiveUnit(context.originator)?.skill is { } control && control.curSkill == handle)
                control.curSkill = Handle.INVALID;
            close();
        }

        /// <summary>
        /// Releases the templates without stopping them and without running a buff's delete script;
        /// stop() does both first.
        /// </summary>
        public virtual void close()
        {
            units.Clear();
            writeChart();
            foreach (SkillTemplate template in templates)
                template.release();
            templates.Clear();
            closeLog();
            // These are filled once and then reused by their getters, so a value left here would
            // give the next skill opened in this object the wrong definition.
            m_originInfo = null;
            m_buffInfo = null;
            m_info = null;
            m_currentUnit = null;
        }

        /// <summary>Rebinds a loaded skill to its definition.</summary>
        public void onLoadedFromBuff(Battle battle)
        {
            m_battle = battle;
            if (getInfo()?.getTemplates() is not { } definition)
                return;
            // The saved states and the current definition can differ in number. With 4 states and
            // 5 definitions, the first 4 are bound by position and the fifth gets no state.
            for (var i = 0; i < Math.Min(definition.Count, templates.Count); i++)
                templates[i].onLoadedFromBuff(this, definition[i]);
        }

        /// <summary>
        /// Only logic templates hold a skill open; others may still be running when it ends.
        /// Without any logic template the result is true at once.
        /// </summary>
        private bool isLogicFinished()
        {
            foreach (SkillTemplate template in templates)
                if (template.isLogic && template.getState() != SKILL_TEMPLATE_STATE.STS_STOP)
                    return false;
            return true;
        }

        /// <summary>
        /// Builds new states from the definition, both on opening and on each AI loop. Without a
        /// definition the list stays empty, which makes isActive() false.
        /// </summary>
        private void resetTemplates()
        {
            foreach (SkillTemplate template in templates)
                template.release();
            templates.Clear();
            if (getInfo()?.getTemplates() is not { } definition)
                return;
            foreach (SkillTemplateBase template in definition)
            {
                SkillTemplate state = template.takeState();
                // The index equals the position the state is about to take in the list. It is set
                // before init(), during which getTemplate() can't find the state yet.
                state.index = (byte)templates.Count;
                state.init(this, template);
                templates.Add(state);
            }
        }
    }
}
