using brav.vrk.battle.logic.skill.templates;

public static partial class ProtoC
{
    public partial class SkillTemplate
    {
        /// <summary>The frames in which the template did something, for the chart in the skill's log.</summary>
        public readonly List<routineState> routineStateList = [];

        public enum STATUS_TYPE
        {
            ST_ENTER,
            ST_SKIP_ENTER,
            ST_ROUTINE,
            ST_SKIP_ROUTINE,
        }

        /// <summary>Records the template's first status of each frame.</summary>
        public void collectRoutineState(Skill skill, STATUS_TYPE status)
        {
            if (!skill.isLogged || (SKILL_TYPE)skill.type == SKILL_TYPE.ST_AI)
                return;
            int frame = skill.getTime() / SkillTemplateBase.FRAME;
            if (routineStateList.Count == 0 || routineStateList[^1].frameNum != frame)
                routineStateList.Add(new routineState(frame, status));
        }

        public override string ToString() => $"{m_template.index},{getState()}:{m_template.GetType().Name}";

        public readonly record struct routineState(int frameNum, STATUS_TYPE status);
    }
}
