public static partial class ProtoC
{
    /// <summary>Who uses a skill, on what, and why.</summary>
    [Record]
    public partial class SkillUseContext
    {
        public Handle originator;
        public Handle trigger; // the unit that caused the use
        public byte type; // SKILL_CAST_TYPE
        public int damage;
        public int breakSheild;
        public int damageRate; // in percent
        public bool isResist;
        public int bagIndex;
        public int pos; // the item whose use started the skill, -1 for none
        public Handle paramUnit1;
        public Handle paramUnit2;
        public Handle paramUnit3;
        public Handle paramUnit4;
        public Handle paramUnit5;
        public Handle paramUnit6;
        public Handle paramUnit7;
        public Handle paramUnit8;
        public int speedIncrease;
        public Handle triggerSkill;
        [Body(nameof(type))] public SkillCastContext.BODY body = new();
    }
}
