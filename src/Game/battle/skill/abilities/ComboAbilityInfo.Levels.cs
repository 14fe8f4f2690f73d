public static partial class ProtoC
{
    public partial class ComboAbilityInfo
    {
        private const int NONE = -1;

        private int m_minLevel = NONE;
        private int m_maxLevel = NONE;

        public LinkLevelDetail? getLinkLevelDetail(int level)
        {
            foreach (LinkLevelDetail detail in linkLevelDetail)
                if (detail.level == level)
                    return detail;
            return null;
        }

        /// <summary>Returns -1 if there are no levels.</summary>
        public int getMinLevel()
        {
            findBounds();
            return m_minLevel;
        }

        public int getMaxLevel()
        {
            findBounds();
            return m_maxLevel;
        }

        private void findBounds()
        {
            if (m_maxLevel != NONE)
                return;
            foreach (LinkLevelDetail detail in linkLevelDetail)
            {
                m_minLevel = m_minLevel == NONE ? detail.level : Math.Min(m_minLevel, detail.level);
                m_maxLevel = Math.Max(m_maxLevel, detail.level);
            }
        }
    }
}
