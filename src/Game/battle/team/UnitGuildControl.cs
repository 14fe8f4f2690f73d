public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class UnitGuildControl : UnitControlBase
    {
        public UTF8String name;
        public UTF8String realName;
        public byte guildIcon;

        public override bool isEnabled() => getOwner().isHero();
    }
}
