/*
 * Loads a buff's skill definition from its template path once and keeps it in the table row, so
 * later calls share one instance.
 */
using brav.vrk.battle.logic.skill;

public static partial class ProtoC
{
    public partial class BuffInfo
    {
        private SkillInfoEx? m_skillInfo;

        /// <summary>Returns the buff's definition, loading it on first use.</summary>
        public SkillInfoEx getInfo()
        {
            if (m_skillInfo != null)
                return m_skillInfo;

            m_skillInfo = new SkillInfoEx();
            m_skillInfo.load(templatePath);
            // Set after loading, so it overrides any type that load stored.
            m_skillInfo.type = SKILL_TYPE.ST_BUFF;
            return m_skillInfo;
        }
    }
}
