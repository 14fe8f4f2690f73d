public static partial class ProtoC
{
    /// <summary>Keeps the list of a hero's shadows.</summary>
    [RegisterControl(typeof(BattleUnit))]
    public sealed partial class ShadowOwnerControl : UnitControlBase
    {
        public override bool isEnabled() => getOwner().isHero();

        public override void open()
        {
            // The list is created on the first open and kept by close, which just empties it. The
            // recorders loop over it without a null check.
            List<Handle> shadows = getOwner().asHero().shadowList ??= [];
            debuger.assert(shadows.Count == 0);
        }

        public override void close() => getOwner().asHero().shadowList.Clear();
    }
}
