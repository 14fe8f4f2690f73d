public static partial class ProtoC
{
    public partial class LimbControl
    {
        public override bool isEnabled() => (UNIT_TYPE)getOwner().type == UNIT_TYPE.HT_LIMB;

        public override void open()
        {
            base.open();
            owner = Handle.INVALID;
            // A zero LastPos means that the limb hasn't been placed yet.
            LastPos = LastForward = VInt3.zero;
            // A reused unit has those of its former owner.
            offsetAngle = offsetLength = 0;
            bindPos = shareAttr = shareHp = false;
        }

        public override void routine(int deltaTime) => attachPos();

        /// <summary>Moves the limb along with its owner, and kills it when the owner dies.</summary>
        public void attachPos()
        {
            BattleUnit limb = getOwner();
            BattleUnit? body = limb.getBattle().unitPool.findActiveUnit(owner);
            // An owner that is gone or has no location counts as dead.
            if (body?.location == null || body.isDead())
            {
                limb._attribute.hp = 0;
                return;
            }

            VInt3 position = body.location.position;
            VInt3 forward = body.location.forward;
            // Without bindPos the limb is placed once and then stays there. With it, the limb is
            // placed again whenever its owner has moved or turned.
            if ((LastPos != VInt3.zero && !bindPos) || (LastPos == position && LastForward == forward))
                return;

            // The owner's forward, turned by the offset angle, gives both the side on which the
            // limb stands and the way it faces.
            VInt3 direction = MathUtils.Mul(new Rot(offsetAngle * VInt.Deg2Rad), forward);
            limb.location.leaveMap();
            // An offsetLength of 1500 puts the limb 1.5 times the direction vector away from its
            // owner.
            limb.location.enterMap(position + direction * offsetLength / 1000, minDistance: 0, autoPadding: false);
            limb.location.forward = direction;
            LastPos = position;
            LastForward = forward;
        }
    }
}
