public static partial class ProtoC
{
    // What only one kind of unit has. These throw for any other kind, so check it first where others may come.
    public partial class BattleUnit
    {
        public BODY.Hero asHero() => body.hero ?? throw otherKind();

        public BODY.ItemInfo asItem() => body.itemInfo ?? throw otherKind();

        public BODY.EventInfo asEvent() => body.eventInfo ?? throw otherKind();

        public BODY.Shadow asShadow() => body.shadow ?? throw otherKind();

        public BODY.Bullet asBullet() => body.bullet ?? throw otherKind();

        public BODY.ZongZi asCarcass() => body.zongZi ?? throw otherKind();

        public BODY.TwoSideMechanism asMechanism() => body.twoSideMechanism ?? throw otherKind();

        public BODY.Altar_TaoismCompass asCompassAltar() => body.altar_taoismCompass ?? throw otherKind();

        public BODY.Corpse asCorpse() => body.corpse ?? throw otherKind();

        public BODY.Limb asLimb() => body.limb ?? throw otherKind();

        private InvalidOperationException otherKind() => new($"unit {id} is of the kind {(UNIT_TYPE)type}");
    }
}
