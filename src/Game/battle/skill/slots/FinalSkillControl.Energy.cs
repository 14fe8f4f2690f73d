using brav.vrk.battle.logic.skill.etc;

public static partial class ProtoC
{
    public partial class FinalSkillControl
    {
        /// <summary>Set when the number of charges changes; the skill button clears it.</summary>
        public bool changeCount;

        public override bool isEnabled() => getOwner().isHero();

        public override void open() => resetData();

        public override void close() => resetData();

        public void resetData()
        {
            energy = 0;
            count = 0;
        }

        public bool checkValid() => !getOwner().isDead();

        public void setData(FinalSkillControl ctrl)
        {
            energy = ctrl.energy;
            count = ctrl.count;
        }

        /// <summary>Returns the row for the skill in the final slot, or null.</summary>
        // Not cached: a row kept from an earlier skill would differ between a running battle and a loaded one.
        public FinalSkillInfo? getFinalSkillSlotInfo() =>
            getOwner().skill.getSlot(SkillControl.FINAL_SKILL_SLOT_INDEX)?.getInfo() is { } skill
                ? FinalSkillInfoReader.getInstance().getItemBySkillID(skill.getInfo().id)
                : null;

        public int getMaxEnergy() => getFinalSkillSlotInfo()?.maxEnergy ?? 0;

        public int getMaxCount() => getFinalSkillSlotInfo()?.maxCount ?? 0;

        public bool currentCountIsZero() => count == 0;

        /// <summary>Adds energy and converts it into charges. Energy beyond the last charge is lost.</summary>
        public void addEnergy(int amount)
        {
            if (getFinalSkillSlotInfo() is not { } info || count == info.maxCount)
                return;

            int total = energy + amount;
            if (total < info.maxEnergy)
            {
                energy = total;
                return;
            }
            if (count > info.maxCount)
            {
                energy = 0;
                return;
            }

            changeCount = true;
            if (info.maxEnergy <= 0)
                return;
            count = Math.Min(count + total / info.maxEnergy, info.maxCount);
            energy = count == info.maxCount ? 0 : total % info.maxEnergy;
        }

        /// <summary>Spends one charge, if there is one.</summary>
        public void cosumeCount()
        {
            if (count < 0)
                energy = 0;
            if (count <= 0)
                return;
            count--;
            changeCount = true;
        }
    }
}
