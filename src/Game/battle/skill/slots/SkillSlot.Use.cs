using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.e;
using brav.vrk.battle.logic.skill.etc;

public static partial class ProtoC
{
    public partial class SkillSlot
    {
        public const byte INVALID_INDEX = 255;

        /// <summary>The level of a slot that a template has emptied.</summary>
        private const byte EMPTIED = 255;

        private const int UNKNOWN_COOLDOWN = -1;

        private SkillInfoEx? m_info;
        private BattleUnit? m_unit;
        private int m_index;
        private int m_totalCD;

        public void open(BattleUnit owner, int index)
        {
            m_unit = owner;
            m_index = index;
            clear();
        }

        /// <summary>Rebinds a loaded slot. It stays locked if it was: the template that holds it is loaded too.</summary>
        public void openFromBuff(BattleUnit owner, int index)
        {
            m_unit = owner;
            m_index = index;
            m_info = findDefinition(id);
            m_totalCD = cooldown;
        }

        public void clear()
        {
            id = 0;
            level = 0;
            cooldown = 0;
            currentSkill = Handle.INVALID;
            equipSlotIndex = INVALID_INDEX;
            locked = false;
            m_info = null;
            m_totalCD = 0;
        }

        public ushort getID() => id;

        /// <summary>The level including enhancements.</summary>
        public byte getLevel() => (byte)(level + (m_unit?.skill.getSkillEnhanceLevel(id) ?? 0));

        public byte getEquipSlotIndex() => equipSlotIndex;

        /// <summary>Whether a template has emptied the slot. The equipment doesn't fill it again.</summary>
        public bool isEmptied() => level == EMPTIED;

        public int getIndex() => m_index;

        public SkillInfoEx? getInfo() => m_info;

        /// <summary>Everything but the lock.</summary>
        public Content content
        {
            get => new(id, level, equipSlotIndex) { currentSkill = currentSkill, cooldown = cooldown, totalCD = m_totalCD };
            set
            {
                (id, level, equipSlotIndex) = (value.id, value.level, value.equipSlotIndex);
                (currentSkill, cooldown, m_totalCD) = (value.currentSkill, value.cooldown, value.totalCD);
                m_info = findDefinition(id);
            }
        }

        public void setInfo(SkillInfoEx? info) => m_info = info;

        public BattleUnit? getOwner() => m_unit;

        /// <summary>Returns the skill that this slot started last, while it runs.</summary>
        public Skill? getCurrentSkill() => m_unit?.getBattle().skillPool.findActiveObject(currentSkill);

        public bool hasChange(ushort id, byte level, byte equipSlotIndex) =>
            (id, level, equipSlotIndex) != (this.id, this.level, this.equipSlotIndex);

        /// <summary>Replaces the skill and keeps the cooldown. Check <see cref="hasChange"/> first.</summary>
        public void setSkill(ushort id, byte level, byte equipSlotIndex)
        {
            debuger.assert(hasChange(id, level, equipSlotIndex));
            this.id = id;
            this.level = Math.Max(level, (byte)1);
            this.equipSlotIndex = equipSlotIndex;
            m_info = findDefinition(id);
            currentSkill = Handle.INVALID;
        }

        public EquipedSkill convertToEquipedSkill(int index) =>
            new() { index = index, id = id, level = level, equipSlotIndex = equipSlotIndex };

        public virtual Skill? useSkill(SkillUseContext context) => doUseSkill(context);

        public Skill? doUseSkill(SkillUseContext context)
        {
            UseSkillEvent.dispatch(m_unit!, id, getLevel(), context);
            Skill? skill = m_unit!.getBattle().skillPool.addSkillBySkillSlot(m_info!, context, getLevel());
            if (skill != null)
                currentSkill = skill.handle;
            return skill;
        }

        public virtual void routine(int deltaTime)
        {
            if (cooldown > 0)
                setCoolDown(deltaTime);
        }

        /// <summary>The remaining cooldown in milliseconds.</summary>
        public int getSkillCD() => cooldown;

        /// <summary>The full length of the last cooldown, for display.</summary>
        public int getTotalCD() => m_totalCD;

        public bool isSkillAlready() => level != 0 && cooldown < 1;

        /// <summary>Starts the skill's own cooldown.</summary>
        public void resetSkillCD(bool useAttackSpeed) =>
            resetSkillCD(findDefinition(id) is { } info ? m_unit!.skill.getCooldown(info.getInfo(), autoReduce: true) : UNKNOWN_COOLDOWN);

        public void resetSkillCD(int cd)
        {
            cooldown = m_totalCD = cd;
            if (m_unit?.isHero() == true)
                SetSkillCDEvent.dispatch(m_unit, m_index);
        }

        /// <summary>Shortens a running cooldown by <paramref name="num"/> milliseconds.</summary>
        public void setCoolDown(int num)
        {
            if (cooldown != 0)
                cooldown = Math.Max(0, cooldown - num);
        }

        private static SkillInfoEx? findDefinition(ushort id) => id == 0 ? null : SkillReader.getInstance().getItem(id);

        public readonly record struct Content(ushort id, byte level, byte equipSlotIndex)
        {
            public static readonly Content Emptied = new(id: 0, EMPTIED, INVALID_INDEX);

            public Handle currentSkill { get; init; } = Handle.INVALID;

            public int cooldown { get; init; }

            public int totalCD { get; init; }
        }
    }
}
