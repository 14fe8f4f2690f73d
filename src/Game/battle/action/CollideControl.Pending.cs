public static partial class ProtoC
{
    public partial class CollideControl
    {
        /// <summary>Moves the unit in its direction at its speed.</summary>
        /// <returns>Whether it got all the way.</returns>
        [Pending]
        public bool move(int deltaTime) => false;

        [Pending]
        public bool move(int deltaTime, VInt3 destPosition, CollideParam param) => false;

        /// <param name="speed">In cells for each second.</param>
        [Pending]
        public bool move(int deltaTime, VInt3 direction, VInt speed, CollideParam param) => false;

        /// <param name="count">How many the unit passes through; -1 for any number.</param>
        [Pending]
        public void setMask(COLLIDE_MASK kind, int count) { }
    }
}
