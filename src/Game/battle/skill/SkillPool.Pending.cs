/*
 * Supplies the base pool with what it needs to know about skills: how to create one for a handle,
 * and how to read its class type and handle or replace the handle.
 */
using brav.vrk.battle.logic.skill;

public static partial class ProtoC
{
    public partial class SkillPool
    {
        [Pending]
        protected override Skill createObjectByHandle(SkillInfoEx info, Handle handle) => new() { handle = handle };

        [Pending]
        protected override byte getClassTypeByObject(Skill skill) => skill.type;

        /// <summary>
        /// Doesn't look at the info: the type is ST_SKILL even for a buff's.
        /// </summary>
        [Pending]
        protected override byte getClassTypeByParam(SkillInfoEx info) => (byte)SKILL_TYPE.ST_SKILL;

        [Pending]
        protected override Handle getObjectHandle(Skill skill) => skill.handle;

        [Pending]
        protected override void resetObjectHandle(Skill skill, Handle handle) => skill.handle = handle;
    }
}
