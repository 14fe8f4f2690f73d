using brav.vrk.battle.logic.skill;

public static partial class ProtoC
{
    // These methods return the new skill, or null if it has no templates or finished in its first frame.
    public partial class SkillPool
    {
        /// <summary>Starts a skill that a unit uses.</summary>
        public Skill? addSkillBySkillSlot(SkillInfoEx info, SkillUseContext context, byte level)
        {
            Skill skill = spawnObject(info);
            skill.level = level;
            skill.body.skill.id = info.getInfo().id;
            skill.openSkillEx(info, context);
            skill.originSkill = skill.handle;
            addAbilities(skill);
            return addSkill(skill) ? skill : null;
        }

        /// <summary>Starts a combine script, which inherits its parent's level and origin.</summary>
        public Skill? addSkillCombine(SkillInfoEx info, SkillUseContext context, Skill? parent, byte level)
        {
            Skill skill = spawnObject(info);
            skill.level = parent?.level ?? level;
            skill.originSkill = parent?.originSkill ?? skill.handle;
            skill.body.combine.path = info.getFileName() ?? "";
            skill.openCombine(info, context, parent);
            if (parent != null)
            {
                inheritUser(skill, parent, context.originator);
                parent.addLog(null,
                    $"{skill.getUnit(SKILL_TARGET.ST_SELF)} use skillcombine:{info.getFileName()}({skill.handle}) to {context.body.SKillCastTarget?.handle} ");
            }
            return addSkill(skill) ? skill : null;
        }

        /// <summary>Starts a script that repeats until it is stopped.</summary>
        public Skill? addAI(SkillInfoEx info, SkillUseContext context)
        {
            Skill skill = spawnObject(info);
            skill.level = 1;
            skill.body.ai.path = info.getFileName() ?? "";
            skill.body.ai.priority = 0;
            skill.originSkill = skill.handle;
            skill.open(info, context, 0);
            return addSkill(skill) ? skill : null;
        }

        /// <param name="originSkillID">Unused: a buff is its own origin.</param>
        public Skill? addBuff(
            SkillInfoEx info, SkillUseContext context, int lifeTime, int layerCount, byte level, int buffID, ushort originSkillID)
        {
            Skill skill = spawnObject(info);
            skill.level = level;
            skill.buffInit(lifeTime, context, layerCount, (uint)buffID);
            skill.open(info, context, 0);
            skill.originSkill = Handle.INVALID;
            return addSkill(skill) ? skill : null;
        }

        /// <summary>Runs the first frame of a skill that was just opened.</summary>
        /// <returns>Whether the skill is still running.</returns>
        public bool addSkill(Skill skill)
        {
            skill.getOriginInfo();
            skill.routineLogic((int)getOwner().frame.m_frameDelta);
            skill.context.forgetHit();
            if (!skill.testStop())
                return true;
            breakSkill(skill);
            return false;
        }

        /// <summary>Stops and releases a skill immediately.</summary>
        public void breakSkill(Skill skill)
        {
            Handle handle = skill.handle;
            skill.stop();
            if (findActiveObject(handle) == skill) // a script triggered by the stop may have released it already
                release(skill);
        }

        private static void addAbilities(Skill skill)
        {
            if (skill.getUnit(SKILL_TARGET.ST_SELF)?.ability is not { } ability)
                return;
            skill.context.damageRate += ability.getAbilityValue(ABILITY_TYPE.AT_SET_SKILL_DAMAGERATE,
                0, skill, autoReduce: true, context: null);
            skill.context.speedIncrease += ability.getAbilityValue(ABILITY_TYPE.AT_SET_SKILL_SPEED,
                0, skill, autoReduce: true, context: null);
        }

        /// <summary>A script started by a third unit belongs to the parent's user; that unit becomes its trigger.</summary>
        private static void inheritUser(Skill skill, Skill parent, Handle originator)
        {
            if (parent.getUnit(SKILL_TARGET.ST_TARGET)?.handle == originator || parent.units.Count == 0 || parent.units[0] == originator)
                return;
            skill.setUnit(SKILL_TARGET.ST_TRIGGER, originator);
            skill.setUnit(SKILL_TARGET.ST_SELF, parent.units[0]);
            skill.context.originator = parent.context.originator;
        }
    }
}
