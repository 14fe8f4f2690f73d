public static partial class ProtoC
{
    // Angles are in degrees on the ground, clockwise as seen from above: 0 is along z, 90 along x.
    public partial class LocationControl
    {
        private static readonly VInt _msTosFactor = VInt.One / 1000;

        /// <summary>The tolerance by which a unit may be ahead of its expected position.</summary>
        private static readonly VInt _canMoveFactor = VInt.One * 104 / 100;

        /// <summary>Turns the unit to face its move direction.</summary>
        public override void routine(int deltaTime)
        {
            if (forward != moveDirection && moveDirection.magnitude > VInt.EN3)
                turn(deltaTime * getOwner().attribute.getRotateSpeed());
            freshHeight();
        }

        /// <summary>Returns the position that a move towards a target reaches in the given milliseconds.</summary>
        public static VInt3 getClosePosition(int deltaTime, VInt3 from, VInt3 to, VInt speed)
        {
            if (from == VInt3.MaxValue_XZ || from == to)
                return to;

            VInt distance = (to - from).magnitude;
            VInt step = VInt.Abs(speed) * (deltaTime * _msTosFactor) * _canMoveFactor;
            return step >= distance ? to : VInt3.Lerp(from, to, step / distance);
        }

        /// <summary>Returns the direction to a place. It is the unit's facing if there is no such place, as for an opened door.</summary>
        public VInt3 getDirectionTo(VInt3 place) => place == VInt3.MaxValue_XZ ? forward : (place - position).normalized;

        public static VInt3 getDirFromAngle(int angle)
        {
            // 360 isn't wrapped to 0; it is computed in the last quadrant.
            if (angle is < 0 or > 360)
                angle = angle < 0 ? (angle % 360 + 360) % 360 : (angle - 1) % 360 + 1;
            int quarter = Math.Min(angle / 90, 3);
            VInt rest = (angle - quarter * 90) * VInt.Deg2Rad;
            (VInt sin, VInt cos) = (VInt.Sin(rest), VInt.Cos(rest));
            VInt3 direction = quarter switch
            {
                0 => new VInt3(sin, 0, cos),
                1 => new VInt3(cos, 0, -sin),
                2 => new VInt3(-sin, 0, -cos),
                _ => new VInt3(-cos, 0, sin),
            };
            return direction.normalized;
        }

        /// <param name="direction">A unit vector.</param>
        public static int getDegreeFromDir(VInt3 direction)
        {
            (VInt x, VInt z) = (direction.x, direction.z);
            if (x >= VInt.Zero && z >= VInt.Zero)
                return (VInt.Asin(x) * VInt.Rad2Deg).AsInt();
            if (x > VInt.Zero)
                return (VInt.Acos(x) * VInt.Rad2Deg).AsInt() + 90;
            if (z <= VInt.Zero)
                return (VInt.Asin(-x) * VInt.Rad2Deg).AsInt() + 180;
            return (VInt.Acos(-x) * VInt.Rad2Deg).AsInt() + 270;
        }

        /// <param name="limit">In degrees.</param>
        private void turn(VInt limit)
        {
            if (VInt3.Angle(forward, moveDirection) <= limit)
            {
                forward = moveDirection;
                if (isLogged)
                    getOwner().addLog("set forward = movedir:{0}", moveDirection.ToString());
                return;
            }

            bool isLeft = forward.x * moveDirection.z - forward.z * moveDirection.x >= VInt.Zero;
            forward = TSQuaternion.AngleAxis(isLeft ? -limit : limit, VInt3.up) * forward;
            if (isLogged)
                getOwner().addLog("set forward to {0}", forward.ToString());
        }
    }
}
