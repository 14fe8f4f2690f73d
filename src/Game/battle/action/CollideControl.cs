public static partial class ProtoC
{
    /// <summary>Moves a unit with collisions against walls and other units, and records what it has hit.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class CollideControl : UnitControlBase
    {
        public uint lastFrame; // the frame of the hits below
        public CollideParam param = new();
        public List<Handle> collideds = []; // every unit hit so far
        public List<CollideInfo> collides = [];

        public override string ToString()
        {
            string passes(COLLIDE_MASK kind) => getMaskValue(param.mask, kind) is var count && count == NO_LIMIT ? "-1" : $"{count}";
            string current = string.Concat(collides.Select(hit => $"{hit.toUnit(getOwner().getBattle())},"));
            string history = string.Concat(collideds.Select(unit => $"{getOwner().getBattle().unitPool.findActiveUnit(unit)},"));
            return $"S:{passes(COLLIDE_MASK.CM_SELF)} A:{passes(COLLIDE_MASK.CM_ALLY)} E:{passes(COLLIDE_MASK.CM_ENEMY)}"
                + $"  maxDistance:{param.maxDistance} curCollides:{current} historyCollides:{history}";
        }
    }
}
