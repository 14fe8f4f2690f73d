public static partial class ProtoC
{
    /// <summary>Counts the curses that a hero has got from picking up cursed equipment.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class CurseControl : UnitControlBase
    {
        public byte curseCount;

        public static byte MAX_COUNT => GlobalConfigReader.getInstance().curse_count;

        public override bool isEnabled() => getOwner().isHero();

        public override void open() => curseCount = 0;

        /// <summary>Curses the hero if the item is cursed equipment and there is room for another curse.</summary>
        public bool tryAddCurse(Item? item)
        {
            if (curseCount >= MAX_COUNT
                || item is not { type: (byte)ITEM_TYPE.IT_EQUIP, body.equip.curseType: (byte)EQUIP_CURSE_TYPE.ECT_CURSE })
                return false;
            BattleUnit hero = getOwner();
            using var _ = Pooled.take(out SkillUseContext context);
            context.setSelf(hero, hero);
            hero.skill.useSkillCombine(GlobalConfigReader.getInstance().curse_buff_path, context, currentSkill: null, level: 1);
            curseCount++;
            return true;
        }

        public bool tryRemoveCurse()
        {
            if (curseCount == 0)
                return false;
            curseCount--;
            return true;
        }
    }
}
