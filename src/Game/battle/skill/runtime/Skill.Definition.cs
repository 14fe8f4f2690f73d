using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.etc;

public static partial class ProtoC
{
    public partial class Skill
    {
        private SkillInfoEx? m_info;
        private SkillInfoEx? m_originInfo;

        public byte getLevel() => level;

        public SkillTemplate? getTemplate(int index) => (uint)index < (uint)templates.Count ? templates[index] : null;

        /// <summary>Returns the skill's definition.</summary>
        public SkillInfoEx? getInfo() => m_info ??= (SKILL_TYPE)type switch
        {
            SKILL_TYPE.ST_SKILL => SkillReader.getInstance().getItem(body.skill.id),
            SKILL_TYPE.ST_BUFF when getBuffInfo() is { } buff => SkillReader.getInstance().getSkillInfoByBuff(buff),
            SKILL_TYPE.ST_AI => SkillReader.getInstance().getSkillInfoByPath(body.ai.path, SKILL_TYPE.ST_AI),
            SKILL_TYPE.ST_COMBINE => SkillReader.getInstance().getSkillInfoByPath(body.combine.path, SKILL_TYPE.ST_COMBINE),
            _ => null,
        };

        /// <summary>Returns the definition of the origin skill, which started this chain of scripts.</summary>
        public SkillInfoEx? getOriginInfo() =>
            m_originInfo ??= originID == 0 ? getInfo() : SkillReader.getInstance().getItem(originID);

        public void setOriginInfo(SkillInfoEx? info) => m_originInfo = info;

        /// <summary>Changes the origin skill.</summary>
        public void setOrigin(ushort skillID)
        {
            originID = skillID;
            m_originInfo = null;
        }

        /// <summary>Returns the table row of the origin skill.</summary>
        public SkillInfo? getOriginConfig() => getOriginInfo()?.getInfo();

        public ushort getOriginConfigID() => getOriginConfig()?.id ?? 0;

        public bool hasTag(SKILL_TAG_TYPE tag) => hasTag((ushort)tag);

        public bool hasTag(ushort tag) => getOriginInfo()?.hasTag(tag) == true;

        public bool hasTag2(ushort tag) => hasTag(tag);

        /// <summary>Returns whether this skill has the tag itself, regardless of its origin.</summary>
        public bool hasBuffTag(ushort tag) => getInfo()?.hasTag(tag) == true;
    }
}
