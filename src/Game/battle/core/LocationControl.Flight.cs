public static partial class ProtoC
{
    // A unit that is thrown up slows down as it rises, hangs for a moment and accelerates as it falls.
    public partial class LocationControl
    {
        /// <summary>
        /// A cached maximum of maxHeightList, which is why it is computed again after each change
        /// of the list and after loading.
        /// </summary>
        private VInt maxHeight;

        /// <summary>The largest of the limits that skills have set, 0 for none.</summary>
        public VInt MaxHeight => maxHeight;

        public Gravity gravity => getOwner().getBattle().unitPool.gravity;

        public void addMaxHeight(VInt limit)
        {
            maxHeightList.Add(limit);
            refreshMaxHeight();
        }

        public void removeMaxHeight(VInt limit)
        {
            maxHeightList.Remove(limit);
            refreshMaxHeight();
        }

        public void refreshMaxHeight()
        {
            maxHeight = VInt.Zero;
            foreach (VInt limit in maxHeightList)
                maxHeight = TSMath.Max(maxHeight, limit);
        }

        /// <summary>
        /// Runs once per routine call, whatever the time passed. With the default gravity, an
        /// upSpeed of 80 adds about 0.08, 0.04 and 0.02 while it drops to 40, 20 and 0. After the
        /// hang it becomes -20, then doubles each frame until the unit lands.
        /// </summary>
        public void freshHeight()
        {
            if (upSpeed == 0 && height == VInt.Zero)
                return;

            height += VInt.One * upSpeed / 1000;
            if (upSpeed > 0)
                rise();
            else if (upStayFrame > 0)
            {
                upStayFrame--;
                return;
            }
            else
                upSpeed = upSpeed == 0 ? -gravity.g : (upSpeed * gravity.gRate).AsInt();

            if (height > VInt.Zero)
                return;
            // Landing clears the leftover speed too; otherwise the early return above wouldn't
            // apply and the unit would keep falling.
            height = VInt.Zero;
            upSpeed = 0;
            upStayFrame = 0;
        }

        private void rise()
        {
            // A limit of 0 means no limit, so it must not clamp.
            if (maxHeight != VInt.Zero && height > maxHeight)
                height = maxHeight;
            upSpeed = upSpeed > gravity.g ? (upSpeed / gravity.gRate).AsInt() : 0;
        }
    }
}
