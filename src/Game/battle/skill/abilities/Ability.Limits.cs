using brav.vrk.battle.logic.ability;

public static partial class ProtoC
{
    // The skills and situations that an ability applies to.
    public partial class Ability
    {
        /// <summary>All conditions of one list and any of the other have to hold.</summary>
        public bool checkCondition(AbilityContext context)
        {
            foreach (AbilityCondition condition in getInfo().andConditionList)
                if (!condition.check(context))
                    return false;

            List<AbilityCondition> anyOf = getInfo().orConditionList;
            foreach (AbilityCondition condition in anyOf)
                if (condition.check(context))
                    return true;
            return anyOf.Count == 0;
        }

        /// <summary>False for a skill that has a tag which the ability rejects.</summary>
        public bool checkReject(List<ushort>? tags) => tags == null || !sharesAny(getInfo().rejectTagList, tags);

        /// <summary>Returns whether a skill has all the tags that the ability requires.</summary>
        public bool checkEffective(List<ushort>? tags)
        {
            foreach (ushort tag in getInfo().effectiveTagList)
                if (tags?.Contains(tag) != true)
                    return false;
            return true;
        }

        /// <summary>Returns false if another ability's union tags exclude this one.</summary>
        public bool checkUnion(List<ushort>? tags) => tags == null || !sharesAny(getInfo().unionTagList, tags);

        /// <summary>Restricts the ability to one skill and the scripts that it starts.</summary>
        public void setSkillLimit(Handle handle, ushort skillID)
        {
            debuger.assert(isFromBuff, "Only abilities from buffs can be limited to a skill");
            body.buff.skillLimit = handle;
            body.buff.skillIDLimit = skillID;
        }

        public bool checkSkillLimit(Skill? skill)
        {
            if (skill == null || !isFromBuff || body.buff.skillLimit == Handle.INVALID || skill.originSkill == Handle.INVALID)
                return true;
            return body.buff.skillLimit == skill.originSkill || skill.getOriginInfo()?.getInfo() == null;
        }

        private bool admitsTags(List<ushort>? tags) => checkReject(tags) && checkEffective(tags);

        private static bool sharesAny(List<ushort> own, List<ushort> tags)
        {
            foreach (ushort tag in own)
                if (tags.Contains(tag))
                    return true;
            return false;
        }
    }
}
