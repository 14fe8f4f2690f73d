public static partial class ProtoC
{
    public partial class BattleUnit
    {
        private void afterClear() { }
    }
}
