public static partial class ProtoC
{
    public partial class Item
    {
        /// <summary>The preset skills, then as many from all random groups as the rule's count leaves.</summary>
        private void generateSkill(RandomGenerator generator)
        {
            var rule = getGenerateInfo();
            if (rule.presetSkillList.Count > rule.skillCount)
                return;

            foreach (var skill in rule.presetSkillList)
                body.equip.skillList.Add(new() { skillID = skill.skillID, skillLevel = skill.skillLevel });

            var groups = ItemGenerateSkillReader.getInstance();
            var pool = new List<ItemGenerateSkillDetail>();
            foreach (uint id in rule.randomSkillList)
                pool.AddRange(demand(groups.getItem(id), id).skillList);
            for (var i = rule.presetSkillList.Count; i < rule.skillCount; i++)
                generateSkill(pool, generator, 1);
        }

        private void generateSkill(List<ItemGenerateSkillDetail> skills, RandomGenerator generator, int count) =>
            randomSkill(filterSkill(skills), generator, count);

        private List<ItemGenerateSkillDetail> filterSkill(List<ItemGenerateSkillDetail> skills) =>
            skills.FindAll(skill => !body.equip.skillList.Exists(owned => owned.skillID == skill.skillID));

        private void randomSkill(List<ItemGenerateSkillDetail> skills, RandomGenerator generator, int count)
        {
            foreach (var skill in pick(skills, static skill => skill.weight, count, generator))
                body.equip.skillList.Add(new() { skillID = skill.skillID, skillLevel = (uint)skill.skillLevel });
        }
    }
}
