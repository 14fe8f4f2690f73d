/*
 * Answers questions about a unit's buffs by walking its handle list and resolving each handle
 * through the battle's skill pool. Handles that no longer resolve are skipped, because routine
 * drops them only in its own pass. The lookups differ in strictness: findBuff needs an active buff
 * with layers left, the id-only hasBuff needs just an active one, and the tag queries test neither
 * here. None of the lookups changes the list.
 */
using System.Text;

public static partial class ProtoC
{
    public partial class BuffControl
    {
        private const int PILE_BY_ORIGINATOR = 1;

        /// <summary>Whether units show their buffs as text.</summary>
        public static bool showDebugInfo;

        private bool isLogged => getOwner().getBattle().writeLogFlag;

        /// <summary>
        /// Hands out the live list, not a copy, so a caller's changes alter this control and
        /// removals shift later places.
        /// </summary>
        public List<Handle> getBuffs() => buffs;

        /// <summary>Returns the first running buff with an id, or null.</summary>
        public Skill? findBuff(uint buffID)
        {
            for (var i = 0; i < buffs.Count; i++)
                if (getBuff(i) is { } buff && isRunning(buff, buffID))
                    return buff;
            return null;
        }

        /// <summary>Returns the buff that a new one from this originator would stack on, or null.</summary>
        public Skill? findBuff(uint buffID, Handle originator) =>
            BuffReader.getInstance().getItem(buffID) is { } info ? findBuff(info, originator) : null;

        /// <summary>Some buffs stack separately per originator. A stack whose originator is gone matches anyone.</summary>
        public Skill? findBuff(BuffInfo info, Handle originator)
        {
            for (var i = 0; i < buffs.Count; i++)
            {
                if (getBuff(i) is not { } buff || !isRunning(buff, info.id))
                    continue;
                // Only pile 1 compares originators. With stacks from A and B, a search for B
                // passes over A's and returns B's, while any other pile value returns the first
                // match, A's.
                if (info.pile != PILE_BY_ORIGINATOR || buff.getUnit(SKILL_TARGET.ST_SELF) is not { } unit || unit.handle == originator)
                    return buff;
            }
            return null;
        }

        /// <summary>
        /// Doesn't look at layers, so an active buff with 0 layers counts here though findBuff
        /// passes over it.
        /// </summary>
        public bool hasBuff(uint buffID) => hasBuff(buffID, Handle.INVALID, checkOwner: false);

        public bool hasBuff(uint buffId, Handle originator) => findBuff(buffId, originator) != null;

        public bool hasBuff(uint buffID, Handle owner, bool checkOwner)
        {
            for (var i = 0; i < buffs.Count; i++)
                if (getBuff(i) is { } buff && buff.getBuffID() == buffID && buff.isActive()
                    && (!checkOwner || buff.getBuffOwner() == owner))
                    return true;
            return false;
        }

        public bool hasTag(uint tagID)
        {
            for (var i = 0; i < buffs.Count; i++)
                if (getBuff(i)?.hasBuffTag((ushort)tagID) == true)
                    return true;
            return false;
        }

        /// <summary>Returns the number of buffs with the tag.</summary>
        public int hasTagCount(uint tagID)
        {
            // Counts buffs, not layers: one tagged buff with 3 layers adds 1.
            var count = 0;
            for (var i = 0; i < buffs.Count; i++)
                if (getBuff(i)?.getBuffInfo()?.skillTagList?.Contains((ushort)tagID) == true)
                    count++;
            return count;
        }

        public override string ToString()
        {
            if (!showDebugInfo)
                return "";

            var text = new StringBuilder();
            for (var i = 0; i < buffs.Count; i++)
                if (getBuff(i) is { } buff)
                    text.Append(buff.getBuffInfo()?.name).Append(buff.handle).Append('\t');
            // Also reached when the list has handles but none resolves.
            return text.Length == 0 ? "无buff" : text.ToString();
        }

        private Skill? getBuff(int place) => getOwner().getBattle().skillPool.findActiveObject(buffs[place]);

        private static bool isRunning(Skill buff, uint buffID) =>
            buff.getBuffID() == buffID && buff.getLayer() != 0 && buff.isActive();
    }
}
