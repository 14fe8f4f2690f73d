using brav.vrk.battle.logic;
using brav.vrk.battle.logic.skill.etc;

public static partial class ProtoC
{
    public partial class AIControl
    {
        private const string ALL_SCRIPTS = "all";

        /// <summary>Starts the default script for the unit's camp, if it has one.</summary>
        public bool active()
        {
            UnitInfo info = getOwner().getInfo()!;
            string? path = (CAMP_TYPE)getOwner().camp.type switch
            {
                CAMP_TYPE.CT_NEUTRAL => info.neutralAI,
                CAMP_TYPE.CT_MONSTER => info.monsterAI,
                CAMP_TYPE.CT_PLAYER => info.playerAI,
                _ => null,
            };
            useAICombine(path, priority: 0, currentSkill: null);
            return true;
        }

        /// <summary>Starts a script, replacing a running one of the same path.</summary>
        /// <param name="priority">0 leaves the script to the skill pool. This control runs the others, lowest first.</param>
        /// <returns>Null if the script doesn't exist or has ended at once.</returns>
        public Skill? useAICombine(string? templatePath, int priority, Skill? currentSkill)
        {
            if (string.IsNullOrEmpty(templatePath))
                return null;
            stopAICombine(templatePath);

            using var _ = Pooled.take(out SkillUseContext context);
            if (currentSkill != null)
                context.copyFrom(currentSkill.getUseContext());
            context.setSelf(getOwner(), trigger: null);
            Skill? script = battle.skillPool.addAI(SkillReader.getInstance().getSkillInfoByPath(templatePath, SKILL_TYPE.ST_AI), context);
            if (script?.isActive() != true)
                return null;

            script.body.ai.priority = priority;
            if (priority == 0)
                addPlainSkill(script);
            else
                addRoutineSkill(script);
            return script;
        }

        /// <summary>Stops the scripts of a path; the path "all" stops every script.</summary>
        public void stopAICombine(string templatePath)
        {
            if (templatePath == ALL_SCRIPTS)
            {
                stopAI();
                return;
            }

            for (var i = 0; i < skills.Count; i++)
            {
                Skill? script = findScript(skills[i]);
                if (script != null && script.body.ai.path != templatePath)
                    continue;
                stopScript(script);
                skills[i] = Handle.INVALID;
            }
            for (int i = routineSkills.Count - 1; i >= 0; i--)
                if (findScript(routineSkills[i])?.body.ai.path == templatePath)
                    removeRoutineSkill(i);
        }

        public bool hasAICombine(string templatePath) => contains(skills, templatePath) || contains(routineSkills, templatePath);

        public void stopAI()
        {
            stopAll(skills);
            stopAll(routineSkills);
        }

        public override string ToString()
        {
            string plain = string.Join(',', skills.Select(findScript).OfType<Skill>().Select(getName));
            string ordered = string.Concat(routineSkills.Select(findScript).OfType<Skill>().OrderBy(getTurn)
                .Select(script => $",{script.body.ai.priority}:{getName(script)}"));
            return $"{plain},优先度ai:{ordered}";

            static string getName(Skill script) => script.body.ai.path[(script.body.ai.path.LastIndexOf('/') + 1)..];
        }

        /// <summary>
        /// Scripts start and stop each other while they run, so the next one is looked up afresh each time. That way none runs
        /// twice in a frame, and the order depends on saved state only.
        /// </summary>
        private void runRoutineSkills(int deltaTime)
        {
            for (int i = routineSkills.Count - 1; i >= 0; i--)
                if (findScript(routineSkills[i]) == null)
                    routineSkills.RemoveAt(i);

            long turn = long.MinValue;
            while (findRoutineSkillAfter(turn) is { } script)
            {
                turn = getTurn(script);
                Handle handle = script.handle;
                script.routineLogic(deltaTime);
                if (script.testStop() && routineSkills.IndexOf(handle) is >= 0 and var position)
                    removeRoutineSkill(position);
            }
        }

        private Skill? findRoutineSkillAfter(long turn)
        {
            Skill? next = null;
            foreach (Handle handle in routineSkills)
                if (findScript(handle) is { } script && getTurn(script) > turn && (next == null || getTurn(script) < getTurn(next)))
                    next = script;
            return next;
        }

        /// <summary>The sort key of scripts: lower priorities first, and among equal ones the higher pool slot.</summary>
        private static long getTurn(Skill script) => ((long)script.body.ai.priority << 32) + (int.MaxValue - script.handle.handle);

        private void addRoutineSkill(Skill script) => routineSkills.Add(script.handle);

        private void removeRoutineSkill(int position)
        {
            findScript(routineSkills[position])?.forceStop();
            routineSkills.RemoveAt(position);
        }

        private void addPlainSkill(Skill script)
        {
            int free = skills.IndexOf(Handle.INVALID);
            if (free < 0)
                skills.Add(script.handle);
            else
                skills[free] = script.handle;
        }

        private bool contains(List<Handle> scripts, string templatePath)
        {
            foreach (Handle handle in scripts)
                if (findScript(handle)?.body.ai.path == templatePath)
                    return true;
            return false;
        }

        private void stopAll(List<Handle> scripts)
        {
            foreach (Handle handle in scripts)
                stopScript(findScript(handle));
            scripts.Clear();
        }

        private static void stopScript(Skill? script)
        {
            script?.addLog(null, "force stop by ai control");
            script?.forceStop();
        }

        private Skill? findScript(Handle handle) => battle.skillPool.findActiveObject(handle);
    }
}
