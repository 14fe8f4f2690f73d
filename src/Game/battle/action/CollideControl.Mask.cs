public static partial class ProtoC
{
    // The collision mask has a byte for each COLLIDE_MASK: how many such hits the unit passes through before it stops.
    public partial class CollideControl
    {
        /// <summary>The unit passes through any number.</summary>
        private const byte NO_LIMIT = byte.MaxValue;

        /// <summary>Walls and bullets stop the unit, units don't.</summary>
        public const long DEFAULT_MASK = uint.MaxValue;

        public static long mergeMask(long mask, COLLIDE_MASK kind, int count) =>
            mask & ~(0xFFL << getShift(kind)) | (long)(count & 0xFF) << getShift(kind);

        public static byte getMaskValue(long mask, COLLIDE_MASK kind) => (byte)(mask >> getShift(kind));

        public void resetMask()
        {
            param.mask = DEFAULT_MASK;
            addLog("reset collide mask");
        }

        public void setMask(COLLIDE_MASK kind, int count)
        {
            param.mask = mergeMask(param.mask, kind, count);
            addLog("change collide mask:{0} to {1}", (int)kind, count);
        }

        private static int getShift(COLLIDE_MASK kind) => ((int)kind & 7) * 8;

        private void addLog(string format, params ReadOnlySpan<FormatValue> args)
        {
            if (getOwner().getBattle().writeLogFlag)
                getOwner().addLog(format, args);
        }
    }
}
