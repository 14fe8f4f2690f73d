using brav.vrk.battle.logic.skill;

public static partial class ProtoC
{
    public partial class BuffControl
    {
        [Pending]
        public void forceStopBuff(uint buffID) { }

        /// <summary>The running buff of an id.</summary>
        [Pending]
        public Skill? findBuff(uint buffID) => null;

        /// <summary>The unit has a new handle: its buffs are to know it.</summary>
        [Pending]
        public void onSerialChanged(long oldSerial) { }

        [Pending]
        public bool tryAdd(
            int buffID, byte level, int lifeTime, SkillUseContext context, SkillInfoEx skillInfo, int buffLayerCount,
            ushort skillOriginID, bool resetTime) => false;

        [Pending]
        public bool tryAddByLayer(
            int buffID, byte level, int lifeTime, SkillUseContext context, SkillInfoEx skillInfo, int buffLayerCount,
            ushort skillOriginID, bool resetTime) => false;
    }
}
